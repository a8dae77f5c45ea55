import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';

class LocalPlayerConfigRecord {
  oid = 0;
  adPersonalized = false;
  beginningShown = false;
}

/** Choices and one-time marks of this save. */
export class LocalConfig extends LocalModule {
  private readonly table = new SaveTable(this, 'config', () => new LocalPlayerConfigRecord());

  /** Whether ads may follow the player's interests. */
  get adPersonalized(): boolean {
    return this.table.data.adPersonalized;
  }
  set adPersonalized(value: boolean) {
    this.table.data.adPersonalized = value;
    this.table.changed();
  }

  /** Whether the intro has been played to its end. */
  get beginningShown(): boolean {
    return this.table.data.beginningShown;
  }
  set beginningShown(value: boolean) {
    this.table.data.beginningShown = value;
    this.table.changed();
  }
}
