import { CardOwner } from '../army/owners';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import type { CardPicture } from './card_picture';
import type { Reward } from './reward';
import { eRewardType } from './reward_type';

/** One of ten cards, face down at first; one that the player had already turns into fragments before his eyes. */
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

  /** What its face needs. */
  get pictures(): string[] {
    const card = sGGame.localModel.getModule(CardOwner).getCard(this.reward.id);
    return card ? [card.icon, `kit/card${this.quality}`] : [];
  }

  /** Shines before it turns, if it is worth it. */
  playWaiting(): void {
    sGNode.playAnimation(this.node, 'waiting');
  }

  turn(): void {
    sGNode.playAnimation(this.node, `turn${this.quality}`, () => {
      if (this.reward.type === eRewardType.card2Fragment) sGNode.playAnimation(this.node, 'fragments');
    });
  }
}
