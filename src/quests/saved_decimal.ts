import { Decimal } from 'decimal.js';

/** A number as saves hold it: always ten digits. */
export const toSaved = (value: Decimal): string => value.toPrecision(10);

/** 0 for what is no number, whatever a damaged save holds in its place. */
export function fromSaved(text: string | undefined): Decimal {
  try {
    const value = new Decimal(text!);
    if (value.isFinite()) return value;
  } catch {}
  return new Decimal(0);
}
