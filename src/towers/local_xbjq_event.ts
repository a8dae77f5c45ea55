import { battleModeEvent } from '../battle/battle_mode_event';

/** With the id of the floor. */
export const sLocalBattleXbjqEvent = battleModeEvent('sLocalBattleXbjqEvent');
