import { SkinOwner } from '../army/owners';
import { type SoldierSkinRow, sSoldierSkinConfig } from '../data/soldier_skin_config';
import { sGGame } from '../framework/g_game';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { type LocalEquip, LocalEquipPackage } from './local_equip_package';
import { sLocalSkinEvent } from './local_skin_event';

export { sLocalSkinEvent } from './local_skin_event';

/** The slots of a skin's equipment, in the order of `equipArray` in the table. */
export enum eSkinEquipSlot {
  invalid = 0,
  head = 1,
  hands = 2,
  chest = 3,
  weapon = 4,
  arrow = 5,
  legs = 6,
  max = 7,
}

export class LocalSkinPlayerRecord {
  oid = 0;
}

export class LocalSkinRecord {
  oid = 0;
  cid = 0;
  /** True while the soldier wears the skin. */
  active = false;
}

export interface LocalSkin {
  readonly entry: SoldierSkinRow;
  readonly record: LocalSkinRecord;
}

/** The skins of the player's soldiers. Each soldier wears at most one. */
export class LocalSkinPackage extends SkinOwner {
  private readonly player = new SaveTable(this, 'skinPlayer', () => new LocalSkinPlayerRecord());
  private readonly records = new SaveDictionary(this, 'skinDic', () => new LocalSkinRecord());

  getSkin(id: number): LocalSkin | undefined {
    const entry = sSoldierSkinConfig.getEntry(id);
    return entry && { entry, record: this.records.get(id) ?? this.records.create(id) };
  }

  getSkinArrayBySoldierID(soldierID: number): LocalSkin[] {
    return Object.values(sSoldierSkinConfig.config)
      .filter((row) => row.soliderID === soldierID)
      .map((row) => this.getSkin(row.id)!);
  }

  getActiveSkinBySoldierID(soldierID: number): LocalSkin | undefined {
    return this.getSkinArrayBySoldierID(soldierID).find((skin) => skin.record.active);
  }

  /** In the order of `eSkinEquipSlot`. */
  getEquipArray(id: number): LocalEquip[] {
    const equips = this.localModel.getModule(LocalEquipPackage);
    return (sSoldierSkinConfig.getEntry(id)?.equipArray ?? []).map((equipID) => equips.getEquip(equipID)!);
  }

  /** Returns 0 if the soldier can put the skin on, -1 if it is unknown or already worn, 1 while a piece is missing. */
  checkActiveSkin(id: number): number {
    const skin = this.getSkin(id);
    if (!skin || skin.record.active) return -1;
    return this.getEquipArray(id).some((equip) => !equip.record.level) ? 1 : 0;
  }

  activeSkin(id: number): number {
    const code = this.checkActiveSkin(id);
    if (code) return code;
    const skin = this.getSkin(id)!;
    for (const { record } of this.getSkinArrayBySoldierID(skin.entry.soliderID)) record.active = false;
    skin.record.active = true;
    this.player.changed();
    this.records.changed();
    sGGame.emit(sLocalSkinEvent.active, skin);
    return 0;
  }
}
