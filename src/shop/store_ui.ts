/*
 * Runs the shop dialog. On enabling, it creates the strips that don't exist yet, and a timer keeps
 * the time until the next refill up to date. The refresh button hands its work to an
 * EncourageOffer as a callback, which refills the shelves through VMStore. Existing strips redraw
 * themselves on the store's events, so nothing here updates their contents.
 */
import { type StoreGoodsRow, sStoreGoodsConfig } from '../data/store_goods_config';
import { sStoreGoodsPlacementConfig } from '../data/store_goods_placement_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGNode } from '../ui/g_node';
import { LocalStore } from './local_store';
import { StorePlacementUI } from './store_placement_ui';
import { VMStore } from './vm_store';

/**
 * Seconds between two updates of the time label. With five a second, the label is at most a fifth
 * of a second behind.
 */
const interval = 0.2;

/**
 * The key type covers all kinds of goods, so a new kind without a prefab doesn't compile.
 */
const strips: Record<StoreGoodsRow['goodsType'], string> = {
  reward: 'prefabs/ui/shop_prop_strip',
  randomFragment: 'prefabs/ui/shop_fragment_strip',
};

/** The dialog of the shop. It has a strip for each shelf, and a button that fills the shelves again. */
export class StoreUI extends Component {
  /** Parents of the nodes "strip_root301" and so on. The number is the shelf's id. */
  storeSlotCellRootArray: Node[] = [];
  refreshButton!: Button;
  refreshTimeLabel!: Label;
  encourageIconUI!: EncourageIconUI;
  private readonly refreshing = new EncourageOffer('manualRefreshStore');
  /**
   * Ids of the shelves that already have a strip. The set outlives `onDisable`, so enabling the
   * dialog again adds no second strip.
   */
  private readonly stripsMade = new Set<number>();

  override onLoad(): void {
    this.refreshButton.node.on('click', this.refreshStore, this);
    this.schedule(this.showTime, interval);
  }

  override onEnable(): void {
    const askPrice = () => this.refreshing.refresh(this.encourageIconUI);
    askPrice();
    // The first refresh of each day is free.
    sGGame.on(sGLocalModelEvent.dailyClear, askPrice, this);
    // This tries every configured shelf, including 201, which has no root here and is skipped by
    // `makeStrip`.
    for (const { id } of Object.values(sStoreGoodsPlacementConfig.config)) this.makeStrip(id);
    this.showTime();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refreshStore(): void {
    this.refreshing.run(() => {
      sGViewModel.getModule(VMStore).manualRefresh();
      // Asked again after the refill, because using a refresh can change what the next one costs.
      this.refreshing.refresh(this.encourageIconUI);
    });
  }

  private showTime(): void {
    // The cooldown is in milliseconds: 60000 becomes 60 seconds.
    const seconds = sGGame.localModel.getModule(LocalStore).getRefreshCooldown() / 1000;
    this.refreshTimeLabel.text = sGTime.toTimeSpanString(seconds, true);
  }

  private makeStrip(id: number): void {
    // Each row knows just its own three roots, so the lookup gives null for the other row, and
    // `find` picks the one that exists.
    const roots = this.storeSlotCellRootArray.map((each) => each.getChildByName(`strip_root${id}`));
    const root = roots.find((each) => each);
    const record = sGGame.localModel.getModule(LocalStore).getPlacement(id);
    const goods = sStoreGoodsConfig.getEntry(record?.goodsID);
    if (!root || !goods || this.stripsMade.has(id)) return;
    // Marked before the strip is created, so a second call can't request another one, even if the
    // node arrives later.
    this.stripsMade.add(id);
    const made = (strip: Node | null) => strip?.getComponent(StorePlacementUI)?.init(id);
    // The goods on the shelf at this moment decide the kind of strip. Later refills don't change
    // it.
    sGNode.createNode(strips[goods.goodsType], root, made, this);
  }
}
