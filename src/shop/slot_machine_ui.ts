/*
 * Runs the turntable from the tap to the prize. `startTurn` draws a prize and gives the light its
 * start and destination, `update` moves the light, and `reward` hands out the prize once the light
 * has landed. `refresh` runs on a timer and also after each change, and derives the button, labels
 * and video offer from the model. `selectIndex` and `turnning` link these steps: the first carries
 * the drawn prize to the landing, the second keeps a new turn from starting meanwhile.
 */
import { sAudioConfig } from '../data/audio_config';
import { sEventConfig } from '../data/event_config';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { eEncourageType } from '../platform/encourage_type';
import { sGAnalytics } from '../platform/ganalytics';
import { PlayDays } from '../platform/owners';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { LocalRewardSlotMachine } from './local_reward_slot_machine';
import { SlotMachineIconUI } from './slot_machine_icon_ui';
import { TurntableLight } from './turntable_light';

/**
 * Time between two calls of `refresh`. The countdown and the remaining turns are read from the
 * model at this pace.
 */
const interval = 0.1;

/** The turntable. The prize is drawn first, and then the light moves to it. */
export class SlotMachineUI extends Component {
  /** Parent of the lights "select_bottom1" and so on. */
  selectRoot!: Node;
  /** Parent of the nodes "goods_bottom1" and so on, which hold the prizes. */
  goodRoot!: Node;
  iconPrefab!: () => Node;
  startButton!: Button;
  /** Blocks touches while the light moves. */
  maskNode!: Node;
  recoverRemainTimesTodayLabel!: Label;
  /** Its parent is visible while turns are left today, but none is stored. */
  recoverRemainTimeLabel!: Label;
  startLabelNode!: Node;
  tomorrowLabelNode!: Node;
  whyNotLabel!: Label;
  notEnoughTimesEncourageIconUI!: EncourageIconUI;
  /** Shown until a prize is won. */
  centerRoot?: Node;
  /** Shows the prize that has been won. */
  getRoot?: Node;

  private readonly offer = new EncourageOffer('turnTable');
  /**
   * Has the same order as `icons` and the prizes of the model, so one index serves for all three.
   */
  private selectNodes: Node[] = [];
  private icons: SlotMachineIconUI[] = [];
  private light!: TurntableLight;
  /** Index of the prize at which the light is. While the light moves, index of the prize at which it will stop. */
  private selectIndex = 0;
  /**
   * True from the start of a turn until the light lands, or until the component is enabled again.
   */
  private turnning = false;

  private get model(): LocalRewardSlotMachine {
    return sGGame.localModel.getModule(LocalRewardSlotMachine);
  }

  override onLoad(): void {
    // Node names count from 1 and indexes from 0, so prize 0 goes into `goods_bottom1` and is lit
    // by `select_bottom1`. Both parents need a child for each prize.
    this.model.slotMachineEntryArray.forEach((prize, i) => {
      const icon = this.iconPrefab();
      this.goodRoot.getChildByName(`goods_bottom${i + 1}`)!.addChild(icon);
      this.icons.push(icon.getComponent(SlotMachineIconUI)!);
      this.icons[i].reset(prize);
      this.selectNodes.push(this.selectRoot.getChildByName(`select_bottom${i + 1}`)!);
    });
    // Needs the number of icons, so it comes after the loop. It must also exist before `onEnable`,
    // which shows the light for the first time.
    this.light = new TurntableLight(this.icons.length);
    // A random place for the light before the first turn. With 8 prizes the index is from 0 to 7.
    this.selectIndex = Math.floor(host.random() * this.icons.length);
    this.startButton.node.on('click', this.tryStartTurn, this);
    this.schedule(this.refresh, interval);
    // What follows is only for development: a tap on the label with the remaining turns adds more
    // of them.
    if (!sClientConfig.config.devMode) return;
    const label = this.recoverRemainTimesTodayLabel.node;
    sGNode.addUniqueComponent(label, Button);
    label.on('click', () => this.model.addRemainTimes(), this);
  }

  /**
   * Also ends a turn that was cut off by closing the dialog. `selectIndex` already holds the drawn
   * prize, so the light appears there, but nothing is given, because the prize is taken only on
   * landing.
   */
  override onEnable(): void {
    this.turnning = false;
    this.maskNode.active = false;
    this.showLight([this.selectIndex]);
    this.markWon();
    this.refresh();
  }

  override update(dt: number): void {
    if (!this.turnning) return;
    const change = this.light.advance(dt);
    // Landing gives the prize and draws nothing more. The sound and the new trail belong to a step
    // to another place.
    if (change === 'landed') this.reward();
    if (change !== 'moved') return;
    sGAudio.playEffect(sAudioConfig.config.slotMachineTurn);
    this.showLight(this.light.trail);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { model } = this;
    const today = model.getRemainTimesToday();
    const stored = model.getRemainTimes();
    // Both counts are needed. With 3 turns left today but 0 stored, the button is disabled and the
    // countdown to the next turn is shown; with 0 left today, the label for tomorrow appears
    // instead.
    const canTurn = today > 0 && stored > 0;
    this.startButton.interactable = canTurn && !this.turnning;
    this.startLabelNode.active = canTurn;
    this.tomorrowLabelNode.active = today <= 0;
    const hasTurns = model.maxTurnTableTimes > 0;
    this.whyNotLabel.text = i18n.t(hasTurns ? 'ui.labelButtonTomorrowCjName' : 'ui.turnTableIsForVip');
    this.recoverRemainTimesTodayLabel.text = String(today);
    this.recoverRemainTimeLabel.node.parent!.active = today > 0 && stored <= 0;
    this.recoverRemainTimeLabel.text = sGTime.toTimeSpanString(model.getRecoverRemainSeconds());
    // Clearing the type when no video is needed makes the offer refresh once when a video is
    // needed again. The check for undefined keeps it from being refreshed at every tick of the
    // timer.
    if (!model.isAd()) {
      this.offer.type = undefined;
      this.notEnoughTimesEncourageIconUI.setEncourageType(eEncourageType.closed);
    } else if (this.offer.type === undefined) this.offer.refresh(this.notEnoughTimesEncourageIconUI);
  }

  private tryStartTurn(): void {
    if (this.model.getRemainTimes() <= 0) {
      // The player gets a message instead of a turn. If the turn costs a video, it starts only
      // when the offer calls back.
      sGViewModel.getModule(VMUI).addMessageTip(i18n.t('slotMachine.timesIsEmpty'));
    } else if (this.model.isAd()) this.offer.run(() => this.startTurn());
    else this.startTurn();
  }

  private startTurn(): void {
    // The callback of a video can come late, so the check is made here and not only through the
    // disabled button.
    if (this.turnning) return;
    sGAnalytics.reportAnalytics(sEventConfig.config.turnTableStart, {
      days: sGGame.localModel.getModule(PlayDays).getPlayDayCountForReport(),
      times: String(this.model.getRemainTimes()),
    });
    // The prize is fixed before the light moves. `start` needs the old index as its beginning, so
    // `selectIndex` is overwritten only afterwards.
    const prize = this.model.randomRewardIndex();
    this.light.start(this.selectIndex, prize);
    this.selectIndex = prize;
    this.turnning = true;
    this.maskNode.active = true;
    this.markWon();
    this.refresh();
  }

  /**
   * `turnning` is reset before `refresh`, or the button would stay disabled. The prize is taken
   * before `refresh` too, so that the labels show the turns that are left, and before the result
   * is opened from the model.
   */
  private reward(): void {
    this.turnning = false;
    this.maskNode.active = false;
    this.markWon(this.selectIndex);
    this.model.takeRewardIndex(this.selectIndex);
    this.refresh();
    sGViewModel.getModule(VMReward).openRewardResult(this.model.getAdReward());
  }

  /**
   * Lights the places of the trail, with the last step the brightest: three steps get opacities of
   * 85, 170 and 255. A single step is fully lit. All lights are switched off first, so that no old
   * trail remains.
   */
  private showLight(trail: number[]): void {
    for (const node of this.selectNodes) node.active = false;
    trail.forEach((step, i) => {
      const node = this.selectNodes[this.light.placeAt(step)];
      node.active = true;
      node.opacity = ((i + 1) / trail.length) * 255;
    });
  }

  /**
   * Without an index no icon matches, so all marks disappear and the hint returns. With an index
   * that prize is marked, and the panel below the wheel, if there is one, shows the same row.
   */
  private markWon(index?: number): void {
    this.icons.forEach((icon, i) => {
      icon.setIsGet(i === index);
    });
    const isWon = index !== undefined;
    if (this.centerRoot) this.centerRoot.active = !isWon;
    if (!this.getRoot) return;
    this.getRoot.active = isWon;
    if (isWon) this.getRoot.getComponentInChildren(SlotMachineIconUI)?.reset(this.model.getEntry(index));
  }
}
