import { errorSink } from './emitter';

/** Called once: with an error, or with what was asked for. */
export type Done<T> = (error: Error | null, result: T | null) => void;

/** Those who wait for things that are on their way, by key. Each gets exactly one answer. */
export class Answers<T> {
  private readonly waiting = new Map<string, Done<any>[]>();

  /** The first one who waits; `give` must follow. */
  begin(key: string, done: Done<any>): void {
    this.waiting.set(key, [done]);
  }

  /** Joins those who wait for the same; false when nobody does. */
  join(key: string, done: Done<any>): boolean {
    return this.waiting.get(key)?.push(done) !== undefined;
  }

  /** Answers everybody; one who throws does not keep the others from their answer. */
  give(key: string, error: Error | null, result: T | null): void {
    const callbacks = this.waiting.get(key) ?? [];
    this.waiting.delete(key);
    if (error) errorSink.report(`loading "${key}"`, error);
    for (const callback of callbacks) {
      try {
        callback(error, result);
      } catch (thrown) {
        errorSink.report(`answer to the load of "${key}"`, thrown);
      }
    }
  }

  clear(): void {
    this.waiting.clear();
  }
}
