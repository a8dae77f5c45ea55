import { seededRandom } from '../../../src/engine/seeded_random';
import type { Drum } from './drums';
import type { Instrument } from './instruments';
import { type Levels, Mix, type MixOptions } from './mix';
import { barsIn, type Chord, chord, hertz, pitch, read } from './score';
import type { Samples } from './sound';

/** An instrument of a song, and its levels. */
export interface Part extends Levels {
  name: string;
  play: Instrument;
}

export interface DrumPart extends Levels {
  play: Drum;
}

/** A tone of the song. Tests check the harmony with it. */
export interface Note {
  part: string;
  /** Beats since the start. */
  at: number;
  length: number;
  tone: number;
}

export interface SongOptions {
  /** Beats per minute. */
  tempo: number;
  bars: number;
  loop?: boolean;
  /** Delay of every second eighth note, in beats. */
  swing?: number;
  /** Seconds after the last bar, in which the tones fade out. */
  tail?: number;
}

const drumStrength: Record<string, number> = { X: 1, x: 0.72, o: 0.42 };

/** A piece of music in four-four time. Bars are counted from 0. */
export class Song {
  readonly notes: Note[] = [];
  private readonly planned: ((mix: Mix) => void)[] = [];
  private readonly random = seededRandom(7);
  private harmony: Chord[][] = [];

  constructor(private readonly options: SongOptions) {}

  /** Sets the chords from `bar` on. "|" separates bars, and a bar can have several chords. */
  chords(bar: number, text: string): void {
    text.split('|').forEach((names, i) => {
      this.harmony[bar + i] = names.trim().split(/\s+/).map(chord);
    });
  }

  /** Plays a melody, moved up by `shift` semitones. score.ts explains the text. */
  tune(part: Part, bar: number, text: string, shift = 0): void {
    for (const beat of read(text))
      for (const name of beat.token.split('+'))
        this.sound(part, bar * 4 + beat.at, beat.length, pitch(name) + shift, beat.strength);
  }

  /**
   * Repeats a pattern with the chords of the song, for a number of bars. 0, 1, 2 … are the chord's tones from `lowest`
   * upwards. "r" is its bass tone, and "f" the fifth above that.
   */
  accompany(part: Part, bar: number, bars: number, lowest: string, pattern: string): void {
    const low = pitch(lowest);
    const beats = read(pattern);
    const period = barsIn(pattern) * 4;
    for (let from = 0; from < bars * 4; from += period)
      for (const beat of beats) {
        const end = Math.min(from + beat.at + beat.length, bars * 4) + bar * 4;
        // A tone that lasts into the next chord changes with it.
        for (let at = bar * 4 + from + beat.at; at < end; ) {
          const { now, until } = this.chordAt(at);
          const length = Math.min(end, until) - at;
          for (const name of beat.token.split('+'))
            this.sound(part, at, length, degree(now, name, low), beat.strength);
          at += length;
        }
      }
  }

  /** Repeats a drum pattern. Each character is a sixteenth note: "X" strong, "x" normal, "o" soft, "." silence. */
  beat(part: DrumPart, bar: number, bars: number, pattern: string): void {
    const steps = pattern.replaceAll(' ', '');
    if (steps.length % 16) throw new Error(`The length of a pattern must be a multiple of 16: "${pattern}"`);
    for (let i = 0; i < bars * 16; i++) {
      const strength = drumStrength[steps[i % steps.length]!];
      if (strength) this.schedule(bar * 4 + i / 4, strength, part, part.play);
    }
  }

  finish(options: MixOptions): Samples {
    const { bars, tempo, tail = 0, loop } = this.options;
    const mix = new Mix((bars * 4 * 60) / tempo + tail, loop);
    for (const play of this.planned) play(mix);
    return mix.finish(options);
  }

  private chordAt(beat: number): { now: Chord; until: number } {
    const bar = Math.floor(beat / 4);
    const chords = this.harmony[bar];
    if (!chords) throw new Error(`No chord in bar ${bar}`);
    const length = 4 / chords.length;
    const place = Math.floor((beat % 4) / length);
    return { now: chords[place]!, until: bar * 4 + (place + 1) * length };
  }

  private sound(part: Part, at: number, length: number, tone: number, strength: number): void {
    this.notes.push({ part: part.name, at, length, tone });
    const accent = at % 4 === 0 ? 1 : at % 1 === 0 ? 0.92 : 0.84;
    const seconds = (length * 60) / this.options.tempo;
    this.schedule(at, strength * accent * 0.85, part, (firm) => part.play(hertz(tone), seconds, firm));
  }

  private schedule(at: number, strength: number, placing: Levels, play: (strength: number) => Samples): void {
    const firm = this.varyStrength(strength);
    const seconds = this.secondsAt(at);
    this.planned.push((mix) => mix.add(play(firm), seconds, placing));
  }

  /** Varies the strength by up to 8 percent, so that the music sounds played by people. */
  private varyStrength(strength: number): number {
    return strength * (0.92 + 0.16 * this.random());
  }

  /** Time of a beat in seconds, varied by up to 6 ms. */
  private secondsAt(beat: number): number {
    const delay = beat % 1 === 0.5 ? (this.options.swing ?? 0) : 0;
    return ((beat + delay) * 60) / this.options.tempo + (this.random() - 0.5) * 0.012;
  }
}

function degree({ tones, bass }: Chord, name: string, low: number): number {
  const above = (tone: number) => low + ((((tone - low) % 12) + 12) % 12);
  if (name === 'r') return above(bass);
  if (name === 'f') return above(bass) + (tones.includes((bass + 7) % 12) ? 7 : 12);
  const ladder = tones.map(above).sort((a, b) => a - b);
  const step = Number(name);
  return ladder[step % ladder.length]! + 12 * Math.floor(step / ladder.length);
}
