import { type NodeProps, node } from '../../engine/build';
import { type Clip, type ClipTrack, playing, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';

const puffs = 3;
const duration = 3.6;

/** Progress of a puff (0 to 1) at the start of the clip. */
const startOf = (i: number): number => i / puffs;

/** Changes a field of a puff from `from` to `to`. Each puff starts at another time, so that the smoke never pauses. */
function change(i: number, field: string, from: number, to: number): ClipTrack {
  const puff = `puff${i}`;
  const start = startOf(i);
  if (!start) return track(puff, field, [0, from], [duration, to]);
  const cut = from + (to - from) * start;
  const end = (1 - start) * duration;
  return track(puff, field, [0, cut], [end, to, 'step'], [end + 0.001, from], [duration, cut]);
}

const rising: Clip = {
  name: 'rising',
  duration,
  loop: true,
  tracks: Array.from({ length: puffs }, (_, i) => [
    change(i, 'y', 0, 78),
    change(i, 'x', 0, 26),
    change(i, 'scaleX', 0.25, 1.1),
    change(i, 'scaleY', 0.25, 1.1),
    change(i, 'opacity', 190, 0),
  ]).flat(),
};

export function smoke(name: string, place: NodeProps = {}): Node {
  return node(
    name,
    place,
    playing(rising),
    Array.from({ length: puffs }, (_, i) => sprite(`puff${i}`, 'images/home/puff', { w: 44, h: 44 })),
  );
}
