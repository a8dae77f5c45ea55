/*
 * Publishes changes of registered records as events on `sGGame`. A write to a field reaches the
 * observer's setter, which calls `announce`, and this emits an event named after the module and
 * the field's path. Views bind to the same names, so they need no reference to the record. For
 * reads and writes by path, `resolve` splits off the module's name and the entry walks the rest.
 */
import type { Listener } from '../engine/emitter';
import type { Node } from '../engine/node';
import { sGGame } from './g_game';
import { sGLog } from './g_log';
import { GModule } from './g_module';
import { VMDataObserver } from './vm_data_observer';

const eventOf = (path: string) => `VMData:${path}`;

/** A registered record. */
export class VMDataEntry {
  /** False stops the events for changes. */
  active = true;
  readonly dataObserver: VMDataObserver;

  constructor(
    readonly _moduleName: string,
    readonly data: Record<string, any>,
    /** If true, a second event is emitted for each change. Its path is only the module's name. */
    private readonly emitToRootPath: boolean,
  ) {
    // The observer redefines the fields inside `data` itself, so direct writes by the record's
    // owner are announced too, not just those through `setValue`.
    this.dataObserver = new VMDataObserver(data, (value, old, path) => this.announce(value, old, path));
  }

  getValue(path: string, otherwise?: unknown): unknown {
    // A stored null also gives `otherwise`, but 0, false and an empty string are returned as they
    // are.
    return this.find(path)?.value ?? otherwise;
  }

  setValue(path: string, value: unknown): void {
    const place = this.find(path);
    // Unknown fields aren't created, since `find` fails for them. The assignment runs the
    // observer's setter, which announces the change.
    if (place) place.owner[place.name] = value;
  }

  private find(path: string): { owner: Record<string, unknown>; name: string; value: unknown } | undefined {
    let owner: any;
    let value: any = this.data;
    let name = '';
    for (name of path.split('.')) {
      // Inherited names such as `toString` count as missing. For {bag: {gold: 5}} and "bag.gold"
      // the result is owner = bag, name = "gold", value = 5.
      if (typeof value !== 'object' || value === null || !Object.hasOwn(value, name)) {
        sGLog.error(`[${name}] not find in ${this._moduleName}.${path}`);
        return undefined;
      }
      owner = value;
      value = owner[name];
    }
    return { owner, name, value };
  }

  private announce(value: unknown, old: unknown, path: string[]): void {
    if (!this.active) return;
    const full = [this._moduleName, ...path];
    // The event carries the exact path of the change. A listener on "player.bag" hears nothing
    // when "player.bag.gold" is set.
    sGGame.emit(eventOf(full.join('.')), value, old, full);
    if (this.emitToRootPath) sGGame.emit(eventOf(this._moduleName), value, old, path);
  }
}

/** Tells views when a field of a record changes. A path such as "player.bag.gold" starts with the module's name. */
export class VMData extends GModule {
  private readonly _vmModuleDataDic = new Map<string, VMDataEntry>();

  register(data: Record<string, any>, moduleName = 'global', emitToRootPath = false): void {
    // A dot would make the record unreachable, because `resolve` takes the text before the first
    // dot as the module.
    if (moduleName.includes('.')) sGLog.error('cant write . in moduleName:', moduleName);
    else if (this._vmModuleDataDic.has(moduleName)) sGLog.error(`already set VM moduleName:${moduleName}`);
    else this._vmModuleDataDic.set(moduleName, new VMDataEntry(moduleName, data, emitToRootPath));
  }

  unregister(moduleName: string): void {
    this._vmModuleDataDic.delete(moduleName);
  }

  get(moduleName: string): VMDataEntry | undefined {
    const entry = this._vmModuleDataDic.get(moduleName);
    if (!entry) sGLog.error('cant find VM from:', moduleName);
    return entry;
  }

  getValue(path: string, otherwise?: unknown): unknown {
    const place = this.resolve(path);
    return place?.entry.getValue(place.rest, otherwise);
  }

  setValue(path: string, value: unknown): void {
    const place = this.resolve(path);
    place?.entry.setValue(place.rest, value);
  }

  /** Calls back when the field changes, with the new value, the old value and the path as an array. */
  bindPath(path: string, callback: Listener, target: unknown, _useCapture?: boolean): void {
    const name = path.trim();
    if (name) sGGame.on(eventOf(name), callback, target);
    else sGLog.error((target as { node?: Node })?.node?.name, '节点绑定的路径为空');
  }

  unbindPath(path: string, callback: Listener, target: unknown): void {
    sGGame.off(eventOf(path.trim()), callback, target);
  }

  active(): void {
    for (const entry of this._vmModuleDataDic.values()) entry.active = true;
  }

  inactive(): void {
    for (const entry of this._vmModuleDataDic.values()) entry.active = false;
  }

  private resolve(path: string): { entry: VMDataEntry; rest: string } | undefined {
    // " player.bag.gold " becomes "player" and "bag.gold". A bare module name is refused because
    // it names no field.
    const [moduleName, ...rest] = path.trim().split('.');
    if (!rest.length) {
      sGLog.error(`Get Value Cant find path:${path}`);
      return undefined;
    }
    const entry = this.get(moduleName);
    if (!entry) sGLog.error(`Cant Get VM:${moduleName}`);
    return entry && { entry, rest: rest.join('.') };
  }
}
