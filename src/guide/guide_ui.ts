import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import { Animation, Button, Label, type RichText } from '../engine/components';
import type { Rect } from '../engine/math';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';
import { type TouchEvent, touchEvent } from '../engine/touch';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { type GuideStepEntry, sGuideMode, stepGoesOn } from './common_guide_config';
import type { GuideSpeakUI } from './guide_speak_ui';
import { findTarget, isAsleep, isReachable, isSeen } from './guide_target';
import { inSky, overTabs, placeSpeech } from './speech_place';

/** Seconds for which something may lie over the framed button, as a dialog that is just leaving. */
const patience = 0.5;
/** From the frame to the middle of the panel with the text: the finger has its place between them. */
const panelGap = 164;
/** The hint below the panel. */
const tapHintRoom = 26;
/** What the panel leaves free at the lower edge of the screen. */
const panelMargin = 220;
/** Room that a finger takes, below its frame and at its right. */
const fingerRoom = { width: 50, height: 100 };
/** Their places among the decorations. */
const fingers = { above: 0, belowRight: 3, below: 4 };

/**
 * Shows one step of a guide above everything else: it frames a node, lets only touches through that the step wants,
 * speaks, and reports when the step is over. It serves the next step as well, and goes when there is none.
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
  /** Everything but that hole. */
  clipClickBG!: Node;
  clipClickDecorateNode!: Node;
  /** Keeps all touches away. */
  noClipClickNode!: Node;
  clickOutAreaTipNode!: Node;
  /** Fingers in eight directions, and the panel with the text. */
  decorateNodeArray: Node[] = [];
  panelNode!: Node;
  /** Says that any touch goes on. */
  tapHintNode!: Node;
  textLabelArray: Label[] = [];
  textRichTextArray: RichText[] = [];
  skipButton!: Button;
  speakUI!: GuideSpeakUI;
  /** Names of what a speech must not hide. */
  inSight: string[] = [];
  /** Where she stands when nothing is in the way. */
  private speechPlace = overTabs;
  /** The writing on the framed button, which may be wider than that. */
  private captions: Node[] = [];

  entry: GuideStepEntry | null = null;
  displayNode: Node | null = null;
  clickNode: Node | null = null;
  /** The frame stands: touches count. */
  animCompleted = false;
  private isLocking = false;
  private _clickOutAreaTimes = 0;
  private _willClose = false;
  /** A finger leaves the framed node right now. What it starts may end this scene before the click is told here. */
  private isLifting = false;
  private coveredTime = 0;
  private onComplete?: (next: number) => void;
  private onSkip?: () => void;
  private onClose?: () => void;

  /** Whether the step ends with a touch on the node itself. */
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
    if (!this._willClose && this.isLost(dt)) this._willClose = true;
    if (this._willClose) sGNode.destoryNode(this.node);
  }

  /** The frames follow what moves. */
  override lateUpdate(): void {
    this.placeFrames();
  }

  /** Goes without the step being over. */
  leave(): void {
    this._willClose = true;
  }

  /** Asks the step's own condition. */
  updateNextStep(): void {
    const { entry } = this;
    if (this._willClose || !entry?.guideStepUpdate || !isChecking(entry.guideMode)) return;
    const next = entry.guideStepUpdate();
    if (next !== stepGoesOn) this.goOn(next);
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
    if (speaks) {
      this.speakUI.show(text, () => this.goOn(entry.clickNextStepID));
      this.speechPlace = sGUI.getTopName() === 'battle' ? inSky : overTabs;
    }
    this.speakUI.node.active = speaks;

    this.captions = displayNode?.getComponent(Button)
      ? displayNode.getComponentsInChildren(Label).map(({ node }) => node)
      : [];
    this.clipDisplayRootNode.active = !!displayNode;
    this.clipDisplayNode.active = !!displayNode;
    this.clipClickRootNode.active = !!clickNode;
    this.clipClickNode.active = !!clickNode;
    for (const decoration of this.decorateNodeArray) decoration.active = false;
    this.placeFrames();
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
    this.placeFrames();
    this.playClip(!!displayNode && !entry.dontPlayClipAnim);
  }

  /** The frame closes in on its node; until it stands, nothing can be touched. */
  private playClip(moves: boolean): void {
    const animation = this.clipDisplayNode.getComponent(Animation);
    this.animCompleted = !moves || !animation;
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

  /** Answers whether the step locks the whole screen. */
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
    this.isLifting = !!this.clickNode?.hits(event.position) && !isAsleep(this.clickNode);
  }

  private lifted(): void {
    this.isLifting = false;
  }

  private touchAnywhere(): void {
    sGAudio.playEffect(sAudioConfig.config.buttonClick);
    this.complete();
  }

  private complete(): void {
    if (this.animCompleted && this.entry) this.goOn(this.entry.clickNextStepID);
  }

  /** Once for each step. */
  private goOn(next: number): void {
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

  /** What the step needs has gone, sleeps, or lies under something else: the player must never be locked in. */
  private isLost(dt: number): boolean {
    const { entry, displayNode, clickNode } = this;
    if (!entry) return false;
    if ([displayNode, clickNode].some((node) => node && !isSeen(node))) return true;
    if (!clickNode || !this.animCompleted || !GuideUI.needsTouch(entry, clickNode)) return false;
    if (isAsleep(clickNode)) return true;
    this.coveredTime = isReachable(clickNode) ? 0 : this.coveredTime + dt;
    return this.coveredTime > patience;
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

  // --- frames -----------------------------------------------------------------------------------------------

  private placeFrames(): void {
    const { displayNode, clickNode, clipDisplayAddSize: more } = this;
    if (this.speakUI.node.active) this.placeSpeech();
    if (displayNode?.isValid) {
      const box = place(this.clipDisplayRootNode, displayNode, ...this.captions);
      for (const node of [this.clipDisplayNode, this.clipDisplayDecorateNode]) {
        node.setSize(box.width + more.width, box.height + more.height);
      }
      // Around the whole screen a ring would only show its edges.
      this.clipDisplayDecorateNode.active = box.height < screen.visibleSize.height * 0.9;
    }
    if (clickNode?.isValid) {
      const { width, height } = place(this.clipClickRootNode, clickNode);
      for (const node of [this.clipClickNode, this.clipClickDecorateNode]) node.setSize(width, height);
    }
    if (this.entry?.showNodeIndexArray.includes(0)) this.pointFinger();
    if (this.panelNode.active) this.placePanel();
  }

  /** What must be seen may still be on its way when she begins. */
  private placeSpeech(): void {
    const { speakUI, inSight } = this;
    const seen = inSight.flatMap((name) => findTarget(name) ?? []);
    const boxes = seen.map((node) => sGNode.getBoundingBoxToWorldSelf(node));
    speakUI.standAt(placeSpeech(speakUI.height, screen.visibleSize, this.speechPlace, boxes));
  }

  /** A finger comes from below, as the player's own does; at the lower edge of the screen from above. */
  private pointFinger(): void {
    const chosen = this.chooseFinger();
    for (const index of Object.values(fingers)) this.decorateNodeArray[index].active = index === chosen;
  }

  private chooseFinger(): number {
    const { clipClickRootNode: middle, clipClickNode: frame } = this;
    const { width, height } = screen.visibleSize;
    const bottom = middle.y - frame.height / 2;
    // What a button is called may stand below it.
    const hasNameBelow = this.captions.some(
      (node) => isSeen(node) && this.node.toLocal(node.toWorld(node.contentRect)).y < bottom - 8,
    );
    if (hasNameBelow || height / 2 + bottom < fingerRoom.height) return fingers.above;
    const isAtSide = width / 2 - middle.x - frame.width / 2 < fingerRoom.width;
    return isAtSide ? fingers.below : fingers.belowRight;
  }

  /** Below the frame, or above it where there is no room; without a frame over the tabs. */
  private placePanel(): void {
    const { panelNode, clipDisplayNode, clipDisplayRootNode } = this;
    const lowest = panelMargin - screen.visibleSize.height / 2;
    if (!this.displayNode) {
      panelNode.y = lowest;
      return;
    }
    const middle = clipDisplayRootNode.y;
    const away = clipDisplayNode.height / 2 + panelGap;
    panelNode.y = middle - away > lowest ? middle - away : middle + away + tapHintRoom;
  }
}

function isChecking(mode: sGuideMode): boolean {
  return mode === sGuideMode.checkNextWithoutLockScreen || mode === sGuideMode.checkNextWithLockScreen;
}

/** Puts a frame's root onto the middle of a node with its captions, and answers their rectangle in the world. */
function place(root: Node, target: Node, ...captions: Node[]): Rect {
  const boxes = [target, ...captions.filter(isSeen)].map((node) => sGNode.getBoundingBoxToWorldSelf(node));
  const x = Math.min(...boxes.map((box) => box.x));
  const y = Math.min(...boxes.map((box) => box.y));
  const width = Math.max(...boxes.map((box) => box.x + box.width)) - x;
  const height = Math.max(...boxes.map((box) => box.y + box.height)) - y;
  const middle = root.parent!.toLocal({ x: x + width / 2, y: y + height / 2 });
  root.setPosition(middle.x, middle.y);
  return { x, y, width, height };
}
