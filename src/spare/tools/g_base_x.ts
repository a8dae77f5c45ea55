const alphabets: Record<number, string> = {
  2: '01',
  16: '0123456789ABCDEF',
  32: '123456789abcdefghijklmnpqrstuvwx',
  36: '0123456789abcdefghijklmnopqrstuvwxyz',
  58: '123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz',
  64: 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/',
};

/** Encodes a text as one large number in another base. Each character of the text must be a byte (0 to 255). */
export class GBaseX {
  encode(text: string, base = 32): string {
    if (!text) return '';
    const alphabet = alphabets[base];
    let number = [...text].reduce((sum, character) => sum * 256n + BigInt(character.charCodeAt(0)), 0n);
    let digits = '';
    do {
      digits = alphabet[Number(number % BigInt(base))] + digits;
      number /= BigInt(base);
    } while (number > 0n);
    // Leading zero bytes don't change the number, so each gets an extra zero digit. The last byte always has a digit.
    const zeros = /^\0*/.exec(text.slice(0, -1))![0].length;
    return alphabet[0].repeat(zeros) + digits;
  }

  /** Returns an empty text if a character isn't a digit of the base. */
  decode(text: string, base = 32): string {
    const digits = [...text].map((character) => alphabets[base].indexOf(character));
    if (!text || digits.includes(-1)) return '';
    let number = digits.reduce((sum, digit) => sum * BigInt(base) + BigInt(digit), 0n);
    let bytes = '';
    do {
      bytes = String.fromCharCode(Number(number % 256n)) + bytes;
      number /= 256n;
    } while (number > 0n);
    return bytes;
  }
}

export const sGBaseX = new GBaseX();
