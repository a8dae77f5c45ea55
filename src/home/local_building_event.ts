/** What the buildings tell the game. */
export const sLocalBuildingEvent = {
  /** (building) */
  upgrade: 'sLocalBuildingEvent.upgrade',
  /** (new age) */
  upgradeAge: 'sLocalBuildingEvent.upgradeAge',
  /** (building, amount) */
  collected: 'sLocalBuildingEvent.collected',
  /** (building) */
  unlock: 'sLocalBuildingEvent.unlock',
  /** (amount, seconds counted) */
  collectOffline: 'sLocalBuildingEvent.collectOffline',
  /** (reward result) */
  collectOfflineByAD: 'sLocalBuildingEvent.collectOfflineByAD',
  /** (building, amount, whether doubled) */
  cached: 'sLocalBuildingEvent.cached',
} as const;
