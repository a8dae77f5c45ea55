/** What the model of each way to fight tells, on the hub: its battles, and only they. */
const battleModeEvent = <Name extends string>(name: Name) =>
  ({
    start: `${name}.start`,
    pause: `${name}.pause`,
    resume: `${name}.resume`,
    victory: `${name}.victory`,
    defeat: `${name}.defeat`,
  }) as const;

export type BattleModeEvents = ReturnType<typeof battleModeEvent>;

/** With the id of the stage, as those of the towers with that of the floor. */
export const sLocalBattleStageEvent = battleModeEvent('sLocalBattleStageEvent');
/** `start`, `pause` and `resume` with the id of the level, `victory` with the track. */
export const sLocalBattleFubenEvent = battleModeEvent('sLocalBattleFubenEvent');
export const sLocalBattlePataEvent = battleModeEvent('sLocalBattlePataEvent');
export const sLocalBattlePVPEvent = battleModeEvent('sLocalBattlePVPEvent');
/** `victory` with the damage that the beast has taken. */
export const sLocalBattleNianEvent = battleModeEvent('sLocalBattleNianEvent');
export const sLocalBattleXbjqEvent = battleModeEvent('sLocalBattleXbjqEvent');
