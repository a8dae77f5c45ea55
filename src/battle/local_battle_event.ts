import { event } from '../engine/event';
import type { LocalBattleSkillCard } from './battle_skill_cards';
/** Events of the running battle. */
export const sLocalBattleEvent = {
  upgrade: event('sLocalBattleEvent.upgrade'),
  /** A soldier was bought. `isPlayer` is false only if a developer bought it for the enemy. */
  addSoldierByBuy: event<[soldierID: number, isPlayer: boolean]>('sLocalBattleEvent.addSoldier'),
  goldChanged: event('sLocalBattleEvent.goldChaged'),
  /** Updates everything on the lane. `dt` is in battle seconds. */
  battleUpdate: event<[dt: number]>('sLocalBattleEvent.battleUpdate'),
  /**
   * A long frame has several updates, and this event is emitted between them. `dt` is the duration of the last update in
   * real seconds, without the battle's speed.
   */
  betweenUpdates: event<[dt: number]>('sLocalBattleEvent.betweenUpdates'),
  battleTimeScaleChanged: event('sLocalBattleEvent.battleTimeScaleChanged'),
  activeDoubleSpeed: event('sLocalBattleEvent.activeDoubleSpeed'),
  effectDoubleSpeed: event('sLocalBattleEvent.effectDoubleSpeed'),
  finished: event('sLocalBattleEvent.finished'),
  buffChanged: event('sLocalBattleEvent.buffChanged'),
  newSkillCard: event<[card: LocalBattleSkillCard]>('sLocalBattleEvent.newSkillCard'),
  moveSkillCard: event<[card: LocalBattleSkillCard, formerSlot: number]>('sLocalBattleEvent.moveSkillCard'),
  removeSkillCard: event<[slot: number]>('sLocalBattleEvent.removeSkillCard'),
  resetActiveSkillCard: event('sLocalBattleEvent.resetActiveSkillCard'),
  activeSkillCard: event<[firstSlot: number, length: number, run: number]>(
    'sLocalBattleEvent.activeSkillCard',
  ),
  useSkillCard: event('sLocalBattleEvent.useSkillCard'),
  randomSkillCard: event('sLocalBattleEvent.randomSkillCard'),
} as const;
