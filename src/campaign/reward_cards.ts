import { CardOwner } from '../army/owners';
import { GameDefine } from '../data/game_define';
import type { StageRow } from '../data/stage_config';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { host } from '../engine/host';
import type { GLocalModel } from '../framework/g_local_model';
import { pickRandom } from '../framework/pick_random';
import { BattleExtendReward } from './battle_extend_reward';

/** Number of random cards for a sweep, or for a stage without its own reward. */
const cardCount = 6;

/** Gives the player the stage's own reward, and returns a card for each received reward. */
export function payOwnReward(localModel: GLocalModel, { firstReward }: StageRow): BattleExtendReward[] {
  const { rewardList } = localModel
    .getModule(LocalReward)
    .takeRewardList(RewardList.createFromString(firstReward), 1, eReasonType.battleExtendReward);
  return rewardList.getArray().map(({ type, id, count }) => {
    // Rewards of the type `card2Fragment` can't be paid again, but `cardFragment` can.
    const paid = type === eRewardType.card2Fragment ? eRewardType.cardFragment : type;
    const card = new BattleExtendReward(paid, id, count, 1);
    card.hasTaken = true;
    return card;
  });
}

/** Draws random reward cards. None of them is paid yet. */
export function drawRewardCards(localModel: GLocalModel, row: StageRow): BattleExtendReward[] {
  const cards = localModel.getModule(CardOwner);
  const fragment = cards.isCanRandomCardFragment(0, 0) && cards.randomCardFragment();
  const drawn = fragment
    ? [new BattleExtendReward(eRewardType.cardFragment, fragment.id, row.fragment, rollMultiplier())]
    : [];
  while (drawn.length < cardCount) drawn.push(drawCurrency(localModel, row));
  if (fragment) {
    const place = Math.floor(host.random() * cardCount);
    [drawn[0], drawn[place]] = [drawn[place], drawn[0]];
  }
  return drawn;
}

/** True if `cards`, which comes from a save, is a complete and valid set of sweep cards. */
export function isDraw(cards: unknown): boolean {
  const isCard = (card: BattleExtendReward | null) =>
    !!card && card.type in eRewardType && card.count * card.mul > 0;
  return Array.isArray(cards) && cards.length === cardCount && cards.every(isCard);
}

function drawCurrency(localModel: GLocalModel, row: StageRow): BattleExtendReward {
  const kind = pickRandom(GameDefine.battleExtendRewardTypeArray)!;
  if (kind !== 'buildingUpgradePointOverTime') {
    return new BattleExtendReward(eRewardType[kind], 0, row[kind], rollMultiplier());
  }
  const points = localModel.getModule(LocalReward).getBuildingUpgradePointOverTime(row[kind]);
  return new BattleExtendReward(eRewardType.buildingUpgradePoint, 0, points, rollMultiplier());
}

const rollMultiplier = (): number => 1 + Math.floor(host.random() * 3);

/** The rewards of several cards in one list. */
export function rewardOf(cards: BattleExtendReward[]): RewardList {
  const list = new RewardList();
  for (const { type, id, count, mul } of cards) list.add(type, id, count * mul);
  return list;
}
