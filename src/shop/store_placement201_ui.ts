/*
 * Shows the video offer and starts its purchase. `refresh` draws everything from the store's
 * record and the goods table, once on enabling and again when the store reports a change of this
 * placement. It also keeps `offer` in step with the current goods, and the click handler passes
 * the type of that offer on to VMStore.
 */
import { sStoreGoodsConfig } from '../data/store_goods_config';
import { RewardList } from '../economy/reward_list';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGNode } from '../ui/g_node';
import { eStoreError, LocalStore, sLocalStoreEvent, videoPlacement } from './local_store';
import { VMStore } from './vm_store';

/** The offer of diamonds for a video. It is available a few times a day. */
export class StorePlacement201UI extends Component {
  countLabel!: Label;
  /** Parent of the pictures "bg1" to "bg4", one for each step of the offer. */
  bgRoot!: Node;
  buyButtonAd!: Button;
  /** Visible when nothing is left today. */
  errorNode!: Node;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  override onLoad(): void {
    // `offer.type` is read at the click and not on loading, so it belongs to the goods that the
    // last `refresh` set.
    const buy = () => sGViewModel.getModule(VMStore).buyGoods(videoPlacement, this.offer.type);
    this.buyButtonAd.node.on('click', buy, this);
  }

  override onEnable(): void {
    // Changes are not heard while the component is disabled, so it has to catch up here.
    this.refresh();
    sGGame.on(
      sLocalStoreEvent.refreshPlacement,
      (id: number) => {
        if (id === videoPlacement) this.refresh();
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
    const record = store.getPlacement(videoPlacement);
    const goods = sStoreGoodsConfig.getEntry(record?.goodsID);
    if (!record || !goods) return;
    // A record without a reward counts as 0 and shows "x0".
    const { count = 0 } = RewardList.createFromString(record.rewardString).getReward(0) ?? {};
    this.countLabel.text = `x${count}`;
    // Goods 20103 give 20103 % 100 = 3, so "bg3" is shown and the others are hidden.
    for (const child of this.bgRoot.children) child.active = child.name === `bg${goods.id % 100}`;
    // Any result except `ok`, not just an empty stock, turns the button off and shows the stamp.
    const canBuy = store.checkBuyGoods(videoPlacement) === eStoreError.ok;
    this.buyButtonAd.interactable = canBuy;
    this.errorNode.active = !canBuy;
    // Set before `offer.refresh`, so that the icon is updated for the goods of this step and not
    // the previous one.
    this.offer.entry = goods.encourageID;
    this.encourageIconUI.node.active = !!goods.encourageID;
    this.offer.refresh(this.encourageIconUI);
  }
}
