import type { LocalRewardResult } from '../economy/local_reward_result';
import { event } from '../engine/event';
import type { LocalBuilding } from './local_building';
/** Events of the buildings. `cached` means that a batch of points can be collected. */
export const sLocalBuildingEvent = {
  upgrade: event<[building: LocalBuilding]>('sLocalBuildingEvent.upgrade'),
  upgradeAge: event<[age: number]>('sLocalBuildingEvent.upgradeAge'),
  collected: event<[building: LocalBuilding, amount: number]>('sLocalBuildingEvent.collected'),
  unlock: event<[building: LocalBuilding]>('sLocalBuildingEvent.unlock'),
  collectOffline: event<[amount: number, seconds: number]>('sLocalBuildingEvent.collectOffline'),
  collectOfflineByAD: event<[result: LocalRewardResult]>('sLocalBuildingEvent.collectOfflineByAD'),
  cached: event<[building: LocalBuilding, amount: number, doubled: boolean]>('sLocalBuildingEvent.cached'),
} as const;
