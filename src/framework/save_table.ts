import { sGGameData } from './g_game_data';
import type { GSavedModel } from './g_saved_model';

/**
 * One table of a save, with its type, as a module uses it:
 *
 *     private readonly table = new SaveTable('quest', () => new QuestRecord());
 *
 *     init(localModel: GLocalModel) { this.table.register(localModel); }
 *     addPoint() { this.table.data.points++; this.table.changed(); }
 *     save() { this.table.save(); }
 *
 * The record begins with a plain field (`oid`) and holds data only: what is loaded are its fields, not its class.
 */
export class SaveTable<T extends object> {
  private model!: GSavedModel;
  private bound!: T;
  private isChanged = false;

  constructor(
    readonly name: string,
    private readonly makeDefault: () => T,
  ) {}

  /** In the module's `init`. */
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

  /** In the module's `save`. */
  save(): void {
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
    name: string,
    private readonly makeRecord: () => T,
  ) {
    super(name, () => ({ 0: makeRecord() }));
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
