import { ScrollView } from '../engine/components';
import { PageView } from '../engine/components/page_view';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { touches } from '../engine/touch';
import { sGGame } from '../framework/g_game';
import { sGGameEvent } from '../framework/g_game_event';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';
import { GuideState } from '../platform/owners';
import {
  fetchFigures,
  fetchLayouts,
  picturesOfFigures,
  picturesSeenIn,
  whenFetched,
} from '../ui/fetch_pictures';
import { sGUI } from '../ui/g_ui';
import { isFighting } from './battle_state';
import {
  type GuideEntry,
  type GuideStepEntry,
  sGuideConfig,
  sGuideMode,
  stepGoesOn,
} from './common_guide_config';
import { eGuideEnd, sGuideEventType } from './guide_event';
import { guideFigure } from './guide_speak';
import { findTarget, isAsleep, isReachable } from './guide_target';
import { GuideUI } from './guide_ui';
import { LocalGuide } from './local_guide';

const overlayPath = 'prefabs/ui/guide_ui';
const victory = 'settlement_win.settlement_win';

/**
 * Runs the tutorial. Guides whose condition holds wait in a line; the first one opens its steps one after another as
 * soon as the nodes are there to which they point. A step whose nodes go away waits for them again.
 */
export class VMGuide extends GuideState {
  /** Found finished, or in the line already: they are not asked again. */
  private readonly doneOrWaiting = new Set<number>();
  private waiting: GuideEntry[] = [];
  private guide: GuideEntry | null = null;
  /** Above 0 once the guide has chosen its step. */
  private stepID = 0;
  /** The open step; none while the chosen one waits for its nodes. */
  private step: GuideStepEntry | null = null;
  private overlay: GuideUI | null = null;

  private get records(): LocalGuide {
    return sGGame.localModel.getModule(LocalGuide);
  }

  override start(): void {
    sGGame.on(sGGameEvent.afterUpdate, this.run, this);
    if (!sClientConfig.config.skipGuide) {
      fetchLayouts(overlayPath);
      fetchFigures(guideFigure);
    }
    this.checkGuides();
  }

  override stop(): void {
    sGGame.targetOff(this);
    sGUI.targetOff(this);
    this.doneOrWaiting.clear();
    this.waiting = [];
    this.forgetGuide();
  }

  /** Also while a step waits for its nodes. */
  isGuideOpened(): boolean {
    return this.stepID > 0;
  }

  /** Whether the present step keeps the player from dragging the battlefield. */
  isGuideLockScrollView(): boolean {
    return !!this.step?.lockScrollView;
  }

  /** For developers: runs one guide, and no other until the game restarts. */
  testGuide(id: number): void {
    sClientConfig.config.skipGuide = true;
    this.closeStep();
    this.forgetGuide();
    this.guide = sGuideConfig.getGuide(id) ?? null;
  }

  isGuideFinished(id: number): boolean {
    return this.records.isGuideFinished(id);
  }

  finishGuide(id: number): void {
    this.records.finishGuide(id);
  }

  setAllScrollViewEnable(enabled: boolean): void {
    for (const view of director.scene?.getComponentsInChildren(ScrollView) ?? []) {
      if (!view.getComponent(PageView)) view.enabled = enabled;
    }
  }

  // --- guides -----------------------------------------------------------------------------------------------

  private run(): void {
    if (this.guide && this.step && !isInPlace(this.guide, this.step)) this.overlay?.leave();
    this.checkGuides();
    this.goOn();
  }

  private checkGuides(): void {
    if (sGUI.isLoading()) return;
    for (const guide of sGuideConfig.guides.values()) {
      const { id } = guide;
      if (this.doneOrWaiting.has(id)) continue;
      if (this.isGuideFinished(id)) {
        this.doneOrWaiting.add(id);
        continue;
      }
      if (!guide.guideGetInitStep || !guide.guideCheckOpen?.()) continue;
      sGLog.info('push guide entry, id is', id);
      this.waiting.push(guide);
      this.doneOrWaiting.add(id);
    }
  }

  private goOn(): void {
    this.guide ??= this.waiting.shift() ?? null;
    if (!this.guide) return;
    if (this.stepID <= 0 && !sGUI.isLoading()) {
      this.stepID = this.guide.guideGetInitStep?.(sGUI.getTopName()) ?? 0;
      if (this.stepID > 0) sGGame.emit(sGuideEventType.openGuide, this.guide.id);
    }
    // The girl speaks of a page when it is there.
    if (this.stepID > 0 && !this.step && !director.lingering) this.tryOpenStep(this.guide);
  }

  private forgetGuide(): void {
    this.guide = null;
    this.stepID = 0;
    this.step = null;
  }

  // --- steps ------------------------------------------------------------------------------------------------

  private tryOpenStep(guide: GuideEntry): void {
    const step = guide.steps.get(this.stepID);
    if (!step) {
      sGLog.info('finish guide', guide.id, this.stepID);
      sGGame.emit(sGuideEventType.finishGuide, guide.id, this.stepID, eGuideEnd.stepMissing);
      this.forgetGuide();
      return;
    }
    if (!isInPlace(guide, step)) {
      if (step.inBattle) this.tryShowVictory(guide, step);
      return;
    }
    const displayNode = step.displayNode ? findTarget(step.displayNode) : null;
    const clickNode = step.clickNode ? findTarget(step.clickNode) : null;
    if ((step.displayNode && !displayNode) || (step.clickNode && !this.canBeTouched(step, clickNode))) {
      // What the step teaches may have been done without it.
      const next = step.guideStepUpdate?.() ?? stepGoesOn;
      if (next !== stepGoesOn) this.complete(step, next);
      return;
    }
    this.step = step;
    sGLog.info('open guide', guide.id, step.id, step.clickNode);
    sGGame.emit(sGuideEventType.openGuideStep, guide.id, step.id);
    step.onGuideStepEnable?.();
    this.setAllScrollViewEnable(false);
    this.show(step, displayNode, clickNode);
  }

  /** A battle may be won before its lesson is over: then only the last word is left. */
  private tryShowVictory(guide: GuideEntry, step: GuideStepEntry): void {
    const last = [...guide.steps.values()].find(({ displayNode }) => displayNode === victory);
    if (last && findTarget(victory)) this.complete(step, last.id);
  }

  /** A step that stays open has its overlay over everything: that one looks by itself whether its node is free. */
  private canBeTouched(step: GuideStepEntry, node: Node | null): boolean {
    if (!node) return false;
    return !GuideUI.needsTouch(step, node) || (!isAsleep(node) && (!!this.overlay || isReachable(node)));
  }

  private show(step: GuideStepEntry, displayNode: Node | null, clickNode: Node | null): void {
    const shown = (overlay: GuideUI): void => {
      this.overlay = overlay;
      overlay.inSight = this.guide ? mustStayInSight(this.guide, step) : [];
      overlay.init(
        step,
        displayNode,
        clickNode,
        (next) => this.complete(step, next),
        () => this.skip(step),
        () => this.closed(overlay),
      );
    };
    if (this.overlay) {
      shown(this.overlay);
      return;
    }
    // Frame and finger may have been forgotten since the last lesson; they are needed after the girl's first words.
    fetchLayouts(overlayPath);
    // The girl and her words come together, and after the pictures of the page that she speaks of.
    const pictures = [...picturesOfFigures(guideFigure), ...picturesSeenIn(director.scene!)];
    whenFetched(pictures, () => {
      if (this.step === step && !this.overlay) this.openOverlay(step, shown);
    });
  }

  private openOverlay(step: GuideStepEntry, shown: (overlay: GuideUI) => void): void {
    // A finger that is down already would still press what the overlay covers.
    touches.cancelAll();
    sGUI.openGuideUI(
      overlayPath,
      (node) => {
        const overlay = node?.getComponent(GuideUI);
        if (overlay && this.step === step) shown(overlay);
        else node?.destroy();
      },
      this,
    );
  }

  /** The overlay is gone. What it still showed, as when the player leaves a battle, waits for its nodes again. */
  private closed(overlay: GuideUI): void {
    if (this.overlay !== overlay) return;
    this.overlay = null;
    this.closeStep();
  }

  private closeStep(): void {
    const { step } = this;
    if (!step) return;
    this.step = null;
    step.onGuideStepDisable?.();
    this.setAllScrollViewEnable(true);
  }

  private complete(step: GuideStepEntry, next: number): void {
    const { guide } = this;
    if (!guide || this.stepID !== step.id) return;
    const wasOpen = this.step === step;
    if (step.finish || !next) this.finishGuide(guide.id);
    if (wasOpen) step.onGuideStepDisable?.();
    this.step = null;
    this.stepID = next;
    if (!next) {
      sGLog.info('finish guide', guide.id, step.id, step.clickNode);
      sGGame.emit(sGuideEventType.finishGuide, guide.id, step.id, eGuideEnd.completed);
      guide.onGuideDisable?.();
      this.forgetGuide();
      this.checkGuides();
    }
    this.goOn();
    this.setAllScrollViewEnable(true);
  }

  private skip(step: GuideStepEntry): void {
    const { guide } = this;
    if (!guide || this.step !== step) return;
    sGGame.emit(sGuideEventType.finishGuide, guide.id, step.id, eGuideEnd.skipped);
    this.finishGuide(guide.id);
    step.onGuideStepDisable?.();
    guide.onGuideDisable?.(true);
    this.forgetGuide();
    this.checkGuides();
    this.goOn();
    this.setAllScrollViewEnable(true);
  }
}

/** What the girl speaks of, which the next steps will frame, and what is touched there. */
function mustStayInSight(guide: GuideEntry, step: GuideStepEntry): string[] {
  let next: GuideStepEntry | undefined = step;
  while (next && !next.clickNode) next = guide.steps.get(next.clickNextStepID);
  return [next?.displayNode, next?.clickNode].filter((name) => name !== undefined);
}

/** Battle steps belong to a battle. And nobody is locked in on a page where what he waits for cannot come. */
function isInPlace(guide: GuideEntry, step: GuideStepEntry): boolean {
  if (step.inBattle) return isFighting();
  if (step.guideMode !== sGuideMode.checkNextWithLockScreen) return true;
  return (guide.guideGetInitStep?.(sGUI.getTopName()) ?? 0) > 0;
}
