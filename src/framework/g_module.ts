import type { GModel } from './g_model';
import type { SaveTable } from './save_table';

/**
 * A model, a server client or a view-model: one object per class, living in one container, which calls the
 * operations below on all of its modules in the order in which they were added. Each pass reaches every module
 * before the next begins. All are optional.
 */
export abstract class GModule {
  /** Modules of the same container that must be registered before this one. A test checks it. */
  static readonly registerAfter: readonly (abstract new () => GModule)[] = [];

  /** The container that owns this module. */
  model!: GModel;
  /** @internal Its tables in the container's save. */
  readonly saveTables: SaveTable<any>[] = [];

  /** Once. */
  init?(container: any): void;
  /** After each load of the save: bind to the loaded tables. */
  load?(): void;
  /** Local container, after every `load`. */
  beforeStart?(): void;
  /** Device container, after every `load`. */
  fix?(): void;
  /** Subscribe to events here. */
  start?(): void;
  /** Local container, after every `start`. */
  afterStart?(): void;
  /** Every frame, with its seconds. */
  update?(dt: number): void;
  /** About once a second, with the seconds since the last time. */
  update1?(seconds: number): void;
  /** About every five seconds, with the seconds since the last time. */
  update5?(seconds: number): void;
  lateUpdate?(): void;
  /** Local container: a new local day has begun. */
  dailyClear?(): void;
  /** About once a second, before the changed tables are written. */
  save?(): void;
  /** Before the save is loaded anew: drop subscriptions. */
  stop?(): void;
  /** After every `stop`. */
  unload?(): void;
}

export type ModuleOperation = Exclude<keyof GModule, 'model' | 'saveTables'>;
