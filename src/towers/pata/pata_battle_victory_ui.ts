/*
 * Lets the player settle the gift offer left by a victory. The offer is read from LocalPata, and
 * the choice goes back there either as one place or, through the EncourageOffer, as all three.
 * After that, collectIndex decides how the gifts look.
 */
import type { Button } from '../../engine/components';
import { sGGame } from '../../framework/g_game';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { EncourageOffer } from '../../platform/encourage_offer';
import { GiftChoiceUI } from '../gift_choice_ui';
import type { GiftFace, GiftState } from '../gift_panel';
import { LocalPata } from './local_pata';
import { pataGiftFace } from './pata_gift_face';

/** Value of `collectIndex` if the player took all three gifts. */
const allGifts = 999;

/** The choice of one of three gifts after a victory. A video gives all three. */
export class PataBattleVictoryUI extends GiftChoiceUI<number> {
  collectAllBuffButton!: Button;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer('collectAllPataBattleBuff');

  protected get tower(): LocalPata {
    return sGGame.localModel.getModule(LocalPata);
  }

  override onLoad(): void {
    super.onLoad();
    this.collectAllBuffButton.node.on('click', () => this.offer.run(() => this.takeAll()), this);
  }

  override onEnable(): void {
    this.offer.refresh(this.encourageIconUI);
    super.onEnable();
  }

  protected getOffer(): readonly number[] {
    return this.tower.getPataWaitCollectBuffArray();
  }

  protected getFace(gift: number): GiftFace {
    return pataGiftFace(gift);
  }

  protected take(place: number): void {
    this.tower.collectPataBuff(place);
  }

  private takeAll(): void {
    // The callback can come after a single gift was picked, and then it must not mark all three as
    // taken.
    if (this.isDone) return;
    this.tower.collectPataAllBuff();
    // The tower has the gifts by now, so only the display is skipped if the dialog was destroyed
    // in the meantime.
    if (this.node.isValid) this.chosen(allGifts);
  }

  protected override getState(place: number): GiftState {
    // 999 is no place from 0 to 2, so this case marks the gifts itself.
    return this.collectIndex === allGifts ? 'taken' : super.getState(place);
  }

  protected override refresh(): void {
    super.refresh();
    this.collectAllBuffButton.node.active = !this.isDone;
  }
}
