/** What the running battle tells, on the hub. */
export const sLocalBattleEvent = {
  upgrade: 'sLocalBattleEvent.upgrade',
  /** (soldierID: number, isPlayer: boolean) */
  addSoldierByBuy: 'sLocalBattleEvent.addSoldier',
  goldChanged: 'sLocalBattleEvent.goldChaged',
  /** (battle seconds of this frame): drives everything on the lane. */
  battleUpdate: 'sLocalBattleEvent.battleUpdate',
  battleTimeScaleChanged: 'sLocalBattleEvent.battleTimeScaleChanged',
  activeDoubleSpeed: 'sLocalBattleEvent.activeDoubleSpeed',
  effectDoubleSpeed: 'sLocalBattleEvent.effectDoubleSpeed',
  finished: 'sLocalBattleEvent.finished',
  buffChanged: 'sLocalBattleEvent.buffChanged',
  /** (card) */
  newSkillCard: 'sLocalBattleEvent.newSkillCard',
  /** (card, its old slot) */
  moveSkillCard: 'sLocalBattleEvent.moveSkillCard',
  /** (slot) */
  removeSkillCard: 'sLocalBattleEvent.removeSkillCard',
  resetActiveSkillCard: 'sLocalBattleEvent.resetActiveSkillCard',
  /** (first slot, length of the run, number of the run from 1) */
  activeSkillCard: 'sLocalBattleEvent.activeSkillCard',
  useSkillCard: 'sLocalBattleEvent.useSkillCard',
  randomSkillCard: 'sLocalBattleEvent.randomSkillCard',
} as const;
