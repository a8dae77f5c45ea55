import { letterUnit } from './number_units';

/** The formats that are another name for one of the basic ones, the same for `GNumber` and `GDecimal`. */
export abstract class NumberFormats<T> {
  abstract toHumanCInt(value: T): string;
  abstract toHumanEFloat(value: T): string;

  /** An amount, as the game shows it: 9999, 1.5万, 234.6万. */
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
