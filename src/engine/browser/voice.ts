import type { PlayingSound, PlayOptions, SoundPiece } from '../host';
import type { BrowserSound } from './sound';

/** A short sound that was requested before the first touch still plays after it, if it isn't older than this. */
const FRESH_SECONDS = 3;
/** Seconds between the attempts to download music. */
const MUSIC_RETRY_SECONDS = 5;
/**
 * Seconds between the request and the start of music. A busy page reads an old time from the audio clock, and a late first piece
 * would overlap with the second.
 */
const MUSIC_LEAD_SECONDS = 0.2;

/** A sound that plays or waits. Schedules its pieces on the audio clock, each at the end of the one before. */
export class Voice implements PlayingSound {
  private gain: GainNode | null = null;
  /** Pieces that play or are scheduled. */
  private readonly sources = new Set<AudioBufferSourceNode>();
  private level: number;
  private readonly askedAt = performance.now();
  private begun = false;
  private paused = false;
  /** Increases when the sound is stopped or paused, so that pieces that are still loading are ignored. */
  private turn = 0;
  /** Number of scheduled pieces, over all repetitions. */
  private count = 0;
  /** Start of the next piece on the audio clock. While paused, it is relative to the time when the sound resumes. */
  private due = Number.NEGATIVE_INFINITY;
  /** When the first piece starts, on the audio clock. Infinity until it is scheduled. */
  private startsAt = Number.POSITIVE_INFINITY;

  constructor(
    private readonly output: BrowserSound,
    private readonly sound: SoundPiece[],
    private readonly options: PlayOptions,
  ) {
    this.level = options.volume ?? 1;
  }

  get hasStarted(): boolean {
    return this.output.time >= this.startsAt;
  }

  get volume(): number {
    return this.level;
  }
  set volume(value: number) {
    this.level = value;
    if (this.gain) this.gain.gain.value = value;
  }

  /** Ends a short sound that has waited for too long. Returns true if it did. */
  forgetIfStale(): boolean {
    const isStale = !this.options.loop && (performance.now() - this.askedAt) / 1000 > FRESH_SECONDS;
    if (isStale) this.finish();
    return isStale;
  }

  begin(): void {
    if (this.forgetIfStale()) return;
    this.begun = true;
    // Downloads all pieces now, because a phone may lose the network.
    this.output.preload(this.sound);
    if (!this.paused) void this.play();
  }

  pause(): void {
    if (this.paused) return;
    this.paused = true;
    this.silence();
    // Goes back to the piece that was playing.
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

  /** Schedules only one piece ahead, to save memory. */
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

  /** Resolves when the piece has ended. */
  private schedule(context: AudioContext, buffer: AudioBuffer): Promise<void> {
    const { seconds } = this.piece(this.count++);
    const soonest = context.currentTime + (this.sound.length > 1 ? MUSIC_LEAD_SECONDS : 0);
    // The first piece, or a very late one, starts at its beginning.
    if (this.due + seconds <= soonest) this.due = soonest;
    // A piece that is a little late starts at the current position of the music.
    const late = Math.max(0, soonest - this.due);
    const source = new AudioBufferSourceNode(context, { buffer });
    this.gain ??= this.output.channel(context, this.level);
    (late ? rising(source, soonest) : source).connect(this.gain);
    source.start(this.due + late, late);
    this.startsAt = Math.min(this.startsAt, this.due + late);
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

/** Fades in a sound that starts in its middle, because it would crackle. */
function rising(source: AudioNode, from: number): AudioNode {
  const rise = new GainNode(source.context, { gain: 0 });
  rise.gain.setValueAtTime(0, from);
  rise.gain.linearRampToValueAtTime(1, from + 0.02);
  return source.connect(rise);
}
