/** The battle modes. Each has its own model and layout. */
export enum enumBattleType {
  invalid = 0,
  /** A stage of the campaign. */
  stage = 1,
  /** The tower of 200 floors. */
  pata = 2,
  /** A dungeon. */
  fuben = 3,
  /** A fight in the arena. */
  pvp = 4,
  /** The battle against the New Year beast Nian. */
  nian = 5,
  /** The tower in which one hero fights alone. */
  xbjq = 6,
}

export enum enumTeam {
  invalid = 0,
  player = 1,
  enemy = 2,
}

export enum enumUnitType {
  invalid = 0,
  soldier = 1,
  turret = 2,
  base = 3,
}
