import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';

class LocalPlayerConfigRecord {
  oid = 0;
  adPersonalized = false;
  beginningShown = false;
}

/** The player's choices, and marks for events that happen once. */
export class LocalConfig extends LocalModule {
  private readonly table = new SaveTable(this, 'config', () => new LocalPlayerConfigRecord());

  /** Whether personalized ads are allowed. */
  get adPersonalized(): boolean {
    return this.table.data.adPersonalized;
  }
  set adPersonalized(value: boolean) {
    this.table.data.adPersonalized = value;
    this.table.changed();
  }

  /** Whether the intro was shown. */
  get beginningShown(): boolean {
    return this.table.data.beginningShown;
  }
  set beginningShown(value: boolean) {
    this.table.data.beginningShown = value;
    this.table.changed();
  }
}
