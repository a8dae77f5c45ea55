import { CardOwner } from '../army/owners';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import type { CardPicture } from './card_picture';
import type { Reward } from './reward';
import { eRewardType } from './reward_type';

/** One of ten cards, at first face down. After turning, a card that the player already had becomes fragments. */
export class RewardCard10IconUI extends Component {
  picture!: CardPicture;
  card2FragmentRoot!: Node;
  countLabel!: Label;
  /** 3 to 5. */
  quality = 3;
  private reward!: Reward;

  init(reward: Reward): void {
    this.reward = reward;
    this.quality = sGGame.localModel.getModule(CardOwner).getCard(reward.id)?.entry.quality ?? 3;
  }

  override onEnable(): void {
    const card = sGGame.localModel.getModule(CardOwner).getCard(this.reward.id);
    if (card) this.picture.show(card, { small: true, colorful: true });
    this.countLabel.text = `x${this.reward.count}`;
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  /** Paths of the pictures on the front. */
  get pictures(): string[] {
    const card = sGGame.localModel.getModule(CardOwner).getCard(this.reward.id);
    return card ? [card.icon, `kit/card${this.quality}`] : [];
  }

  /** Plays the light that announces one of the best cards. */
  playWaiting(): void {
    sGNode.playAnimation(this.node, 'waiting');
  }

  turn(): void {
    sGNode.playAnimation(this.node, `turn${this.quality}`, () => {
      if (this.reward.type === eRewardType.card2Fragment) sGNode.playAnimation(this.node, 'fragments');
    });
  }
}
