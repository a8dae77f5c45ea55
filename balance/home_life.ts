import { LocalCardPackage } from '../src/cards/local_card_package';
import { sCurrencyConfig } from '../src/data/currency_config';
import { LocalCurrency } from '../src/economy/local_currency';
import { sGGame } from '../src/framework/g_game';
import type { LocalBuilding } from '../src/home/local_building';
import { LocalBuildingPackage } from '../src/home/local_building_package';
import { equipArmy } from './army_choice';
import type { Habits } from './habits';

const { localModel } = sGGame;
const { buildingUpgradePoint, cardUpgradePoint } = sCurrencyConfig.config;

/** Seconds for which the income is added before it is collected. */
const batch = 5;

/** Skill cards of each type (disasters, tech, summons), best first. */
const usefulSkills = [
  [9, 21, 4, 16],
  [13, 1, 23],
  [20, 8, 29, 26, 5, 17],
];

/** Adds the income of `batch` seconds, and collects the points of all buildings. */
export function collectCoins(): void {
  const home = localModel.getModule(LocalBuildingPackage);
  home.update(batch);
  for (const building of home.getAgeBuildings(home.getCurrentAge())) home.collect(building);
}

/** Buys upgrades and ages, at most `most`. Returns the number of purchases. */
export function build({ builds }: Habits, most = Infinity): number {
  if (builds === 'none') return 0;
  const home = localModel.getModule(LocalBuildingPackage);
  const currencies = localModel.getModule(LocalCurrency);
  let purchases = 0;
  for (; purchases < most; purchases++) {
    const buildings = home.getAgeBuildings(home.getCurrentAge());
    for (const { entry } of buildings) if (!home.checkUnlock(entry.id)) home.unlock(entry.id);
    if (!home.checkUpgradeAge()) {
      home.upgradeAge();
      continue;
    }
    const points = currencies.get(buildingUpgradePoint);
    const open = buildings
      .slice(0, builds === 'first' ? 1 : undefined)
      .filter((building) => building.isUnlock());
    const next = open
      .filter((building) => !building.isLevelFull() && building.getUpgradeNeed() <= points)
      .sort((a, b) => yearsToPay(a) - yearsToPay(b))[0];
    if (!next) break;
    home.upgrade(next.entry.id);
  }
  return purchases;
}

const yearsToPay = (building: LocalBuilding): number =>
  building.getUpgradeNeed() / (building.getProduce(building.getLevel() + 1) - building.getProduce());

/** Pulls, merges and upgrades cards, and equips the best ones. `most` and the result are as in `build`. */
export function keepCards(way: number, most = Infinity): number {
  const cards = localModel.getModule(LocalCardPackage);
  cards.startNormalFreePull();
  cards.startAdvancedFreePull();
  // With few cards, he doesn't save for the cheaper pull of ten cards.
  const isBeginner = cards.getActivedSoldierCardArray().length < 8;
  let purchases = 0;
  while (purchases < most && !cards.pull10Times()) purchases++;
  if (isBeginner) while (purchases < most && !cards.pull(false)) purchases++;
  cards.collectPullCardTimesBox();
  for (const { entry } of cards.getCardArray()) cards.mergeCard(entry.id);
  equipArmy(way);
  equipSkills(cards);
  return purchases + raiseCards(cards, most - purchases);
}

/** Equips the best owned skill card of each type. */
function equipSkills(cards: LocalCardPackage): void {
  for (const ids of usefulSkills) {
    const best = ids.map((id) => cards.getCard(id)!).find((card) => card.isActive());
    if (best && !best.isEquiped()) cards.changeSkillEquip(best);
  }
}

/** Upgrades cards, the cheapest one first. Prices of cards that aren't equipped count four times. */
function raiseCards(cards: LocalCardPackage, most: number): number {
  const points = localModel.getModule(LocalCurrency);
  let purchases = 0;
  for (; purchases < most; purchases++) {
    const ready = cards.getCardArray().filter((card) => card.isReadyUpgrade());
    const next = ready
      .map((card) => ({ card, price: card.getPointNeed() * (card.isEquiped() ? 1 : 4) }))
      .filter(({ card, price }) => card.isEquiped() || price <= points.get(cardUpgradePoint))
      .sort((a, b) => a.price - b.price)[0];
    if (!next) break;
    cards.upgrade(next.card.entry.id);
  }
  return purchases;
}
