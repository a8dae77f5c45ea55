import { letterUnit } from './number_units';

/** Formats that are aliases of others, for `GNumber` and `GDecimal`. */
export abstract class NumberFormats<T> {
  abstract toHumanCInt(value: T): string;
  abstract toHumanEFloat(value: T): string;

  /** The usual format of amounts: 9999, 1.5万, 234.6万. */
  toHuman(value: T): string {
    return this.toHumanCInt(value);
  }

  toHumanFloat(value: T): string {
    return this.toHumanEFloat(value);
  }

  toHumanKMGTFloat(value: T): string {
    return this.toHumanEFloat(value);
  }

  toHumanKMGTFloat2(value: T): string {
    return this.toHumanEFloat(value);
  }

  _humanAUnit(exponent: number): string {
    return letterUnit(exponent);
  }
}
