import type { Carried, ListenerOf } from './event';

export type Listener = (...args: any[]) => void;

interface Entry {
  callback: Listener;
  target: unknown;
  once: boolean;
  removed: boolean;
}

/**
 * Synchronous named events. Listeners are called in the order of subscription; one that is removed during an
 * emit is not called any more, one that is added waits for the next emit, and the same listener added twice
 * counts once.
 */
export class Emitter {
  /** Made with the first listener: most nodes never have one. */
  private entries: Map<string, Entry[]> | null = null;

  on<Name extends string>(name: Name, callback: ListenerOf<Name>, target?: unknown): void {
    this.listen(name, callback, target, false);
  }

  once<Name extends string>(name: Name, callback: ListenerOf<Name>, target?: unknown): void {
    this.listen(name, callback, target, true);
  }

  /** Removes one listener; without a callback all of that name (and of that target, when one is given). */
  off(name: string, callback?: Listener, target?: unknown): void {
    this.remove(
      name,
      (e) => (!callback || e.callback === callback) && (target === undefined || e.target === target),
    );
  }

  /** Removes every listener that was subscribed with this target. */
  targetOff(target: unknown): void {
    const isOwn = (e: Entry): boolean => e.target === target;
    for (const name of this.entries?.keys() ?? []) this.remove(name, isOwn);
  }

  hasListener(name: string): boolean {
    return this.entries?.has(name) ?? false;
  }

  emit<Name extends string>(name: Name, ...args: Carried<Name>): void {
    const list = this.entries?.get(name);
    if (!list) return;
    // The list is replaced, never changed in place, so this loop sees exactly the listeners of its start.
    for (const entry of list) {
      if (entry.removed || !this.reaches(entry.target)) continue;
      if (entry.once) this.remove(name, (e) => e === entry);
      try {
        entry.callback.apply(entry.target, args);
      } catch (error) {
        reportError(`listener of "${name}"`, error);
      }
    }
  }

  /** Whether events still go to this target: what has been destroyed hears nothing any more. */
  protected reaches(target: unknown): boolean {
    return (target as { isValid?: boolean } | undefined)?.isValid !== false;
  }

  protected removeAllListeners(): void {
    this.entries = null;
  }

  private listen(name: string, callback: Listener, target: unknown, once: boolean): void {
    this.entries ??= new Map();
    // What was destroyed without unsubscribing would otherwise stay in memory for ever.
    const list = (this.entries.get(name) ?? []).filter((e) => this.reaches(e.target));
    const known = list.find((e) => e.callback === callback && e.target === target);
    if (known) {
      known.once &&= once;
      return;
    }
    this.entries.set(name, [...list, { callback, target, once, removed: false }]);
  }

  private remove(name: string, matches: (entry: Entry) => boolean): void {
    const list = this.entries?.get(name);
    if (!list?.some(matches)) return;
    const rest = list.filter((entry) => {
      if (!matches(entry)) return true;
      entry.removed = true;
      return false;
    });
    if (rest.length) this.entries!.set(name, rest);
    else this.entries!.delete(name);
  }
}

/** Where the engine tells of a handler that threw; the frame goes on. */
export const errorSink = {
  report(where: string, error: unknown): void {
    console.error(`[engine] ${where} failed`, error);
  },
  /** A file that a layout or a table names and the game does not have. Told once for each path. */
  missing(path: string, bundle: string): void {
    console.warn(`[engine] "${path}" is missing in bundle "${bundle}"`);
  },
};

export function reportError(where: string, error: unknown): void {
  errorSink.report(where, error);
}
