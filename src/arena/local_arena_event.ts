import { battleModeEvent } from '../battle/battle_mode_event';

/** What the arena tells the game. */
export const sLocalArenaEvent = {
  /** (new division) */
  divisionChanged: 'sLocalArenaEvent.divisionChanged',
  openSystem: 'sLocalArenaEvent.openSystem',
  /** (new name) */
  nameChanged: 'sLocalArenaEvent.nameChanged',
  /** (guardian) */
  headChanged: 'sLocalArenaEvent.headChanged',
  /** (challenges left) */
  remainChallengeTimesChanged: 'sLocalArenaEvent.remainChallengeTimesChanged',
  /** (packs of challenges bought today) */
  addRemainChallengeTimesChanged: 'sLocalArenaEvent.addRemainChallengeTimesChanged',
  scoreChanged: 'sLocalArenaEvent.scoreChanged',
} as const;

/** The player has chosen another team. */
export const sLocalPVPEvent = { soldierArrayChanged: 'sLocalPVPEvent.soldierArrayChanged' } as const;

export const sLocalBattlePVPEvent = battleModeEvent('sLocalBattlePVPEvent');
