/** Puts parts and motions together to a figure: the data that the game plays, and the pictures that it is made of. */
import { createHash } from 'node:crypto';
import { type FigureData, FigureProperty } from '../../src/engine/figure/figure_data';
import { type Picture, type PictureOptions, svg } from '../kit';
import { extentOf } from './extent';
import { keysOf, type Motion, pack } from './motion';

export interface Part {
  name: string;
  /** Name of the part that carries this one. */
  on?: string;
  /** The joint, measured from the joint that carries it; y points up. */
  x?: number;
  y?: number;
  /** Degrees, counter-clockwise. */
  angle?: number;
  /**
   * What is drawn about the joint (SVG, y down). Several are the looks among which animations choose; an empty one
   * shows nothing.
   */
  art?: string | string[];
  /** Pixels per unit, 2 unless said; soft light does with less. */
  sharpness?: number;
  /** Colours a white drawing, which many parts can share. */
  tint?: number;
  /** Larger is nearer to the viewer; equals keep their order. */
  z?: number;
}

export interface Rig {
  parts: Part[];
  motions: Record<string, Motion>;
  /** Name of what it wears; "default" unless the game asks for another. */
  skin?: string;
  /** The whole figure made larger or smaller. */
  scale?: number;
}

export interface Rigged {
  data: FigureData;
  pictures: Record<string, Picture>;
}

/** Pictures of all figures by what they show: what two figures share is drawn and packed once. */
const known = new Map<string, { frame: string; picture: Picture; x: number; y: number }>();

/** Builds a figure; `name` is the folder of its pictures, `group` decides into which atlas they go. */
export function assemble(
  name: string,
  group: string,
  { parts, motions, skin = 'default', scale = 1 }: Rig,
): Rigged {
  const data: FigureData = { parts: [], order: [], pictures: [], skins: {}, animations: {} };
  const pictures: Record<string, Picture> = {};
  const worn: number[][] = [];
  data.skins[skin] = worn;
  const indexOf = (part: string) => {
    const index = parts.findIndex((p) => p.name === part);
    if (index < 0) throw new Error(`${name} has no part "${part}"`);
    return index;
  };
  for (const part of parts) {
    const { on, x = 0, y = 0, angle = 0, tint, sharpness, art = [] } = part;
    data.parts.push({
      name: part.name,
      parent: on ? indexOf(on) : -1,
      x: x * scale,
      y: y * scale,
      angle,
      ...(tint !== undefined && { tint }),
    });
    const looks = (typeof art === 'string' ? [art] : art).map((drawing, look) => {
      if (!drawing) return -1;
      const { frame, picture, x, y } = draw(drawing, scale, `figures/${name}/${part.name}${look || ''}`, {
        group,
        scale: sharpness,
      });
      pictures[frame] = picture;
      const same = data.pictures.findIndex((p) => p.frame === frame);
      if (same >= 0) return same;
      return data.pictures.push({ frame, x, y, width: picture.width, height: picture.height }) - 1;
    });
    worn.push(looks);
  }
  data.order = parts
    .map((_, i) => i)
    .filter((i) => worn[i]!.length)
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
            keys: pack(grows ? keysOf(curve).map(([t, v, way]) => [t, v * scale, way]) : curve),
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
