import { sGData } from './g_data';
import { GDatabase, saveKey } from './g_database';
import type { GEventTarget } from './g_event_target';
import { sGGameData, type Tables } from './g_game_data';
import type { GameDataType } from './g_game_data_type';
import type { GModule, ModuleOperation } from './g_module';
import { GTickingModel } from './g_ticking_model';
import { SaveSlot } from './save_slot';
import type { SaveTable } from './save_table';

/** A container whose modules keep their tables in a save. */
export abstract class GSavedModel extends GTickingModel {
  /** The live tables by name, from the first load on. */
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

  /** Starts every module anew on what the database holds in memory, whether that has been written or not. */
  reload(): void {
    this.forEachModule('stop');
    this.forEachModule('unload');
    this.loadSave();
  }

  /** False while the machine fails to read the save, which may well be there. */
  isReadable(): boolean {
    return new SaveSlot(saveKey(this.saveName)).read() !== undefined;
  }

  /** Takes over what another window of the game has saved meanwhile; answers whether there was anything. */
  catchUp(): boolean {
    if (!this.database.forgetIfOutdated()) return false;
    this.reload();
    return true;
  }

  /** Writes the save if a module has changed anything. */
  save(): void {
    this.forEachModule('save');
    for (const table of this.saveTables) table.handOver();
    this.database.save();
  }

  protected override everySecond(seconds: number): void {
    super.everySecond(seconds);
    this.save();
  }

  /** Lays the save over fresh defaults, writes the result and starts the modules on it. */
  protected loadSave(): void {
    const tables = sGGameData.createData(this.dataType);
    this.tables = sGData.syncDatabaseToData(this.database.load(this.saveName), tables, true);
    this.database.reset(this.tables);
    for (const pass of this.loadPasses) this.forEachModule(pass);
    // What the start has changed tells other windows that this one is being played now.
    this.save();
  }
}
