import { CardOwner, type OwnedCard } from '../army/owners';
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { showCardQuality } from './card_look';
import type { Reward } from './reward';
import { setPicture } from './reward_faces';
import { eRewardType } from './reward_type';

/** One of ten cards; one that the player had already turns into fragments before his eyes. */
export class RewardCard10IconUI extends Component {
  cardRoot!: Node;
  card2FragmentRoot?: Node;
  private reward!: Reward;

  init(reward: Reward): void {
    this.reward = reward;
  }

  override onEnable(): void {
    if (this.card2FragmentRoot) this.card2FragmentRoot.scale = 0;
    const { type, id, count } = this.reward;
    const card = sGGame.localModel.getModule(CardOwner)?.getCard(id);
    if (!card || (type !== eRewardType.card && type !== eRewardType.card2Fragment)) return;
    this.show(this.cardRoot, card);
    if (type === eRewardType.card || !this.card2FragmentRoot) return;
    this.show(this.card2FragmentRoot, card);
    sGNode.setLabel(this.card2FragmentRoot, `x${count}`, 'Label_number');
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  playAnimation(done: () => void): void {
    if (this.reward.type === eRewardType.card2Fragment) {
      sGNode.playAnimation(this.node, 'get10_goods_icon_anim', done);
    } else done();
  }

  private show(root: Node, card: OwnedCard): void {
    setPicture(root, 'icon2', card.bigIcon, this);
    sGNode.setLabel(root, i18n.t(card.entry.name), 'Label_name');
    for (const name of ['light_root', 'quality_root']) {
      showCardQuality(root.getChildByName(name), card.entry.quality);
    }
  }
}
