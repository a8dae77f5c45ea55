import { type NodeProps, node } from '../../engine/build';
import { type Clip, type ClipTrack, playing, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';

const puffs = 3;
const duration = 3.6;

/** Where a puff is in its life, 0 to 1, when the clip begins. */
const startOf = (i: number): number => i / puffs;

/** Values over the life of a puff, cut where the clip begins so that all puffs together never pause. */
function track(i: number, field: string, from: number, to: number): ClipTrack {
  const start = startOf(i);
  const at = (life: number): number => from + (to - from) * life;
  const end = (1 - start) * duration;
  return {
    path: `puff${i}`,
    field,
    keys: start
      ? [
          [0, at(start)],
          [end, to, 'step'],
          [end + 0.001, from],
          [duration, at(start)],
        ]
      : [
          [0, from],
          [duration, to],
        ],
  };
}

const rising: Clip = {
  name: 'rising',
  duration,
  loop: true,
  tracks: Array.from({ length: puffs }, (_, i) => [
    track(i, 'y', 0, 78),
    track(i, 'x', 0, 26),
    track(i, 'scaleX', 0.25, 1.1),
    track(i, 'scaleY', 0.25, 1.1),
    track(i, 'opacity', 190, 0),
  ]).flat(),
};

/** Smoke that curls up from a fire or a chimney. */
export function smoke(name: string, place: NodeProps = {}): Node {
  return node(
    name,
    place,
    playing(rising),
    Array.from({ length: puffs }, (_, i) => sprite(`puff${i}`, 'images/home/puff', { w: 44, h: 44 })),
  );
}
