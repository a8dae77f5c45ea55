import { Decimal } from 'decimal.js';

/** Saves contain numbers with ten significant digits. */
export const toSaved = (value: Decimal): string => value.toPrecision(10);

/** Returns 0 if a damaged save contains no valid number. */
export function fromSaved(text: string | undefined): Decimal {
  try {
    const value = new Decimal(text!);
    if (value.isFinite()) return value;
  } catch {}
  return new Decimal(0);
}
