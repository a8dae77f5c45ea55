/*
 * Connects the shared lineup editor to the player's arena team. `pvpLineup` passes its calls on to
 * `LocalPVP`, and the slots and the editor use this same object, so they work on one team.
 */
import type { Lineup } from '../cards/lineup/lineup';
import { LineupEditorUI } from '../cards/lineup/lineup_editor_ui';
import { LineupSlotUI } from '../cards/lineup/lineup_slot_ui';
import { sGGame } from '../framework/g_game';
import { LocalPVP } from './local_pvp';

/**
 * A function, so that the module is looked up at each call and not while the file loads.
 */
const teams = (): LocalPVP => sGGame.localModel.getModule(LocalPVP);

/** The player's team for the arena. */
export const pvpLineup: Lineup = {
  getSoldierArray: () => teams().getSoldierArray(),
  confirmSoldierArray: (soldiers) => teams().confirmSoldierArray(soldiers),
  getSlotCount: () => teams().getPVPSlotCount(),
  moreSlotsTip: 'tips.needMorePVPSlot',
};

export class PVPMainPlayerSoldierIconUI extends LineupSlotUI {
  protected readonly lineup = pvpLineup;
}

export class PVPSoldierSettingUI extends LineupEditorUI {
  protected readonly lineup = pvpLineup;
  protected readonly slot = PVPMainPlayerSoldierIconUI;
}
