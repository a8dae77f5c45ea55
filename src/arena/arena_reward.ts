/*
 * Works out a daily reward from its config row and pays it. The dialog's amounts and the payment
 * both come from `getRewardCounts`, so they agree on which fragments a hero still needs. Only the
 * piece of equipment is left open until payment, where it is drawn by chance.
 */
import { LocalCardPackage } from '../cards/local_card_package';
import type { ArenaRewardRow } from '../data/arena_reward_config';
import { GameDefine } from '../data/game_define';
import { sSoldierEquipConfig } from '../data/soldier_equip_config';
import { LocalReward, type LocalRewardResult } from '../economy/local_reward';
import { RewardList } from '../economy/reward_list';
import { eRewardType } from '../economy/reward_type';
import { host } from '../engine/host';
import type { GLocalModel } from '../framework/g_local_model';
import { pickRandom } from '../framework/pick_random';

const { arenaHero1, arenaHero2 } = GameDefine;

/**
 * Returns the amounts of a daily reward: diamonds, seconds of production, fragments of both heroes, and 1 if it can
 * contain a piece of equipment. A hero who needs no more fragments gets 0.
 */
export function getRewardCounts(localModel: GLocalModel, row: ArenaRewardRow): number[] {
  const cards = localModel.getModule(LocalCardPackage);
  // A hero without a card entry counts as still needing fragments.
  const countNeeded = (hero: number, count: number) => (cards.getCard(hero)?.fragmentIsFull() ? 0 : count);
  return [
    row.pullCardPoint,
    row.buildingUpgradePointOverTime,
    countNeeded(arenaHero1, row.fragment79),
    countNeeded(arenaHero2, row.fragment80),
    row.chance && cards.getCard(arenaHero2)?.isActive() ? 1 : 0,
  ];
}

export function payReward(localModel: GLocalModel, row: ArenaRewardRow, double: boolean): LocalRewardResult {
  const [diamonds, seconds, fragments1, fragments2, mayHaveEquip] = getRewardCounts(localModel, row);
  const list = new RewardList();
  list.add(eRewardType.pullCardPoint, diamonds);
  list.add(eRewardType.buildingUpgradePointOverTime, seconds);
  // Both heroes use the same reward type, so the hero's id goes in as an extra argument.
  if (fragments1) list.add(eRewardType.cardFragment, arenaHero1, fragments1);
  if (fragments2) list.add(eRewardType.cardFragment, arenaHero2, fragments2);
  // `chance` is on a scale of 100: a random number of 0.2 becomes 20, which wins against a chance
  // of 25 but not against 20.
  if (mayHaveEquip && host.random() * 100 < row.chance) {
    list.add(eRewardType.equipFragment, pickRandom(Object.values(sSoldierEquipConfig.config))!.id, 1);
  }
  // The equipment was drawn above, once, so doubling doesn't draw a second time.
  return localModel.getModule(LocalReward).takeRewardList(list, double ? 2 : 1);
}
