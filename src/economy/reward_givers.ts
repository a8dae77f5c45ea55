/*
 * Carries out a reward: changes the player's data and writes what was really received into the
 * `given` list. The giver is picked from `rewardGivers` by type, and that record must have an
 * entry for each type, or the code doesn't compile. The result can differ from the reward, for
 * example when a known card turns into fragments or a random type into a specific card. A giver
 * that can't find its module or entry adds nothing to `given`, so dialogs fed from that list don't
 * promise it.
 */
import { CardOwner } from '../army/owners';
import { sCurrencyConfig } from '../data/currency_config';
import { sSoldierEquipConfig } from '../data/soldier_equip_config';
import type { GModule } from '../framework/g_module';
import { LocalCurrency } from './local_currency';
import type { LocalReward } from './local_reward';
import { DoubleSpeedOwner, EquipOwner, HomeManOwner, StageOwner, VIPOwner } from './owners';
import type { eReasonType } from './reason_type';
import type { Reward } from './reward';
import { RewardList } from './reward_list';
import { eRewardType } from './reward_type';

interface Payment {
  reward: Reward;
  reason?: eReasonType;
  /** Each giver adds the rewards that the player really receives. */
  given: RewardList;
  rewards: LocalReward;
}

type Giver = (payment: Payment) => void;

const giveNothing: Giver = () => {};

/**
 * Splits off the reward and passes the rest of the payment on, so that the amount can differ from
 * `reward.count`.
 */
const giveCurrency: Giver = ({ reward: { type, id, count }, ...payment }) =>
  addCurrency(payment, type, id, count);

function addCurrency(
  { reason, given, rewards }: Omit<Payment, 'reward'>,
  type: eRewardType,
  id: number,
  amount: number,
): void {
  // The name of the enum member is the key in the currency table. Renaming a currency type in the
  // enum breaks this lookup.
  const currency = sCurrencyConfig.getEntry(eRewardType[type])!;
  rewards.localModel.getModule(LocalCurrency).add(currency, amount, reason);
  given.add(type, id, amount);
}

/** Gives the cards one by one, because a card that the player already has becomes fragments. */
function cardGiver(draw: (cards: CardOwner, id: number) => { id: number } | undefined): Giver {
  return ({ reward, given, rewards }) => {
    const cards = rewards.findOwner(CardOwner);
    if (!cards) return;
    // Draws anew in each round, so a random reward with count 3 can give three different cards.
    for (let i = 0; i < reward.count; i++) {
      // A failed draw becomes id 0. If there is no such card, the round gives nothing and the loop
      // goes on.
      const card = cards.getCard(draw(cards, reward.id)?.id ?? 0);
      if (!card) continue;
      const { id, cardToFragments } = card.entry;
      // Level 0 means that the player doesn't have the card yet. The level is read in every round,
      // so of two equal new cards the first is added and the second becomes `cardToFragments`
      // fragments.
      if (card.getLevel() === 0) {
        cards.addCard(id);
        given.addUnqniue(eRewardType.card, id, 1);
      } else {
        cards.addCardFragment(id, cardToFragments);
        given.addUnqniue(eRewardType.card2Fragment, id, cardToFragments);
      }
    }
  };
}

/**
 * Gives nothing for an id without a card, which also covers a draw that found none.
 */
function addCardFragments(cards: CardOwner | undefined, id: number, count: number, given: RewardList): void {
  if (!cards?.getCard(id)) return;
  cards.addCardFragment(id, count);
  given.addUnqniue(eRewardType.cardFragment, id, count);
}

/** Passes a reward to the module that owns it. Gives nothing if the module isn't registered. */
function ownerGiver<T extends GModule>(
  owner: abstract new () => T,
  give: (found: T, reward: Reward) => void,
  addResult: (given: RewardList, reward: Reward) => void,
): Giver {
  // The module is looked up when the reward is given, not when the table is built. The result is
  // added after the module has taken the reward.
  return ({ reward, given, rewards }) => {
    const found = rewards.findOwner(owner);
    if (!found) return;
    give(found, reward);
    addResult(given, reward);
  };
}

const giveEquipFragments = ownerGiver(
  EquipOwner,
  (equips, { id, count }) => equips.addFragment(id, count),
  (given, { type, id, count }) => given.addUnqniue(type, id, count),
);

/** Functions that give the player a reward, by type. */
export const rewardGivers: Record<eRewardType, Giver> = {
  [eRewardType.invalid]: giveNothing,
  [eRewardType.buildingUpgradePoint]: giveCurrency,
  [eRewardType.cardUpgradePoint]: giveCurrency,
  [eRewardType.pullCardPoint]: giveCurrency,
  [eRewardType.actionPoint]: giveCurrency,
  [eRewardType.questToken]: giveCurrency,
  [eRewardType.talentPoint]: giveCurrency,
  [eRewardType.buildingUpgradePointOverTime]: ({ reward: { id, count }, ...payment }) => {
    // Here the count is a duration in seconds. The result is recorded as ordinary
    // `buildingUpgradePoint` with the computed amount, a type that has a dialog, unlike the
    // original one.
    const amount = payment.rewards.getBuildingUpgradePointOverTime(count);
    addCurrency(payment, eRewardType.buildingUpgradePoint, id, amount);
  },
  [eRewardType.card]: cardGiver((_cards, id) => ({ id })),
  [eRewardType.randomCard]: cardGiver((cards, quality) => cards.randomCard(quality)),
  [eRewardType.randomMaxAgeCard]: cardGiver((cards, quality) => cards.randomMaxAgeCard(quality)),
  // This type is only in results.
  [eRewardType.card2Fragment]: giveNothing,
  [eRewardType.cardFragment]: ({ reward: { id, count }, given, rewards }) =>
    addCardFragments(rewards.findOwner(CardOwner), id, count, given),
  // Here the id is a quality. One draw decides the card for the whole count, so 20 fragments all
  // go to the same card, unlike random cards, which are drawn one by one.
  [eRewardType.randomCardFragment]: ({ reward: { id: quality, count }, given, rewards }) => {
    const cards = rewards.findOwner(CardOwner);
    addCardFragments(cards, cards?.randomCardFragment(quality)?.id ?? 0, count, given);
  },
  [eRewardType.cardFragmentPack]: ({ reward: { id, count }, given, rewards }) => {
    // The pack is drawn into its own list, because `given` can already hold other rewards, and
    // those must not be handed out again by the loop below.
    const drawn = new RewardList();
    rewards.addPataPackReward(drawn, id, count);
    for (const fragments of drawn.getArray()) {
      rewards.findOwner(CardOwner)?.addCardFragment(fragments.id, fragments.count);
    }
    // Merges with entries of the same type and id, so equal fragments from several packs appear as
    // one entry.
    given.addList(drawn);
  },
  // An id that isn't in the equipment table gives nothing and leaves no result.
  [eRewardType.equipFragment]: (payment) => {
    if (sSoldierEquipConfig.getEntry(payment.reward.id)) giveEquipFragments(payment);
  },
  [eRewardType.vipExp]: ownerGiver(
    VIPOwner,
    (vip, { count }) => vip.addExp(count),
    (given, { type, id, count }) => given.add(type, id, count),
  ),
  [eRewardType.activeDoubleSpeed]: ownerGiver(
    DoubleSpeedOwner,
    (battle) => battle.activeDoubleSpeed(),
    (given, { type }) => given.addUnqniue(type, 1),
  ),
  [eRewardType.activeSweep]: ownerGiver(
    StageOwner,
    (stages) => stages.activeSweep(),
    (given, { type }) => given.addUnqniue(type, 1),
  ),
  [eRewardType.homeMan]: ownerGiver(
    HomeManOwner,
    (guardians, { id }) => guardians.addHomeMan(id),
    (given, { type, id }) => given.addUnqniue(type, id, 1),
  ),
};
