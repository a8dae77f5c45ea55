import type { CardRow } from '../data/card_config';
import { pickWeighted } from '../framework/pick_random';
import type { LocalCard } from './local_card';

/** Draws one of the cards by weight. A quality of 0 means any quality. */
export function drawCard(cards: LocalCard[], quality: number): CardRow | undefined {
  return pickByWeight(getDrawPool(cards, quality));
}

/**
 * The cards from which `drawCard` chooses. If no card of the quality can be drawn, it chooses from all cards that the
 * player's age has unlocked.
 */
export function getDrawPool(cards: LocalCard[], quality: number): LocalCard[] {
  const wanted = cards.filter((card) => card.canRandomCard() && (!quality || card.entry.quality === quality));
  return wanted.length ? wanted : cards.filter((card) => card.isUnlock());
}

/** Never returns a card with a pull weight of 0. */
export function pickByWeight(cards: LocalCard[]): CardRow | undefined {
  return pickWeighted(cards, ({ entry }) => entry.pullWeight)?.entry;
}
