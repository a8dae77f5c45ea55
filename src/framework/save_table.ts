import { sGGameData } from './g_game_data';
import type { GModule } from './g_module';
import type { GSavedModel } from './g_saved_model';

/**
 * One table of a save, with its type, as a module uses it:
 *
 *     private readonly table = new SaveTable(this, 'quest', () => new QuestRecord());
 *
 *     addPoint() { this.table.data.points++; this.table.changed(); }
 *
 * The record begins with a plain field (`oid`) and holds data only: what is loaded are its fields, not its class.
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

  /** @internal The container does this for a new module. */
  register(model: GSavedModel): void {
    this.model = model;
    sGGameData.addTable(model.dataType, this.name, this.makeDefault());
  }

  /** The live table, from the module's `load` on. */
  get data(): T {
    // While a save is being replaced there is none; modules that are stopped then still find their old one.
    this.bound = this.model.tables?.[this.name] ?? this.bound;
    return this.bound;
  }

  /** Has the table written with the next save. */
  changed(): void {
    this.isChanged = true;
  }

  /** @internal The container does this about once a second. */
  handOver(): void {
    if (!this.isChanged) return;
    this.isChanged = false;
    this.model.database.update(this.name, this.data);
  }
}

/** A table of many records of one kind, each under its `cid`, which is never 0. */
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

  /** Adds a complete record. */
  create(cid: T['cid']): T {
    const record = this.makeRecord();
    record.cid = cid;
    this.data[cid] = record;
    this.changed();
    return record;
  }
}
