/*
 * Runs a dungeon battle on top of `LocalBattleMode` and leaves progress and rewards to
 * `LocalFuben`. A successful `ready` stores the track there, and the ages, base HP, waves and
 * victory are then looked up from that track. The level is read again on each call, so the answers
 * change as soon as a victory moves the track on.
 */
import type { BattleModeEvents } from '../battle/battle_mode_event';
import { enumBattleType } from '../battle/battle_type';
import { LocalBattleMode } from '../battle/local_battle_mode';
import { type FubenRow, sFubenConfig } from '../data/fuben_config';
import { sFubenSpawnerConfig } from '../data/fuben_spawner_config';
import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { sGUI } from '../ui/g_ui';
import { enumFubenType, LocalFuben } from './local_fuben';
import { sLocalBattleFubenEvent } from './local_fuben_event';

/**
 * Age of the player's side by track, independent of the age reached in the campaign. The entry for
 * `max` lets the lookup accept every `enumFubenType`.
 */
const ages = { [enumFubenType.fuben1]: 201, [enumFubenType.fuben2]: 202, [enumFubenType.max]: 201 };

/** Battle mode of the dungeons. */
export class LocalBattleFuben extends LocalBattleMode {
  readonly type = enumBattleType.fuben;
  readonly layout = GameDefine.prefabBattleFuben;
  readonly victoryUI = 'prefabs/ui/settlement_win_fb';
  override readonly defeatUI = GameDefine.prefabBattleDefeat;
  protected readonly events: BattleModeEvents = sLocalBattleFubenEvent;
  protected override readonly incomeSlot = 'fuben';

  private get dungeons(): LocalFuben {
    return this.localModel.getModule(LocalFuben);
  }

  private get level(): FubenRow | undefined {
    return sFubenConfig.getEntry(this.getLevelID());
  }

  ready(track = this.dungeons.currentBattleFubenType): boolean {
    return this.dungeons.startBattle(track) === 0;
  }

  override openMainUI(): void {
    sGUI.openDialogUI('prefabs/ui/fb_bottom');
  }

  override collect(): void {
    this.dungeons.collectReward();
  }

  override getInitGold(): number {
    return this.getAgeGold();
  }

  getPlayerAge(): number {
    return ages[this.dungeons.currentBattleFubenType];
  }

  getEnemyAge(): number {
    return this.level?.age ?? 1;
  }

  getEnemyBaseMaxHP(): number {
    return this.level?.baseMaxHP ?? 10000;
  }

  protected override getLevelID(): number {
    return this.dungeons.getCurrentBattleFubenID(this.dungeons.currentBattleFubenType);
  }

  protected queueWaves(): void {
    this.addEnemyWaves(sFubenSpawnerConfig.getEntry(this.getLevelID()));
  }

  onVictory(): void {
    // This already makes the next level the current one: after a win of 1001, `getLevelID` gives
    // 1002. The event carries the track, which stays the same.
    this.dungeons.onVictory();
    this.tell(this.events.victory, this.dungeons.currentBattleFubenType);
  }

  override onDefeat(): void {
    sGGame.emit(this.events.defeat);
  }
}
