/*
 * Declares the typed events that announce changes in the campaign. `LocalStage` emits those of the
 * first group through `sGGame`, and the tuple type of an event fixes the arguments that it
 * carries.
 */
import { battleModeEvent } from '../battle/battle_mode_event';
import { event } from '../engine/event';

/**
 * The chest event carries undefined once the last chest is taken. `collectOneVictoryRandomReward`
 * also comes with index 0 when a new sweep settles an older open one.
 */
export const sLocalStageEvent = {
  currentPassStageChanged: event<[stageID: number]>('sLocalStageEvent.currentPassStageChanged'),
  currentStageChanged: event<[stageID: number]>('sLocalStageEvent.currentStageChanged'),
  currentTreasureChestStageIDChanged: event<[stageID: number | undefined]>(
    'sLocalStageEvent.currentTreasureChestStageIDChanged',
  ),
  activeSweep: event('sLocalStageEvent.activeSweep'),
  effectSweep: event('sLocalStageEvent.effectSweep'),
  sweep: event<[stageID: number, times: number]>('sLocalStageEvent.sweep'),
  collectOneVictoryRandomReward: event<[index: number]>('sLocalStageEvent.collectOneVictoryRandomReward'),
  collectAllVictoryRReward: event('sLocalStageEvent.collectAllVictoryRReward'),
  collectDoubleVictoryRReward: event('sLocalStageEvent.collectDoubleVictoryRReward'),
} as const;

/** The argument is the stage's id. */
export const sLocalBattleStageEvent = battleModeEvent('sLocalBattleStageEvent');
