import type { Soldier } from '../soldier/soldier';
import type { BattleManager } from './battle_manager';

/**
 * Checks whether the battle is decided. If several rules apply, the last one counts. The time limits are only checked if no
 * other rule applies.
 */
export function checkEnd(field: BattleManager): void {
  if (field.battleStep === 1) checkFirstStep(field);
  else if (field.battleStep === 2) checkLastWaves(field);
  if (field.hasBattleResult) return;
  if (field.passTime > field.mode.seconds) field.setBattleResult(true);
  else if (field.passTime > field.mode.secondsToWin) field.setBattleResult(false);
}

/** Rules while the enemy base exists. */
function checkFirstStep(field: BattleManager): void {
  if (field.playerBuildingBase.unitHealth.isDead()) field.setBattleResult(false);
  if (field.enemyBuildingBase.unitHealth.isDead()) field.enterStep2();
  else if (isDeserted(field)) field.setBattleResult(false);
  if (!field.mode.endsWithoutSoldiers || !haveAllCome(field)) return;
  if (!isAnybodyAlive(field.playerSoldierDic)) field.setBattleResult(false);
  else if (!isAnybodyAlive(field.enemySoldierDic)) field.setBattleResult(true);
}

function checkLastWaves(field: BattleManager): void {
  if (field.playerBuildingBase.unitHealth.isDead()) field.setBattleResult(false);
  if (!field.isAnybodyComing() && !isAnybodyAlive(field.enemySoldierDic)) field.setBattleResult(true);
}

/** True when the player has no soldiers and his skills have killed all enemies: the enemy base would never be attacked. */
function isDeserted(field: BattleManager): boolean {
  if (!field.mode.isCommanded || field.localBattle.soldierArrayEquiped.length) return false;
  return (
    haveAllCome(field) && !isAnybodyAlive(field.playerSoldierDic) && !isAnybodyAlive(field.enemySoldierDic)
  );
}

function haveAllCome(field: BattleManager): boolean {
  return !field.localBattle.waitDelayWaveCount && !field.isAnybodyComing();
}

function isAnybodyAlive(soldiers: ReadonlyMap<number, Soldier>): boolean {
  for (const soldier of soldiers.values()) if (soldier.unitHealth.hp > 0) return true;
  return false;
}
