/**
 * A figure as a file: jointed paper parts, what they look like in each skin, and how they move.
 * Units are those of the game; y points up, angles are degrees and counter-clockwise, time is in seconds.
 * The origin is the ground between the feet.
 */
export interface FigureData {
  /** Parents stand before their children. */
  parts: FigurePart[];
  /** Indices of the parts from back to front. */
  order: number[];
  pictures: FigurePicture[];
  /** For each skin and part its looks, as indices into `pictures`; look 0 is worn until an animation says otherwise. */
  skins: Record<string, number[][]>;
  animations: Record<string, FigureAnimation>;
}

/** A joint, and the picture that turns about it. */
export interface FigurePart {
  name: string;
  /** Index of the part that carries this one; -1 for the root. */
  parent: number;
  /** Place and turn of the joint in its parent's space. */
  x: number;
  y: number;
  angle: number;
  /** 0xRRGGBB, multiplied into its pictures. */
  tint?: number;
}

export interface FigurePicture {
  /** Path of a sprite frame. */
  frame: string;
  /** Where the middle of the frame stands, measured from the joint. */
  x: number;
  y: number;
  /** Size in game units; the frame itself may have more pixels. */
  width: number;
  height: number;
}

export interface FigureAnimation {
  duration: number;
  channels: FigureChannel[];
  events?: FigureEvent[];
}

/** What a channel can move, as its index. All but `look` change the rest pose: added to it, or multiplied with it. */
export enum FigureProperty {
  x,
  y,
  angle,
  scaleX,
  scaleY,
  /** 0 to 1; carried parts fade with their parent. */
  alpha,
  /** Which look the part wears; -1 hides it. */
  look,
}

/** How the way to the next key is travelled. */
export enum FigureEase {
  linear,
  /** Slow at both ends: between two extremes this is a swing. */
  swing,
  /** Slow at first. */
  in,
  /** Slow at last. */
  out,
  /** Runs past its aim and comes back. */
  over,
  /** Stays, then jumps. */
  hold,
}

export interface FigureChannel {
  part: number;
  property: FigureProperty;
  /** Time, value and ease of each key, one after the other. */
  keys: number[];
}

export interface FigureEvent {
  time: number;
  name: string;
  /** Set when the event stands for a sound. */
  audio?: string;
  volume?: number;
}
