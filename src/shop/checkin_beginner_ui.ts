import { sAudioConfig } from '../data/audio_config';
import { sCheckinBeginnerConfig } from '../data/checkin_beginner_config';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import type { CheckInResult } from './check_in_days';
import { CheckinBeginnerDayIconUI } from './checkin_beginner_day_icon_ui';
import { eLocalCheckinError, LocalCheckinBeginner } from './local_checkin_beginner';
import { showNextPage } from './next_page';

/** The dialog of the check-in for new players. A tap on a day shows its reward. The player can take today's reward. */
export class CheckinBeginnerUI extends Component {
  /** The buttons of the days, from day 1. */
  nodeIcon: Node[] = [];
  /** The frame around the selected day. */
  nodeSelect!: Node;
  /** One entry for each day, from day 1. Only special days have a page. */
  nodeNearestRewardAd: (Node | undefined)[] = [];
  /** Both say that the selected day was checked in. Today has its own text. */
  nodeCheckedIn!: Node;
  nodeCheckedInToday!: Node;
  /** Backgrounds for a selected day that is over, that is today, and that is still to come. */
  nodePast!: Node;
  nodeToday!: Node;
  nodeFuture!: Node;
  labelDay!: Label;
  spriteRewardIcon!: Sprite;
  labelReward!: Label;
  buttonConfirm!: Button;
  labelConfirm!: Label;
  /** Gives today's reward twice, for a video. */
  buttonADConfirm!: Button;
  encourageIconUI!: EncourageIconUI;
  /** Gives a reward that was already taken a second time, for a video. */
  buttonADPatchDouble!: Button;
  patchEncourageIconUI!: EncourageIconUI;
  labelTip!: Label;
  buttonClose!: Button;

  private readonly double = new EncourageOffer('checkinDouble');
  private readonly patchDouble = new EncourageOffer('patchDoubleCheckInReward');
  private selectedDay?: number;

  private get model(): LocalCheckinBeginner {
    return sGGame.localModel.getModule(LocalCheckinBeginner);
  }

  override onLoad(): void {
    const { model } = this;
    const on = (button: Button, act: () => void) => button.node.on('click', act, this);
    on(this.buttonConfirm, () => this.take(model.checkIn(false)));
    on(this.buttonADConfirm, () => this.double.run(() => this.take(model.checkIn(true))));
    on(this.buttonADPatchDouble, () => {
      // Midnight may select another day while the video plays.
      const day = this.selectedDay!;
      this.patchDouble.run(() => this.take(model.patchDoubleReward(day)));
    });
    on(this.buttonClose, () => this.close());
    this.nodeIcon.forEach((icon, i) => {
      sGNode.addUniqueComponent(icon, CheckinBeginnerDayIconUI).init(i + 1, (day) => this.select(day));
    });
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.double.refresh(this.encourageIconUI);
    this.patchDouble.refresh(this.patchEncourageIconUI);
    this.showToday();
    sGGame.on(sGLocalModelEvent.dailyClear, this.showToday, this);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private showToday(): void {
    const today = this.model.getCurrentDay();
    this.selectedDay = undefined;
    // After the last day of the series, the last day stays selected.
    this.select(Math.min(today, this.nodeIcon.length));
    showNextPage(this.nodeNearestRewardAd, today);
    const isOpen = this.model.checkTodayChecked() === eLocalCheckinError.ok;
    this.labelTip.text = i18n.t(isOpen ? 'checkin.notCheckinToday' : 'checkin.checkedinToday');
  }

  private select(day: number): void {
    if (day === this.selectedDay) return;
    this.selectedDay = day;
    this.showButtons(day);
    const today = this.model.getCurrentDay();
    this.nodePast.active = day < today;
    this.nodeToday.active = day === today;
    this.nodeFuture.active = day > today;
    const icon = this.nodeIcon[day - 1];
    this.nodeSelect.active = !!icon;
    if (icon) this.nodeSelect.setPosition(...placeOf(icon, this.nodeSelect.parent!));
    this.labelDay.text = i18n.t('checkin.currentDayReward', { value: day });
    const row = sCheckinBeginnerConfig.getEntry(day);
    if (!row) return;
    const { count = 0 } = RewardList.createFromString(row.reward).getReward(0) ?? {};
    this.labelReward.text = i18n.t(row.name, { value: count });
    sGNode.setSprite(this.spriteRewardIcon, row.icon, this);
  }

  private showButtons(day: number): void {
    const { model } = this;
    const isChecked = model.isChecked(day);
    const canCheckIn = day === model.getCurrentDay() && model.checkTodayChecked() === eLocalCheckinError.ok;
    for (const button of [this.buttonConfirm, this.buttonADConfirm]) {
      button.node.active = !isChecked;
      button.interactable = canCheckIn;
    }
    this.buttonADPatchDouble.node.active = isChecked;
    this.buttonADPatchDouble.interactable = model.checkPatchDoubleReward(day) === eLocalCheckinError.ok;
    this.labelConfirm.text = i18n.t(isChecked ? 'checkin.alreadyCheckedin' : 'checkin.checkin');
    const isToday = day === model.getCurrentDay();
    this.nodeCheckedIn.active = isChecked && !isToday;
    this.nodeCheckedInToday.active = isChecked && isToday;
  }

  private take({ rewardResult }: CheckInResult): void {
    if (!rewardResult) return;
    sGViewModel.getModule(VMReward).openRewardResult(rewardResult.rewardList, () => this.close());
  }

  private close(): void {
    sGNode.destoryNode(this.node);
  }
}

function placeOf(node: Node, parent: Node): [x: number, y: number] {
  const { x, y } = parent.toLocal(node.toWorld());
  return [x, y];
}
