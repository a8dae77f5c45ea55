import { Decimal } from 'decimal.js';
import { sGNumber } from './g_number';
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

// Applies to all decimals: ten digits, and halves are rounded away from zero.
Decimal.set({ precision: 10, rounding: Decimal.ROUND_HALF_UP, minE: -9e15, maxE: 9e15 });

const down = Decimal.ROUND_DOWN;

/** The formats of `GNumber` for decimals. Cuts off digits where `GNumber` rounds. */
export class GDecimal extends NumberFormats<Decimal> {
  toHumanCInt(value: Decimal): string {
    const size = value.abs();
    // True for NaN as well.
    if (!size.gte(1e4)) return cut(value);
    if (size.gte('1e37')) return digits(value, 4);
    const i = Math.floor((exponentOf(value.toNumber()) - 4) / 4);
    return cut(value.div(chinaValueArray[i])) + chinaNameArray[i];
  }

  toHumanKMGTInt(value: Decimal): string {
    return this.inThousands(value, 5, '1e20', 0);
  }

  toHumanKMGTInt2(value: Decimal): string {
    return this.inThousands(value, 3, '1e21', 2);
  }

  toHumanSimpleInt(value: Decimal): string {
    return cut(value);
  }

  toHumanSimpleFloat(value: Decimal): string {
    return tiny(value, 2) ?? sGNumber.toHumanSimpleFloat(value.toNumber());
  }

  toHumanEFloat(value: Decimal): string {
    return value.abs().lt(1000) ? this.toHumanSimpleFloat(value) : digits(value, 3);
  }

  toHumanEInt(value: Decimal): string {
    return value.abs().lt(1000) ? cut(value) : digits(value, 3);
  }

  toHumanAInt(value: Decimal): string {
    if (!value.isFinite()) return '0';
    if (value.abs().lt(1000)) return cut(value);
    // Cut before the division, which rounds to ten digits and could turn 999.99… into 1000.
    const leading = value.toSignificantDigits(3, down);
    return digits(leading.div(`1e${3 * Math.floor(value.e / 3)}`), 3) + letterUnit(value.e);
  }

  toHumanAFloat(value: Decimal): string {
    if (value.abs().gte(1000)) return this.toHumanAInt(value);
    return tiny(value, 3) ?? sGNumber.toHumanAFloat(value.toNumber());
  }

  pow(a: Decimal.Value, b: Decimal.Value): Decimal {
    return new Decimal(a).pow(b);
  }

  /** Value divided by requirement, at most 1. */
  getProgress(value: Decimal, requirement: Decimal): number {
    return requirement.lte(0) ? 1 : Math.min(1, value.div(requirement).toNumber());
  }

  /** Rounds away from zero. */
  fixToInt(value: Decimal): Decimal {
    return value.isNeg() ? value.floor() : value.ceil();
  }

  /** Adds an offset, so that the save doesn't show the amount. */
  encryptNumber(value: Decimal | string): Decimal {
    return new Decimal(value).add(amountOffset);
  }

  decryptNumber(value: Decimal | string): Decimal {
    return new Decimal(value).sub(amountOffset);
  }

  convertToDecimal(value: Decimal.Value): Decimal {
    return typeof value === 'number' || typeof value === 'string' ? new Decimal(value) : (value as Decimal);
  }

  /** Uses units from 10^`first` up, and the exponent form from `limit` up. */
  private inThousands(value: Decimal, first: number, limit: string, decimals: number): string {
    const size = value.abs();
    if (!size.gte(10 ** first)) return cut(value);
    if (size.gte(limit)) return digits(value, 4);
    const i = Math.floor((exponentOf(value.toNumber()) - first) / 3);
    return cut(value.div(kmgtValueArray[i]), decimals) + kmgtNameArray[i];
  }
}

export const sGDecimal = new GDecimal();

function cut(value: Decimal, decimals = 0): string {
  if (!value.isFinite()) return '0';
  const text = value.toFixed(decimals, down);
  return Number(text) === 0 ? text.replace('-', '') : text;
}

function digits(value: Decimal, count: number): string {
  return value.isFinite() ? value.toPrecision(count, down).replace('+', '') : '0';
}

function tiny(value: Decimal, decimals: number): string | undefined {
  if (value.isZero()) return '0';
  return value.abs().lt(0.001) ? value.toExponential(decimals, down) : undefined;
}
