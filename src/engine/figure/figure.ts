import { Change } from '../change';
import { Component } from '../component';
import { reportError } from '../emitter';
import type { FigureAnimation, FigureData, FigureEvent } from './figure_data';
import { POSE_STRIDE, Poser } from './poser';

export { POSE_STRIDE };

/** One animation as it plays, or waits to play, on a track. */
export interface FigureTrackEntry {
  trackIndex: number;
  name: string;
  animation: FigureAnimation;
  loop: boolean;
  /** Seconds since it began; for a loop since the present round began. */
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
 * Shows and moves a figure. Higher tracks play over lower ones and touch only what their animation moves, so a
 * soldier can strike on track 1 while its legs walk on track 0.
 */
export class Figure extends Component {
  /** Speed of all tracks. */
  timeScale = 1;
  paused = false;
  /** Seconds in which one animation flows into the next, where `setMix` says nothing else. */
  defaultMix = 0.12;
  /** Played in a loop from the start; set it in a layout. */
  defaultAnimation = '';
  defaultSkin = '';

  private light = 0;
  private edge: number | null = null;
  /** Seconds for which the picture still stands while time goes on. */
  private held = 0;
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

  /** Takes on another figure, in its first skin and without any animation. The same data again changes nothing. */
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

  /** A skin that the figure does not have is refused. */
  setSkin(name: string): boolean {
    const looks = this.figure?.skins[name];
    if (!looks) return false;
    this.skinName = name;
    this.poser!.setLooks(looks);
    this.node?.changed(Change.pose);
    return true;
  }

  /** 0 to 1: how far its colours have turned to white. */
  get glow(): number {
    return this.light;
  }
  set glow(value: number) {
    if (this.light === value) return;
    this.light = value;
    this.node?.changed(Change.pose);
  }

  /** The colour of a line around all of it, which tells whose it is. */
  get outline(): number | null {
    return this.edge;
  }
  set outline(value: number | null) {
    if (this.edge === value) return;
    this.edge = value;
    this.node?.changed(Change.content);
  }

  /** Stops the picture for a moment, as a heavy blow does; events and ends come in their time all the same. */
  hold(seconds: number): void {
    this.held = Math.max(this.held, seconds);
  }

  findAnimation(name: string): FigureAnimation | null {
    return this.figure?.animations[name] ?? null;
  }

  /** Seconds in which the first animation flows into the second. */
  setMix(from: string, to: string, seconds: number): void {
    this.mixes.set(`${from}>${to}`, seconds);
  }

  /** Plays an animation now and forgets what waited on the track; nothing happens when there is no such one. */
  setAnimation(trackIndex: number, name: string, loop = false): FigureTrackEntry | null {
    const entry = this.makeEntry(trackIndex, name, loop);
    if (!entry) return null;
    const track = this.track(trackIndex);
    track.queue.length = 0;
    this.begin(track, entry);
    return entry;
  }

  /** Plays an animation once the one before it has ended, or has ended its present round. */
  addAnimation(trackIndex: number, name: string, loop = false): FigureTrackEntry | null {
    const entry = this.makeEntry(trackIndex, name, loop);
    if (!entry) return null;
    const track = this.track(trackIndex);
    if (track.current) track.queue.push(entry);
    else this.begin(track, entry);
    return entry;
  }

  /** What plays on a track, or stands there at its end. */
  getCurrent(trackIndex: number): FigureTrackEntry | null {
    return this.tracks[trackIndex]?.current ?? null;
  }

  /** Name of what plays on a track, or nothing. */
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

  /** Hears every named event of every track; one listener at a time. */
  setEventListener(listener: FigureEventListener | null): void {
    this.onEvent = listener;
  }

  /** Hears the end of every animation, and of every round of a loop; one listener at a time. */
  setCompleteListener(listener: FigureCompleteListener | null): void {
    this.onComplete = listener;
  }

  /**
   * How the parts stand now, from back to front, `POSE_STRIDE` numbers each: index of the picture (-1: none), then
   * a, b, c, d, tx, ty of the matrix that takes the picture (its middle at the origin) into this node, its alpha
   * (0 to 1), its tint (0xRRGGBB). Worked out when asked for; the array is reused.
   */
  get pose(): Float32Array {
    if (!this.poser) return nothing;
    return this.held > 0 ? this.poser.last : this.poser.read(this.tracks);
  }

  override animate(dt: number): void {
    if (this.held > 0) this.held -= dt;
    if (!this.paused) this.advance(dt);
  }

  /** Moves all tracks on by hand. */
  advance(dt: number): void {
    if (!this.poser) return;
    const step = dt * this.timeScale;
    if (step <= 0) return;
    this.poser.advance(step);
    for (let i = 0; i < this.tracks.length; i++) {
      const track = this.tracks[i];
      const { current } = track;
      if (!current) continue;
      // Most of the time nothing happens but time.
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
        // It has ended before and only holds its last pose.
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

  /** A listener that throws is reported, and the figure plays on. */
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
