import { Decimal } from 'decimal.js';

/** A number as saves hold it: always ten digits. */
export const toSaved = (value: Decimal): string => value.toPrecision(10);

/** 0 for what is no number. */
export function fromSaved(text: string | undefined): Decimal {
  return text && Number.isFinite(Number(text)) ? new Decimal(text) : new Decimal(0);
}
