import type { PlayingSound, PlayOptions, SoundPiece } from '../host';
import type { BrowserSound } from './sound';

/** Longest wait after which a short sound that was asked for before the first touch is still worth hearing. */
const FRESH_SECONDS = 3;
/** Seconds after which music that the network has lost is fetched again, as long as it is to be heard. */
const MUSIC_RETRY_SECONDS = 5;
/**
 * Music begins so many seconds after it is ready. The clock that a busy page reads is a little behind, and a first
 * piece that came late would not meet the second.
 */
const MUSIC_LEAD_SECONDS = 0.2;

/** One sound that plays, or waits to: piece after piece, each on the audio clock where the one before it ends. */
export class Voice implements PlayingSound {
  private gain: GainNode | null = null;
  /** Pieces that are heard, or will be in their time. */
  private readonly sources = new Set<AudioBufferSourceNode>();
  private level: number;
  private readonly askedAt = performance.now();
  private begun = false;
  private paused = false;
  /** Grows whenever the sound falls silent: what was on its way then comes in vain. */
  private turn = 0;
  /** Pieces that have been scheduled, through all repetitions. */
  private count = 0;
  /** When the next one begins: on the audio clock, or during a pause, counted from its end. */
  private due = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly output: BrowserSound,
    private readonly sound: SoundPiece[],
    private readonly options: PlayOptions,
  ) {
    this.level = options.volume ?? 1;
  }

  get volume(): number {
    return this.level;
  }
  set volume(value: number) {
    this.level = value;
    if (this.gain) this.gain.gain.value = value;
  }

  /** Ends a short sound that has waited for too long to be worth hearing. */
  forgetIfStale(): boolean {
    const isStale = !this.options.loop && (performance.now() - this.askedAt) / 1000 > FRESH_SECONDS;
    if (isStale) this.finish();
    return isStale;
  }

  begin(): void {
    if (this.forgetIfStale()) return;
    this.begun = true;
    // Whatever comes later is fetched now: a phone may lose the network at any moment.
    this.output.preload(this.sound);
    if (!this.paused) void this.play();
  }

  pause(): void {
    if (this.paused) return;
    this.paused = true;
    this.silence();
    // Back to the piece that was heard.
    const now = this.output.time;
    while (this.count && this.due > now) this.due -= this.piece(--this.count).seconds;
    this.due -= now;
  }

  resume(): void {
    if (!this.paused) return;
    this.paused = false;
    this.due += this.output.time;
    if (this.begun) void this.play();
  }

  stop(): void {
    this.begun = false;
    this.output.forget(this);
    this.silence();
  }

  private piece(count: number): SoundPiece {
    return this.sound[count % this.sound.length];
  }

  /** One piece is heard and the next one waits: more would only take memory. */
  private async play(): Promise<void> {
    const { loop } = this.options;
    const { turn } = this;
    const context = this.output.open();
    let heard: Promise<void> | undefined;
    while (context && (loop || this.count < this.sound.length)) {
      const buffer = await this.output.files.load(this.sound, this.piece(this.count));
      if (!buffer && loop) await new Promise((retry) => setTimeout(retry, MUSIC_RETRY_SECONDS * 1000));
      if (turn !== this.turn) return;
      if (buffer) {
        const next = this.schedule(context, buffer);
        await heard;
        heard = next;
      } else if (!loop) break;
    }
    await heard;
    this.finish();
  }

  /** Answers when the piece has ended. */
  private schedule(context: AudioContext, buffer: AudioBuffer): Promise<void> {
    const { seconds } = this.piece(this.count++);
    const soonest = context.currentTime + (this.sound.length > 1 ? MUSIC_LEAD_SECONDS : 0);
    // What comes first, or after a long silence, is heard from its beginning on …
    if (this.due + seconds <= soonest) this.due = soonest;
    // … and what comes a little late from where it should be by now.
    const late = Math.max(0, soonest - this.due);
    const source = new AudioBufferSourceNode(context, { buffer });
    this.gain ??= this.output.channel(context, this.level);
    (late ? rising(source, soonest) : source).connect(this.gain);
    source.start(this.due + late, late);
    this.due += seconds;
    this.sources.add(source);
    return new Promise((ended) => {
      source.onended = () => {
        this.sources.delete(source);
        ended();
      };
    });
  }

  private silence(): void {
    this.turn++;
    for (const source of this.sources) {
      source.onended = null;
      source.stop();
      source.disconnect();
    }
    this.sources.clear();
    this.gain?.disconnect();
    this.gain = null;
  }

  private finish(): void {
    this.begun = false;
    this.output.forget(this);
    this.silence();
    this.options.ended?.();
  }
}

/** A sound that begins in its middle would crackle. */
function rising(source: AudioNode, from: number): AudioNode {
  const rise = new GainNode(source.context, { gain: 0 });
  rise.gain.setValueAtTime(0, from);
  rise.gain.linearRampToValueAtTime(1, from + 0.02);
  return source.connect(rise);
}
