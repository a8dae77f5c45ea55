import { sGLog } from './g_log';
import type { GModule, ModuleOperation } from './g_module';

export type ModuleClass<T extends GModule> = new () => T;

/** A container of modules, at most one of each class. */
export class GModel {
  id?: unknown;
  uniqueName?: string;
  inited = false;
  private readonly modules: GModule[] = [];
  /** By the classes that have been asked for: battles ask in every frame. */
  private readonly found = new Map<unknown, GModule>();

  /** Runs at the end of `init`. */
  protected onInit?(): void;
  /** Runs before the new module's `init`. */
  protected onAdd?(module: GModule): void;

  /** Only the first call acts. */
  init(): void {
    if (this.inited) return;
    this.inited = true;
    this.forEachModule('init', this);
    this.onInit?.();
  }

  /** The module of this class or of one derived from it. Ask only for classes that the game registers. */
  getModule<T extends GModule>(type: abstract new () => T): T {
    const module = this.findModule(type);
    if (!module) {
      sGLog.error(
        `There is no module ${type.name}. Name it, or the class that extends it, in shell/game_init.ts; ` +
          'who can do without it asks findModule.',
      );
    }
    return module as T;
  }

  /** As `getModule`, for those who can do without the module. */
  findModule<T extends GModule>(type: abstract new () => T): T | undefined {
    const known = this.found.get(type);
    if (known) return known as T;
    const module = this.modules.find((each) => each instanceof type);
    if (module) this.found.set(type, module);
    return module as T | undefined;
  }

  /** Answers the module that is already there, if there is one. */
  addModule<T extends GModule>(type: ModuleClass<T>): T {
    const present = this.findModule(type);
    if (present) return present;
    const module = new type();
    this.modules.push(module);
    module.model = this;
    this.onAdd?.(module);
    if (this.inited) call(module, 'init', [this]);
    return module;
  }

  cast<T extends GModule>(module: GModule, type: abstract new () => T): module is T {
    return module instanceof type;
  }

  /** Calls one operation on every module that has it; one that is added meanwhile is reached as well. */
  forEachModule(operation: ModuleOperation, ...args: unknown[]): void {
    for (let i = 0; i < this.modules.length; i++) call(this.modules[i], operation, args);
  }
}

/** A module that fails must stop neither the others nor the save that follows. */
function call(module: GModule, operation: ModuleOperation, args: unknown[]): void {
  try {
    (module[operation] as ((...args: unknown[]) => void) | undefined)?.apply(module, args);
  } catch (error) {
    sGLog.error(`${module.constructor.name}.${operation} failed`, error);
  }
}
