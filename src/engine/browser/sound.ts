import type { AudioOutput, PlayingSound, PlayOptions, SoundPiece } from '../host';
import { SoundFiles } from './sound_files';
import { Voice } from './voice';

/**
 * Web Audio. Browsers allow sound only from the player's first touch on: music asked for earlier begins then,
 * short sounds too when they are still fresh.
 */
export class BrowserSound implements AudioOutput {
  private context: AudioContext | null = null;
  private limiter: AudioNode | null = null;
  /** @internal */
  readonly files = new SoundFiles();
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

  play(sound: SoundPiece[], options: PlayOptions = {}): PlayingSound {
    // Some machines never let anything be heard.
    for (const earlier of this.waiting) earlier.forgetIfStale();
    const voice = new Voice(this, sound, options);
    if (this.unlocked) voice.begin();
    else this.waiting.add(voice);
    return voice;
  }

  preload(sound: SoundPiece[]): void {
    void this.files.fetch(sound);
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

  /** @internal */
  forget(voice: Voice): void {
    this.waiting.delete(voice);
  }

  /** @internal The audio clock, in seconds; it stands still while everything is silent. */
  get time(): number {
    return this.context?.currentTime ?? 0;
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

  /** @internal Where a voice comes in, with a volume of its own. */
  channel(context: AudioContext, volume: number): GainNode {
    const channel = new GainNode(context, { gain: volume });
    channel.connect(this.mix(context));
    return channel;
  }

  /** Where voices come together. Many blows in one moment are held back there instead of crackling. */
  private mix(context: AudioContext): AudioNode {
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
}

const ignore = (): void => {};
