import { sGData } from './g_data';
import { GDatabase } from './g_database';
import type { GEventTarget } from './g_event_target';
import { sGGameData, type Tables } from './g_game_data';
import type { GameDataType } from './g_game_data_type';
import type { ModuleOperation } from './g_module';
import { GTickingModel } from './g_ticking_model';

/** A container whose modules keep their tables in a save. */
export abstract class GSavedModel extends GTickingModel {
  /** The live tables by name, from the first load on. */
  tables?: Tables;
  database!: GDatabase;

  constructor(
    protected readonly events: GEventTarget,
    readonly dataType: GameDataType,
    private readonly saveName: string,
    private readonly loadPasses: ModuleOperation[],
  ) {
    super();
  }

  protected override onInit(): void {
    this.database = new GDatabase(this.events);
    this.loadSave();
  }

  /** Hands over what the modules have changed, and writes the save if that was anything. */
  save(): void {
    this.forEachModule('save');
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
  }
}
