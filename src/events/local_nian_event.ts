import { battleModeEvent } from '../battle/battle_mode_event';

/** `victory` with the damage that the beast has taken. */
export const sLocalBattleNianEvent = battleModeEvent('sLocalBattleNianEvent');
