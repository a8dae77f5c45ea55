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
/** Milliseconds without a touch after which a player counts as lost. */
const lostAfter = 6000;

/**
 * Runs the tutorial. Guides whose condition holds wait in a line; the first one opens its steps one after another as
 * soon as the nodes are there to which they point. A step whose nodes go away waits for them again.
 */
export class VMGuide extends GuideState {
  static override readonly registerAfter = [VMGameGuide];

  /** Found finished, or in the line already: they are not asked again. */
  private readonly doneOrWaiting = new Set<number>();
  /** The guide that runs is one of them until its first step is over. */
  private waiting: GuideEntry[] = [];
  private guide: GuideEntry | null = null;
  /** Above 0 while a guide runs. */
  private stepID = 0;
  /** The open step; none while the chosen one waits for its nodes. */
  private step: GuideStepEntry | null = null;
  private overlay: GuideUI | null = null;
  /** On the host's clock. */
  private lastTouch = 0;
  /** The player has fought while a step was waiting. */
  private hasFought = false;
  /** Guides and pages on which they have led a lost player back. */
  private readonly helped = new Set<string>();
  /** Guides whose opening has been told: one that begins anew is not news. */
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
    const { guide, step, overlay } = this;
    if (step) return;
    if ((!guide || this.waiting.includes(guide)) && !sGUI.isLoading()) this.chooseGuide();
    // The girl speaks of a page when it is there.
    if (!this.guide || director.lingering || (!overlay && sGUI.isLoading())) return;
    this.tryOpenStep(this.guide);
  }

  /** The first one that can begin where the player is. */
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
      this.helpWhoIsLost(guide, step);
      return;
    }
    const missing = findMissing(guide, step);
    const nodes = missing ? null : findNodes(step, !!this.overlay);
    if (!nodes) {
      // What the step teaches may have been done without it.
      const next = (missing ?? step).guideStepUpdate?.() ?? stepGoesOn;
      if (next !== stepGoesOn) this.complete(step, missing?.id ?? next);
      else this.helpWhoIsLost(guide, step);
      return;
    }
    this.step = step;
    sGLog.info('open guide', guide.id, step.id, step.clickNode);
    sGGame.emit(sGuideEventType.openGuideStep, guide.id, step.id);
    step.onGuideStepEnable?.();
    this.setAllScrollViewEnable(false);
    this.show(guide, step, nodes);
  }

  /** A battle may be won before its lesson is over: then only the last word is left. */
  private tryShowVictory(guide: GuideEntry, step: GuideStepEntry): void {
    const last = [...guide.steps.values()].find(({ displayNode }) => displayNode === victory);
    if (last && findTarget(victory)) this.complete(step, last.id);
  }

  /**
   * Whoever strays from a lesson is free to. But when he comes back from a fight, or does nothing, he may not know how to go
   * on: then the lesson leads him back from where he is, or makes way for others when it is no longer needed. Nobody is led
   * into a battle again, or often by doing nothing.
   */
  private helpWhoIsLost(guide: GuideEntry, step: GuideStepEntry): void {
    if (isFighting()) this.hasFought = true;
    const isIdle = host.ticks() - this.lastTouch >= lostAfter;
    if (!isInMain() || isFighting() || sGUI.isLoading() || !(isIdle || this.hasFought)) return;
    if (!this.isGuideFinished(guide.id) && guide.guideCheckOpen?.()) {
      const place = `${guide.id} ${sGUI.getTopName()}`;
      if (step.inBattle || firstStep(guide) <= 0 || (!this.hasFought && this.helped.has(place))) return;
      this.helped.add(place);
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
    // Frame and finger may have been forgotten since the last lesson; they are needed after the girl's first words.
    fetchLayouts(overlayPath);
    // The girl and her words come together, and after the pictures of the page that she speaks of.
    const pictures = [...picturesOfFigures(guideFigure), ...picturesSeenIn(director.scene!)];
    whenFetched(pictures, () => {
      if (this.step !== step || this.overlay) return;
      // Meanwhile a quick player may have gone elsewhere.
      if (findMissing(guide, step) || !findNodes(step, false)) this.closeStep();
      else this.openOverlay(step, shown);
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
