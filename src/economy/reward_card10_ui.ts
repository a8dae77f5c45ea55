import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Node } from '../engine/node';
import { whenFetched } from '../ui/fetch_pictures';
import { sGNode } from '../ui/g_node';
import { RewardCard10IconUI } from './reward_card10_icon_ui';
import { RewardDialog } from './reward_dialog';
import type { RewardList } from './reward_list';

/** Dialog that shows ten cards at once. */
export class RewardCard10UI extends RewardDialog {
  cardIconPrefab!: () => Node;
  /** Contains the slots "icon_root1" to "icon_root10". */
  cardIconRoot!: Node;
  closeButton!: Button;
  /** Deals the cards. */
  anim!: Animation;

  private list!: RewardList;
  private cells: RewardCard10IconUI[] = [];
  /** The cards that haven't turned yet, in the order in which they turn. */
  private faceDown: RewardCard10IconUI[] = [];
  /** True when the pictures of all cards are loaded. No card turns before that. */
  private isReady = false;
  private isSkipped = false;
  /** True when all cards are face up. */
  isTurned = false;

  init(list: RewardList, closed?: () => void): void {
    this.list = list;
    this.closed = closed;
  }

  override onLoad(): void {
    this.closeButton.node.on('click', this.onClickClose, this);
  }

  override onEnable(): void {
    this.fill();
    this.isReady = this.isSkipped = this.isTurned = false;
    let isDealt = false;
    const begin = (): void => {
      if (this.isSkipped) this.onSkipAnimation();
      else if (isDealt) this.turnNext();
    };
    sGNode.playAnimation(this.anim.node, 0, () => {
      isDealt = true;
      if (this.isReady) begin();
    });
    whenFetched(
      this.cells.flatMap((cell) => cell.pictures),
      () => {
        if (!this.isValid) return;
        this.isReady = true;
        begin();
      },
    );
  }

  /** Turns all remaining cards at once, as soon as their pictures are loaded. */
  onSkipAnimation(): void {
    if (this.isTurned) return;
    this.isSkipped = true;
    if (!this.isReady) return;
    this.unscheduleAllCallbacks();
    const dealing = this.anim.current;
    if (dealing) dealing.time = dealing.duration;
    for (const cell of this.faceDown.splice(0)) cell.turn();
    this.isTurned = true;
  }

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
    this.faceDown = [...this.cells].sort((a, b) => a.quality - b.quality);
  }

  /** Turns the cards from the lowest to the highest quality. The best ones wait a moment. */
  private turnNext(): void {
    const cell = this.faceDown.shift();
    if (!cell) {
      this.isTurned = true;
      return;
    }
    if (cell.quality < 5) {
      cell.turn();
      this.scheduleOnce(() => this.turnNext(), cell.quality === 4 ? 0.2 : 0.13);
      return;
    }
    cell.playWaiting();
    this.scheduleOnce(() => {
      cell.turn();
      this.scheduleOnce(() => this.turnNext(), 0.3);
    }, 0.5);
  }
}
