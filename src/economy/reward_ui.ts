import { CardOwner, type OwnedCard } from '../army/owners';
import { sAudioConfig } from '../data/audio_config';
import { sSoldierEquipConfig } from '../data/soldier_equip_config';
import { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { type EncourageEntry, GuideState } from '../platform/owners';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { playCardFlip } from './card_flip';
import { RewardRun } from './owners';
import { Reward } from './reward';
import { RewardOfferDialog } from './reward_dialog';
import { showCardFace, showFragments } from './reward_faces';
import { getCount, getName } from './reward_look';
import { eRewardType } from './reward_type';

/** Types that can have their own child below `currencyIconRoot`. It has the name of the type. */
const typesWithPart = [
  eRewardType.buildingUpgradePoint,
  eRewardType.cardUpgradePoint,
  eRewardType.pullCardPoint,
  eRewardType.cardFragment,
  eRewardType.card,
  eRewardType.card2Fragment,
  eRewardType.randomCard,
  eRewardType.questToken,
  eRewardType.equipFragment,
  eRewardType.talentPoint,
];

const cardTypes = [eRewardType.card, eRewardType.card2Fragment, eRewardType.cardFragment];

const cardClip = 'function_gold_hand_open_animation_bottom_anim';
const fragmentClip = 'card_exchange_sp_anim';

/** Dialog that reveals a card, or fragments of a card or of equipment. */
export class RewardUI extends RewardOfferDialog {
  /** Contains the parts that show the reward. */
  currencyIconRoot!: Node;
  /** Only the count, for a reward that has no picture in this dialog. */
  rewardLabel?: Label;
  closeButton?: Button;
  /** Shows the back of the card and turns it over. Undefined if the dialog shows the front immediately. */
  cardFlipSpine?: Figure;

  /** The animation that a tap can skip. Undefined before the reveal. */
  private skippable?: Animation | null;
  /** Ends the turning early. Undefined while no card turns. */
  private endFlip?: () => void;

  /** True when the reward is visible. */
  get isTurned(): boolean {
    return !this.endFlip;
  }

  init(reward: Reward, closed?: () => void, encourageEntry?: EncourageEntry): void {
    this.reward = reward;
    this.closed = closed;
    this.offer.entry = encourageEntry;
  }

  override onEnable(): void {
    super.onEnable();
    if (this.cardFlipSpine) this.cardFlipSpine.node.active = false;
    if (this.closeButton) this.closeButton.node.active = true;
    this.showParts();
    this.showReward();
  }

  onSkipAnimation(): void {
    if (this.endFlip) {
      this.endFlip();
      return;
    }
    const state = this.skippable?.current;
    if (state) state.time = state.duration;
  }

  private showParts(): void {
    for (const name of ['card_bottom_root', 'sp_root']) {
      const part = this.currencyIconRoot.getChildByName(name);
      if (part) part.active = false;
    }
    for (const type of typesWithPart) {
      const part = this.currencyIconRoot.getChildByName(eRewardType[type]);
      if (!part) continue;
      part.active = type === this.reward.type;
      if (part.active) sGNode.playAnimation(part);
    }
  }

  private showReward(): void {
    const { type, id, count } = this.reward;
    const card = cardTypes.includes(type) && sGGame.localModel.findModule(CardOwner)?.getCard(id);
    if (card) this.showCard(card);
    else if (type === eRewardType.equipFragment) this.showEquipFragments(id, count);
    if (!this.rewardLabel) return;
    // Cards and equipment show the count in their own part.
    const isBare = !card && type !== eRewardType.equipFragment;
    this.rewardLabel.node.active = isBare;
    this.rewardLabel.text = isBare ? getCount(type, count) || `x${count}` : '';
  }

  private showCard(card: OwnedCard): void {
    const { type, id, count } = this.reward;
    const face = this.currencyIconRoot.getChildByName('card_bottom_root');
    if (face) {
      face.active = true;
      showCardFace(face, card, this);
    }
    if (type === eRewardType.card) {
      this.flipAndReveal(cardClip, card);
      return;
    }
    const fragments = this.currencyIconRoot.getChildByName('sp_root');
    if (fragments) {
      fragments.active = true;
      showFragments(fragments, card, card.entry.quality, this);
      sGNode.setLabel(fragments, getName(type, id), 'icon_root/label_name');
      sGNode.setLabel(fragments, `x${count}`, 'icon_root/label_number');
    }
    if (type === eRewardType.cardFragment) this.reveal(fragmentClip);
    else this.flipAndReveal(fragmentClip, card);
  }

  private showEquipFragments(id: number, count: number): void {
    const root = this.currencyIconRoot.getChildByName('equipFragment');
    if (root) {
      const { icon = '' } = sSoldierEquipConfig.getEntry(id) ?? {};
      // Equipment has no quality, so it gets the frame and the light of the best cards.
      showFragments(root, { icon, bigIcon: icon }, 5, this);
      sGNode.setLabel(root, getName(eRewardType.equipFragment, id), 'icon_root/label_name');
      sGNode.setLabel(root, `x${count}`, 'label_number');
    }
    this.reveal(fragmentClip);
  }

  /** Turns the card over and then plays `clip`. Cards of quality 4 and 5 have additional effects. */
  private flipAndReveal(clip: string, card: OwnedCard): void {
    const { quality } = card.entry;
    const root = this.currencyIconRoot;
    const reveal = () => {
      root.active = true;
      this.endFlip = undefined;
      this.reveal(clip);
      const joy = root.getChildByName('joy');
      if (joy && quality > 3) sGNode.playAnimation(joy, `joy${quality}`);
    };
    if (!this.cardFlipSpine) {
      reveal();
      return;
    }
    root.active = false;
    const isLesson = sGViewModel.findModule(GuideState)?.isGuideOpened();
    const showSurroundings = (shown: boolean) => {
      // The title appears together with the reward.
      sGNode.setActive(this.node, shown, 'root/ribbon');
      // A lesson waits for the visible card. It would never end if the player closed the dialog before that.
      if (isLesson && this.closeButton) this.closeButton.node.active = shown;
    };
    showSurroundings(false);
    this.endFlip = playCardFlip(this.cardFlipSpine, card, this, () => {
      showSurroundings(true);
      reveal();
    });
  }

  private reveal(clip: string): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.skippable = this.currencyIconRoot.getComponent(Animation);
    sGNode.playAnimation(this.currencyIconRoot, clip);
  }

  protected override takeMore(): void {
    const { type, id, count } = this.reward;
    const given = this.takeAgain(1).rewardList.getReward(0);
    if (type === eRewardType.card || type === eRewardType.card2Fragment) {
      // The additional card gets its own dialog.
      const shown = sGViewModel.getModule(RewardRun).currentRewardList;
      if (given) shown?.addUnqniue(given.type, given.id, given.count);
      this.onClickClose();
      return;
    }
    this.reward = new Reward(type, id, count * 2);
    this.showReward();
  }
}
