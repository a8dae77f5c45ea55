import { type LocalSoldier, LocalSoldierPackage } from '../src/army/local_soldier';
import { valuesOfOwn } from '../src/battle/soldier/soldier_values';
import { LocalCardPackage } from '../src/cards/local_card_package';
import { sAvatarConfig } from '../src/data/avatar_config';
import { sGGame } from '../src/framework/g_game';

/** The kind of soldier for each place in the army, best army first. After defeats the player tries the next one. */
const ways: ((soldier: LocalSoldier) => boolean)[][] = [
  [isFighter, isShooter, isShooter, isShooter, isShooter],
  [flies, isShooter, flies, isFighter, flies],
  [isFighter, isShooter, isFighter, isShooter, () => true],
  [isFighter, isFighter, isFighter, isShooter, isFighter],
];

/** A melee soldier, who can't attack flyers. */
export function isFighter({ entry }: LocalSoldier): boolean {
  return entry.targetType === 'land';
}

export function isShooter({ entry }: LocalSoldier): boolean {
  return entry.targetType !== 'land';
}

export function flies({ entry }: LocalSoldier): boolean {
  return (sAvatarConfig.getEntry(entry.avatar)?.height ?? 0) > 0;
}

/** The soldier's strength: the root of hit points times damage per second. */
export function strengthOf(soldier: LocalSoldier): number {
  const values = valuesOfOwn(soldier);
  return Math.sqrt(
    (values.getValue('maxHP') * values.getValue('attack')) / values.getValue('attackInterval'),
  );
}

/** Weight of the price when soldiers are compared, from 0 (price is ignored) to 1. */
const thrifts = [0.7, 0.2];

/** The player's best soldiers for one of the armies in `ways`. */
export function chooseArmy(way = 0): LocalSoldier[] {
  const known = sGGame.localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
  const thrift = thrifts[Math.floor(way / ways.length) % thrifts.length];
  const best = known
    .map((soldier) => ({ soldier, worth: strengthOf(soldier) / soldier.entry.price ** thrift }))
    .sort((a, b) => b.worth - a.worth);
  const army: LocalSoldier[] = [];
  for (const fits of ways[way % ways.length]) {
    const free = best.filter(({ soldier }) => !army.includes(soldier));
    const next = free.find(({ soldier }) => fits(soldier)) ?? free[0];
    if (next) army.push(next.soldier);
  }
  return army;
}

export function equipArmy(way: number): void {
  const cards = sGGame.localModel.getModule(LocalCardPackage);
  const wanted = chooseArmy(way).map(({ card }) => cards.getCard(card!.entry.id)!);
  for (const card of Object.values(cards.equipSoldierCardDic)) {
    if (!wanted.includes(card)) cards.removeSoldierEquip(card);
  }
  for (const card of wanted) if (!card.isEquiped()) cards.addSoldierEquip(card);
}
