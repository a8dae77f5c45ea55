/*
 * Fills the dialog for one piece of equipment and levels it up on request. The piece arrives
 * through init, and refresh redraws the labels and nodes from its entry and record when the piece,
 * the currency or the level changes. LocalEquipPackage decides whether an upgrade is possible; the
 * dialog just reads its codes, where 0 means success.
 */
import { type LocalEquip, LocalEquipPackage } from '../../cards/local_equip_package';
import { sAudioConfig } from '../../data/audio_config';
import { sCurrencyConfig } from '../../data/currency_config';
import { LocalCurrency, sLocalCurrencyEvent } from '../../economy/local_currency';
import type { Button, Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import { getCondtionValidColor, getValidColor } from '../../ui/valid_color';
import { ArenaDialog } from '../arena_dialog';

/** A piece of equipment, with its bonus and the price of the next level. */
export class ArenaEquipInfoUI extends ArenaDialog<[LocalEquip]> {
  equip!: LocalEquip;
  nameLabel!: Label;
  iconSprite!: Sprite;
  levelNode!: Node;
  levelLabel!: Label;
  currentLevelAttrLabel!: Label;
  nextLevelAttrLabel!: Label;
  /** Contains `nextLevelAttrLabel` and its heading. */
  nextLevelAttrTitleNode!: Node;
  /** Shown only when the player owns the piece. */
  upgradeNode!: Node;
  /** Says where the player gets the piece. Shown only when he doesn't own it. */
  sourceNode!: Node;
  buildingUpgradePointLabel!: Label;
  fragmentLabel!: Label;
  upgradeButton!: Button;

  private get equips(): LocalEquipPackage {
    return sGGame.localModel.getModule(LocalEquipPackage);
  }

  init(equip: LocalEquip): void {
    this.equip = equip;
    // If the dialog is not enabled yet, onEnable does the first refresh, so drawing here is needed
    // only when another piece is set on an open dialog.
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    this.upgradeButton.node.on('click', this.upgrade, this);
  }

  override onEnable(): void {
    this.refresh();
    // Tech points can arrive while the dialog is open.
    sGGame.on(sLocalCurrencyEvent.notifyChangedWhenLateUpdate, this.refresh, this);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { equip } = this;
    // onEnable can run before init has set the piece, and equip is then still undefined.
    if (!equip) return;
    const { entry, record } = equip;
    const isOwned = record.level > 0;
    const describe = (value: number) => i18n.t(entry.attrDesc, { value }).trim();
    this.nameLabel.text = i18n.t(entry.name);
    sGNode.setSprite(this.iconSprite, entry.icon, this);
    this.iconSprite.grey = !isOwned;
    this.levelNode.active = isOwned;
    this.levelLabel.text = String(record.level);
    // A piece the player doesn't own has level 0, so the value from its config entry is shown as a
    // preview.
    this.currentLevelAttrLabel.text = describe(isOwned ? equip.getAttributeValue() : entry.attributeValue);
    this.currentLevelAttrLabel.node.color = getValidColor(isOwned);
    this.nextLevelAttrTitleNode.active = isOwned;
    this.upgradeNode.active = isOwned;
    this.sourceNode.active = !isOwned;
    // The rest concerns the next level. Its label keeps an old text here, unseen because the node
    // that contains it was switched off above.
    if (!isOwned) return;
    this.nextLevelAttrLabel.text = describe(equip.getNextAttributeValue());
    const points = sGGame.localModel
      .getModule(LocalCurrency)
      .get(sCurrencyConfig.config.buildingUpgradePoint);
    const price = equip.getUpgradeNeed();
    this.buildingUpgradePointLabel.text = sGNumber.toHuman(price);
    this.buildingUpgradePointLabel.node.color = getCondtionValidColor(points >= price);
    // The need is shown as one fragment at every level: 3 fragments read "3/1", and none read
    // "0/1" in the colour for an unmet condition.
    this.fragmentLabel.text = `${record.fragment}/1`;
    this.fragmentLabel.node.color = getCondtionValidColor(record.fragment > 0);
    this.upgradeButton.interactable = this.equips.checkEquipUpgrade(entry.id) === 0;
  }

  private upgrade(): void {
    // Any code but 0 means that the upgrade was refused, so neither the sound nor the redraw
    // follows.
    if (this.equips.equipUpgrade(this.equip.entry.id)) return;
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.refresh();
  }
}
