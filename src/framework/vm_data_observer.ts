import { sGLog } from './g_log';

/** `path` contains the names of the fields that lead to the changed one. */
export type DataCallback = (value: unknown, old: unknown, path: string[]) => void;

const listOperations = ['push', 'pop', 'shift', 'unshift', 'sort', 'reverse', 'splice'] as const;

/** Replaces all fields of a record, also nested ones, with setters that report changes. */
export class VMDataObserver {
  constructor(
    record: unknown,
    private readonly callback: DataCallback,
  ) {
    if (!isObservable(record)) sGLog.error('please input Object or Array');
    this.observe(record, []);
  }

  private observe(value: unknown, path: string[]): void {
    if (!isObservable(value)) return;
    if (Array.isArray(value)) this.watchOperations(value, path);
    for (const name of Object.keys(value)) this.guard(value, name, [...path, name]);
  }

  private guard(owner: Record<string, unknown>, name: string, path: string[]): void {
    let held = owner[name];
    Object.defineProperty(owner, name, {
      enumerable: true,
      // Arrays must be able to delete elements.
      configurable: true,
      get: () => held,
      set: (value) => {
        if (value === held) return;
        this.observe(value, path);
        this.callback(value, held, path);
        held = value;
      },
    });
    this.observe(held, path);
  }

  /** Makes `push` and similar calls report the whole array, and observes new elements. */
  private watchOperations(list: any, path: string[]): void {
    for (const operation of listOperations) {
      Object.defineProperty(list, operation, {
        configurable: true,
        value: (...args: unknown[]) => {
          const before = [...list];
          const result = (Array.prototype[operation] as (...args: unknown[]) => unknown).apply(list, args);
          this.observe(list, path);
          this.callback(list, before, path);
          return result;
        },
      });
    }
  }
}

const isObservable = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || Object.prototype.toString.call(value) === '[object Object]';
