/*
 * Adapts LocalPata to the lineup widgets, so that the shared slot and editor classes read and save
 * the dungeon team through one object.
 */
import type { Lineup } from '../../cards/lineup/lineup';
import { LineupEditorUI } from '../../cards/lineup/lineup_editor_ui';
import { LineupSlotUI } from '../../cards/lineup/lineup_slot_ui';
import { sGGame } from '../../framework/g_game';
import { LocalPata } from './local_pata';

/**
 * Looked up on each call, so loading this module does not need a local model yet.
 */
const tower = (): LocalPata => sGGame.localModel.getModule(LocalPata);

/** The player's team for the dungeon of time. */
export const pataLineup: Lineup = {
  getSoldierArray: () => tower().getSoldierArray(),
  confirmSoldierArray: (soldiers) => tower().confirmSoldierArray(soldiers),
  getSlotCount: () => tower().getPataSlotCount(),
  getLevel: (soldier) => soldier.getPataLevel(),
  moreSlotsTip: 'tips.needMorePataSlot',
  emptyTip: 'tips.pataSoldierIsEmpty',
};

export class PataMainPlayerSoldierIconUI extends LineupSlotUI {
  protected readonly lineup = pataLineup;
}

export class PataSoldierSettingUI extends LineupEditorUI {
  protected readonly lineup = pataLineup;
  protected readonly slot = PataMainPlayerSoldierIconUI;
}
