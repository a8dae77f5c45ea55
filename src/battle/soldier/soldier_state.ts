/**
 * Names the states of a soldier's attack, movement and animation, and the layers he can stand on
 * or strike.
 */
export enum enumSoldierAttackState {
  idle = 0,
  waitAttack = 1,
  melee = 2,
  range = 3,
  skill = 4,
}

export enum enumSoldierMoveState {
  idle = 0,
  stand = 1,
  move = 2,
}

export enum enumAnimationState {
  idle = 0,
  move = 1,
  die = 2,
  melee = 3,
  range = 4,
}

/**
 * Melee and range share one clip, so the name alone doesn't tell the two states apart.
 */
export const animationNameDic: Record<enumAnimationState, string> = {
  [enumAnimationState.idle]: 'idle',
  [enumAnimationState.move]: 'move',
  [enumAnimationState.die]: 'death',
  [enumAnimationState.melee]: 'attack',
  [enumAnimationState.range]: 'attack',
};

/** Where a soldier moves, and which targets he can attack. */
export enum enumSoldierStandType {
  invalid = 0,
  land = 1,
  air = 2,
  all = 3,
}
