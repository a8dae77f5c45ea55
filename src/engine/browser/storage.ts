import type { KeyValueStorage } from '../host';

/**
 * The browser's storage. It may refuse values, for example in a private window. Refused values are kept in memory until the page is
 * closed.
 */
export class BrowserStorage implements KeyValueStorage {
  /** Values that the browser refused. Null is a refused removal. */
  private kept = new Map<string, string | null>();
  /** Keys that couldn't be read. They may have a value, so they are not overwritten. */
  private unread = new Set<string>();

  constructor(private readonly open: () => Storage = () => window.localStorage) {}

  getItem(key: string): string | null {
    const own = this.kept.get(key);
    if (own !== undefined) return own;
    const text = this.ask((storage) => storage.getItem(key), undefined);
    if (text === undefined) this.unread.add(key);
    return text ?? null;
  }

  /** Null if the browser has no storage at all. */
  readItem(key: string): string | null | undefined {
    const isThere = this.ask((storage) => !!storage, false);
    return isThere ? this.ask((storage) => storage.getItem(key), undefined) : null;
  }

  setItem(key: string, value: string): boolean {
    return this.write(key, value, (storage) => storage.setItem(key, value));
  }

  removeItem(key: string): void {
    this.write(key, null, (storage) => storage.removeItem(key));
  }

  clear(): void {
    for (const key of this.keys()) this.removeItem(key);
  }

  keys(): string[] {
    const all = new Set(this.ask((storage) => Object.keys(storage), []));
    for (const [key, value] of this.kept) {
      if (value === null) all.delete(key);
      else all.add(key);
    }
    return [...all];
  }

  private write(key: string, value: string | null, act: (storage: Storage) => void): boolean {
    const written = this.ask((storage) => {
      if (this.unread.has(key) && storage.getItem(key) !== null) return false;
      act(storage);
      return true;
    }, false);
    if (written) this.unread.delete(key);
    if (written) this.kept.delete(key);
    else this.kept.set(key, value);
    return written;
  }

  private ask<T>(question: (storage: Storage) => T, otherwise: T): T {
    try {
      return question(this.open());
    } catch {
      return otherwise;
    }
  }
}

/**
 * Asks the browser not to delete the stored data. Browsers allow it for sites that are used often, so each visit asks again. Not in
 * Firefox, which would ask the player.
 */
export function keepStorage(): void {
  if (!navigator.userAgent.includes('Firefox/')) navigator.storage?.persist?.().catch(() => {});
}
