import type { MiniGameRuntime } from './mini_game_runtime';
import type { NativeBridge } from './native_bridge';
import type { QuickGameRuntime } from './quick_game_runtime';

/**
 * The interfaces of hosts other than a browser. A build for such a host sets them before the game starts. In a browser all
 * are undefined.
 */
export const hostRuntimes: {
  wechat?: MiniGameRuntime;
  bytedance?: MiniGameRuntime;
  native?: NativeBridge;
  /** The runtime of a quick game and its vendor. */
  quickGame?: { kind: 'oppo' | 'vivo' | 'huawei'; runtime: QuickGameRuntime };
  /** Calls a static method of the Android application's main activity. */
  androidActivity?: (method: 'Privacy' | 'ShowChping' | 'PlayVideo' | 'KeFu' | 'MoreGame') => void;
} = {};

/** Whether the game runs in a browser. There it has no real-name check and collects no data. */
export const isBrowserBuild = (): boolean => !Object.values(hostRuntimes).some(Boolean);
