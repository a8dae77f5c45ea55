import { type LocalSoldier, LocalSoldierPackage } from '../src/army/local_soldier';
import { enumBattleType } from '../src/battle/battle_type';
import { valuesOfOwn } from '../src/battle/soldier/soldier_values';
import { LocalCardPackage } from '../src/cards/local_card_package';
import { sAvatarConfig } from '../src/data/avatar_config';
import { sGGame } from '../src/framework/g_game';

const places = 5;

/** What a place in the army is for; the rest is free. */
const roles: ((soldier: LocalSoldier) => boolean)[] = [isFighter, isShooter, isFighter, isShooter];

/** Stands in front, and cannot reach what flies. */
export function isFighter({ entry }: LocalSoldier): boolean {
  return entry.targetType === 'land';
}

export function isShooter({ entry }: LocalSoldier): boolean {
  return entry.targetType !== 'land';
}

export function flies({ entry }: LocalSoldier): boolean {
  return (sAvatarConfig.getEntry(entry.avatar)?.height ?? 0) > 0;
}

/** How long he lives times how much he deals, as one number. */
export function strengthOf(soldier: LocalSoldier): number {
  const values = valuesOfOwn(soldier, enumBattleType.stage);
  return Math.sqrt(
    (values.getValue('maxHP') * values.getValue('attack')) / values.getValue('attackInterval'),
  );
}

/** What the player gets for his gold. Good soldiers are worth more than their price: there is room for few. */
const worthOf = (soldier: LocalSoldier): number => strengthOf(soldier) / soldier.entry.price ** 0.7;

/** The best soldiers that the player has, some for each role. */
export function chooseArmy(): LocalSoldier[] {
  const known = sGGame.localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
  const best = known
    .map((soldier) => ({ soldier, worth: worthOf(soldier) }))
    .sort((a, b) => b.worth - a.worth);
  const army: LocalSoldier[] = [];
  for (const fits of [...roles, () => true]) {
    const next = best.find(({ soldier }) => !army.includes(soldier) && fits(soldier));
    if (next && army.length < places) army.push(next.soldier);
  }
  return army;
}

export function equipArmy(): void {
  const cards = sGGame.localModel.getModule(LocalCardPackage);
  const wanted = chooseArmy().map(({ card }) => cards.getCard(card!.entry.id)!);
  for (const card of Object.values(cards.equipSoldierCardDic)) {
    if (!wanted.includes(card)) cards.removeSoldierEquip(card);
  }
  for (const card of wanted) if (!card.isEquiped()) cards.addSoldierEquip(card);
}
