import { CardOwner } from '../army/owners';
import { sCurrencyConfig } from '../data/currency_config';
import { sPataPackConfig } from '../data/pata_pack_config';
import { sSoldierEquipConfig } from '../data/soldier_equip_config';
import { sGLog } from '../framework/g_log';
import type { GModule } from '../framework/g_module';
import { LocalModule } from '../framework/local_module';
import { pickRandom } from '../framework/pick_random';
import { LocalCurrency } from './local_currency';
import { type GivenRewards, LocalRewardResult } from './local_reward_result';
import { DoubleSpeedOwner, EquipOwner, HomeManOwner, ProductionOwner, StageOwner, VIPOwner } from './owners';
import type { eReasonType } from './reason_type';
import type { Reward } from './reward';
import { RewardList } from './reward_list';
import { eRewardType } from './reward_type';

export { LocalRewardResult } from './local_reward_result';
export { eRewardType } from './reward_type';

/** The one place where rewards reach the player: each entry goes to the model that owns its kind. */
export class LocalReward extends LocalModule {
  takeRewardString(text: string, multiplier = 1, reason?: eReasonType): LocalRewardResult {
    return this.takeRewardList(RewardList.createFromString(text), multiplier, reason);
  }

  /** A multiplier of 0 counts as 1. The list itself stays as it is. */
  takeRewardList(list: RewardList, multiplier = 1, reason?: eReasonType): LocalRewardResult {
    let granted = list;
    if (multiplier && multiplier !== 1) {
      granted = new RewardList();
      granted.addList(list);
      granted.multiply(multiplier);
    }
    const result = new LocalRewardResult(new RewardList() as GivenRewards);
    for (const reward of [...granted.getArray()]) this.take(reward, reason, result.rewardList);
    return result;
  }

  /** What the home base makes in so many seconds. Roll it once: the amount grows with the base. */
  getBuildingUpgradePointOverTime(seconds: number): number {
    return (this.find(ProductionOwner)?.getTotalCollectPerSecond() ?? 0) * seconds;
  }

  /** Draws the card of a fragment pack and adds its fragments to the list, without granting them. */
  addPataPackReward(list: RewardList, packID: number, count: number): void {
    const pack = sPataPackConfig.getEntry(packID);
    const cards = pack && this.find(CardOwner);
    if (!cards) return;
    const age = pickRandom(pack.ages)!;
    const quality = pickRandom(pack.qualitys)!;
    const card =
      (cards.isCanRandomCardFragment(quality, age) && cards.randomCardFragment(quality, age)) ||
      cards.randomCardFragment(0, age) ||
      cards.randomCardFragment();
    if (card) list.add(eRewardType.cardFragment, card.id, count);
  }

  private take({ type, id, count }: Reward, reason: eReasonType | undefined, given: RewardList): void {
    switch (type) {
      case eRewardType.buildingUpgradePoint:
      case eRewardType.cardUpgradePoint:
      case eRewardType.pullCardPoint:
      case eRewardType.actionPoint:
      case eRewardType.questToken:
      case eRewardType.talentPoint:
        this.takeCurrency(type, id, count, reason, given);
        break;
      case eRewardType.buildingUpgradePointOverTime: {
        const amount = this.getBuildingUpgradePointOverTime(count);
        this.takeCurrency(eRewardType.buildingUpgradePoint, id, amount, reason, given);
        break;
      }
      case eRewardType.card:
        this.takeCards(() => ({ id }), count, given);
        break;
      case eRewardType.randomCard:
        this.takeCards((cards) => cards.randomCard(id), count, given);
        break;
      case eRewardType.randomMaxAgeCard:
        this.takeCards((cards) => cards.randomMaxAgeCard(id), count, given);
        break;
      case eRewardType.cardFragment:
        this.takeCardFragments(id, count, given);
        break;
      case eRewardType.randomCardFragment: {
        const card = this.find(CardOwner)?.randomCardFragment(id);
        if (card) this.takeCardFragments(card.id, count, given);
        break;
      }
      case eRewardType.cardFragmentPack: {
        const drawn = new RewardList();
        this.addPataPackReward(drawn, id, count);
        for (const fragments of drawn.getArray()) {
          this.find(CardOwner)?.addCardFragment(fragments.id, fragments.count);
        }
        given.addList(drawn);
        break;
      }
      case eRewardType.equipFragment:
        if (!sSoldierEquipConfig.getEntry(id)) break;
        if (this.tell(EquipOwner, (equips) => equips.addFragment(id, count)))
          given.addUnqniue(type, id, count);
        break;
      case eRewardType.vipExp:
        if (this.tell(VIPOwner, (vip) => vip.addExp(count))) given.add(type, id, count);
        break;
      case eRewardType.activeDoubleSpeed:
        if (this.tell(DoubleSpeedOwner, (battle) => battle.activeDoubleSpeed())) given.addUnqniue(type, 1);
        break;
      case eRewardType.activeSweep:
        if (this.tell(StageOwner, (stages) => stages.activeSweep())) given.addUnqniue(type, 1);
        break;
      case eRewardType.homeMan:
        if (this.tell(HomeManOwner, (guardians) => guardians.addHomeMan(id))) given.addUnqniue(type, id, 1);
        break;
    }
  }

  private takeCurrency(
    type: eRewardType,
    id: number,
    amount: number,
    reason: eReasonType | undefined,
    given: RewardList,
  ): void {
    const currency = sCurrencyConfig.getEntry(eRewardType[type])!;
    this.localModel.getModule(LocalCurrency).add(currency, amount, reason);
    given.add(type, id, amount);
  }

  /** Card by card, since the second one of a kind turns into fragments. */
  private takeCards(
    draw: (cards: CardOwner) => { id: number } | undefined,
    count: number,
    given: RewardList,
  ): void {
    const cards = this.find(CardOwner);
    if (!cards) return;
    for (let i = 0; i < count; i++) {
      const card = cards.getCard(draw(cards)?.id ?? 0);
      if (!card) continue;
      const { id, cardToFragments } = card.entry;
      if (card.getLevel() === 0) {
        cards.addCard(id);
        given.addUnqniue(eRewardType.card, id, 1);
      } else {
        cards.addCardFragment(id, cardToFragments);
        given.addUnqniue(eRewardType.card2Fragment, id, cardToFragments);
      }
    }
  }

  private takeCardFragments(id: number, count: number, given: RewardList): void {
    const cards = this.find(CardOwner);
    if (!cards?.getCard(id)) return;
    cards.addCardFragment(id, count);
    given.addUnqniue(eRewardType.cardFragment, id, count);
  }

  /** False when nobody owns such rewards: then nothing is given. */
  private tell<T extends GModule>(owner: abstract new () => T, give: (found: T) => void): boolean {
    const found = this.find(owner);
    if (found) give(found);
    return !!found;
  }

  private find<T extends GModule>(owner: abstract new () => T): T | undefined {
    const found: T | undefined = this.localModel.getModule(owner);
    if (!found) sGLog.error(`no model for rewards of ${owner.name}`);
    return found;
  }
}
