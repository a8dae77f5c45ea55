import { Component } from '../component';
import { type Easing, easingOf } from '../easing';
import { reportError } from '../emitter';
import type { Node } from '../node';
import type { Clip, ClipCall, ClipKey, ClipTrack } from './clip';

/**
 * Plays clips on its node. Emits "animation-play" on the node, and "finished" at the end of a clip that doesn't loop. Both have the
 * clip's name as argument.
 */
export class Animation extends Component {
  clips: Clip[] = [];
  /** The clip for `play()` without a name. Empty means the first clip. */
  defaultClip = '';
  playOnLoad = false;
  private state: ClipState | null = null;

  /** The current or last clip. Null before the first one. */
  get current(): ClipState | null {
    return this.state;
  }

  get isPlaying(): boolean {
    return this.state?.playing ?? false;
  }

  has(name: string): boolean {
    return this.clips.some((clip) => clip.name === name);
  }

  /** Plays a clip, and applies its first values immediately. Returns null if there is no clip with this name. */
  play(name = this.defaultClip, from = 0): ClipState | null {
    const clip = name ? this.clips.find((each) => each.name === name) : this.clips[0];
    if (!clip) return null;
    this.pause();
    this.state = new ClipState(clip, this.node);
    this.state.playing = true;
    this.state.time = from;
    this.node.emit('animation-play', clip.name);
    return this.state;
  }

  pause(): void {
    if (this.state) this.state.playing = false;
  }

  resume(): void {
    if (this.state && !this.state.isOver) this.state.playing = true;
  }

  /** Stops the clip at its current time, without "finished". */
  stop(): void {
    this.pause();
  }

  override onLoad(): void {
    if (this.playOnLoad && !this.state) this.play();
  }

  override animate(dt: number): void {
    const state = this.state;
    if (!state?.playing) return;
    state.advance(dt);
    // A method that the clip called may have started another clip.
    if (state.isOver && state === this.state) this.node.emit('finished', state.clip.name);
  }
}

/** One run of a clip. */
export class ClipState {
  playing = false;
  /** 1 is normal, 2 is twice as fast. */
  speed: number;
  readonly duration: number;
  private at = 0;
  private ended = false;
  private readonly fields: Field[];
  private readonly calls: ClipCall[];
  private nextCall = 0;

  constructor(
    readonly clip: Clip,
    private readonly node: Node,
  ) {
    this.speed = clip.speed ?? 1;
    this.fields = clip.tracks.flatMap((track) => findFields(node, track));
    this.calls = [...(clip.calls ?? [])].sort((a, b) => a.time - b.time);
    const ends = [...clip.tracks.map((track) => track.keys.at(-1)?.[0] ?? 0), this.calls.at(-1)?.time ?? 0];
    this.duration = clip.duration ?? Math.max(...ends);
  }

  get name(): string {
    return this.clip.name;
  }

  /** True if a clip that doesn't loop has reached its end. */
  get isOver(): boolean {
    return this.ended;
  }

  /** Seconds since the start. Setting it applies the values of that time, without calling methods. */
  get time(): number {
    return this.at;
  }
  set time(value: number) {
    this.at = value;
    this.ended = false;
    const next = this.calls.findIndex((call) => call.time >= value);
    this.nextCall = next < 0 ? this.calls.length : next;
    this.show();
  }

  /** @internal */
  advance(dt: number): void {
    this.at += dt * this.speed;
    if (this.clip.loop && this.duration > 0) {
      while (this.at >= this.duration && this.playing) {
        this.callUntil(this.duration);
        this.nextCall = 0;
        this.at -= this.duration;
      }
    } else this.at = Math.min(this.at, this.duration);
    this.show();
    this.callUntil(this.at);
    // A called method may have stopped the clip or set its time.
    if (this.clip.loop || this.at < this.duration || !this.playing) return;
    this.playing = false;
    this.ended = true;
  }

  private show(): void {
    for (const field of this.fields) {
      const value = valueAt(field.keys, this.at);
      if (field.target[field.name] !== value) field.target[field.name] = value;
    }
  }

  /** False if a called method has stopped the clip or destroyed its node. */
  private get goesOn(): boolean {
    return this.playing && this.node.isValid;
  }

  private callUntil(time: number): void {
    while (this.goesOn && this.calls[this.nextCall]?.time <= time) {
      const { method, args } = this.calls[this.nextCall++];
      for (const component of this.node.components) {
        const found = (component as unknown as Record<string, unknown>)[method];
        if (typeof found !== 'function') continue;
        try {
          found.apply(component, args ?? []);
        } catch (error) {
          reportError(`"${method}" called by clip "${this.name}"`, error);
        }
      }
    }
  }
}

type Value = ClipKey[1];

interface Key {
  time: number;
  value: Value;
  /** Easing to the next key. Null jumps to it. */
  ease: Easing | null;
}

interface Field {
  target: Record<string, Value>;
  name: string;
  keys: Key[];
}

/** Finds the fields that a track changes. Empty if the node or component doesn't exist. */
function findFields(root: Node, { path, on, field, keys }: ClipTrack): Field[] {
  const node = path ? root.find(path) : root;
  const target = on ? node?.getComponent(on) : node;
  if (!target || !keys.length) return [];
  const names = field === 'scale' ? ['scaleX', 'scaleY'] : [field];
  return names.map((name) => ({
    target: target as unknown as Record<string, Value>,
    name,
    keys: keys.map(([time, value, ease]) => ({
      time,
      value,
      ease: ease === 'step' || typeof value !== 'number' ? null : easingOf(ease),
    })),
  }));
}

function valueAt(keys: Key[], time: number): Value {
  let i = 0;
  while (i + 1 < keys.length && keys[i + 1].time <= time) i++;
  const key = keys[i];
  const next = keys[i + 1];
  if (!next || !key.ease || time <= key.time) return key.value;
  const from = key.value as number;
  return from + ((next.value as number) - from) * key.ease((time - key.time) / (next.time - key.time));
}
