import type { FigureData, FigurePicture } from '../../src/engine/figure/figure_data';
import { POSE_STRIDE, Poser } from '../../src/engine/figure/poser';
import type { Pictures } from '../kit';

export interface Placed {
  picture: FigurePicture;
  /** Places the picture, whose origin is its middle, in the figure. y points down, as in SVG. */
  matrix: [a: number, b: number, c: number, d: number, x: number, y: number];
  alpha: number;
  tint: number;
}

/** The visible pictures of a figure, from back to front. `time` is in seconds from the start of the animation. */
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

/** Draws a pose as SVG. `parts` are the pictures of the figure's parts, by path. */
export const drawingOf = (pose: Placed[], parts: Pictures): string =>
  pose
    .map(({ picture: { frame, width, height }, matrix, alpha }) => {
      const place = `matrix(${matrix.map((value) => Math.round(value * 1000) / 1000).join(' ')}) translate(${-width / 2} ${-height / 2})`;
      return `<g transform="${place}" opacity="${Math.round(alpha * 1000) / 1000}">${parts[frame]!.body}</g>`;
    })
    .join('');
