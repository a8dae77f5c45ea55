// Written out, because some powers are not exact when they are computed.

export const chinaNameArray = ['万', '亿', '兆', '京', '垓', '秭', '穰', '沟', '涧'];
export const chinaValueArray = [1e4, 1e8, 1e12, 1e16, 1e20, 1e24, 1e28, 1e32, 1e36];
export const kmgtNameArray = ['K', 'M', 'G', 'T', 'P', 'E', 'Z', 'Y', 'B', 'N', 'D', 'C'];
export const kmgtValueArray = [1e3, 1e6, 1e9, 1e12, 1e15, 1e18, 1e21, 1e24, 1e27, 1e30, 1e33, 1e36];
const charArray = 'abcdefghijklmnopqrstuvwxyz';

/** The letters for a power of ten: a for thousands, b for millions, then up to z, aa, ab and so on. */
export function letterUnit(exponent: number): string {
  let text = '';
  for (let k = Math.floor(exponent / 3) - 1; k >= 0; k = Math.floor(k / 26) - 1) {
    text = charArray[k % 26] + text;
  }
  return text;
}

/** The power of ten of the first digit. */
export function exponentOf(value: number): number {
  // `Math.log10` is wrong just below some powers of ten.
  return value ? Number(value.toExponential().split('e')[1]) : 0;
}

/** Added to each amount of currency in the save, so that the save doesn't show it. */
export const amountOffset = 1402738695;
