import { sGLog } from './g_log';
import type { GModule, ModuleOperation } from './g_module';

export type ModuleClass<T extends GModule> = new () => T;

/** A container of modules, at most one of each class. */
export class GModel {
  id?: unknown;
  uniqueName?: string;
  inited = false;
  private readonly modules: GModule[] = [];
  /** Cache for `findModule`, because battles call it in every frame. */
  private readonly found = new Map<unknown, GModule>();

  /** Called at the end of `init`. */
  protected onInit?(): void;
  /** Called before the new module's `init`. */
  protected onAdd?(module: GModule): void;

  /** Later calls do nothing. */
  init(): void {
    if (this.inited) return;
    this.inited = true;
    this.forEachModule('init', this);
    this.onInit?.();
  }

  /** The module of this class or of a derived one. It must be registered. */
  getModule<T extends GModule>(type: abstract new () => T): T {
    const module = this.findModule(type);
    if (!module) {
      sGLog.error(
        `There is no module ${type.name}. Register it, or the class that extends it, in shell/game_init.ts. ` +
          'Use findModule if it may be missing.',
      );
    }
    return module as T;
  }

  /** Like `getModule`, but undefined if the module isn't registered. */
  findModule<T extends GModule>(type: abstract new () => T): T | undefined {
    const known = this.found.get(type);
    if (known) return known as T;
    const module = this.modules.find((each) => each instanceof type);
    if (module) this.found.set(type, module);
    return module as T | undefined;
  }

  /** Returns the existing module if the class is already registered. */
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

  /** Calls an operation on all modules that have it, also on those that are added during the call. */
  forEachModule(operation: ModuleOperation, ...args: unknown[]): void {
    for (let i = 0; i < this.modules.length; i++) call(this.modules[i], operation, args);
  }
}

/** Logs errors instead of throwing them, so that the other modules and the save still run. */
function call(module: GModule, operation: ModuleOperation, args: unknown[]): void {
  try {
    (module[operation] as ((...args: unknown[]) => void) | undefined)?.apply(module, args);
  } catch (error) {
    sGLog.error(`${module.constructor.name}.${operation} failed`, error);
  }
}
