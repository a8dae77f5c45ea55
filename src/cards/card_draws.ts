import type { CardRow } from '../data/card_config';
import { pickWeighted } from '../framework/pick_random';
import type { LocalCard } from './local_card';

/** Draws one of these cards by weight. Quality 0 is any. */
export function drawCard(cards: LocalCard[], quality: number): CardRow | undefined {
  return pickByWeight(getDrawPool(cards, quality));
}

/**
 * The cards from which `drawCard` draws. When no card of the quality can be drawn, these are all cards that the player's
 * age has unlocked.
 */
export function getDrawPool(cards: LocalCard[], quality: number): LocalCard[] {
  const wanted = cards.filter((card) => card.canRandomCard() && (!quality || card.entry.quality === quality));
  return wanted.length ? wanted : cards.filter((card) => card.isUnlock());
}

/** A weight of 0 is never drawn. */
export function pickByWeight(cards: LocalCard[]): CardRow | undefined {
  return pickWeighted(cards, ({ entry }) => entry.pullWeight)?.entry;
}
