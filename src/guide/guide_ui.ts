import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { Animation, Button, type Label, type RichText } from '../engine/components';
import type { Node } from '../engine/node';
import { type TouchEvent, touchEvent } from '../engine/touch';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { type GuideStepEntry, sGuideMode, stepGoesOn } from './common_guide_config';
import type { GuideSpeakUI } from './guide_speak_ui';
import { isDisabled, isReachable, isSeen } from './guide_target';
import { StepPlaces } from './step_places';

/** Seconds that another node may cover the framed button, for example a dialog that is closing. */
const maxCoveredTime = 0.5;

/**
 * The overlay that shows a step of a guide: it frames a node, blocks touches outside of it, shows the text, and reports
 * when the step is over. The next step uses the same overlay if it can start immediately. Otherwise the overlay closes.
 */
export class GuideUI extends Component {
  clipDisplayRootNode!: Node;
  /** The hole through which the framed node is seen. */
  clipDisplayNode!: Node;
  clipDisplayDecorateNode!: Node;
  clipDisplayAddSize = { width: 0, height: 0 };
  clipClickRootNode!: Node;
  /** The hole for touches. */
  clipClickNode!: Node;
  /** Receives the touches outside that hole. */
  clipClickBG!: Node;
  clipClickDecorateNode!: Node;
  /** Receives all touches while the screen is locked. */
  noClipClickNode!: Node;
  clickOutAreaTipNode!: Node;
  /** Fingers in eight directions, and the panel with the text. */
  decorateNodeArray: Node[] = [];
  panelNode!: Node;
  /** The hint that the player can touch anywhere. */
  tapHintNode!: Node;
  textLabelArray: Label[] = [];
  textRichTextArray: RichText[] = [];
  skipButton!: Button;
  speakUI!: GuideSpeakUI;
  /** Registered names of the nodes that the speech panel must not cover. */
  inSight: string[] = [];

  entry: GuideStepEntry | null = null;
  displayNode: Node | null = null;
  clickNode: Node | null = null;
  /** False during the animation of the frame. Touches have no effect while it plays. */
  animCompleted = false;
  private readonly places = new StepPlaces(this);
  private isLocking = false;
  private _clickOutAreaTimes = 0;
  private _willClose = false;
  /**
   * True while a touch on the framed button ends. Its click may close this scene before the overlay receives it. Then
   * `onDisable` completes the step.
   */
  private isLifting = false;
  private coveredTime = 0;
  private onComplete?: (next: number) => void;
  private onSkip?: () => void;
  private onClose?: () => void;

  /** True if the player must touch the node to end the step. */
  static needsTouch(step: GuideStepEntry, node: Node): boolean {
    if (step.guideMode === sGuideMode.clickClipNodeNext) return true;
    return step.guideMode === sGuideMode.checkNextWithoutLockScreen && !!node.getComponent(Button);
  }

  init(
    entry: GuideStepEntry,
    displayNode: Node | null,
    clickNode: Node | null,
    onComplete: (next: number) => void,
    onSkip: () => void,
    onClose: () => void,
  ): void {
    if (this.enabledInHierarchy) this.cleanUp();
    this.entry = entry;
    this.displayNode = displayNode ?? clickNode;
    this.clickNode = clickNode;
    this.onComplete = onComplete;
    this.onSkip = onSkip;
    this.onClose = onClose;
    if (this.enabledInHierarchy) this.show();
  }

  override onLoad(): void {
    this.skipButton.node.on('click', this.skip, this);
    this.skipButton.node.active = false;
  }

  override onEnable(): void {
    sGNode.updateWidgetImmediately(this.node);
    if (this.entry) this.show();
  }

  override onDisable(): void {
    const wasTouched = this.isLifting;
    this.cleanUp();
    sGNode.targetOff(this);
    if (wasTouched) this.complete();
    this.onClose?.();
  }

  override update(dt: number): void {
    this.updateNextStep();
    if (!this._willClose && this.isStuck(dt)) this._willClose = true;
    if (this._willClose) sGNode.destoryNode(this.node);
  }

  override lateUpdate(): void {
    this.places.update();
  }

  /** Closes the overlay without completing the step. */
  leave(): void {
    this._willClose = true;
  }

  /** Completes the step if its `guideStepUpdate` says so. */
  updateNextStep(): void {
    const { entry } = this;
    if (this._willClose || !entry?.guideStepUpdate || !isChecking(entry.guideMode)) return;
    const next = entry.guideStepUpdate();
    if (next !== stepGoesOn) this.endStep(next);
  }

  // --- a step -----------------------------------------------------------------------------------------------

  private show(): void {
    const { entry, displayNode, clickNode } = this;
    if (!entry) return;
    this._willClose = false;
    this._clickOutAreaTimes = 0;
    this.coveredTime = 0;
    this.skipButton.node.active = false;
    this.isLocking = this.listen(entry);
    const speaks = entry.guideMode === sGuideMode.clickSpeakNext;
    const text = i18n.t(entry.text);
    if (speaks) this.speakUI.show(text, () => this.endStep(entry.clickNextStepID));
    this.speakUI.node.active = speaks;

    this.places.begin();
    this.clipDisplayRootNode.active = !!displayNode;
    this.clipDisplayNode.active = !!displayNode;
    this.clipClickRootNode.active = !!clickNode;
    this.clipClickNode.active = !!clickNode;
    for (const decoration of this.decorateNodeArray) decoration.active = false;
    this.places.update();
    for (const index of entry.showNodeIndexArray) {
      const decoration = this.decorateNodeArray[index];
      if (!decoration) continue;
      decoration.active = true;
      sGNode.playAnimation(decoration);
    }
    this.clickOutAreaTipNode.active = false;
    this.tapHintNode.active = entry.guideMode === sGuideMode.clickLockScreenNext;
    for (const label of [...this.textLabelArray, ...this.textRichTextArray]) {
      if (label.node.active) label.text = text;
    }
    this.clipClickDecorateNode.active = clickNode !== displayNode;
    this.places.update();
    this.playClip(!!displayNode && !entry.dontPlayClipAnim);
  }

  /** Nothing can be touched until the animation of the frame has finished. */
  private playClip(isAnimated: boolean): void {
    const animation = this.clipDisplayNode.getComponent(Animation);
    this.animCompleted = !isAnimated || !animation;
    this.noClipClickNode.active = this.isLocking || !this.animCompleted;
    if (this.animCompleted) return;
    this.clipDisplayNode.once('finished', this.clipPlayed, this);
    for (const node of [this.clipDisplayNode, this.clipDisplayDecorateNode, this.clipClickDecorateNode]) {
      node.getComponent(Animation)?.play();
    }
  }

  private clipPlayed(): void {
    this.animCompleted = true;
    this.noClipClickNode.active = this.isLocking;
  }

  /** Adds the touch listeners. Returns true if the step locks the whole screen. */
  private listen({ guideMode, guideStepUpdate }: GuideStepEntry): boolean {
    const { clickNode, clipClickBG: outside, noClipClickNode: lockScreen } = this;
    const mode = sGuideMode[guideMode];
    if (isChecking(guideMode) && !guideStepUpdate) {
      sGLog.error(`guide mode ${mode} updateNextStep is nil`);
    }
    switch (guideMode) {
      case sGuideMode.clickClipNodeNext:
        if (!clickNode) {
          sGLog.error(`guide mode ${mode} nodeName is nil`);
          lockScreen.on(touchEvent.start, this.touchAnywhere, this);
          return true;
        }
        this.listenTo(clickNode);
        outside.on(touchEvent.start, this.touchOutside, this);
        return false;
      case sGuideMode.clickLockScreenNext:
        lockScreen.on(touchEvent.start, this.touchAnywhere, this);
        if (clickNode) outside.on(touchEvent.start, this.touchAnywhere, this);
        return true;
      case sGuideMode.checkNextWithoutLockScreen:
        if (clickNode) outside.on(touchEvent.start, this.touchOutside, this);
        return false;
      default:
        return true;
    }
  }

  private listenTo(node: Node): void {
    if (!node.getComponent(Button)) {
      node.on(touchEvent.start, this.complete, this);
      return;
    }
    node.on('click', this.complete, this);
    node.on(`capture-${touchEvent.end}`, this.lift, this);
    node.on(touchEvent.end, this.lifted, this);
  }

  private lift(event: TouchEvent): void {
    this.isLifting = !!this.clickNode?.hits(event.position) && !isDisabled(this.clickNode);
  }

  private lifted(): void {
    this.isLifting = false;
  }

  private touchAnywhere(): void {
    sGAudio.playEffect(sAudioConfig.config.buttonClick);
    this.complete();
  }

  private complete(): void {
    if (this.animCompleted && this.entry) this.endStep(this.entry.clickNextStepID);
  }

  /** Reports the end of the step. Does nothing if that has already happened. */
  private endStep(next: number): void {
    if (this._willClose) return;
    this._willClose = true;
    this.isLifting = false;
    this.onComplete?.(next);
  }

  private touchOutside(): void {
    sGLog.log('请点击区域内');
    const tip = this.clickOutAreaTipNode;
    if (!tip.active) {
      tip.active = true;
      sGNode.playAnimation(tip, 0, () => {
        tip.active = false;
      });
    }
    this._clickOutAreaTimes++;
    if (this._clickOutAreaTimes > 1 && sClientConfig.config.devMode) this.skipButton.node.active = true;
  }

  private skip(): void {
    this._willClose = true;
    this.onSkip?.();
  }

  /** True if a node of the step is hidden, disabled or covered, so that the player can't complete the step. */
  private isStuck(dt: number): boolean {
    const { entry, displayNode, clickNode } = this;
    if (!entry) return false;
    if ([displayNode, clickNode].some((node) => node && !isSeen(node))) return true;
    if (!clickNode || !this.animCompleted || !GuideUI.needsTouch(entry, clickNode)) return false;
    if (isDisabled(clickNode)) return true;
    this.coveredTime = isReachable(clickNode) ? 0 : this.coveredTime + dt;
    return this.coveredTime > maxCoveredTime;
  }

  private cleanUp(): void {
    for (const node of [
      this.clipDisplayRootNode,
      this.clipDisplayNode,
      this.clipClickRootNode,
      this.clipClickNode,
    ]) {
      node.active = false;
    }
    this.isLifting = false;
    for (const node of [this.clickNode, this.clipClickBG, this.noClipClickNode, this.clipDisplayNode]) {
      node?.targetOff(this);
    }
  }
}

function isChecking(mode: sGuideMode): boolean {
  return mode === sGuideMode.checkNextWithoutLockScreen || mode === sGuideMode.checkNextWithLockScreen;
}
