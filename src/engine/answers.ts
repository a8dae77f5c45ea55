import { errorSink } from './emitter';

/** Callback with either an error or a result. Called once. */
export type Done<T> = (error: Error | null, result: T | null) => void;

/** Callbacks that wait for the same result, by key. Each is called exactly once. */
export class Answers<T> {
  private readonly waiting = new Map<string, Done<any>[]>();

  /** Adds the first callback of a key. Call `give` when the result has come. */
  begin(key: string, done: Done<any>): void {
    this.waiting.set(key, [done]);
  }

  /** Adds a callback to those that wait already. Returns false if there are none. */
  join(key: string, done: Done<any>): boolean {
    return this.waiting.get(key)?.push(done) !== undefined;
  }

  /** Calls all callbacks of a key, also if one of them throws. */
  give(key: string, error: Error | null, result: T | null): void {
    const callbacks = this.waiting.get(key) ?? [];
    this.waiting.delete(key);
    if (error) errorSink.report(`loading "${key}"`, error);
    for (const callback of callbacks) {
      try {
        callback(error, result);
      } catch (thrown) {
        errorSink.report(`callback for "${key}"`, thrown);
      }
    }
  }

  clear(): void {
    this.waiting.clear();
  }
}
