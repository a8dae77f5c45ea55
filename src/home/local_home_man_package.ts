import { LocalAttribute } from '../army/local_attribute';
import { type HomeManRow, sHomeManConfig } from '../data/home_man_config';
import { HomeManOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sLocalHomeManEvent } from './local_home_man_event';

export { sLocalHomeManEvent } from './local_home_man_event';

export class LocalHomeManPlayerRecord {
  oid = 0;
  /** The guardian who is shown; 0 before the first one. */
  homeManEntryID = 0;
}

export class LocalHomeManRecord {
  oid = 0;
  cid = 0;
  /** The player has it. */
  active = false;
  /** Not yet seen in the list. */
  isNew = false;
}

/** The player's guardians. Must start before the buildings do, which grant those of the ages reached. */
export class LocalHomeManPackage extends HomeManOwner {
  private readonly player = new SaveTable(this, 'homeManPlayer', () => new LocalHomeManPlayerRecord());
  private readonly records = new SaveDictionary(this, 'homeManDic', () => new LocalHomeManRecord());
  /** Sums of the bonuses, to show them. */
  private attrTotalDic = new Map<string, number>();

  get homeManPlayerRecord(): LocalHomeManPlayerRecord {
    return this.player.data;
  }

  override load(): void {
    this.attrTotalDic.clear();
    // Makes the records that are missing.
    this.getHomeMen();
  }

  override start(): void {
    for (const row of Object.values(sHomeManConfig.config)) {
      if (this.getHomeMan(row.id)?.active) this.addBonus(row);
    }
  }

  /** Nothing for an id that is no guardian. */
  getHomeMan(id: number): LocalHomeManRecord | undefined {
    if (!sHomeManConfig.getEntry(id)) return undefined;
    return this.records.get(id) ?? this.records.create(id);
  }

  /** The first guardian gained is the one shown. */
  addHomeMan(id: number): void {
    const row = sHomeManConfig.getEntry(id);
    const record = this.getHomeMan(id);
    if (!row || !record || record.active) return;
    this.homeManPlayerRecord.homeManEntryID ||= id;
    record.active = true;
    record.isNew = true;
    this.addBonus(row);
    this.changed();
  }

  changeHomeManEntryID(id: number): void {
    if (this.homeManPlayerRecord.homeManEntryID === id) return;
    this.homeManPlayerRecord.homeManEntryID = id;
    this.changed();
    sGGame.emit(sLocalHomeManEvent.changeHomeMan, id);
  }

  getHomeManDic(): Record<number, LocalHomeManRecord> {
    return this.records.data;
  }

  /** Every guardian, in the order of the table. */
  getHomeMen(): LocalHomeManRecord[] {
    return Object.values(sHomeManConfig.config).flatMap((row) => this.getHomeMan(row.id) ?? []);
  }

  /** The two walkers of the guardian who is shown. */
  getHomeManSkinArray(): [string, string] {
    const { man1, man2 } =
      sHomeManConfig.getEntry(this.homeManPlayerRecord.homeManEntryID) ?? sHomeManConfig.config[1];
    return [man1, man2];
  }

  hasReddot(): boolean {
    return this.getHomeMen().some((record) => record.isNew);
  }

  clearReddot(): void {
    for (const record of this.getHomeMen()) record.isNew = false;
    this.changed();
  }

  getAttrTotal(attribute: string): number {
    return this.attrTotalDic.get(attribute) ?? 0;
  }

  addAttrTotal(attribute: string, value: number): void {
    this.attrTotalDic.set(attribute, this.getAttrTotal(attribute) + value);
  }

  private changed(): void {
    this.player.changed();
    this.records.changed();
  }

  private addBonus(row: HomeManRow): void {
    const { attributeObjectType, attributeObjectID, attributeType, attributePos, attributeValue } = row;
    this.addAttrTotal(attributeType, attributeValue);
    this.localModel
      .getModule(LocalAttribute)
      .addPosValue(
        attributeObjectType,
        attributeObjectID,
        'homeMan',
        attributeType,
        attributePos,
        attributeValue,
      );
  }
}
