/**
 * The file format of a figure: parts with joints, their pictures in each skin, and animations. y points up, angles are degrees
 * counter-clockwise, times are seconds. The origin is on the ground between the feet.
 */
export interface FigureData {
  /** Parents come before their children. */
  parts: FigurePart[];
  /** Indices of the parts from back to front. */
  order: number[];
  pictures: FigurePicture[];
  /** For each skin and part: its looks, as indices of `pictures`. Look 0 is the default. */
  skins: Record<string, number[][]>;
  animations: Record<string, FigureAnimation>;
}

/** A joint with a picture. */
export interface FigurePart {
  name: string;
  /** Index of the parent part, or -1. */
  parent: number;
  /** Position and angle of the joint, relative to its parent. */
  x: number;
  y: number;
  angle: number;
  /** 0xRRGGBB. Multiplied with the colours of its pictures. */
  tint?: number;
}

export interface FigurePicture {
  /** Path of a sprite frame. */
  frame: string;
  /** Centre of the picture, relative to the joint. */
  x: number;
  y: number;
  /** Size in units. */
  width: number;
  height: number;
}

export interface FigureAnimation {
  duration: number;
  channels: FigureChannel[];
  events?: FigureEvent[];
}

/** The properties that a channel can animate. Positions and angles are added to the default pose, scale and alpha are multiplied. */
export enum FigureProperty {
  x,
  y,
  angle,
  scaleX,
  scaleY,
  /** 0 to 1. Child parts fade with their parent. */
  alpha,
  /** Index of the part's look. -1 hides the part. */
  look,
}

/** Easing from a key to the next one. */
export enum FigureEase {
  linear,
  /** Slow at both ends. */
  swing,
  /** Slow at the start. */
  in,
  /** Slow at the end. */
  out,
  /** Overshoots the value, then returns to it. */
  over,
  /** Keeps the value, then jumps to the next one. */
  hold,
}

export interface FigureChannel {
  part: number;
  property: FigureProperty;
  /** Time, value and ease of each key in turn. */
  keys: number[];
}

export interface FigureEvent {
  time: number;
  name: string;
  /** Path of a sound, if the event plays one. */
  audio?: string;
  volume?: number;
}
