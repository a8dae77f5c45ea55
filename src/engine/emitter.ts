import type { Carried, ListenerOf } from './event';

export type Listener = (...args: any[]) => void;

interface Entry {
  callback: Listener;
  target: unknown;
  once: boolean;
  removed: boolean;
}

/**
 * Emits events to listeners, synchronously and in the order of subscription. A listener that is removed during an emit is not
 * called any more. One that is added then waits for the next emit. Adding the same listener twice counts once.
 */
export class Emitter {
  /** Null until the first listener, because most nodes never have one. */
  private entries: Map<string, Entry[]> | null = null;

  on<Name extends string>(name: Name, callback: ListenerOf<Name>, target?: unknown): void {
    this.listen(name, callback, target, false);
  }

  once<Name extends string>(name: Name, callback: ListenerOf<Name>, target?: unknown): void {
    this.listen(name, callback, target, true);
  }

  /** Removes a listener. Without a callback, removes all listeners of the event, or those with this target. */
  off(name: string, callback?: Listener, target?: unknown): void {
    this.remove(
      name,
      (e) => (!callback || e.callback === callback) && (target === undefined || e.target === target),
    );
  }

  /** Removes all listeners with this target. */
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
    // `on` and `off` create a new array, so `list` doesn't change during this loop.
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

  /** False for destroyed targets, which get no events. */
  protected reaches(target: unknown): boolean {
    return (target as { isValid?: boolean } | undefined)?.isValid !== false;
  }

  protected removeAllListeners(): void {
    this.entries = null;
  }

  private listen(name: string, callback: Listener, target: unknown, once: boolean): void {
    this.entries ??= new Map();
    // Removes destroyed targets, which would otherwise stay in memory.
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

/** Gets the engine's errors. Tests replace its functions. */
export const errorSink = {
  report(where: string, error: unknown): void {
    console.error(`[engine] ${where} failed`, error);
  },
  /** Called once for each path that a layout or table names but that doesn't exist. */
  missing(path: string, bundle: string): void {
    console.warn(`[engine] "${path}" is missing in bundle "${bundle}"`);
  },
};

export function reportError(where: string, error: unknown): void {
  errorSink.report(where, error);
}
