import { sAudioConfig } from '../data/audio_config';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { playCardFlip } from './card_flip';
import { RewardCard10IconUI } from './reward_card10_icon_ui';
import { RewardDialog } from './reward_dialog';
import type { RewardList } from './reward_list';

/** Shows ten cards at once. */
export class RewardCard10UI extends RewardDialog {
  /** The cell that is made for each card. */
  cardIconPrefab!: () => Node;
  /** Holds the places "icon_root1" to "icon_root10". */
  cardIconRoot!: Node;
  closeButton!: Button;
  anim?: Animation;
  cardFlipSpine?: Figure;

  private list!: RewardList;
  private cells: RewardCard10IconUI[] = [];

  init(list: RewardList, closed?: () => void): void {
    this.list = list;
    this.closed = closed;
  }

  override onLoad(): void {
    this.closeButton.node.on('click', this.onClickClose, this);
  }

  override onEnable(): void {
    this.fill();
    if (!this.cardFlipSpine) {
      this.reveal();
      return;
    }
    const revealed = this.anim?.node;
    if (revealed) revealed.active = false;
    playCardFlip(
      this.cardFlipSpine,
      this,
      () => {
        if (revealed) revealed.active = true;
      },
      () => this.reveal(),
    );
  }

  /** Every card has come to rest. */
  onAnimtionFinish(): void {}

  private fill(): void {
    for (const cell of this.cells) cell.node.destroy();
    this.cells = [];
    for (const [index, reward] of this.list.getArray().entries()) {
      const place = this.cardIconRoot.getChildByName(`icon_root${index + 1}`);
      if (!place) break;
      const node = this.cardIconPrefab();
      const cell = node.getComponent(RewardCard10IconUI)!;
      cell.init(reward);
      place.addChild(node);
      this.cells.push(cell);
    }
  }

  private reveal(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    if (this.anim) sGNode.playAnimation(this.anim.node, 0, () => this.showFragments());
    else this.onAnimtionFinish();
  }

  private showFragments(): void {
    let finished = 0;
    for (const cell of this.cells) {
      cell.playAnimation(() => {
        finished++;
        if (finished === this.cells.length) this.onAnimtionFinish();
      });
    }
  }
}
