import { sGData } from './g_data';
import { GDatabase, saveKey } from './g_database';
import type { GEventTarget } from './g_event_target';
import { sGGameData, type Tables } from './g_game_data';
import type { GameDataType } from './g_game_data_type';
import type { GModule, ModuleOperation } from './g_module';
import { GTickingModel } from './g_ticking_model';
import { SaveSlot } from './save_slot';
import type { SaveTable } from './save_table';

/** A container that saves the tables of its modules. */
export abstract class GSavedModel extends GTickingModel {
  /** The tables by name. Undefined until the first load. */
  tables?: Tables;
  database!: GDatabase;
  private readonly saveTables: SaveTable<any>[] = [];

  constructor(
    protected readonly events: GEventTarget,
    readonly dataType: GameDataType,
    private readonly saveName: string,
    private readonly loadPasses: ModuleOperation[],
  ) {
    super();
  }

  protected override onAdd({ saveTables }: GModule): void {
    for (const table of saveTables) table.register(this);
    this.saveTables.push(...saveTables);
  }

  protected override onInit(): void {
    this.database = new GDatabase(this.events);
    this.loadSave();
  }

  /** Restarts all modules with the tables in the database's memory, also if they haven't been written yet. */
  reload(): void {
    this.forEachModule('stop');
    this.forEachModule('unload');
    this.loadSave();
  }

  /** False if the storage fails to read the save. The save may still exist. */
  isReadable(): boolean {
    return new SaveSlot(saveKey(this.saveName)).read() !== undefined;
  }

  /** True if there is no save yet. */
  isNew(): boolean {
    return new SaveSlot(saveKey(this.saveName)).read() === null;
  }

  /** Loads the save again if another window has written it. Returns true if it has. */
  catchUp(): boolean {
    if (!this.database.forgetIfOutdated()) return false;
    this.reload();
    return true;
  }

  /** Writes the save if a table has changed. */
  save(): void {
    this.forEachModule('save');
    for (const table of this.saveTables) table.handOver();
    this.database.save();
  }

  protected override everySecond(seconds: number): void {
    super.everySecond(seconds);
    this.save();
  }

  /** Merges the save into the default tables, writes the result and starts the modules. */
  protected loadSave(): void {
    const tables = sGGameData.createData(this.dataType);
    this.tables = sGData.syncDatabaseToData(this.database.load(this.saveName), tables, true);
    this.database.reset(this.tables);
    for (const pass of this.loadPasses) this.forEachModule(pass);
    // Other windows of the game notice by this write that this window is in use.
    this.save();
  }
}
