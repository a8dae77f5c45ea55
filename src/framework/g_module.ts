import type { GModel } from './g_model';
import type { SaveTable } from './save_table';

/**
 * A model, a view-model or a client of the game server. A container has one object of each class. It calls each
 * operation below on all its modules, in the order in which they were added, before it calls the next operation.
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
  /** In a model, after each load of the save. For view-models, see the order in `shell/game_init.ts`. */
  load?(): void;
  /** Only in the local container, after `load` of all modules. */
  beforeStart?(): void;
  /** Only in the device container, after `load` of all modules. */
  fix?(): void;
  /** Subscribe to events here. */
  start?(): void;
  /** Only in the local container, after `start` of all modules. */
  afterStart?(): void;
  /** Every frame, with the seconds since the last one. */
  update?(dt: number): void;
  /** About once a second, with the seconds since the last time. */
  update1?(seconds: number): void;
  /** About every five seconds, with the seconds since the last time. Not called for view-models. */
  update5?(seconds: number): void;
  lateUpdate?(): void;
  /** Only in the local container, at the player's midnight. */
  dailyClear?(): void;
  /** About once a second, before the changed tables are written. */
  save?(): void;
  /** Before the save is loaded again. Unsubscribe from events here. */
  stop?(): void;
  /** After `stop` of all modules. */
  unload?(): void;
}

export type ModuleOperation = Exclude<keyof GModule, 'model' | 'saveTables'>;
