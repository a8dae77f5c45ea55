/*
 * Fights the current stage of `LocalStage` with the age and base that the player's buildings give.
 * The stage's row supplies the enemy's age and base, and its id finds the waves. On victory the
 * amounts are stored on `LocalStage` as well as paid, and the current stage then moves on. The
 * order in `onVictory` matters, because the getters here follow the current stage.
 */
import { LocalStage } from '../../campaign/local_stage';
import { sConstConfig } from '../../data/const_config';
import { sCurrencyConfig } from '../../data/currency_config';
import { sEventConfig } from '../../data/event_config';
import { sStageSpawnerConfig } from '../../data/stage_spawner_config';
import { LocalCurrency } from '../../economy/local_currency';
import { LocalReward } from '../../economy/local_reward';
import { eReasonType } from '../../economy/reason_type';
import { LocalBuildingPackage } from '../../home/local_building_package';
import { sLocalBattleStageEvent } from './battle_mode_event';
import { LocalBattleMode } from './local_battle_mode';

/** A stage of the campaign: the player's own age against that of the stage. */
export class LocalBattleStage extends LocalBattleMode {
  protected readonly events = sLocalBattleStageEvent;
  protected override readonly incomeSlot = 'stage';

  private get stages(): LocalStage {
    return this.localModel.getModule(LocalStage);
  }

  override getInitGold(): number {
    return this.getAgeGold();
  }

  getPlayerAge(): number {
    return this.localModel.getModule(LocalBuildingPackage).getCurrentAge();
  }

  getEnemyAge(): number {
    // The fallbacks here and for the enemy's base cover a stage without a row; `onVictory` has
    // none and needs the row.
    return this.stages.currentBattleStageEntry?.age ?? 1;
  }

  override getPlayerBaseMaxHP(): number {
    return this.localModel.getModule(LocalBuildingPackage).getBaseMaxHP();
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

  /** Pays the stage and leads on to the next one. */
  onVictory(): void {
    const { localModel, stages } = this;
    // Read once, before the current stage changes below, so that rewards, report and event all
    // concern the stage that was won.
    const row = stages.currentBattleStageEntry;
    const currencies = localModel.getModule(LocalCurrency);
    const { cardUpgradePoint, buildingUpgradePoint, actionPoint } = sCurrencyConfig.config;
    stages.baseCardUpgradePoint = row.baseCardUpgradePoint;
    currencies.add(cardUpgradePoint, stages.baseCardUpgradePoint, eReasonType.battleVictory);
    // The row's value is not paid as it stands: `LocalReward` works out the amount from it, and
    // that result is both stored and paid.
    stages.baseBuildingUpgradePoint = localModel
      .getModule(LocalReward)
      .getBuildingUpgradePointOverTime(row.baseBuildingUpgradePointOverTime);
    currencies.add(buildingUpgradePoint, stages.baseBuildingUpgradePoint, eReasonType.battleVictory);
    stages.extendRewardArray = stages._getRandomExtendReward(false);
    stages.victoryRandomCardIndex = -1;
    // The cost of the battle is taken here, on victory; the inherited `onDefeat` takes nothing.
    currencies.use(actionPoint, sConstConfig.config.battleActionPoint, eReasonType.battleVictory);
    stages.currentPassStageID = row.id;
    // After the last stage this stays with it.
    stages.currentBattleStageID = row.nextID || row.id;
    this.report(sEventConfig.config.passStage, { stage: `${row.id}` });
    // The id is passed explicitly, since `getLevelID` asks for the current stage, which is the
    // next one by now.
    this.tell(this.events.victory, row.id);
  }
}
