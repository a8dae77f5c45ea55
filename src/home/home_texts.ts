import { sGNumber } from '../framework/g_number';
import { i18n } from '../ui/i18n';
import type { LocalBuilding } from './local_building';

/** "酋长大屋 lv3"; a locked building has its bare name. */
export function nameWithLevel(building: LocalBuilding): string {
  const level = building.getLevel();
  return i18n.t(building.entry.name) + (level > 0 ? ` lv${level}` : '');
}

/** Price of the next level, rounded up: whoever has as much as it says can pay. */
export function priceText(building: LocalBuilding): string {
  return sGNumber.toHuman(Math.ceil(building.getUpgradeNeed()));
}

export function produceText(perSecond: number): string {
  return i18n.t('tips.collectPerSecond', { value: sGNumber.toHuman(perSecond) });
}
