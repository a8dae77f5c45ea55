/** One unit of a number format: what it stands for, and the character behind the number. */
interface Unit {
  name: string;
  value: number;
}

// Written out: powers computed at run time are not all exact.
export const myriadUnits: Unit[] = [
  { name: '万', value: 1e4 },
  { name: '亿', value: 1e8 },
  { name: '兆', value: 1e12 },
  { name: '京', value: 1e16 },
  { name: '垓', value: 1e20 },
  { name: '秭', value: 1e24 },
  { name: '穰', value: 1e28 },
  { name: '沟', value: 1e32 },
  { name: '涧', value: 1e36 },
];

export const thousandUnits: Unit[] = [
  { name: 'K', value: 1e3 },
  { name: 'M', value: 1e6 },
  { name: 'G', value: 1e9 },
  { name: 'T', value: 1e12 },
  { name: 'P', value: 1e15 },
  { name: 'E', value: 1e18 },
];

/** The letters of a power of ten: thousands a, millions b, … z, aa, ab. */
export function letterUnit(exponent: number): string {
  let text = '';
  for (let k = Math.floor(exponent / 3) - 1; k >= 0; k = Math.floor(k / 26) - 1) {
    text = String.fromCharCode(97 + (k % 26)) + text;
  }
  return text;
}

/** The power of ten of the leading digit. */
export function exponentOf(value: number): number {
  // A logarithm is off by one just below some powers of ten; the text is exact.
  return value ? Number(value.toExponential().split('e')[1]) : 0;
}

/** Added to an amount of currency in the save, so that it is not plainly readable there. */
export const amountOffset = 1402738695;
