import { LocalSoldierPackage } from '../../army/local_soldier';
import { maxLineupSlots } from '../../cards/lineup/lineup';
import { attributeBuffIDs, type PataBuffRow, slotBuffID, sPataBuffConfig } from '../../data/pata_buff_config';
import { host } from '../../engine/host';
import type { GLocalModel } from '../../framework/g_local_model';
import { pickRandom, pickWeighted, shuffle } from '../../framework/pick_random';

export const offerSize = 3;
/** Against the weight of all other gifts, and two for each soldier of the team. */
const starWeight = 4;

const attributeBuffs = Object.values(sPataBuffConfig.config).filter(
  ({ id }) => id >= attributeBuffIDs.first && id <= attributeBuffIDs.last,
);
const attributeTotalWeight = attributeBuffs.reduce((sum, { weight }) => sum + weight, 0);

/** Three gifts, in the order in which they lie on the screen. */
export function drawPataBuffs(localModel: GLocalModel, team: readonly number[], slots: number): number[] {
  const offer: number[] = slots < maxLineupSlots ? [slotBuffID] : [];
  const star = drawStar(localModel, team);
  if (star) offer.push(star);
  const left = [...attributeBuffs];
  while (offer.length < offerSize) {
    const buff: PataBuffRow = pickWeighted(left, ({ weight }) => weight)!;
    left.splice(left.indexOf(buff), 1);
    offer.push(buff.id);
  }
  return shuffle(offer);
}

/** Now and then one more star for somebody of the team who can still rise. */
function drawStar(localModel: GLocalModel, team: readonly number[]): number | undefined {
  if (host.random() * (2 * team.length + attributeTotalWeight) > starWeight) return undefined;
  const soldier = localModel.getModule(LocalSoldierPackage).getSoldier(pickRandom(team) ?? 0);
  if (!soldier?.card || soldier.isPataFullLevel()) return undefined;
  return sPataBuffConfig.getEntry(soldier.card.entry.id)?.id;
}
