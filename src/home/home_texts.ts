import { sGNumber } from '../framework/g_number';
import { i18n } from '../ui/i18n';
import type { LocalBuilding } from './local_building';

/** Such as "酋长大屋 lv3". A locked building has only its name. */
export function nameWithLevel(building: LocalBuilding): string {
  const level = building.getLevel();
  return i18n.t(building.entry.name) + (level > 0 ? ` lv${level}` : '');
}

/** Price of the next level. Rounded up, because 10 points don't pay a price of 10.4. */
export function priceText(building: LocalBuilding): string {
  return sGNumber.toHuman(Math.ceil(building.getUpgradeNeed()));
}

export function produceText(perSecond: number): string {
  return i18n.t('tips.collectPerSecond', { value: sGNumber.toHuman(perSecond) });
}
