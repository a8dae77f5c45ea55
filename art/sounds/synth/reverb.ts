import { rate, type Samples } from './sound';

/** Lengths of the delay lines in samples. They have no common divisor, so that the echoes don't form a tone. */
const lengths = [887, 1033, 1201, 1381, 1559, 1747, 1933, 2129];

/** The reverb of a small room: eight delay lines that feed each other, and lose high frequencies. */
export function reverb(input: Samples, seconds: number): Samples {
  const size = input.length;
  const output = new Float32Array(size);
  const lines = lengths.map((length) => new Float32Array(length));
  const gains = lengths.map((length) => 10 ** ((-3 * length) / (rate * seconds)));
  const places = lengths.map(() => 0);
  const echoes = lengths.map(() => 0);
  let low = 0;
  for (let i = 0; i < size; i++) {
    const raw = input[i]!;
    // Without the bass, which would boom.
    low += (raw - low) * 0.03;
    let sum = 0;
    for (let k = 0; k < 8; k++) {
      const heard = lines[k]![places[k]!]! * gains[k]!;
      echoes[k]! += (heard - echoes[k]!) * 0.55;
      sum += echoes[k]!;
    }
    let heard = 0;
    for (let k = 0; k < 8; k++) {
      const sign = k % 2 ? -1 : 1;
      heard += k < 4 ? echoes[k]! : -echoes[k]!;
      lines[k]![places[k]!] = echoes[k]! - sum / 4 + sign * (raw - low);
      places[k] = (places[k]! + 1) % lengths[k]!;
    }
    output[i] = heard * 0.5;
  }
  return output;
}
