import { ageLooks } from './age_looks';

/** The colours of the interface. */
export const look = {
  /** Text on paper. */
  ink: 0x5a2b1c,
  /** Less important text on paper. */
  softInk: 0x9b6a48,
  /** Headings on paper. `InkOfAge` changes it with the age. */
  heading: ageLooks[1].heading,
  white: 0xffffff,
  good: 0x2f8f1d,
  bad: 0xe23a2e,
  gold: 0xffd84a,
  /** Inactive white text. */
  off: 0x9c9c9c,
  /** Outline of white letters. */
  outline: 0x4a2234,
} as const;

export type ButtonColor = 'green' | 'yellow' | 'blue' | 'red' | 'grey';
export type BarColor = 'green' | 'yellow' | 'blue' | 'red';

/** Outline of white letters on a button of each colour. */
export const buttonOutline: Record<ButtonColor, number> = {
  green: 0x1f6316,
  yellow: 0x9a4d04,
  blue: 0x12518f,
  red: 0x8f1f1b,
  grey: 0x5b5363,
};
