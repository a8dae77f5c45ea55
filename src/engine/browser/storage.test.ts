/*
 * Tests `BrowserStorage` and `keepStorage` against storages that refuse, fail or are absent.
 * `FakeStorage` can be switched to full, and the opener passed to `BrowserStorage` can throw. The
 * tests then compare what the wrapper answers with what really was stored.
 */
import { expect, test, vi } from 'vitest';
import { BrowserStorage, keepStorage } from './storage';

/**
 * Values are properties of the object itself, because `keys` lists a storage with `Object.keys`.
 */
class FakeStorage {
  full = false;
  [key: string]: unknown;

  getItem(key: string): string | null {
    return Object.hasOwn(this, key) ? (this[key] as string) : null;
  }
  setItem(key: string, value: string): void {
    if (this.full) throw new Error('no room');
    this[key] = value;
  }
  removeItem(key: string): void {
    delete this[key];
  }
}

test('a refused value is kept in memory, and written with the next change', () => {
  const real = new FakeStorage();
  // Hides the switch from `Object.keys`, or "full" would appear among the stored keys.
  Object.defineProperty(real, 'full', { enumerable: false, writable: true, value: false });
  const storage = new BrowserStorage(() => real as unknown as Storage);
  expect(storage.setItem('age', '1')).toBe(true);
  real.full = true;
  expect(storage.setItem('age', '2')).toBe(false);
  expect(storage.setItem('name', 'Og')).toBe(false);
  expect([storage.getItem('age'), real.getItem('age')]).toEqual(['2', '1']);
  expect(storage.keys().sort()).toEqual(['age', 'name']);
  // Only the key that is set again gets written. "name" stays in memory.
  real.full = false;
  expect(storage.setItem('age', '3')).toBe(true);
  expect(real.getItem('age')).toBe('3');
});

test('a value that could not be read is not overwritten', () => {
  const real = new FakeStorage();
  real.setItem('id', 'mine');
  // The storage is opened anew for each access, so this switch takes effect at once.
  let fails = true;
  const storage = new BrowserStorage(() => {
    if (fails) throw new Error('busy');
    return real as unknown as Storage;
  });
  expect(storage.getItem('id')).toBeNull();
  fails = false;
  expect([storage.setItem('id', 'new'), storage.getItem('id'), real.getItem('id')]).toEqual([
    false,
    'new',
    'mine',
  ]);
  // `readItem` passes over the values in memory, so it still finds the stored one.
  expect(storage.readItem('id')).toBe('mine');
});

test("without the browser's storage, values are kept until the page is closed", () => {
  const storage = new BrowserStorage(() => {
    throw new Error('refused');
  });
  expect(storage.setItem('a', '1')).toBe(false);
  expect(storage.getItem('a')).toBe('1');
  // The removal is refused too, and is remembered as null, which takes the key out of the list.
  storage.clear();
  expect(storage.keys()).toEqual([]);
});

test('persistent storage is requested, except in browsers that would ask the player', () => {
  // The visits share this mock, so the counts add up: 1 after Firefox means that it was not called
  // again.
  const persist = vi.fn(async () => false);
  const visit = (userAgent: string, storage?: object) => {
    vi.stubGlobal('navigator', { userAgent, storage });
    keepStorage();
    return persist.mock.calls.length;
  };
  expect(visit('Chrome/156.0 Safari/537.36', { persist })).toBe(1);
  expect(visit('Gecko/20100101 Firefox/153.0', { persist })).toBe(1);
  // Without https there is no `navigator.storage`.
  expect(visit('Version/26.0 Safari/605.1.15')).toBe(1);
  vi.unstubAllGlobals();
});
