import { Change } from '../change';
import { Component } from '../component';
import { reportError } from '../emitter';
import type { FigureAnimation, FigureData, FigureEvent } from './figure_data';
import { POSE_STRIDE, Poser } from './poser';

export { POSE_STRIDE };

/** An animation that plays or waits on a track. */
export interface FigureTrackEntry {
  trackIndex: number;
  name: string;
  animation: FigureAnimation;
  loop: boolean;
  /** Seconds since the start, or since the start of the current loop. */
  time: number;
  /** Speed of this animation, multiplied by the figure's `timeScale`. */
  timeScale: number;
}

export type FigureEventListener = (entry: FigureTrackEntry, event: FigureEvent) => void;
export type FigureCompleteListener = (entry: FigureTrackEntry) => void;

interface Track {
  current: FigureTrackEntry | null;
  queue: FigureTrackEntry[];
}

/**
 * Shows and animates a figure. A higher track replaces a lower one only for the parts that its animation moves. So a soldier
 * can attack on track 1 while its legs walk on track 0.
 */
export class Figure extends Component {
  /** Speed of all tracks. */
  timeScale = 1;
  paused = false;
  /** Seconds for blending from one animation to the next, if `setMix` gives no other value. */
  defaultMix = 0.12;
  /** Plays in a loop from the start. Set it in a layout. */
  defaultAnimation = '';
  defaultSkin = '';

  private light = 0;
  private edge: number | null = null;
  /** Remaining seconds of `hold`. */
  private held = 0;
  /** Seconds of the current frame that `moveAhead` has used. */
  private ahead = 0;
  private figure: FigureData | null = null;
  private skinName = '';
  private tracks: Track[] = [];
  private mixes = new Map<string, number>();
  private poser: Poser | null = null;
  private onEvent: FigureEventListener | null = null;
  private onComplete: FigureCompleteListener | null = null;

  get data(): FigureData | null {
    return this.figure;
  }

  /**
   * Shows another figure, in `defaultSkin` or its first skin. Ends all animations and plays only `defaultAnimation`, if it is set.
   * The same data again changes nothing.
   */
  setData(data: FigureData | null): void {
    if (data === this.figure) return;
    this.figure = data;
    this.tracks = [];
    this.poser = data && new Poser(data);
    this.skinName = '';
    if (data) {
      this.setSkin(data.skins[this.defaultSkin] ? this.defaultSkin : Object.keys(data.skins)[0]);
      if (this.defaultAnimation) this.setAnimation(0, this.defaultAnimation, true);
    }
    this.node?.changed(Change.content);
  }

  get skin(): string {
    return this.skinName;
  }

  /** Returns false if the figure doesn't have the skin. */
  setSkin(name: string): boolean {
    const looks = this.figure?.skins[name];
    if (!looks) return false;
    this.skinName = name;
    this.poser!.setLooks(looks);
    this.node?.changed(Change.pose);
    return true;
  }

  /** 0 to 1. 1 makes the whole figure white. */
  get glow(): number {
    return this.light;
  }
  set glow(value: number) {
    if (this.light === value) return;
    this.light = value;
    this.node?.changed(Change.pose);
  }

  /** Colour of the line around the figure, which shows its team. Null draws none. */
  get outline(): number | null {
    return this.edge;
  }
  set outline(value: number | null) {
    if (this.edge === value) return;
    this.edge = value;
    this.node?.changed(Change.content);
  }

  /** Freezes the pose for a moment, to stress a heavy hit. Animation events and the end callback still come on time. */
  hold(seconds: number): void {
    this.held = Math.max(this.held, seconds);
  }

  findAnimation(name: string): FigureAnimation | null {
    return this.figure?.animations[name] ?? null;
  }

  /** Sets the seconds for blending from one animation to another. */
  setMix(from: string, to: string, seconds: number): void {
    this.mixes.set(`${from}>${to}`, seconds);
  }

  /** Plays an animation now and empties the track's queue. Returns null if the figure doesn't have the animation. */
  setAnimation(trackIndex: number, name: string, loop = false): FigureTrackEntry | null {
    const entry = this.makeEntry(trackIndex, name, loop);
    if (!entry) return null;
    const track = this.track(trackIndex);
    track.queue.length = 0;
    this.begin(track, entry);
    return entry;
  }

  /** Plays an animation after the one before it, or after its current loop. */
  addAnimation(trackIndex: number, name: string, loop = false): FigureTrackEntry | null {
    const entry = this.makeEntry(trackIndex, name, loop);
    if (!entry) return null;
    const track = this.track(trackIndex);
    if (track.current) track.queue.push(entry);
    else this.begin(track, entry);
    return entry;
  }

  /** The current animation of a track, also after its end. */
  getCurrent(trackIndex: number): FigureTrackEntry | null {
    return this.tracks[trackIndex]?.current ?? null;
  }

  /** Name of the current animation, or "". */
  currentAnimation(trackIndex = 0): string {
    return this.getCurrent(trackIndex)?.name ?? '';
  }

  clearTrack(trackIndex: number): void {
    const track = this.tracks[trackIndex];
    if (!track?.current) return;
    const from = track.current.name;
    track.current = null;
    track.queue.length = 0;
    this.flow(from, this.currentAnimation(0));
  }

  clearTracks(): void {
    for (let i = 0; i < this.tracks.length; i++) this.clearTrack(i);
  }

  /** Called for the events of all animations. There is only one listener. */
  setEventListener(listener: FigureEventListener | null): void {
    this.onEvent = listener;
  }

  /** Called at the end of each animation and of each loop. There is only one listener. */
  setCompleteListener(listener: FigureCompleteListener | null): void {
    this.onComplete = listener;
  }

  /**
   * The current pose: `POSE_STRIDE` numbers for each part, from back to front. They are the index of the picture (-1: none), the
   * matrix a, b, c, d, tx, ty from the picture's centre to this node, alpha (0 to 1) and tint (0xRRGGBB). Calculated only
   * if something has changed since the last call. The array is reused.
   */
  get pose(): Float32Array {
    if (!this.poser) return nothing;
    return this.held > 0 ? this.poser.last : this.poser.read(this.tracks);
  }

  /** Moves the figure by a part of the current frame. `animate` then moves it only by the rest. */
  moveAhead(seconds: number): void {
    if (!this.enabledInHierarchy) return;
    this.ahead += seconds;
    if (!this.paused) this.advance(seconds);
  }

  override animate(dt: number): void {
    if (this.held > 0) this.held -= dt;
    if (!this.paused) this.advance(dt - this.ahead);
    this.ahead = 0;
  }

  /** Advances all tracks. */
  advance(dt: number): void {
    if (!this.poser) return;
    const step = dt * this.timeScale;
    if (step <= 0) return;
    this.poser.advance(step);
    for (let i = 0; i < this.tracks.length; i++) {
      const track = this.tracks[i];
      const { current } = track;
      if (!current) continue;
      // Fast path: no events, and the animation isn't over.
      const time = current.time + step * current.timeScale;
      if (!current.animation.events && time < current.animation.duration) current.time = time;
      else this.advanceTrack(track, step);
    }
    this.node?.changed(Change.pose);
  }

  private advanceTrack(track: Track, step: number): void {
    let left = step;
    while (track.current) {
      const entry = track.current;
      const { duration } = entry.animation;
      const from = entry.time;
      if (from >= duration && !entry.loop) {
        // The animation is over and holds its last pose.
        if (!track.queue.length) return;
        this.begin(track, track.queue.shift()!);
        continue;
      }
      const to = Math.min(duration, from + left * entry.timeScale);
      left -= (to - from) / entry.timeScale;
      entry.time = to;
      this.fireEvents(track, entry, from, to);
      if (track.current !== entry || to < duration) return;
      this.call('complete', this.onComplete, entry);
      if (track.current !== entry) return;
      if (track.queue.length) this.begin(track, track.queue.shift()!);
      else if (!entry.loop) return;
      else entry.time = 0;
      if (left <= 0 || duration <= 0) return;
    }
  }

  private fireEvents(track: Track, entry: FigureTrackEntry, from: number, to: number): void {
    const { events } = entry.animation;
    if (!events || !this.onEvent) return;
    for (let i = 0; i < events.length; i++) {
      const event = events[i];
      const due = event.time <= to && (event.time > from || (from === 0 && event.time === 0));
      if (due) this.call('event', this.onEvent, entry, event);
      if (track.current !== entry) return;
    }
  }

  /** Calls a listener. Reports its errors instead of throwing them. */
  private call(what: string, listener: ((...args: any[]) => void) | null, ...args: unknown[]): void {
    try {
      listener?.(...args);
    } catch (error) {
      reportError(`figure ${what}`, error);
    }
  }

  private track(index: number): Track {
    while (this.tracks.length <= index) this.tracks.push({ current: null, queue: [] });
    return this.tracks[index];
  }

  private makeEntry(trackIndex: number, name: string, loop: boolean): FigureTrackEntry | null {
    const animation = this.findAnimation(name);
    return animation && { trackIndex, name, animation, loop, time: 0, timeScale: 1 };
  }

  private begin(track: Track, entry: FigureTrackEntry): void {
    const from = track.current?.name ?? this.currentAnimation(0);
    track.current = entry;
    this.flow(from, entry.name);
  }

  private flow(from: string, to: string): void {
    if (from) this.poser?.mix(this.mixes.get(`${from}>${to}`) ?? this.defaultMix);
    this.node?.changed(Change.pose);
  }
}

const nothing = new Float32Array(0);
