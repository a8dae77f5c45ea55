/*
 * Fills the two pages about the player's gifts and the cells in them. When a page is enabled, it
 * asks getRows for fresh rows from LocalPata and pushes them one by one into its scroll list; a
 * cell then reads its own row from its FastScrollViewCell. Nothing is written back to the tower.
 */
import { sAudioConfig } from '../../data/audio_config';
import { sCardConfig } from '../../data/card_config';
import { sPlayerAttributeConfig } from '../../data/player_attribute_config';
import { Component } from '../../engine/component';
import type { Label } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGAudio } from '../../ui/g_audio';
import { i18n } from '../../ui/i18n';
import type { FastScrollView } from '../../ui/widgets/fast_scroll_view';
import { FastScrollViewCell } from '../../ui/widgets/fast_scroll_view_cell';
import type { GiftPanel } from '../gift_panel';
import { floorName } from './floor_name';
import { type HistoryBuff, LocalPata } from './local_pata';
import { pataGiftFace } from './pata_gift_face';

const tower = (): LocalPata => sGGame.localModel.getModule(LocalPata);

/** A page in the dialog with the player's gifts. `nodeEmpty` is shown if the list is empty. */
export abstract class PataBuffPageUI<Row> extends Component {
  list!: FastScrollView;
  nodeEmpty!: Node;

  protected abstract getRows(): Row[];

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    const rows = this.getRows();
    this.nodeEmpty.active = !rows.length;
    // onEnable runs on each opening, so the old rows must go before the new ones are pushed.
    this.list.reset();
    for (const row of rows) this.list.pushCell(row);
    this.list.initPosition();
  }
}

export class PataBuffHistoryUI extends PataBuffPageUI<HistoryBuff> {
  protected getRows(): HistoryBuff[] {
    return tower().getHistoryBuffArray();
  }
}

/** The three gifts that a floor offered, with a mark on those that the player took. */
export class PataBuffHistoryIconUI extends Component {
  nameLabel!: Label;
  buffRootArray!: GiftPanel[];

  override onEnable(): void {
    // The data must be in the FastScrollViewCell before this node is enabled, because this class
    // reads it nowhere else.
    const { pataID, buffIDArray, selectedArray }: HistoryBuff = this.getComponent(FastScrollViewCell)!.data;
    this.nameLabel.text = floorName(pataID);
    for (const [i, panel] of this.buffRootArray.entries()) {
      // Panels, ids and marks share one index: [4, 7, 9] with [false, true, false] marks only the
      // middle panel as taken.
      panel.show(pataGiftFace(buffIDArray[i]), selectedArray[i] ? 'taken' : 'left');
    }
  }
}

export interface PataBuffStatInfo {
  name: string;
  value: string;
}

export class PataBuffStatUI extends PataBuffPageUI<PataBuffStatInfo> {
  protected getRows(): PataBuffStatInfo[] {
    const attribute = (id: string) => i18n.t(sPlayerAttributeConfig.getEntry(id)!.name);
    const slots = tower().getBuffStatSlotCount();
    // Slots come first, then percentages, then stars, and sums that are not above zero get no row.
    // A team of 5 slots has 2 beyond the initial 3 and reads "+2".
    return [
      ...(slots > 0 ? [{ name: attribute('pataSlotCount'), value: `+${slots}` }] : []),
      ...[...tower().getBuffStatAttributeArray()].map(([id, percent]) => ({
        name: attribute(id),
        value: `+${percent}%`,
      })),
      ...[...tower().getBuffStatAddStar()].map(([card, stars]) => ({
        name: i18n.t(sCardConfig.getEntry(card)!.name),
        value: `+${stars}${i18n.t('unit.star')}`,
      })),
    ];
  }
}

export class PataBuffStatCellUI extends Component {
  nameLabel!: Label;
  valueLabel!: Label;

  override onEnable(): void {
    const { name, value }: PataBuffStatInfo = this.getComponent(FastScrollViewCell)!.data;
    this.nameLabel.text = name;
    this.valueLabel.text = value;
  }
}
