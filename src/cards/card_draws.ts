import type { CardRow } from '../data/card_config';
import { pickWeighted } from '../framework/pick_random';
import type { LocalCard } from './local_card';

/** Draws one of the cards by weight. A quality of 0 means any quality. */
export function drawCard(cards: LocalCard[], quality: number): CardRow | undefined {
  return pickByWeight(getDrawPool(cards, quality));
}

/** The cards from which `drawCard` chooses: the first of these groups that has a card. */
export function getDrawPool(cards: LocalCard[], quality: number): LocalCard[] {
  const isWanted = ({ entry }: LocalCard): boolean => !quality || entry.quality === quality;
  const needed = cards.filter((card) => card.isNeeded());
  const unlocked = cards.filter((card) => card.isUnlock() && card.entry.pullWeight > 0);
  const groups = [
    needed.filter(isWanted),
    needed.filter(({ entry }) => entry.quality > quality),
    needed,
    unlocked.filter(isWanted),
    unlocked,
  ];
  return groups.find((group) => group.length) ?? [];
}

/** Never returns a card with a pull weight of 0. */
export function pickByWeight(cards: LocalCard[]): CardRow | undefined {
  return pickWeighted(cards, ({ entry }) => entry.pullWeight)?.entry;
}
