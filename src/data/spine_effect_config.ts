import type { AudioId } from './audio_config';
import { table } from './table';

/** An effect that plays once, or flies to its target. */
export interface SpineEffectRow {
  id: number;
  spineFile: string;
  spineSkin?: string;
  /** True if the picture faces right. */
  spineFaceRight: boolean;
  animation: string;
  scale: number;
  /** Units per second. Undefined for an effect that doesn't fly. */
  flySpeed?: number;
  sound?: AudioId;
}

const row = (id: number, spineFile: string, animation: string, spineSkin?: string): SpineEffectRow => ({
  id,
  spineFile,
  spineSkin,
  spineFaceRight: true,
  animation,
  scale: 1,
});

export const sSpineEffectConfig = table<SpineEffectRow>([
  row(18, 'spine/effect/guangxiao', 'attack_01', '001'),
  row(19, 'spine/effect/guangxiao', 'attack_02', '001'),
  row(26, 'spine/effect/hurt_effect', 'hurt_effect'),
  row(30, 'spine/effect/jianzhushengji', 'animation'),
]);
