import { NumberFormats } from './number_formats';
import {
  amountOffset,
  chinaNameArray,
  chinaValueArray,
  exponentOf,
  kmgtNameArray,
  kmgtValueArray,
  letterUnit,
} from './number_units';

/** Formats numbers as the short texts that the game shows. They are the same in every language. */
export class GNumber extends NumberFormats<number> {
  /** Chinese units (万, 亿 …) with at most two decimals. */
  toHumanCInt(value: number): string {
    if (Math.abs(value) < 1e4) return rounded(value);
    if (!(Math.abs(value) < 1e37)) return digits(value, 4);
    const exponent = exponentOf(value);
    const i = Math.floor((exponent - 4) / 4);
    return this.toFixed(value / chinaValueArray[i], [2, 2, 1, 0][exponent % 4]) + chinaNameArray[i];
  }

  toHumanKMGTInt(value: number): string {
    if (Math.abs(value) < 1e9) return rounded(value);
    return Math.abs(value) < 1e20 ? inThousands(value, 0) : digits(value, 4);
  }

  toHumanKMGTInt2(value: number): string {
    if (Math.abs(value) < 1e9) return rounded(value);
    return Math.abs(value) < 1e21 ? inThousands(value, 2) : digits(value, 4);
  }

  toHumanSimpleInt(value: number): string {
    return rounded(value);
  }

  /** With decimals. Exponent form only below 0.001. */
  toHumanSimpleFloat(value: number): string {
    return tiny(value, 2) ?? floored(value, Math.abs(value) < 100 ? 100 : 10);
  }

  /** With decimals. Exponent form below 0.001 and from 1000 up. */
  toHumanEFloat(value: number): string {
    return Math.abs(value) < 1000 ? this.toHumanSimpleFloat(value) : digits(value, 3);
  }

  /** Without decimals. Exponent form from 1000 up. */
  toHumanEInt(value: number): string {
    return Math.abs(value) < 1000 ? rounded(value) : digits(value, 3);
  }

  /** Three digits and letters as units: 2.35a. */
  toHumanAInt(value: number): string {
    if (Math.abs(value) < 1000) return rounded(value);
    if (!Number.isFinite(value)) return '0';
    // Rounded first, because 999999 becomes 1.00b and not 1000a.
    const [mantissa, exponent] = value.toExponential(2).split('e').map(Number);
    const whole = exponent % 3;
    return (mantissa * 10 ** whole).toFixed(2 - whole) + letterUnit(exponent);
  }

  toHumanAFloat(value: number): string {
    if (Math.abs(value) >= 1000) return this.toHumanAInt(value);
    const steps = Math.abs(value) < 10 ? 1000 : Math.abs(value) < 100 ? 100 : 10;
    return tiny(value, 3) ?? floored(value, steps);
  }

  pow(a: number, b: number): number {
    return a ** b;
  }

  /** At most this many decimals: 1.5 stays 1.5, 1.999 becomes 2.00. */
  toFixed(value: number, decimals: number): string {
    const text = plain(value);
    return (text.split('.')[1]?.length ?? 0) > decimals ? rounded(value, decimals) : text;
  }

  /** Adds an offset, so that the save doesn't show the amount. */
  encryptNumber(value: number | string): number {
    return read(value) + amountOffset;
  }

  decryptNumber(value: number | string): number {
    return read(value) - amountOffset;
  }
}

export const sGNumber = new GNumber();

const read = (value: number | string) => (typeof value === 'string' ? Number.parseInt(value, 10) : value);

/** "-0.00" becomes "0.00". */
const unsignedZero = (text: string) => (/^-0(\.0*)?$/.test(text) ? text.slice(1) : text);

function rounded(value: number, decimals = 0): string {
  if (!Number.isFinite(value)) return '0';
  return Math.abs(value) < 1e21 ? unsignedZero(value.toFixed(decimals)) : plain(value);
}

function digits(value: number, count: number): string {
  return Number.isFinite(value) ? value.toPrecision(count).replace('+', '') : '0';
}

/** The number without an exponent, with all its digits. */
function plain(value: number): string {
  if (!Number.isFinite(value)) return '0';
  const text = String(value);
  if (!text.includes('e')) return text;
  if (Math.abs(value) >= 1) return BigInt(value).toString();
  const [mantissa, exponent] = value.toExponential().split('e');
  return value.toFixed(Math.min(100, (mantissa.split('.')[1]?.length ?? 0) - Number(exponent)));
}

function floored(value: number, steps: number): string {
  return plain(Math.floor(value * steps) / steps);
}

/** "0", or the exponent form below 0.001. Undefined for all other numbers. */
function tiny(value: number, decimals: number): string | undefined {
  if (!value) return '0';
  return Math.abs(value) < 0.001 ? value.toExponential(decimals) : undefined;
}

/** Uses the unit that leaves three to five digits before the decimal point. */
function inThousands(value: number, decimals: number): string {
  const i = Math.floor((exponentOf(value) - 5) / 3);
  return rounded(value / kmgtValueArray[i], decimals) + kmgtNameArray[i];
}
