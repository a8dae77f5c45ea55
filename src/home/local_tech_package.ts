import { LocalBattle } from '../battle/local_battle';
import { LocalStage } from '../campaign/local_stage';
import { sConstConfig } from '../data/const_config';
import { LocalReward } from '../economy/local_reward';
import type { LocalRewardResult } from '../economy/local_reward_result';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { LocalModule } from '../framework/local_module';
import { SaveDictionary, SaveTable } from '../framework/save_table';
import { holdToPast } from '../framework/stored_moments';
import { LocalBuildingPackage } from './local_building_package';
import { sLocalTechEvent } from './local_tech_event';

export { sLocalTechEvent } from './local_tech_event';

export class LocalTechPlayerRecord {
  oid = 0;
  /** Since when the player waits for the next air drop. */
  airDropCollectTimestamp = 0;
}

export class LocalTechRecord {
  oid = 0;
  cid = 0;
  level = 0;
}

/** Seconds for which an air drop can be taken. */
const stay = 60;
/** An ad makes it so many times as much. */
const adFactor = 5;

/** The air drop: a gift of building points that comes some minutes after the last one. */
export class LocalTechPackage extends LocalModule {
  private readonly player = new SaveTable(this, 'techPlayer', () => new LocalTechPlayerRecord());
  /** Kept in the save for the technologies to come. */
  readonly techs = new SaveDictionary(this, 'tech', () => new LocalTechRecord());

  override load(): void {
    holdToPast(this.player, 'airDropCollectTimestamp');
  }

  override update(dt: number): void {
    if (!this.hasAirDrop()) return;
    if (this.localModel.getModule(LocalBattle).inBattle) {
      // It waits for the player to come home.
      this.player.data.airDropCollectTimestamp += dt * 1000;
    } else if (this.remainTimeOfAirDrop() < 0) {
      this.waitAnew();
      sGGame.emit(sLocalTechEvent.airDropDisapear);
    }
  }

  hasAirDrop(): boolean {
    const { techAirDropSystemOpenStage } = sConstConfig.config;
    return (
      this.shownMilliseconds() > 0 &&
      this.localModel.getModule(LocalStage).isSystemIsOpened(techAirDropSystemOpenStage)
    );
  }

  /** Seconds; below 0 once its time is over. */
  remainTimeOfAirDrop(): number {
    const shown = this.shownMilliseconds();
    return shown < 0 ? stay : Math.floor(stay - shown / 1000);
  }

  /** Some minutes of what the home base makes. */
  getAirDropValue(): number {
    const perSecond = this.localModel.getModule(LocalBuildingPackage).getTotalCollectPerSecond();
    return 60 * perSecond * sConstConfig.config.techAirDropMul;
  }

  /** Pays also when the minute has passed meanwhile: the player had it open. */
  collectAirDrop(isAD: boolean, callback?: (code: number, result: LocalRewardResult) => void): number {
    this.waitAnew();
    const list = new RewardList();
    list.add(eRewardType.buildingUpgradePoint, this.getAirDropValue() * (isAD ? adFactor : 1));
    const result = this.localModel.getModule(LocalReward).takeRewardList(list, 1, eReasonType.airDrop);
    callback?.(0, result);
    sGGame.emit(sLocalTechEvent.collectAirDrop);
    return 0;
  }

  private waitAnew(): void {
    this.player.data.airDropCollectTimestamp = sGTime.timestamp();
    this.player.changed();
  }

  /** Since the air drop came; negative while it is on its way. */
  private shownMilliseconds(): number {
    const waited = sGTime.timestamp() - this.player.data.airDropCollectTimestamp;
    return waited - sConstConfig.config.techAirDropInterval * 1000;
  }
}
