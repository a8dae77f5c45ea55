/** Builds figures from parts and motions. */
import { createHash } from 'node:crypto';
import { type FigureData, FigureProperty } from '../../src/engine/figure/figure_data';
import { type Picture, type PictureOptions, svg } from '../kit';
import { extentOf } from './extent';
import { keysOf, type Motion, pack } from './motion';

type Looks = string | string[];

export interface Part {
  name: string;
  /** Name of the parent part. Default: none. */
  on?: string;
  /** Position of the joint, relative to the joint of the parent. y points up. */
  x?: number;
  y?: number;
  /** Degrees, counter-clockwise. */
  angle?: number;
  /**
   * SVG elements, relative to the joint (y points down). An array holds several looks, and animations choose one by its
   * index. An empty string shows nothing.
   */
  art?: Looks;
  /** Replaces `art` if the drawing depends on the skin. By skin name. */
  artOf?: Record<string, string>;
  /** Pixels per design unit. Default: 2. Soft lights need fewer. */
  sharpness?: number;
  /** Multiplies the colours of the drawing, so that parts can share a white one. */
  tint?: number;
  /** Drawing order: larger values are in front. Equal ones keep their order in the array. */
  z?: number;
}

export interface Rig {
  parts: Part[];
  motions: Record<string, Motion>;
  /** Skin names. The first one is used unless the game sets another. Default: only "default". */
  skins?: string[];
  /** Factor for the size of the whole figure. Default: 1. */
  scale?: number;
}

export interface Rigged {
  data: FigureData;
  pictures: Record<string, Picture>;
}

/** Pictures by content, so that a drawing shared by several figures is packed only once. */
const known = new Map<string, { frame: string; picture: Picture; x: number; y: number }>();

/** Builds a figure. `name` is the folder of its pictures, and `group` their atlas. */
export function assemble(
  name: string,
  group: string,
  { parts, motions, skins = ['default'], scale = 1 }: Rig,
): Rigged {
  const data: FigureData = { parts: [], order: [], pictures: [], skins: {}, animations: {} };
  const pictures: Record<string, Picture> = {};
  for (const skin of skins) data.skins[skin] = [];
  const indexOf = (part: string) => {
    const index = parts.findIndex((p) => p.name === part);
    if (index < 0) throw new Error(`${name} has no part "${part}"`);
    return index;
  };
  for (const part of parts) {
    const { on, x = 0, y = 0, angle = 0, tint, sharpness, art = [], artOf } = part;
    data.parts.push({
      name: part.name,
      parent: on ? indexOf(on) : -1,
      x: x * scale,
      y: y * scale,
      angle,
      ...(tint !== undefined && { tint }),
    });
    const looksOf = (looks: Looks, skin = '') =>
      (typeof looks === 'string' ? [looks] : looks).map((drawing, look) => {
        if (!drawing) return -1;
        const label = `figures/${name}/${part.name}${skin}${look || ''}`;
        const { frame, picture, x, y } = draw(drawing, scale, label, { group, scale: sharpness });
        pictures[frame] = picture;
        const same = data.pictures.findIndex((p) => p.frame === frame);
        if (same >= 0) return same;
        return data.pictures.push({ frame, x, y, width: picture.width, height: picture.height }) - 1;
      });
    for (const skin of skins)
      data.skins[skin]!.push(artOf ? looksOf(artOf[skin]!, `_${skin}`) : looksOf(art));
  }
  data.order = parts
    .map((_, i) => i)
    .filter((i) => parts[i]!.art ?? parts[i]!.artOf)
    .sort((a, b) => (parts[a]!.z ?? 0) - (parts[b]!.z ?? 0));
  for (const [motionName, { duration, moves, events }] of Object.entries(motions)) {
    data.animations[motionName] = {
      duration,
      channels: Object.entries(moves).flatMap(([part, curves]) =>
        Object.entries(curves).map(([property, curve]) => {
          const grows = scale !== 1 && (property === 'x' || property === 'y');
          return {
            part: indexOf(part),
            property: FigureProperty[property as keyof typeof FigureProperty],
            keys: pack(grows ? keysOf(curve).map(([t, v, ease]) => [t, v * scale, ease]) : curve),
          };
        }),
      ),
      ...(events && {
        events: Object.entries(events)
          .map(([event, time]) => ({ time, name: event }))
          .sort((a, b) => a.time - b.time),
      }),
    };
  }
  return { data, pictures };
}

function draw(drawing: string, scale: number, frame: string, options: PictureOptions) {
  const key = createHash('sha1')
    .update(`${options.group} ${options.scale} ${scale} ${drawing}`)
    .digest('hex');
  const old = known.get(key);
  if (old) return old;
  const body = scale === 1 ? drawing : `<g transform="scale(${scale})">${drawing}</g>`;
  const box = extentOf(body);
  const left = Math.floor(box.x) - 1;
  const top = Math.floor(box.y) - 1;
  const width = Math.ceil(box.x + box.width) + 1 - left;
  const height = Math.ceil(box.y + box.height) + 1 - top;
  const picture = svg(width, height, `<g transform="translate(${-left} ${-top})">${body}</g>`, options);
  const made = { frame, picture, x: left + width / 2, y: -(top + height / 2) };
  known.set(key, made);
  return made;
}
