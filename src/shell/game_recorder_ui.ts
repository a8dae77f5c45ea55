/*
 * Switches between an idle and a recording state that is read from sThirdPlatformUtil, not stored
 * here. The buttons only request a start or stop; `refresh` changes the view when the director
 * reports the event, and `update` counts down the time.
 */
import { sConstConfig } from '../data/const_config';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { director } from '../engine/director';
import { sGTime } from '../framework/g_time';
import { gameRecordEvent } from '../platform/game_record_event';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';

/** Starts and stops a recording of the screen, and shows the remaining time. */
export class GameRecorderUI extends Component {
  buttonStart!: Button;
  buttonStop!: Button;
  labelRemainTime!: Label;
  labelStatus!: Label;
  animRecording!: Animation;
  /**
   * The value last written to the label, in seconds, so that the text is set only when it changes.
   */
  private remainSeconds = 0;

  override onLoad(): void {
    const { maxGameRecordDuration } = sConstConfig.config;
    this.buttonStart.node.on('click', () => sThirdPlatformUtil.startGameRecord(maxGameRecordDuration), this);
    this.buttonStop.node.on('click', () => sThirdPlatformUtil.stopGameRecord(), this);
  }

  override onEnable(): void {
    // Catches up with a recording that started or stopped while this view was disabled and had no
    // listeners.
    this.refresh();
    director.on(gameRecordEvent.start, this.refresh, this);
    director.on(gameRecordEvent.stop, this.refresh, this);
  }

  override onDisable(): void {
    director.targetOff(this);
  }

  override update(): void {
    // The recorder counts milliseconds, the limit is in seconds. With a limit of 60, 12,900 ms
    // give 12 recorded and 48 remaining; past the limit it stays at 0.
    const recorded = Math.floor(sThirdPlatformUtil.getGameRecorderTime() / 1000);
    const remain = Math.max(0, sConstConfig.config.maxGameRecordDuration - recorded);
    if (remain === this.remainSeconds) return;
    this.remainSeconds = remain;
    this.labelRemainTime.text = sGTime.toTimeSpanString(remain);
  }

  private refresh(): void {
    const recording = sThirdPlatformUtil.isGameRecording();
    this.buttonStart.node.active = !recording;
    this.buttonStop.node.active = recording;
    this.labelRemainTime.node.active = recording;
    this.labelStatus.node.active = !recording;
    this.labelStatus.text = i18n.t(
      recording ? 'gameRecorder.labelStopRecord' : 'gameRecorder.labelStartRecord',
    );
    if (!recording) return;
    const { node } = this.animRecording;
    // The second animation starts only when the first has finished.
    sGNode.playAnimation(node, 'game_recorder_anim1', () =>
      sGNode.playAnimation(node, 'game_recorder_anim2'),
    );
  }
}
