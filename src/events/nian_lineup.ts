/*
 * Connects the shared team editor to the team against the beast. Slots and editor use the same
 * `nianLineup`, which passes everything on to `LocalNian`.
 */
import type { Lineup } from '../cards/lineup/lineup';
import { LineupEditorUI } from '../cards/lineup/lineup_editor_ui';
import { LineupSlotUI } from '../cards/lineup/lineup_slot_ui';
import { sGGame } from '../framework/g_game';
import { LocalNian } from './local_nian';

/**
 * Looks the module up at each call, so loading this code doesn't need the models yet.
 */
const nian = (): LocalNian => sGGame.localModel.getModule(LocalNian);

/** The player's team against the beast. */
export const nianLineup: Lineup = {
  getSoldierArray: () => nian().getSoldierArray(),
  confirmSoldierArray: (soldiers) => nian().confirmSoldierArray(soldiers),
  getSlotCount: () => nian().getNianSlotCount(),
};

export class NianMainPlayerSoldierIconUI extends LineupSlotUI {
  protected readonly lineup = nianLineup;
}

export class NianSoldierSettingUI extends LineupEditorUI {
  protected readonly lineup = nianLineup;
  protected readonly slot = NianMainPlayerSoldierIconUI;
}
