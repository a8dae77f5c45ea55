/*
 * Fills the title of the battle HUD with the name of the dungeon level being fought.
 */
import { BattleHud } from '../../battle/hud/battle_hud';
import { sFubenConfig } from '../../data/fuben_config';
import type { Label } from '../../engine/components/label';
import { sGGame } from '../../framework/g_game';
import { i18n } from '../../ui/i18n';
import { LocalFuben } from '../local_fuben';

/** HUD of a dungeon battle, with the name of the level. */
export class FubenBattleMonitorUI extends BattleHud {
  battleFubenLabel!: Label;

  protected showTitle(): void {
    const dungeons = sGGame.localModel.getModule(LocalFuben);
    // Each track has its own current level, so the track of this battle is passed along.
    const level = sFubenConfig.getEntry(dungeons.getCurrentBattleFubenID(dungeons.currentBattleFubenType));
    this.battleFubenLabel.text = i18n.t('fuben.name', { value: level?.name ?? '' });
  }
}
