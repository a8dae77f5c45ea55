import type { MiniGameRuntime } from './mini_game_runtime';
import type { NativeBridge } from './native_bridge';
import type { QuickGameRuntime } from './quick_game_runtime';

/**
 * What a build for another host than a browser hands over before the game starts. In a browser nothing is here,
 * and nothing that needs it is ever called.
 */
export const hostRuntimes: {
  wechat?: MiniGameRuntime;
  bytedance?: MiniGameRuntime;
  native?: NativeBridge;
  /** The runtime of a quick game, and whose it is. */
  quickGame?: { kind: 'oppo' | 'vivo' | 'huawei'; runtime: QuickGameRuntime };
  /** Calls a static method of the Android application's main activity. */
  androidActivity?: (method: 'Privacy' | 'ShowChping' | 'PlayVideo' | 'KeFu' | 'MoreGame') => void;
} = {};

/** Whether the game runs in a plain browser, where it has no real-name check and collects nothing. */
export const isBrowserBuild = (): boolean => !Object.values(hostRuntimes).some(Boolean);
