/*
 * Turns the animations of several tracks into one flat array of matrices, picture indices and
 * colours. `advance`, `mix` and `setLooks` only mark the pose as stale, and the next `read` does
 * the work in a fixed order: default values, tracks from low to high, blending, matrices, output.
 * `values` passes the properties from step to step and keeps them after the read, so that `mix`
 * can use them as the start of a blend.
 */
import { type FigureAnimation, type FigureData, FigureEase, FigureProperty } from './figure_data';

/** Numbers per part in a pose. */
export const POSE_STRIDE = 9;

/** Numbers per part while the pose is calculated: one for each property. */
const VALUES = 7;

interface Playing {
  current: { animation: FigureAnimation; time: number } | null;
}

/** Calculates the pose of a figure, but only when it is read. */
export class Poser {
  private readonly pose: Float32Array;
  /** Properties of all parts in the last pose. */
  private readonly values: Float32Array;
  /** Properties of all parts when the current blending started. */
  private readonly former: Float32Array;
  /** Matrix and alpha of all parts. */
  private readonly world: Float32Array;
  private looks: number[][] = [];
  private stale = true;
  /**
   * False until the first read. Before that, `values` is all zeros, and a blend would start from
   * scale and alpha 0.
   */
  private shown = false;
  private mixTime = 0;
  private mixDuration = 0;

  constructor(private readonly data: FigureData) {
    const count = data.parts.length;
    this.pose = new Float32Array(data.order.length * POSE_STRIDE);
    this.values = new Float32Array(count * VALUES);
    this.former = new Float32Array(count * VALUES);
    // Has room for all parts, also those that `order` leaves out, because their children need
    // their matrices.
    this.world = new Float32Array(count * 7);
  }

  /** The pose that was read last. */
  get last(): Float32Array {
    return this.pose;
  }

  setLooks(looks: number[][]): void {
    this.looks = looks;
    this.stale = true;
  }

  /** Starts to blend from the current pose to the new animation. */
  mix(seconds: number): void {
    this.stale = true;
    if (!this.shown) return;
    // During a running blend, `values` holds the blended pose, so a new blend continues from there
    // without a jump.
    this.former.set(this.values);
    this.mixTime = 0;
    this.mixDuration = seconds;
  }

  advance(dt: number): void {
    this.mixTime += dt;
    this.stale = true;
  }

  read(tracks: readonly Playing[]): Float32Array {
    if (!this.stale) return this.pose;
    this.stale = false;
    this.rest();
    for (let i = 0; i < tracks.length; i++) {
      const { current } = tracks[i];
      // A later track overwrites single properties. If track 0 scales an arm and track 1 turns it,
      // both show.
      if (current) this.apply(current.animation, current.time);
    }
    // With a duration of 0 the condition is false, so the pose switches at once and nothing is
    // divided by zero.
    if (this.mixTime < this.mixDuration) this.blend(this.mixTime / this.mixDuration);
    this.place();
    this.write();
    this.shown = true;
    return this.pose;
  }

  private rest(): void {
    const { values } = this;
    for (let i = 0; i < values.length; i += VALUES) {
      values[i] = values[i + 1] = values[i + 2] = values[i + 6] = 0;
      values[i + 3] = values[i + 4] = values[i + 5] = 1;
    }
  }

  private apply(animation: FigureAnimation, time: number): void {
    const { channels } = animation;
    for (let i = 0; i < channels.length; i++) {
      const channel = channels[i];
      // The numbers of `FigureProperty` are the offsets within a part: `scaleX` of part 2 is at 2
      // * 7 + 3 = 17. Reordering the enum would break `rest` and `place`.
      this.values[channel.part * VALUES + channel.property] = valueAt(channel.keys, time);
    }
  }

  private blend(progress: number): void {
    const { values, former } = this;
    // Falls smoothly from 1 to 0: at a quarter of the time it is still about 0.84.
    const left = 1 - progress * progress * (3 - 2 * progress);
    for (let i = 0; i < values.length; i++) {
      const property = i % VALUES;
      // A look is an index, so values in between make no sense. The new look shows from the start
      // of the blend.
      if (property === FigureProperty.look) continue;
      let way = former[i] - values[i];
      // Takes the shorter way round.
      if (property === FigureProperty.angle) way -= 360 * Math.round(way / 360);
      // From 350 to 10 degrees, `way` is 340 - 360 = -20. The blend starts at -10, the same
      // direction as 350, and turns by only 20 degrees.
      values[i] += way * left;
    }
  }

  /** Calculates the matrices. Parents come first in the array. */
  private place(): void {
    const { values, world } = this;
    const { parts } = this.data;
    for (let i = 0; i < parts.length; i++) {
      const part = parts[i];
      const v = i * VALUES;
      const w = i * 7;
      const turn = ((part.angle + values[v + 2]) * Math.PI) / 180;
      const cos = Math.cos(turn);
      const sin = Math.sin(turn);
      const sx = values[v + 3];
      const sy = values[v + 4];
      const x = part.x + values[v];
      const y = part.y + values[v + 1];
      if (part.parent < 0) {
        world[w] = cos * sx;
        world[w + 1] = sin * sx;
        world[w + 2] = -sin * sy;
        world[w + 3] = cos * sy;
        world[w + 4] = x;
        world[w + 5] = y;
        world[w + 6] = values[v + 5];
        continue;
      }
      // The parent's matrix must be from this pass. If a child came before its parent, it would
      // follow the previous pose.
      const p = part.parent * 7;
      const a = world[p];
      const b = world[p + 1];
      const c = world[p + 2];
      const d = world[p + 3];
      world[w] = (a * cos + c * sin) * sx;
      world[w + 1] = (b * cos + d * sin) * sx;
      world[w + 2] = (c * cos - a * sin) * sy;
      world[w + 3] = (d * cos - b * sin) * sy;
      // The joint lies in the parent's coordinates, so the parent's turn and scale move it, but
      // the part's own don't.
      world[w + 4] = a * x + c * y + world[p + 4];
      world[w + 5] = b * x + d * y + world[p + 5];
      world[w + 6] = values[v + 5] * world[p + 6];
    }
  }

  private write(): void {
    const { pose, world, values } = this;
    const { order, parts, pictures } = this.data;
    for (let i = 0; i < order.length; i++) {
      const part = order[i];
      const w = part * 7;
      const o = i * POSE_STRIDE;
      const look = values[part * VALUES + FigureProperty.look];
      // Look -1 and fractions find no picture and hide the part. Keys for looks therefore need the
      // ease `hold`.
      const index = this.looks[part]?.[look] ?? -1;
      pose[o] = index;
      // The other numbers keep their old values, so a reader must check the index first.
      if (index < 0) continue;
      const { x, y } = pictures[index];
      pose[o + 1] = world[w];
      pose[o + 2] = world[w + 1];
      pose[o + 3] = world[w + 2];
      pose[o + 4] = world[w + 3];
      pose[o + 5] = world[w] * x + world[w + 2] * y + world[w + 4];
      pose[o + 6] = world[w + 1] * x + world[w + 3] * y + world[w + 5];
      pose[o + 7] = world[w + 6];
      // A Float32 holds whole numbers up to 2 ** 24 exactly, so no colour is rounded.
      pose[o + 8] = parts[part].tint ?? 0xffffff;
    }
  }
}

/** Value of an array of keys at a time. Before the first and after the last key it is constant. */
function valueAt(keys: number[], time: number): number {
  let next = 0;
  // Stops at the first key after `time`. Of two keys at the same time the later one counts, so the
  // division below never gets 0 as long as the keys are sorted.
  while (next < keys.length && keys[next] <= time) next += 3;
  if (next === 0) return keys[1];
  const last = next - 3;
  if (next >= keys.length) return keys[last + 1];
  const progress = (time - keys[last]) / (keys[next] - keys[last]);
  // The ease belongs to the earlier key. For 0 at time 0 and 90 at 0.5, linear gives 45 at 0.25.
  return keys[last + 1] + (keys[next + 1] - keys[last + 1]) * ease(keys[last + 2], progress);
}

function ease(kind: FigureEase, t: number): number {
  switch (kind) {
    case FigureEase.swing:
      return (1 - Math.cos(Math.PI * t)) / 2;
    case FigureEase.in:
      return t * t;
    case FigureEase.out:
      return t * (2 - t);
    case FigureEase.over: {
      const u = t - 1;
      // Starts at 0, peaks at about 1.1 when t is near 0.58, and ends at exactly 1.
      return 1 + u * u * (2.7 * u + 1.7);
    }
    case FigureEase.hold:
      // The jump comes from `valueAt`, which moves on to the next key when its time is reached.
      return 0;
    default:
      return t;
  }
}
