import { ScrollView } from '../engine/components';
import { PageView } from '../engine/components/page_view';
import { director, directorEvent } from '../engine/director';
import { host } from '../engine/host';
import { touches } from '../engine/touch';
import { sGGame } from '../framework/g_game';
import { sGGameEvent } from '../framework/g_game_event';
import { sGLog } from '../framework/g_log';
import { sClientConfig } from '../platform/client_config';
import { GuideState } from '../platform/owners';
import { isInMain } from '../platform/quiet_moment';
import {
  fetchFigures,
  fetchLayouts,
  picturesOfFigures,
  picturesSeenIn,
  whenFetched,
} from '../ui/fetch_pictures';
import { sGUI } from '../ui/g_ui';
import { isFighting } from './battle_state';
import { type GuideEntry, type GuideStepEntry, sGuideConfig, stepGoesOn } from './common_guide_config';
import { eGuideEnd, sGuideEventType } from './guide_event';
import { guideFigure } from './guide_speak';
import { findTarget } from './guide_target';
import { GuideUI } from './guide_ui';
import { LocalGuide } from './local_guide';
import { findMissing, findNodes, firstStep, isInPlace, mustStayInSight, type StepNodes } from './step_moment';
import { VMGameGuide } from './vm_game_guide';

const overlayPath = 'prefabs/ui/guide_ui';
const victory = 'settlement_win.settlement_win';
/** Milliseconds without a touch after which the player is idle. */
const idleTime = 6000;

/**
 * Runs the tutorial. Guides whose condition is true wait in a queue. The first one that can start on the current page
 * opens its steps one after another, as soon as their nodes are visible. If the nodes disappear, the step waits for
 * them again.
 */
export class VMGuide extends GuideState {
  static override readonly registerAfter = [VMGameGuide];

  /** Ids of guides that are finished, waiting or running. Their conditions aren't checked again. */
  private readonly doneOrWaiting = new Set<number>();
  /** The running guide stays in this queue until its first step is complete. */
  private waiting: GuideEntry[] = [];
  private guide: GuideEntry | null = null;
  /** The current step. 0 if no guide is running. */
  private stepID = 0;
  /** The open step. Null while the current step waits for its nodes. */
  private step: GuideStepEntry | null = null;
  private overlay: GuideUI | null = null;
  /** Value of `host.ticks()`. */
  private lastTouch = 0;
  /** True if the player has been in a battle while the current step was waiting. */
  private hasFought = false;
  /** Guides that have been restarted, each with the name of the page: "4 world_map". */
  private readonly restarted = new Set<string>();
  /** Guides for which `openGuide` has been emitted. It isn't emitted again when a guide restarts. */
  private readonly announced = new Set<number>();

  private get records(): LocalGuide {
    return sGGame.localModel.getModule(LocalGuide);
  }

  override start(): void {
    sGGame.on(sGGameEvent.afterUpdate, this.run, this);
    director.on(directorEvent.fingerDown, this.touched, this);
    if (!sClientConfig.config.skipGuide) {
      fetchLayouts(overlayPath);
      fetchFigures(guideFigure);
    }
    this.checkGuides();
  }

  override stop(): void {
    sGGame.targetOff(this);
    sGUI.targetOff(this);
    director.targetOff(this);
    this.doneOrWaiting.clear();
    this.announced.clear();
    this.waiting = [];
    this.forgetGuide();
  }

  /** True while a guide is running, also while its step waits for nodes. */
  isGuideOpened(): boolean {
    return this.stepID > 0;
  }

  /** True if the player can't drag the battlefield during the current step. */
  isGuideLockScrollView(): boolean {
    return !!this.step?.lockScrollView;
  }

  /** For developers: runs one guide, and no other until the game restarts. */
  testGuide(id: number): void {
    sClientConfig.config.skipGuide = true;
    this.closeStep();
    this.forgetGuide();
    this.waiting = [sGuideConfig.getGuide(id) ?? []].flat();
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

  private touched(): void {
    this.lastTouch = host.ticks();
  }

  // --- guides -----------------------------------------------------------------------------------------------

  private run(): void {
    const { guide, step, overlay } = this;
    if (guide && step) {
      if (!overlay && !this.isBeginningHere(guide, step)) this.closeStep();
      else if (!isInPlace(guide, step)) overlay ? overlay.leave() : this.closeStep();
    }
    this.checkGuides();
    this.continueGuide();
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

  private continueGuide(): void {
    const { guide, step, overlay } = this;
    if (step) return;
    if ((!guide || this.waiting.includes(guide)) && !sGUI.isLoading()) this.chooseGuide();
    // Waits until the page or scene is open.
    if (!this.guide || director.lingering || (!overlay && sGUI.isLoading())) return;
    this.tryOpenStep(this.guide);
  }

  /** Chooses the first guide in the queue that can start on the current page. */
  private chooseGuide(): void {
    this.guide = this.waiting.find((guide) => firstStep(guide) > 0) ?? null;
    this.stepID = this.guide ? firstStep(this.guide) : 0;
    if (!this.guide || this.announced.has(this.guide.id)) return;
    this.announced.add(this.guide.id);
    sGGame.emit(sGuideEventType.openGuide, this.guide.id);
  }

  private isBeginningHere(guide: GuideEntry, step: GuideStepEntry): boolean {
    return !this.waiting.includes(guide) || firstStep(guide) === step.id;
  }

  private forgetGuide(): void {
    this.waiting = this.waiting.filter((guide) => guide !== this.guide);
    this.guide = null;
    this.stepID = 0;
    this.step = null;
    this.hasFought = false;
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
      this.tryRestart(guide, step);
      return;
    }
    const missing = findMissing(guide, step);
    const nodes = missing ? null : findNodes(step, !!this.overlay);
    if (!nodes) {
      // The player may have already done what the step asks for.
      const next = (missing ?? step).guideStepUpdate?.() ?? stepGoesOn;
      if (next !== stepGoesOn) this.complete(step, missing?.id ?? next);
      else this.tryRestart(guide, step);
      return;
    }
    this.step = step;
    sGLog.info('open guide', guide.id, step.id, step.clickNode);
    sGGame.emit(sGuideEventType.openGuideStep, guide.id, step.id);
    step.onGuideStepEnable?.();
    this.setAllScrollViewEnable(false);
    this.show(guide, step, nodes);
  }

  /** If the player wins a battle before its guide is over, the guide continues with the victory step. */
  private tryShowVictory(guide: GuideEntry, step: GuideStepEntry): void {
    const last = [...guide.steps.values()].find(({ displayNode }) => displayNode === victory);
    if (last && findTarget(victory)) this.complete(step, last.id);
  }

  /**
   * The player may leave the page of a guide. The guide restarts when he returns from a battle, or when he is idle
   * (once for each page). Steps of a battle aren't restarted. A guide that is no longer needed ends, so that others can
   * start.
   */
  private tryRestart(guide: GuideEntry, step: GuideStepEntry): void {
    if (isFighting()) this.hasFought = true;
    const isIdle = host.ticks() - this.lastTouch >= idleTime;
    if (!isInMain() || isFighting() || sGUI.isLoading() || !(isIdle || this.hasFought)) return;
    if (!this.isGuideFinished(guide.id) && guide.guideCheckOpen?.()) {
      const place = `${guide.id} ${sGUI.getTopName()}`;
      if (step.inBattle || firstStep(guide) <= 0 || (!this.hasFought && this.restarted.has(place))) return;
      this.restarted.add(place);
    }
    this.doneOrWaiting.delete(guide.id);
    this.forgetGuide();
  }

  private show(guide: GuideEntry, step: GuideStepEntry, { displayNode, clickNode }: StepNodes): void {
    const shown = (overlay: GuideUI): void => {
      this.overlay = overlay;
      overlay.inSight = mustStayInSight(guide, step);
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
    // The frame and the finger may have been released since the last guide. The overlay doesn't wait for them, because
    // most guides begin with a speech.
    fetchLayouts(overlayPath);
    // The overlay opens when the pictures of the guide character and of the current page are loaded.
    const pictures = [...picturesOfFigures(guideFigure), ...picturesSeenIn(director.scene!)];
    whenFetched(pictures, () => {
      if (this.step !== step || this.overlay) return;
      // The player may have left the page while the pictures were loading.
      if (findMissing(guide, step) || !findNodes(step, false)) this.closeStep();
      else this.openOverlay(step, shown);
    });
  }

  private openOverlay(step: GuideStepEntry, shown: (overlay: GuideUI) => void): void {
    // Otherwise a touch that has already started would press a button below the overlay.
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

  /** If a step was still open, it waits for its nodes again, for example after the player has left the page. */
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
    this.hasFought = false;
    const wasOpen = this.step === step;
    if (step.finish || !next) this.finishGuide(guide.id);
    if (wasOpen) step.onGuideStepDisable?.();
    this.step = null;
    this.stepID = next;
    this.waiting = this.waiting.filter((each) => each !== guide);
    if (!next) {
      sGLog.info('finish guide', guide.id, step.id, step.clickNode);
      sGGame.emit(sGuideEventType.finishGuide, guide.id, step.id, eGuideEnd.completed);
      guide.onGuideDisable?.();
      this.forgetGuide();
      this.checkGuides();
    }
    this.continueGuide();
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
    this.continueGuide();
    this.setAllScrollViewEnable(true);
  }
}
