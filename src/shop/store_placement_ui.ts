/*
 * Draws the goods of one shelf and passes clicks on the price button to VMStore. The shelf's id
 * comes from `init`, which may run before or after the component is enabled, and is the only state
 * kept here. Everything else is read again from the store in `refresh`, which runs whenever the
 * store reports a change of this shelf.
 */
import { sStoreGoodsConfig } from '../data/store_goods_config';
import { Reward, RewardList } from '../economy/reward_list';
import { getCount, getIcon, getName, getQuality } from '../economy/reward_look';
import { eRewardType } from '../economy/reward_type';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { isSoldOut, LocalStore, sLocalStoreEvent } from './local_store';
import { VMStore } from './vm_store';

/** The goods of a shelf, which cost diamonds. */
export class StorePlacementUI extends Component {
  iconSprite!: Sprite;
  nameLabel!: Label;
  countLabel!: Label;
  gemLabel!: Label;
  buyButtonGem!: Button;
  stockEmptyNode!: Node;
  /** Parent of the frames "quality3" to "quality5". */
  qualityRoot?: Node;
  /**
   * Stays 0 until `init`. A refresh that finds no record for the id leaves the strip as it is.
   */
  private placementID = 0;

  init(placementID: number): void {
    this.placementID = placementID;
    // If the strip isn't enabled yet, `onEnable` draws it later with the id stored above.
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    // The id is read at the click, so it doesn't matter that `onLoad` may run before `init`.
    this.buyButtonGem.node.on('click', () => sGViewModel.getModule(VMStore).buyGoods(this.placementID), this);
  }

  override onEnable(): void {
    this.refresh();
    sGGame.on(
      sLocalStoreEvent.refreshPlacement,
      (id: number) => {
        if (id === this.placementID) this.refresh();
      },
      this,
    );
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const store = sGGame.localModel.getModule(LocalStore);
    const record = store.getPlacement(this.placementID);
    const goods = sStoreGoodsConfig.getEntry(record?.goodsID);
    if (!record || !goods) return;
    // There is no reward if no card needed fragments when the shelf was filled. Then it shows fragments of a random
    // card.
    const reward =
      RewardList.createFromString(record.rewardString).getReward(0) ??
      new Reward(eRewardType.randomCardFragment, goods.quality, Number(goods.rewardString));
    // In the fallback, the id is the quality of the goods, and their whole reward string is read
    // as the count, so a string "10" would give 10.
    const { type, id, count } = reward;
    sGNode.setSprite(this.iconSprite, getIcon(type, id), this);
    this.nameLabel.text = getName(type, id);
    this.countLabel.text = getCount(type, count);
    // Strips for other goods have no quality frames, and then the loop does nothing. A quality
    // without a frame of its own hides them all.
    for (const child of this.qualityRoot?.children ?? []) {
      child.active = child.name === `quality${getQuality(type, id)}`;
    }
    const isCooling = store.getBuyCooldown(this.placementID) > 0;
    this.stockEmptyNode.active = isSoldOut(record);
    this.buyButtonGem.node.active = goods.payType === 'gem';
    // The balance is not looked at here, so goods that are too expensive can still be clicked.
    // LocalStore refuses them with `notEnoughGems`.
    this.buyButtonGem.interactable = !isCooling && !isSoldOut(record);
    // During a cooldown the price is hidden, but the stamp depends on the stock alone.
    this.gemLabel.node.active = !isCooling;
    this.gemLabel.text = `x${goods.price}`;
  }
}
