/*
 * Shows an arena hero's details, the progress of his fragments and, for the second hero, his
 * equipment. The card decides everything: until it is active the dialog offers the merge,
 * afterwards it shows the owned state and lets the equipment be opened. Merging changes only the
 * local model; the dialog follows through the events it listens to while enabled. The hero comes
 * from `init` or from the preset `id`.
 */
import { LocalSoldierPackage } from '../../army/local_soldier';
import type { LocalCard } from '../../cards/local_card';
import { LocalCardPackage, sLocalCardEvent } from '../../cards/local_card_package';
import { sLocalEquipEvent } from '../../cards/local_equip_event';
import { sLocalSkinEvent } from '../../cards/local_skin_event';
import { LocalSkinPackage } from '../../cards/local_skin_package';
import { sAudioConfig } from '../../data/audio_config';
import { GameDefine } from '../../data/game_define';
import type { CardPicture } from '../../economy/card_picture';
import { VMReward } from '../../economy/vm_reward';
import type { Button, Label, ProgressBar } from '../../engine/components';
import { event } from '../../engine/event';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { i18n } from '../../ui/i18n';
import { ArenaDialog } from '../arena_dialog';
import { VMArena } from '../vm_arena';
import type { EquipSlotUI } from './equip_slot_ui';

/**
 * Sent after the first hero is merged. This class only sends it and leaves the closing to whoever
 * listens.
 */
export const sArenaCardInfoUIEvent = { closeBottom: event('sArenaCardInfoUIEvent.closeBottom') } as const;

/** Details of an arena hero, with his equipment. */
export class ArenaCardInfoUI extends ArenaDialog<[LocalCard]> {
  id: number = GameDefine.arenaHero1;
  picture!: CardPicture;
  magicSkillDescLabel!: Label;
  /** Number of fragments. Hidden once the player owns the hero. */
  countRootNode!: Node;
  countLabel!: Label;
  countProgressBar!: ProgressBar;
  finishNode!: Node;
  mergeButton!: Button;
  /** Replaces `mergeButton` once the player owns the hero. */
  ownedNode!: Node;
  /** Says where the player gets fragments. Hidden once he owns the hero. */
  hintNode!: Node;
  /** From head to legs. Empty for the first hero, who has no equipment. */
  equipSlots: EquipSlotUI[] = [];
  card!: LocalCard;

  private get cards(): LocalCardPackage {
    return sGGame.localModel.getModule(LocalCardPackage);
  }

  /**
   * Can be called before or after the dialog is enabled. Before, storing the id is enough, because
   * `onEnable` looks up the card and refreshes.
   */
  init(card: LocalCard): void {
    this.id = card.entry.id;
    this.card = card;
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    this.mergeButton.node.on('click', this.merge, this);
  }

  override onEnable(): void {
    // Looked up by id, so the dialog also works when `init` was never called.
    this.card = this.cards.getCard(this.id)!;
    // New equipment has no event of its own. `sLocalSkinEvent.active` is sent once all pieces of a skin are there.
    for (const event of [sLocalCardEvent.merge, sLocalEquipEvent.upgrade, sLocalSkinEvent.active]) {
      sGGame.on(event, this.refresh, this);
    }
    this.refresh();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    const { card } = this;
    const [count, need] = [card.getFragment(), card.getMergeNeed()];
    const isOwned = card.isActive();
    this.picture.show(card);
    this.magicSkillDescLabel.text = i18n.t(card.entry.desc);
    this.countRootNode.active = !isOwned;
    this.countLabel.text = `${count}/${need}`;
    // The bar gives way to `finishNode` as soon as there are enough fragments, so exactly one of
    // the two is active.
    this.countProgressBar.node.active = count < need;
    // Surplus fragments don't overfill the bar: 30 of 60 give 0.5, and 75 of 60 give 1 instead of
    // 1.25.
    this.countProgressBar.progress = Math.min(1, count / need);
    this.finishNode.active = count >= need;
    this.mergeButton.node.active = !isOwned;
    this.ownedNode.active = isOwned;
    // Disabled while fragments are missing, though the button stays visible until the hero is
    // owned.
    this.mergeButton.interactable = count >= need;
    this.hintNode.active = !isOwned;
    this.showEquipment();
  }

  private showEquipment(): void {
    if (!this.equipSlots.length) return;
    const { localModel } = sGGame;
    const soldier = localModel.getModule(LocalSoldierPackage).getSoldierByCard(this.id);
    const skins = localModel.getModule(LocalSkinPackage);
    // Takes the first skin of the soldier who belongs to the card. Without a soldier or a skin,
    // the slots keep what they showed before.
    const [skin] = soldier ? skins.getSkinArrayBySoldierID(soldier.entry.id) : [];
    if (!skin) return;
    const pieces = skins.getEquipArray(skin.entry.id);
    // Slots and pieces are matched by index, so the order of `equipSlots` has to be that of
    // `getEquipArray`. The flag is true while the hero isn't owned.
    for (const [i, slot] of this.equipSlots.entries()) slot.show(pieces[i], !this.card.isActive());
  }

  private merge(): void {
    const rewards = sGViewModel.getModule(VMReward);
    // Any result other than 0 is an error and ends the method without a sound. The rewards are
    // opened from the callback that `mergeCard` receives.
    if (this.cards.mergeCard(this.id, (given) => rewards.openRewardResult(given))) return;
    sGAudio.playEffect(sAudioConfig.config.reward);
    // The first hero has no equipment to go on to, so his merge asks for the dialog to be closed.
    // For the second one it stays open and plays the star of his level.
    if (this.id === GameDefine.arenaHero1) sGGame.emit(sArenaCardInfoUIEvent.closeBottom);
    else this.picture.playStar(this.card.getLevel());
  }

  openEquip(slot: EquipSlotUI): void {
    // Ignores a tap while the hero isn't owned or the slot holds no piece.
    if (this.card.isActive() && slot.equip) sGViewModel.getModule(VMArena).openEquipInfoUI(slot.equip);
  }
}
