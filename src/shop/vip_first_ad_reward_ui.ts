/*
 * Presents the card from the configured reward and hands it out after the video. Enabling the
 * dialog draws the card and picks the text by whether the card is already active. The button runs
 * the offer, whose callback collects the reward, closes the dialog and opens the result.
 */
import { CardOwner } from '../army/owners';
import { sConstConfig } from '../data/const_config';
import type { CardPicture } from '../economy/card_picture';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { LocalVIP } from './local_vip';

/** The dialog in which the player gets a card for his first video. */
export class VIPFirstADRewardUI extends Component {
  adConfirmButton!: Button;
  encourageIconUI!: EncourageIconUI;
  picture!: CardPicture;
  aboutCard!: Label;
  private readonly offer = new EncourageOffer('firstADChest');

  override onLoad(): void {
    this.adConfirmButton.node.on('click', () => this.offer.run(() => this.take()), this);
  }

  override onEnable(): void {
    this.offer.refresh(this.encourageIconUI);
    // Only the first reward of the list is shown. An empty list gives id 0; if no card is found,
    // the picture is not touched and the tips text is used.
    const { id = 0 } = RewardList.createFromString(sConstConfig.config.adVipReward).getReward(0) ?? {};
    const card = sGGame.localModel.getModule(CardOwner).getCard(id);
    if (card) this.picture.show(card, { colorful: true });
    this.aboutCard.text = i18n.t(
      card?.isActive() ? 'ui.labelFirstAdRewardOwned' : 'ui.labelFirstAdRewardTips3',
    );
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private take(): void {
    sGGame.localModel.getModule(LocalVIP).collectADVIPReward((error, result) => {
      // On an error the dialog stays open and no result is shown. Past this line `result` is taken
      // to be set.
      if (error) return;
      sGNode.destoryNode(this.node);
      sGViewModel.getModule(VMReward).openRewardResult(result!.rewardList);
    });
  }
}
