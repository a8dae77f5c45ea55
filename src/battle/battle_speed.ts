import { sConstConfig } from '../data/const_config';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import type { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { LocalBuildingPackage } from '../home/local_building_package';
import { sLocalBattleEvent } from './local_battle_event';

export class LocalBattleRecord {
  oid = 0;
  cid = 0;
  useSkillTimestamp = 0;
  doubleSpeedEnabled = false;
  doubleSpeedExpirationTime = 0;
}

/** The speed of battles. Once double speed is unlocked, it works while the home base collects double. */
export class BattleSpeed {
  private readonly table: SaveTable<LocalBattleRecord>;
  private timeScale = 1;
  private sinceCheck = 0;

  constructor(private readonly battle: LocalModule) {
    this.table = new SaveTable(battle, 'battle', () => new LocalBattleRecord());
  }

  get record(): LocalBattleRecord {
    return this.table.data;
  }

  /** Battle seconds per real second. */
  get scale(): number {
    return this.timeScale;
  }
  set scale(value: number) {
    if (value === this.timeScale || (value > 1 && this.getRemainingTime() <= 0)) return;
    this.timeScale = value;
    sGGame.emit(sLocalBattleEvent.battleTimeScaleChanged);
  }

  /** Returns to normal speed when the time of the double speed runs out during a battle. */
  watch(dt: number): void {
    if (this.timeScale <= 1) return;
    this.sinceCheck += dt;
    if (this.sinceCheck < 1) return;
    this.sinceCheck = 0;
    if (this.getRemainingTime() <= 0) this.scale = 1;
  }

  /** Unlocks double speed permanently. */
  unlock(): void {
    if (this.record.doubleSpeedEnabled) return;
    this.record.doubleSpeedEnabled = true;
    this.table.changed();
    sGGame.emit(sLocalBattleEvent.activeDoubleSpeed);
  }

  recordPaidPeriod(): void {
    if (!this.record.doubleSpeedEnabled) return;
    const { sweepEffectiveDuration } = sConstConfig.config;
    this.record.doubleSpeedExpirationTime = sGTime.timestamp() + 1000 * sweepEffectiveDuration;
    this.table.changed();
    sGGame.emit(sLocalBattleEvent.effectDoubleSpeed);
  }

  /** Milliseconds. */
  getRemainingTime(): number {
    if (!this.record.doubleSpeedEnabled) return 0;
    return this.battle.localModel.getModule(LocalBuildingPackage).getDoubleCollectRemainTime();
  }
}
