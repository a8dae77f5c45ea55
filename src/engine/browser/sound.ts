import type { AudioOutput, PlayingSound, PlayOptions, SoundPiece } from '../host';
import { SoundFiles } from './sound_files';
import { Voice } from './voice';

/**
 * Plays sounds with Web Audio. Browsers allow that only after the first touch. Then waiting music starts, and short sounds that
 * are not too old.
 */
export class BrowserSound implements AudioOutput {
  private context: AudioContext | null = null;
  private limiter: AudioNode | null = null;
  /** @internal */
  readonly files = new SoundFiles();
  private readonly waiting = new Set<Voice>();
  private unlocked = false;
  /** Everything is silent while this or `unseen` is true. */
  private suspended = false;
  private unseen = false;

  /** Call it in the event of each touch and key press, because phones stop the sound now and then. */
  unlock(): void {
    const context = this.open();
    if (!context || this.suspended || this.unseen) return;
    if (context.state === 'running') this.begin();
    else void context.resume().then(() => this.begin(), ignore);
  }

  /** True silences everything while the page is hidden. */
  set hidden(value: boolean) {
    this.unseen = value;
    this.refresh();
  }

  play(sound: SoundPiece[], options: PlayOptions = {}): PlayingSound {
    // Some devices never allow sound, so old sounds must not pile up.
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
    void this.watchClock(this.context);
    for (const voice of this.waiting) voice.begin();
    this.waiting.clear();
  }

  /**
   * After a call or a locked screen, some iPhones report a running context, but its clock stands still and nothing is heard. Then
   * this suspends and resumes the context. If that is allowed only in a touch, the next `unlock` resumes it.
   */
  private async watchClock(context: AudioContext): Promise<void> {
    for (let last = -1, repeats = 0; ; ) {
      await wait(0.2);
      const { currentTime } = context;
      repeats = context.state === 'running' && currentTime === last ? repeats + 1 : 0;
      last = currentTime;
      // A busy page can read an old time once or twice.
      if (repeats < 3) continue;
      void context.suspend().then(() => this.refresh(), ignore);
      // Wireless headphones may need a while to start.
      await wait(3);
    }
  }

  /** @internal */
  forget(voice: Voice): void {
    this.waiting.delete(voice);
  }

  /** @internal Seconds of the audio clock. It stops while the game is suspended or hidden. */
  get time(): number {
    return this.context?.currentTime ?? 0;
  }

  /** @internal Null if the browser has no audio. */
  open(): AudioContext | null {
    try {
      this.context ??= new AudioContext({ latencyHint: 'interactive' });
    } catch {
      return null;
    }
    return this.context;
  }

  /** @internal The input for one voice, with its own volume. */
  channel(context: AudioContext, volume: number): GainNode {
    const channel = new GainNode(context, { gain: volume });
    channel.connect(this.mix(context));
    return channel;
  }

  /** Mixes all voices. A compressor prevents crackling when many sounds play together. */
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
const wait = (seconds: number): Promise<void> => new Promise((over) => setTimeout(over, seconds * 1000));
