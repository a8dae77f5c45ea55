import { host } from '../engine/host';

/**
 * The place of a save in the storage. Other windows of the game write there as well, and the machine may fail to
 * read it for a while. What this window has not read is never written over.
 */
export class SaveSlot {
  /** What stood there when this window last read or wrote; undefined when that could not be read. */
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

  /** Whether this window may write: the machine answers, and nothing unknown stands there. */
  isOurs(): boolean {
    const text = readText(this.key);
    return text !== undefined && (!text || text === this.seen);
  }

  /** What another window has written, or what could not be read before. */
  get unknownText(): string | undefined {
    const text = readText(this.key);
    return text && text !== this.seen ? text : undefined;
  }

  /** From now on this window writes, whatever another one has written meanwhile. */
  claim(): void {
    if (this.seen !== undefined) this.read();
  }

  /**
   * Keeps a text that is about to be replaced, because nobody understands it or somebody else plays: the first one for
   * good, of later ones the last.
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
