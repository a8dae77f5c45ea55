import { LocalAttribute } from '../army/local_attribute';
import { type HomeManRow, sHomeManConfig } from '../data/home_man_config';
import { HomeManOwner } from '../economy/owners';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sLocalHomeManEvent } from './local_home_man_event';

export { sLocalHomeManEvent } from './local_home_man_event';

export class LocalHomeManPlayerRecord {
  oid = 0;
  /** Id of the chosen guardian, whose people are on the home map. 0 until the player has a guardian. */
  homeManEntryID = 0;
}

export class LocalHomeManRecord {
  oid = 0;
  cid = 0;
  /** True if the player has the guardian. */
  active = false;
  /** True until the player has seen the guardian in the list. */
  isNew = false;
}

/** The player's guardians. Starts before `LocalBuildingPackage`, which adds the guardians of all reached ages. */
export class LocalHomeManPackage extends HomeManOwner {
  private readonly player = new SaveTable(this, 'homeManPlayer', () => new LocalHomeManPlayerRecord());
  private readonly records = new SaveDictionary(this, 'homeManDic', () => new LocalHomeManRecord());
  /** Sum of the bonuses by attribute. Only for display. */
  private attrTotalDic = new Map<string, number>();

  get homeManPlayerRecord(): LocalHomeManPlayerRecord {
    return this.player.data;
  }

  override load(): void {
    this.attrTotalDic.clear();
    // Creates missing records.
    this.getHomeMen();
  }

  override start(): void {
    for (const row of Object.values(sHomeManConfig.config)) {
      if (this.getHomeMan(row.id)?.active) this.addBonus(row);
    }
  }

  /** Undefined if there is no guardian with this id. */
  getHomeMan(id: number): LocalHomeManRecord | undefined {
    if (!sHomeManConfig.getEntry(id)) return undefined;
    return this.records.get(id) ?? this.records.create(id);
  }

  /** Gives the player a guardian, and chooses him if he is the first one. */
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

  /** All guardians, in the order of the table. */
  getHomeMen(): LocalHomeManRecord[] {
    return Object.values(sHomeManConfig.config).flatMap((row) => this.getHomeMan(row.id) ?? []);
  }

  /** Layout paths of the two kinds of people of the chosen guardian. */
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
