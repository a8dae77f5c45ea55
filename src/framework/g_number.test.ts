/*
 * Pins the exact texts that sGNumber and sGDecimal produce, and some of their arithmetic. In both
 * tables a row names a method and lists inputs with expected texts, and becomes one test titled
 * after the method. The two objects differ on purpose: 19999 is rounded to 2.00万 as a number but
 * cut to 1万 as a Decimal.
 */
import { Decimal } from 'decimal.js';
import { expect, test } from 'vitest';
import { sGMath } from '../spare/tools/g_math';
import { sGDecimal } from './g_decimal';
import { type GNumber, sGNumber } from './g_number';

/**
 * Leaves the methods that take one value and return text, so that one loop can call them all by
 * name.
 */
type Format = Exclude<keyof GNumber, 'toFixed' | 'pow' | 'encryptNumber' | 'decryptNumber'>;

// In toHumanAInt, 999999 becomes 1.00e+6 before the unit is chosen, hence 1.00b. In toHumanEFloat,
// values from 0.001 up to 1000 are floored, so -2.345 moves away from zero to -2.35, while 2355 is
// rounded to 2.36e3.
test.each<[Format, [number, string][]]>([
  [
    'toHuman',
    [
      [0, '0'],
      [-0.4, '0'],
      [9999.5, '10000'],
      [10000, '1万'],
      [15000, '1.5万'],
      [19999, '2.00万'],
      [100500, '10.05万'],
      [234567, '23.46万'],
      [2345678, '234.6万'],
      [9999999, '1000.0万'],
      [1e8 - 1, '10000万'],
      [2.3456789e8, '2.35亿'],
      [9999999999999998, '10000兆'],
      [1.5e36, '1.5涧'],
      [2.34567e40, '2.346e40'],
      [-23456, '-2.35万'],
      [Number.NaN, '0'],
    ],
  ],
  [
    'toHumanKMGTInt2',
    [
      [1e9 - 1, '999999999'],
      [1.5e9, '1500.00M'],
      [1e11, '100.00G'],
      [1e20, '100.00E'],
      [1e21, '1.000e21'],
    ],
  ],
  ['toHumanKMGTInt', [[1e11, '100G']]],
  [
    'toHumanEFloat',
    [
      [0.0005, '5.00e-4'],
      [45.678, '45.67'],
      [-2.345, '-2.35'],
      [234.56, '234.5'],
      [2355, '2.36e3'],
    ],
  ],
  [
    'toHumanAInt',
    [
      [999, '999'],
      [23456, '23.5a'],
      [999999, '1.00b'],
      [1e81, '1.00aa'],
    ],
  ],
  [
    '_humanAUnit',
    [
      [2.9, ''],
      [78, 'z'],
      [156, 'az'],
      [159, 'ba'],
    ],
  ],
])('%s', (format, cases) => {
  for (const [value, text] of cases) expect(sGNumber[format](value), String(value)).toBe(text);
});

// 1e-7 must be written out as 0.0000001 first, because its short form has no decimal point and
// would count as having no decimals.
test('a number with too many decimals is rounded', () => {
  const cases = [
    [1.5, '1.5'],
    [2, '2'],
    [1.999, '2.00'],
    [0.125, '0.13'],
    [1e-7, '0.00'],
    [-0.001, '0.00'],
  ] as const;
  for (const [value, text] of cases) expect(sGNumber.toFixed(value, 2)).toBe(text);
  // The half goes away from zero, whereas Math.round(-1234.5) gives -1234.
  expect(sGMath.fixNumber(-1.2345)).toBe(-1.235);
});

test('decrypted amounts equal the original ones', () => {
  expect(sGNumber.encryptNumber(12)).not.toBe(12);
  // Amounts may also arrive as text, so both directions have to parse strings.
  expect(sGNumber.decryptNumber(String(sGNumber.encryptNumber('12')))).toBe(12);
  expect(sGDecimal.decryptNumber(sGDecimal.encryptNumber('12')).toNumber()).toBe(12);
});

test.each<
  ['toHuman' | 'toHumanKMGTInt' | 'toHumanKMGTInt2' | 'toHumanEFloat' | 'toHumanAInt', [string, string][]]
>([
  [
    'toHuman',
    [
      ['9999.9', '9999'],
      ['-0.4', '0'],
      ['NaN', '0'],
      ['-Infinity', '0'],
      ['19999', '1万'],
      ['2345678', '234万'],
      ['1.5e36', '1涧'],
      ['2.34567e40', '2.345e40'],
      ['-23456', '-2万'],
    ],
  ],
  [
    'toHumanKMGTInt',
    [
      ['99999', '99999'],
      ['NaN', '0'],
      ['2.3456789e7', '23456K'],
      ['2.3456789e8', '234M'],
    ],
  ],
  [
    'toHumanKMGTInt2',
    [
      ['999', '999'],
      ['1000', '1.00K'],
      ['23456', '23.45K'],
    ],
  ],
  [
    'toHumanEFloat',
    [
      ['2355', '2.35e3'],
      ['0.0005678', '5.67e-4'],
      ['45.678', '45.67'],
    ],
  ],
  [
    'toHumanAInt',
    [
      ['999999.9999999', '999a'],
      ['23456', '23.4a'],
      ['2345678', '2.34b'],
    ],
  ],
])('%s cuts off the digits of a decimal', (format, cases) => {
  // The input serves as the failure message, because one test covers many values.
  for (const [value, text] of cases) expect(sGDecimal[format](new Decimal(value)), value).toBe(text);
});

test('decimals have ten digits, and progress is at most 1', () => {
  expect(sGDecimal.convertToDecimal(2).div(3).toString()).toBe('0.6666666667');
  const progress = (value: number, need: number) =>
    sGDecimal.getProgress(new Decimal(value), new Decimal(need));
  // A need of 0 counts as fulfilled.
  expect([progress(5, 10), progress(15, 10), progress(5, 0)]).toEqual([0.5, 1, 1]);
  // Rounds away from zero, unlike Math.ceil, which turns -2.1 into -2.
  expect([2.1, -2.1, 2].map((value) => sGDecimal.fixToInt(new Decimal(value)).toNumber())).toEqual([
    3, -3, 2,
  ]);
});
