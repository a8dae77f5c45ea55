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
  /** Milliseconds. Time at which the wait for the next air drop began. */
  airDropCollectTimestamp = 0;
}

export class LocalTechRecord {
  oid = 0;
  cid = 0;
  level = 0;
}

/** Seconds until an air drop expires. */
const lifetime = 60;
/** After a video, the air drop pays this many times as much. */
const adFactor = 5;

/** The air drop: building points as a gift. The next one comes some minutes after the last. */
export class LocalTechPackage extends LocalModule {
  private readonly player = new SaveTable(this, 'techPlayer', () => new LocalTechPlayerRecord());
  /** Unused, but saves contain this table. */
  readonly techs = new SaveDictionary(this, 'tech', () => new LocalTechRecord());

  override load(): void {
    holdToPast(this.player, 'airDropCollectTimestamp');
  }

  override update(dt: number): void {
    if (!this.hasAirDrop()) return;
    if (this.localModel.getModule(LocalBattle).inBattle) {
      // Stops the time of the air drop during a battle.
      this.player.data.airDropCollectTimestamp += dt * 1000;
    } else if (this.remainTimeOfAirDrop() < 0) {
      this.restartWait();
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

  /** Seconds. Negative after the air drop has expired. */
  remainTimeOfAirDrop(): number {
    const shown = this.shownMilliseconds();
    return shown < 0 ? lifetime : Math.floor(lifetime - shown / 1000);
  }

  /** The points that the home base produces in `techAirDropMul` minutes. */
  getAirDropValue(): number {
    const perSecond = this.localModel.getModule(LocalBuildingPackage).getTotalCollectPerSecond();
    return 60 * perSecond * sConstConfig.config.techAirDropMul;
  }

  /** Also pays if the air drop has expired while its dialog was open. */
  collectAirDrop(isAD: boolean, callback?: (code: number, result: LocalRewardResult) => void): number {
    this.restartWait();
    const list = new RewardList();
    list.add(eRewardType.buildingUpgradePoint, this.getAirDropValue() * (isAD ? adFactor : 1));
    const result = this.localModel.getModule(LocalReward).takeRewardList(list, 1, eReasonType.airDrop);
    callback?.(0, result);
    sGGame.emit(sLocalTechEvent.collectAirDrop);
    return 0;
  }

  private restartWait(): void {
    this.player.data.airDropCollectTimestamp = sGTime.timestamp();
    this.player.changed();
  }

  /** Milliseconds since the air drop appeared. Negative before that. */
  private shownMilliseconds(): number {
    const waited = sGTime.timestamp() - this.player.data.airDropCollectTimestamp;
    return waited - sConstConfig.config.techAirDropInterval * 1000;
  }
}
