import { sGGameData } from './g_game_data';
import type { GModule } from './g_module';
import type { GSavedModel } from './g_saved_model';

/**
 * A typed table of the save, for use in a module:
 *
 *     private readonly table = new SaveTable(this, 'quest', () => new QuestRecord());
 *
 *     addPoint() { this.table.data.points++; this.table.changed(); }
 *
 * The record's first field must be no object (`oid`). Loading restores the fields, not the class.
 */
export class SaveTable<T extends object> {
  private model!: GSavedModel;
  private bound!: T;
  private isChanged = false;

  constructor(
    module: GModule,
    readonly name: string,
    private readonly makeDefault: () => T,
  ) {
    module.saveTables.push(this);
  }

  /** @internal Called by the container when the module is added. */
  register(model: GSavedModel): void {
    this.model = model;
    sGGameData.addTable(model.dataType, this.name, this.makeDefault());
  }

  /** The table. Available from the module's `load` on. */
  get data(): T {
    // While a save is replaced there are no tables. Modules that stop then still use their old one.
    this.bound = this.model.tables?.[this.name] ?? this.bound;
    return this.bound;
  }

  /** Call it after each change. Otherwise the table is not written. */
  changed(): void {
    this.isChanged = true;
  }

  /** @internal Called by the container about once a second. */
  handOver(): void {
    if (!this.isChanged) return;
    this.isChanged = false;
    this.model.database.update(this.name, this.data);
  }
}

/** A table with many records of one type, by their `cid`. A `cid` is never 0. */
export class SaveDictionary<T extends { cid: number | string }> extends SaveTable<
  Record<number | string, T>
> {
  constructor(
    module: GModule,
    name: string,
    private readonly makeRecord: () => T,
  ) {
    super(module, name, () => ({ 0: makeRecord() }));
  }

  get(cid: number | string): T | undefined {
    return this.data[cid];
  }

  /** Adds a record with default values. */
  create(cid: T['cid']): T {
    const record = this.makeRecord();
    record.cid = cid;
    this.data[cid] = record;
    this.changed();
    return record;
  }
}
