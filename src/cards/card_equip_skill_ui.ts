import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { type CellData, FastScrollView } from '../ui/widgets/fast_scroll_view';
import { sCardEquipTopIconUIEvent } from './card_equip_event';
import type { CardEquipSkillTopIconUI } from './card_equip_skill_top_icon_ui';
import { equipSkillTypes, type LocalCard } from './local_card';
import { LocalCardPackage } from './local_card_package';

/** Space below a card that is scrolled into view. */
const margin = 160;

/**
 * The dialog in which the player equips one skill of each type. It is on the node of the list, which shows one type.
 */
export class CardEquipSkillUI extends Component {
  /** In the order of `equipSkillTypes`. */
  cardIconUIArray: CardEquipSkillTopIconUI[] = [];
  /** Index of the listed type in `equipSkillTypes`. -1 until a type is listed. */
  private filterIndex = -1;

  override onEnable(): void {
    sGGame.on(
      sCardEquipTopIconUIEvent.selectChanged,
      ({ entry }: LocalCard) => this.filter(equipSkillTypes.indexOf(entry.type)),
      this,
    );
    this.filterIndex = -1;
    this.cardIconUIArray.forEach((slot, i) => {
      slot.card = this.getEquipped(i);
    });
    this.filter(this.cardIconUIArray.findIndex((slot) => slot.card));
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** An id of 0 clears the selection. */
  selectCard(id: number): void {
    const { list } = this;
    if (!id) {
      list.clearSelect();
      return;
    }
    const isWanted = (row: CellData<LocalCard>) => row.data.entry.id === id;
    list.select(list.cellDataList.find(isWanted));
    list.scrollToCellInView(isWanted, margin);
  }

  private filter(index: number): void {
    if (index === this.filterIndex || !this.cardIconUIArray[index]) return;
    // Must be set first, because `choose` emits the event that calls `filter` again.
    this.filterIndex = index;
    this.cardIconUIArray[index].choose();
    const { list } = this;
    list.clear(true);
    const cards = sGGame.localModel.getModule(LocalCardPackage).getSkillCardArray(equipSkillTypes[index]);
    for (const card of cards.reverse()) if (card.isActive()) list.pushCell(card, 0, card.entry.id);
    list.initPosition();
    this.selectCard(this.getEquipped(index)?.entry.id ?? 0);
  }

  private getEquipped(index: number): LocalCard | undefined {
    return sGGame.localModel.getModule(LocalCardPackage).equipSkillCardDic[equipSkillTypes[index]];
  }

  private get list(): FastScrollView {
    return this.getComponent(FastScrollView)!;
  }
}
