/**
 * Music as text, such as "c5 e5 g5 - | a4 - . .". "|" separates bars. All tokens of a bar have the same length: a name is
 * a tone, "-" extends the last tone, and "." is silence. "!" after a name makes it strong, and "?" soft. "+" joins tones.
 */
export interface Beat {
  /** Beats since the start. */
  at: number;
  /** In beats. */
  length: number;
  token: string;
  strength: number;
}

const marks: Record<string, number> = { '!': 1.2, '?': 0.62 };

export function read(text: string): Beat[] {
  const beats: Beat[] = [];
  text.split('|').forEach((bar, number) => {
    const tokens = bar.trim().split(/\s+/);
    if (16 % tokens.length) throw new Error(`A bar can't have ${tokens.length} tokens: "${bar.trim()}"`);
    const step = 4 / tokens.length;
    tokens.forEach((token, i) => {
      const last = beats.at(-1);
      if (token === '-') {
        if (last) last.length += step;
      } else if (token !== '.') {
        const mark = marks[token.at(-1)!];
        beats.push({
          at: number * 4 + i * step,
          length: step,
          token: mark ? token.slice(0, -1) : token,
          strength: mark ?? 1,
        });
      }
    });
  });
  return beats;
}

export const barsIn = (text: string) => text.split('|').length;

const names: Record<string, number> = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };

/** The MIDI number of a tone: "c4" is 60, "f#5" is 78, "bb3" is 58. */
export function pitch(name: string): number {
  const found = /^([a-g])(#|b)?(\d)$/.exec(name);
  if (!found) throw new Error(`"${name}" is not a tone`);
  const sign = found[2] === '#' ? 1 : found[2] === 'b' ? -1 : 0;
  return 12 * (Number(found[3]) + 1) + names[found[1]!]! + sign;
}

export const hertz = (tone: number) => 440 * 2 ** ((tone - 69) / 12);

const chordTones: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  '7': [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  '6': [0, 4, 7, 9],
  add9: [0, 2, 4, 7],
  sus4: [0, 5, 7],
  sus2: [0, 2, 7],
  '5': [0, 7],
};

export interface Chord {
  /** 0 (c) to 11 (b). */
  tones: number[];
  bass: number;
}

/** Parses the name of a chord, such as "Am7" or "G/B". */
export function chord(name: string): Chord {
  const found = /^([A-G](?:#|b)?)([a-z0-9]*)(?:\/([A-G](?:#|b)?))?$/.exec(name);
  const tones = found && chordTones[found[2]!];
  if (!tones) throw new Error(`"${name}" is not a known chord`);
  const root = pitch(`${found[1]!.toLowerCase()}4`) % 12;
  return {
    tones: tones.map((tone) => (root + tone) % 12),
    bass: found[3] ? pitch(`${found[3].toLowerCase()}4`) % 12 : root,
  };
}
