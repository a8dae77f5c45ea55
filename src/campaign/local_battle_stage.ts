/*
 * Runs a campaign battle and books its result. The enemy's age and base HP and the waves follow
 * the current stage in `LocalStage`, while the player's side comes from the home base. `onVictory`
 * pays the points, spends the action points, leaves the amounts and the drawn extra rewards in
 * `LocalStage`, and finally moves the campaign on.
 */
import { enumBattleType } from '../battle/battle_type';
import { LocalBattleMode } from '../battle/local_battle_mode';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { sEventConfig } from '../data/event_config';
import { GameDefine } from '../data/game_define';
import { sStageSpawnerConfig } from '../data/stage_spawner_config';
import { stageWaves } from '../data/stage_waves';
import { LocalCurrency } from '../economy/local_currency';
import { LocalReward } from '../economy/local_reward';
import { offerActionPoints } from '../economy/offer_action_points';
import { eReasonType } from '../economy/reason_type';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalStage } from './local_stage';
import { sLocalBattleStageEvent } from './local_stage_event';

/** Battle mode of the campaign. */
export class LocalBattleStage extends LocalBattleMode {
  readonly type = enumBattleType.stage;
  readonly layout = GameDefine.prefabBattleStage;
  readonly victoryUI = GameDefine.prefabBattleVictory;
  override readonly defeatUI = GameDefine.prefabBattleDefeat;
  protected readonly events = sLocalBattleStageEvent;
  protected override readonly incomeSlot = 'stage';

  private get stages(): LocalStage {
    return this.localModel.getModule(LocalStage);
  }

  /** The player needs enough action points. They are only spent at a victory. */
  ready(): boolean {
    return this.stages.checkStartStage() === 0;
  }

  override onRefused(): void {
    offerActionPoints('tip.actionIsNotEnough');
  }

  override getInitGold(): number {
    return this.getAgeGold();
  }

  getPlayerAge(): number {
    return this.localModel.getModule(LocalBuildingPackage).getCurrentAge();
  }

  getEnemyAge(): number {
    return this.stages.currentBattleStageEntry?.age ?? 1;
  }

  override getPlayerBaseMaxHP(): number {
    return this.localModel.getModule(LocalBuildingPackage).getBaseMaxHP();
  }

  override get usualPercent(): number {
    // The stage must have an entry in `stageWaves`, or this throws. The enemy's age and base HP
    // have fallbacks instead.
    return stageWaves[this.getLevelID()][1];
  }

  getEnemyBaseMaxHP(): number {
    return this.stages.currentBattleStageEntry?.baseMaxHP ?? 10000;
  }

  protected override getLevelID(): number {
    return this.stages.getCurrentBattleStageID();
  }

  protected queueWaves(): void {
    this.addEnemyWaves(sStageSpawnerConfig.getEntry(this.getLevelID()));
  }

  /** Gives the rewards of the stage, and continues with the next one. */
  onVictory(): void {
    const { localModel, stages } = this;
    // Keep the row before the current stage changes: `currentBattleStageEntry` follows
    // `currentBattleStageID` and would give the next stage afterwards.
    const row = stages.currentBattleStageEntry;
    const currencies = localModel.getModule(LocalCurrency);
    const { cardUpgradePoint, buildingUpgradePoint, actionPoint } = sCurrencyConfig.config;
    // The amounts stay on `stages` as well as being paid, so they can still be read after the
    // victory.
    stages.baseCardUpgradePoint = row.baseCardUpgradePoint;
    currencies.add(cardUpgradePoint, stages.baseCardUpgradePoint, eReasonType.battleVictory);
    // The row holds a duration of production, not a number of points. `LocalReward` converts it,
    // and the result is stored once so that the paid and the remembered amount agree.
    stages.baseBuildingUpgradePoint = localModel
      .getModule(LocalReward)
      .getBuildingUpgradePointOverTime(row.baseBuildingUpgradePointOverTime);
    currencies.add(buildingUpgradePoint, stages.baseBuildingUpgradePoint, eReasonType.battleVictory);
    stages.extendRewardArray = stages._getRandomExtendReward(false);
    // Clears the choice of an earlier victory. 0 can't mean "none", because it is the index of the
    // first reward.
    stages.victoryRandomCardIndex = -1;
    currencies.use(actionPoint, sConstConfig.config.battleActionPoint, eReasonType.battleVictory);
    // From here on the ids move, so the report and the event below take the won stage from `row`.
    stages.currentPassStageID = row.id;
    // The last stage has no next one, so it stays the current one.
    stages.currentBattleStageID = row.nextID || row.id;
    this.report(sEventConfig.config.passStage, { stage: `${row.id}` });
    this.tell(this.events.victory, row.id);
  }
}
