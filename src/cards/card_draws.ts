import type { CardRow } from '../data/card_config';
import { pickWeighted } from '../framework/pick_random';
import type { LocalCard } from './local_card';

/**
 * Draws one of these cards by weight. Quality 0 is any; when no card of a quality can be had, any that the player's age
 * knows will do.
 */
export function drawCard(cards: LocalCard[], quality: number): CardRow | undefined {
  const wanted = cards.filter((card) => card.canRandomCard() && (!quality || card.entry.quality === quality));
  return pickByWeight(wanted.length ? wanted : cards.filter((card) => card.isUnlock()));
}

/** A weight of 0 is never drawn. */
export function pickByWeight(cards: LocalCard[]): CardRow | undefined {
  return pickWeighted(cards, ({ entry }) => entry.pullWeight)?.entry;
}
