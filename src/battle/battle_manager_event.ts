/** What the battle field tells, on the hub. */
export const sBattleManagerEvent = {
  /** The enemy base has fallen; the last waves come at once. */
  enterStep2: 'sBattleManagerEvent.enterStep2',
  /** (the soldier) A dead soldier has left the field. */
  destroySoldier: 'sBattleManagerEvent.destroySoldier',
  /** (name of what struck, x and y of the ground there) A skill of the player has struck. */
  skillStrike: 'sBattleManagerEvent.skillStrike',
  afterEnterStep2: 'sBattleManagerEvent.afterEnterStep2',
  afterUpdate: 'sBattleManagerEvent.afterUpdate',
  afterLateUpdate: 'sBattleManagerEvent.afterLateUpdate',
} as const;
