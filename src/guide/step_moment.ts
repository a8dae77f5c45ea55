import type { Node } from '../engine/node';
import { sGUI } from '../ui/g_ui';
import { isFighting } from './battle_state';
import { type GuideEntry, type GuideStepEntry, sGuideMode } from './common_guide_config';
import { findTarget, isDisabled, isReachable } from './guide_target';
import { GuideUI } from './guide_ui';

export interface StepNodes {
  displayNode: Node | null;
  clickNode: Node | null;
}

/**
 * Returns true if the step can be shown now. Steps with `inBattle` need a battle. Other steps can be shown in a battle
 * only if they have a `displayNode`. Steps that lock the screen until `guideStepUpdate` ends them need a page on which
 * the guide can start. On other pages the player could wait forever.
 */
export function isInPlace(guide: GuideEntry, step: GuideStepEntry): boolean {
  if (step.inBattle) return isFighting();
  if (!step.displayNode && isFighting()) return false;
  if (step.guideMode !== sGuideMode.checkNextWithLockScreen) return true;
  return firstStep(guide) > 0;
}

/** The first step of a guide on the current page. 0 or less if the guide can't start there. */
export const firstStep = (guide: GuideEntry): number => guide.guideGetInitStep?.(sGUI.getTopName()) ?? 0;

/**
 * Returns the nodes of a step. Null if they can't be seen or touched. With an open overlay, nodes may be covered,
 * because the overlay itself covers everything.
 */
export function findNodes(step: GuideStepEntry, hasOverlay: boolean): StepNodes | null {
  const displayNode = step.displayNode ? findTarget(step.displayNode) : null;
  const clickNode = step.clickNode ? findTarget(step.clickNode) : null;
  if ((step.displayNode && !displayNode) || (step.clickNode && !clickNode)) return null;
  const isFree = (node: Node) => !isDisabled(node) && (hasOverlay || isReachable(node));
  if (clickNode && GuideUI.needsTouch(step, clickNode) && !isFree(clickNode)) return null;
  return { displayNode, clickNode };
}

/** Returns the step after a speech if its nodes aren't visible yet. */
export function findMissing(guide: GuideEntry, step: GuideStepEntry): GuideStepEntry | undefined {
  if (step.guideMode !== sGuideMode.clickSpeakNext) return undefined;
  const next = guide.steps.get(step.clickNextStepID);
  return [next?.displayNode, next?.clickNode].some((name) => name && !findTarget(name)) ? next : undefined;
}

/**
 * Names of the nodes that the speech panel must not cover: those of the next step in which the player touches a node.
 */
export function mustStayInSight(guide: GuideEntry, step: GuideStepEntry): string[] {
  let next: GuideStepEntry | undefined = step;
  while (next && !next.clickNode) next = guide.steps.get(next.clickNextStepID);
  return [next?.displayNode, next?.clickNode].filter((name) => name !== undefined);
}
