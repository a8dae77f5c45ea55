/*
 * Checks a seeded random generator, the name tables of an enumeration and the smoothed statistics
 * of a profile, each with fixed inputs and exact results.
 */
import { expect, test } from 'vitest';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { EnumHelper } from './enum_helper';
import { GProfile } from './g_profile';
import { GRandom } from './g_random';

test('a seed always gives the same sequence', () => {
  const random = new GRandom(42);
  expect(random.randomBySeed(1, 100, 42)).toBe(71);
  expect(Array.from({ length: 5 }, () => random.random(1, 100))).toEqual([71, 50, 89, 23, 4]);
  random.seed = 1;
  // The fractions are whole multiples of 1/65536, so the products can be compared exactly.
  const fractions = Array.from({ length: 4 }, () => random.randomf() * 65536);
  expect(fractions).toEqual([58003, 26308, 46663, 48669]);
  expect(random.random(10, 3)).toBe(3);
});

test('the tables of an enumeration contain its members only', () => {
  enum Language {
    default,
    zh,
    en,
  }
  // A numeric enum object also maps its values back to names, so each table has to leave out half
  // of the entries.
  expect(EnumHelper.value2Name(Language)).toEqual({ 0: 'default', 1: 'zh', 2: 'en' });
  expect(EnumHelper.name2Name(Language)).toEqual({ default: 'default', zh: 'zh', en: 'en' });
});

test('smoothed values follow the samples slowly', () => {
  const host = new HeadlessHost();
  setHost(host);
  const profile = new GProfile();
  for (const value of [25.3, 10, 40, 30]) profile.addSampling('ping', value);
  // The smoothed max stays at 39, below the highest sample of 40 in curMax.
  expect(profile.get('ping')).toMatchObject({ times: 4, avg: 26, min: 15, max: 39, curMax: 40 });
  profile.startSampling('load');
  host.advance(20);
  profile.stopSampling('load');
  // Has no matching start, so it must not add a sample.
  profile.stopSampling('load');
  expect(profile.get('load')).toMatchObject({ times: 1, avg: 20 });
});
