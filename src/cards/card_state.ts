/*
 * Shows or hides groups of nodes according to a card's progress. Groups are judged independently,
 * so several can be visible at once, and a layout passes only those it has.
 */
import type { Node } from '../engine/node';
import type { LocalCard } from './local_card';

/** When the nodes of each group are visible. */
const states = {
  notHaveNodes: (card: LocalCard) => !card.isActive(),
  haveNodes: (card: LocalCard) => card.isActive(),
  notFullLevelNodes: (card: LocalCard) => card.isActive() && !card.isLevelFull(),
  fullLevelNodes: (card: LocalCard) => card.isActive() && card.isLevelFull(),
  // A card that needs no fragments for an upgrade does not count as lacking them.
  notFullFragmentNodes: (card: LocalCard) => card.getUpgradeNeed() > 0 && !card.isFragmentReadyUpgrade(),
  fullFragmentNodes: (card: LocalCard) => card.isFragmentReadyUpgrade(),
  // Enough fragments, but another condition for the upgrade is not met.
  notReadyUpgradeNodes: (card: LocalCard) => card.isFragmentReadyUpgrade() && !card.isReadyUpgrade(),
  readyUpgradeNodes: (card: LocalCard) => card.isReadyUpgrade(),
};

export type CardStateNodes = Partial<Record<keyof typeof states, Node[]>>;

export function showCardState(groups: CardStateNodes, card: LocalCard): void {
  for (const [name, nodes] of Object.entries(groups)) {
    const shown = states[name as keyof typeof states](card);
    for (const node of nodes) node.active = shown;
  }
}
