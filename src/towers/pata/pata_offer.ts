import { LocalSoldierPackage } from '../../army/local_soldier';
import { maxLineupSlots } from '../../cards/lineup/lineup';
import { attributeBuffIDs, type PataBuffRow, slotBuffID, sPataBuffConfig } from '../../data/pata_buff_config';
import { host } from '../../engine/host';
import type { GLocalModel } from '../../framework/g_local_model';
import { pickRandom, pickWeighted, shuffle } from '../../framework/pick_random';

export const offerSize = 3;
/** The chance of a star is this value, divided by the weights of all attribute gifts plus 2 per soldier in the team. */
const starWeight = 4;

const attributeBuffs = Object.values(sPataBuffConfig.config).filter(
  ({ id }) => id >= attributeBuffIDs.first && id <= attributeBuffIDs.last,
);
const attributeTotalWeight = attributeBuffs.reduce((sum, { weight }) => sum + weight, 0);

/** Draws three gifts. One of them is a team slot, until the team has `maxLineupSlots`. */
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

/** Sometimes returns a star for a random soldier of the team. Returns undefined if he has the highest level. */
function drawStar(localModel: GLocalModel, team: readonly number[]): number | undefined {
  if (host.random() * (2 * team.length + attributeTotalWeight) > starWeight) return undefined;
  const soldier = localModel.getModule(LocalSoldierPackage).getSoldier(pickRandom(team) ?? 0);
  if (!soldier?.card || soldier.isPataFullLevel()) return undefined;
  return sPataBuffConfig.getEntry(soldier.card.entry.id)?.id;
}
