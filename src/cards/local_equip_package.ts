import { LocalAttribute } from '../army/local_attribute';
import { SkinOwner } from '../army/owners';
import { sCurrencyConfig } from '../data/currency_config';
import { type SoldierEquipRow, sSoldierEquipConfig } from '../data/soldier_equip_config';
import { type SoldierSkinRow, sSoldierSkinConfig } from '../data/soldier_skin_config';
import { LocalCurrency } from '../economy/local_currency';
import { EquipOwner } from '../economy/owners';
import { eReasonType } from '../economy/reason_type';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { sLocalEquipEvent } from './local_equip_event';

export { sLocalEquipEvent } from './local_equip_event';

export class LocalEquipPlayerRecord {
  oid = 0;
}

export class LocalEquipRecord {
  oid = 0;
  cid = 0;
  /** 0 when the player doesn't own the piece. There is no highest level. */
  level = 0;
  /** Each upgrade costs one fragment. */
  fragment = 0;
}

/** A piece of equipment: its row in the table, and the player's progress. */
export class LocalEquip {
  readonly skinEntry: SoldierSkinRow;

  constructor(
    readonly entry: SoldierEquipRow,
    readonly record: LocalEquipRecord,
  ) {
    this.skinEntry = sSoldierSkinConfig.getEntry(entry.skinID)!;
  }

  /** Price of the next level in `buildingUpgradePoint`. It doubles with every level. */
  getUpgradeNeed(): number {
    return this.entry.upgradeBase * 2 ** this.record.level;
  }

  getAttributeValue(): number {
    return this.entry.attributeValue * this.record.level;
  }

  getNextAttributeValue(): number {
    return this.entry.attributeValue * (this.record.level + 1);
  }
}

/**
 * The equipment of the soldiers' skins. The soldiers must be loaded before this starts, because it adds bonuses to
 * them.
 */
export class LocalEquipPackage extends EquipOwner {
  private readonly player = new SaveTable(this, 'equipPlayer', () => new LocalEquipPlayerRecord());
  private readonly records = new SaveDictionary(this, 'equipDic', () => new LocalEquipRecord());
  private readonly equips = new Map<number, LocalEquip>();

  override load(): void {
    this.equips.clear();
    for (const row of Object.values(sSoldierEquipConfig.config)) {
      this.equips.set(row.id, new LocalEquip(row, this.records.get(row.id) ?? this.records.create(row.id)));
    }
  }

  override start(): void {
    for (const equip of this.equips.values()) this.addBonus(equip);
  }

  getEquip(id: number): LocalEquip | undefined {
    return this.equips.get(id);
  }

  /** The first fragment becomes the piece itself. When a skin has all its pieces, its soldier puts it on. */
  addFragment(id: number, count: number): void {
    const equip = this.getEquip(id);
    if (!equip) return;
    const isNew = equip.record.level === 0;
    if (isNew) this.addLevel(equip);
    this.localModel.getModule(SkinOwner).activeSkin(equip.entry.skinID);
    equip.record.fragment += isNew ? count - 1 : count;
    this.changed();
  }

  /** Returns 0 if the upgrade is possible, -1 for an unknown id, 1 without enough points, 2 without a fragment. */
  checkEquipUpgrade(id: number): number {
    const equip = this.getEquip(id);
    if (!equip) return -1;
    const points = this.localModel.getModule(LocalCurrency).get(sCurrencyConfig.config.buildingUpgradePoint);
    if (points < equip.getUpgradeNeed()) return 1;
    return equip.record.fragment ? 0 : 2;
  }

  equipUpgrade(id: number): number {
    const code = this.checkEquipUpgrade(id);
    if (code) return code;
    const equip = this.getEquip(id)!;
    const price = equip.getUpgradeNeed();
    this.addLevel(equip);
    equip.record.fragment--;
    this.changed();
    this.localModel
      .getModule(LocalCurrency)
      .use(sCurrencyConfig.config.buildingUpgradePoint, price, eReasonType.upgradeBuilding);
    sGGame.emit(sLocalEquipEvent.upgrade, equip);
    return 0;
  }

  private addLevel(equip: LocalEquip): void {
    this.addBonus(equip, -1);
    equip.record.level++;
    this.addBonus(equip);
  }

  private addBonus(equip: LocalEquip, sign = 1): void {
    if (!equip.record.level) return;
    const { attributeType, attributePos } = equip.entry;
    const value = sign * equip.getAttributeValue();
    this.localModel
      .getModule(LocalAttribute)
      .addPosValue('soldier', equip.skinEntry.soliderID, 'equip', attributeType, attributePos, value);
  }

  private changed(): void {
    this.player.changed();
    this.records.changed();
  }
}
