/** What the model of each way to fight tells, on the hub: its battles, and only they. */
export const battleModeEvent = <Name extends string>(name: Name) =>
  ({
    start: `${name}.start`,
    pause: `${name}.pause`,
    resume: `${name}.resume`,
    victory: `${name}.victory`,
    defeat: `${name}.defeat`,
  }) as const;

export type BattleModeEvents = ReturnType<typeof battleModeEvent>;
