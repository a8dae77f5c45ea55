import type { AudioOutput, PlayingSound, PlayOptions } from '../host';
import { AbsentError } from '../retry';
import { download } from './download';

/** Longest wait after which a short sound that was asked for before the first touch is still worth hearing. */
const FRESH_SECONDS = 3;
/** Seconds after which music that the network has lost is fetched again, as long as it is to be heard. */
const MUSIC_RETRY_SECONDS = 5;

/**
 * Web Audio. Browsers allow sound only from the player's first touch on: music asked for earlier begins then,
 * short sounds too when they are still fresh.
 */
export class BrowserSound implements AudioOutput {
  private context: AudioContext | null = null;
  private limiter: AudioNode | null = null;
  private readonly buffers = new Map<string, Promise<AudioBuffer | null>>();
  private readonly waiting = new Set<Voice>();
  private unlocked = false;
  /** Silent while one of these holds. */
  private suspended = false;
  private unseen = false;

  /** To be called from within every touch and key press: phones take the sound away now and then. */
  unlock(): void {
    const context = this.open();
    if (!context || this.suspended || this.unseen) return;
    if (context.state === 'running') this.begin();
    else void context.resume().then(() => this.begin(), ignore);
  }

  /** What the player does not see is not heard either. */
  set hidden(value: boolean) {
    this.unseen = value;
    this.refresh();
  }

  play(url: string, options: PlayOptions = {}): PlayingSound {
    const voice = new Voice(this, url, options);
    if (this.unlocked) voice.begin();
    else this.waiting.add(voice);
    return voice;
  }

  preload(url: string): void {
    void this.load(url);
  }

  suspend(): void {
    this.suspended = true;
    this.refresh();
  }

  resume(): void {
    this.suspended = false;
    this.refresh();
  }

  private refresh(): void {
    if (this.suspended || this.unseen) void this.context?.suspend().catch(ignore);
    else if (this.unlocked) void this.context?.resume().catch(ignore);
  }

  private begin(): void {
    if (this.unlocked || this.context?.state !== 'running') return;
    this.unlocked = true;
    for (const voice of this.waiting) voice.begin();
    this.waiting.clear();
  }

  /** @internal The sound's samples; null when it cannot be had. */
  load(url: string): Promise<AudioBuffer | null> {
    let buffer = this.buffers.get(url);
    if (!buffer) {
      buffer = this.fetchBuffer(url).catch((error) => {
        console.warn(`[sound] "${url}" cannot be played`, error);
        // What the network lost is fetched anew when it is to be heard again.
        if (!(error instanceof AbsentError)) this.buffers.delete(url);
        return null;
      });
      this.buffers.set(url, buffer);
    }
    return buffer;
  }

  /** @internal */
  forget(voice: Voice): void {
    this.waiting.delete(voice);
    // A minute of music takes 10 MB once it is decoded.
    if (voice.isMusic) this.buffers.delete(voice.url);
  }

  /** @internal The machine's audio; null where there is none. */
  open(): AudioContext | null {
    try {
      this.context ??= new AudioContext({ latencyHint: 'interactive' });
    } catch {
      return null;
    }
    return this.context;
  }

  /** @internal Where voices come together. Many blows in one moment are held back there instead of crackling. */
  mix(context: AudioContext): AudioNode {
    if (!this.limiter) {
      this.limiter = new DynamicsCompressorNode(context, {
        threshold: -8,
        knee: 6,
        ratio: 20,
        attack: 0.001,
        release: 0.12,
      });
      this.limiter.connect(context.destination);
    }
    return this.limiter;
  }

  private async fetchBuffer(url: string): Promise<AudioBuffer | null> {
    const bytes = await (await download(url)).arrayBuffer();
    // Decoding needs no leave to be heard, and an offline context does not make the browser warn about it.
    return new OfflineAudioContext(2, 1, 44100).decodeAudioData(bytes).catch((error) => {
      throw new AbsentError(`"${url}" is no sound`, { cause: error });
    });
  }
}

const ignore = (): void => {};

/**
 * Compressed sounds are a little different on both sides of a seam, which would tick. So the last moment before the
 * end turns into what stands before the start.
 */
function closeSeam(buffer: AudioBuffer, start: number, end: number): void {
  const from = Math.round(start * buffer.sampleRate);
  const to = Math.round(end * buffer.sampleRate);
  const length = Math.min(from, Math.round(0.02 * buffer.sampleRate));
  for (let channel = 0; channel < buffer.numberOfChannels; channel++) {
    const samples = buffer.getChannelData(channel);
    for (let i = 0; i <= length; i++)
      samples[to - i] += (samples[from - i] - samples[to - i]) * (1 - i / length);
  }
}

/** One sound that plays, or waits to. */
class Voice implements PlayingSound {
  private source: AudioBufferSourceNode | null = null;
  private gain: GainNode | null = null;
  private buffer: AudioBuffer | null = null;
  private level: number;
  private readonly askedAt = performance.now();
  private begun = false;
  private paused = false;
  private done = false;
  /** Seconds into the sound at which it goes on after a pause. */
  private offset = 0;
  private startedAt = 0;

  constructor(
    private readonly output: BrowserSound,
    readonly url: string,
    private readonly options: PlayOptions,
  ) {
    this.level = options.volume ?? 1;
  }

  get isMusic(): boolean {
    return !!this.options.loop;
  }

  get volume(): number {
    return this.level;
  }
  set volume(value: number) {
    this.level = value;
    if (this.gain) this.gain.gain.value = value;
  }

  begin(): void {
    this.begun = true;
    const late = (performance.now() - this.askedAt) / 1000 > FRESH_SECONDS;
    if (late && !this.options.loop) {
      this.finish();
      return;
    }
    void this.fetch();
  }

  private async fetch(): Promise<void> {
    this.buffer = await this.output.load(this.url);
    if (this.buffer) {
      if (!this.paused) this.sound();
    } else if (!this.isMusic) {
      this.finish();
    } else if (!this.done) {
      setTimeout(() => void this.fetch(), MUSIC_RETRY_SECONDS * 1000);
    }
  }

  pause(): void {
    if (this.paused) return;
    this.paused = true;
    if (!this.source) return;
    this.offset += this.source.context.currentTime - this.startedAt;
    this.silence();
  }

  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    if (this.begun && this.buffer) this.sound();
  }

  stop(): void {
    this.done = true;
    this.output.forget(this);
    this.silence();
  }

  private sound(): void {
    const context = this.output.open();
    if (this.done || !this.buffer) return;
    if (!context) {
      this.finish();
      return;
    }
    this.gain = new GainNode(context, { gain: this.level });
    const { loop = false } = this.options;
    const [loopStart, loopEnd] = Array.isArray(loop) ? loop : [0, this.buffer.duration];
    if (Array.isArray(loop)) closeSeam(this.buffer, loopStart, loopEnd);
    if (loop && this.offset >= loopEnd)
      this.offset = loopStart + ((this.offset - loopStart) % (loopEnd - loopStart));
    this.source = new AudioBufferSourceNode(context, {
      buffer: this.buffer,
      loop: !!loop,
      loopStart,
      loopEnd,
    });
    this.source.connect(this.gain).connect(this.output.mix(context));
    this.source.onended = () => this.finish();
    this.startedAt = context.currentTime;
    this.source.start(0, this.offset);
  }

  private silence(): void {
    if (!this.source) return;
    this.source.onended = null;
    this.source.stop();
    this.source.disconnect();
    this.gain?.disconnect();
    this.source = null;
    this.gain = null;
  }

  private finish(): void {
    if (this.done) return;
    this.done = true;
    this.silence();
    this.options.ended?.();
  }
}
