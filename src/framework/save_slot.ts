import { host } from '../engine/host';

/**
 * The storage key of a save. Other windows of the game write it as well, and reading may fail for a while. This window
 * never overwrites a text that it hasn't read.
 */
export class SaveSlot {
  /** The text that this window last read or wrote. Null if there was none, undefined if reading failed. */
  private seen?: string | null;

  constructor(readonly key: string) {}

  read(): string | null | undefined {
    this.seen = readText(this.key);
    return this.seen;
  }

  write(text: string): boolean {
    const written = writeText(this.key, text);
    if (written) this.seen = text;
    return written;
  }

  /** True if this window may write: reading works, and no other window has written. */
  isOurs(): boolean {
    const text = readText(this.key);
    return text !== undefined && (!text || text === this.seen);
  }

  /** A text that this window hasn't read yet. Undefined if there is none. */
  get unknownText(): string | undefined {
    const text = readText(this.key);
    return text && text !== this.seen ? text : undefined;
  }

  /** Allows this window to write, even if another one has written since the last read. Not if that read failed. */
  claim(): void {
    if (this.seen !== undefined) this.read();
  }

  /**
   * Copies a text to another key before it is replaced: a damaged save, or that of another account. The first copy is kept
   * for ever, and the newest one.
   */
  putAside(text = readText(this.key)): void {
    if (!text) return;
    const first = `${this.key}_broken`;
    writeText(readText(first) === null ? first : `${first}_last`, text);
  }
}

function readText(key: string): string | null | undefined {
  try {
    return host.storage.readItem(key);
  } catch {
    return undefined;
  }
}

function writeText(key: string, text: string): boolean {
  try {
    return host.storage.setItem(key, text);
  } catch {
    return false;
  }
}
