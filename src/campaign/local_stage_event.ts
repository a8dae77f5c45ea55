import { battleModeEvent } from '../battle/battle_mode_event';

/** What the campaign tells the game. */
export const sLocalStageEvent = {
  /** (id of the stage passed last) */
  currentPassStageChanged: 'sLocalStageEvent.currentPassStageChanged',
  /** (id that was asked for) */
  currentStageChanged: 'sLocalStageEvent.currentStageChanged',
  currentTreasureChestStageIDChanged: 'sLocalStageEvent.currentTreasureChestStageIDChanged',
  activeSweep: 'sLocalStageEvent.activeSweep',
  effectSweep: 'sLocalStageEvent.effectSweep',
  sweep: 'sLocalStageEvent.sweep',
  collectOneVictoryRandomReward: 'sLocalStageEvent.collectOneVictoryRandomReward',
  collectAllVictoryRReward: 'sLocalStageEvent.collectAllVictoryRReward',
  collectDoubleVictoryRReward: 'sLocalStageEvent.collectDoubleVictoryRReward',
} as const;

/** With the id of the stage. */
export const sLocalBattleStageEvent = battleModeEvent('sLocalBattleStageEvent');
