import type { FigureData, FigurePicture } from '../../src/engine/figure/figure_data';
import { POSE_STRIDE, Poser } from '../../src/engine/figure/poser';
import type { Pictures } from '../kit';

export interface Placed {
  picture: FigurePicture;
  /** From the picture, with its middle at the origin, to the figure; y points down as in SVG. */
  matrix: [a: number, b: number, c: number, d: number, x: number, y: number];
  alpha: number;
  tint: number;
}

/** What the game would show of a figure at a moment of an animation, from back to front. */
export function poseOf(data: FigureData, animation: string, time: number): Placed[] {
  const poser = new Poser(data);
  poser.setLooks(Object.values(data.skins)[0]!);
  const pose = poser.read([{ current: { animation: data.animations[animation]!, time } }]);
  return data.order.flatMap((_, i) => {
    const [index, a, b, c, d, x, y, alpha, tint] = pose.subarray(i * POSE_STRIDE) as unknown as number[];
    const picture = data.pictures[index!];
    return picture
      ? [{ picture, matrix: [a!, -b!, -c!, d!, x!, -y!] as Placed['matrix'], alpha: alpha!, tint: tint! }]
      : [];
  });
}

/** A pose as SVG, from the pictures of its parts: it stands on the origin and looks to the left. */
export const drawingOf = (pose: Placed[], parts: Pictures): string =>
  pose
    .map(({ picture: { frame, width, height }, matrix, alpha }) => {
      const place = `matrix(${matrix.map((value) => Math.round(value * 1000) / 1000).join(' ')}) translate(${-width / 2} ${-height / 2})`;
      return `<g transform="${place}" opacity="${Math.round(alpha * 1000) / 1000}">${parts[frame]!.body}</g>`;
    })
    .join('');
