import type { Node } from '../engine/node';
import { sGUI } from '../ui/g_ui';
import { isFighting } from './battle_state';
import { type GuideEntry, type GuideStepEntry, sGuideMode } from './common_guide_config';
import { findTarget, isAsleep, isReachable } from './guide_target';
import { GuideUI } from './guide_ui';

export interface StepNodes {
  displayNode: Node | null;
  clickNode: Node | null;
}

/**
 * Battle steps belong to a battle, and words that point at nothing to a time of peace. And nobody is locked in on a page
 * where what he waits for cannot come.
 */
export function isInPlace(guide: GuideEntry, step: GuideStepEntry): boolean {
  if (step.inBattle) return isFighting();
  if (!step.displayNode && isFighting()) return false;
  if (step.guideMode !== sGuideMode.checkNextWithLockScreen) return true;
  return firstStep(guide) > 0;
}

/** Where a guide begins for a player on the present page; nothing above 0 on pages where it cannot. */
export const firstStep = (guide: GuideEntry): number => guide.guideGetInitStep?.(sGUI.getTopName()) ?? 0;

/**
 * What a step points at; null while it cannot be seen and touched. A step that stays open has its overlay over
 * everything: that one looks by itself whether its node is free.
 */
export function findNodes(step: GuideStepEntry, hasOverlay: boolean): StepNodes | null {
  const displayNode = step.displayNode ? findTarget(step.displayNode) : null;
  const clickNode = step.clickNode ? findTarget(step.clickNode) : null;
  if ((step.displayNode && !displayNode) || (step.clickNode && !clickNode)) return null;
  const isFree = (node: Node) => !isAsleep(node) && (hasOverlay || isReachable(node));
  if (clickNode && GuideUI.needsTouch(step, clickNode) && !isFree(clickNode)) return null;
  return { displayNode, clickNode };
}

/** The step that the girl's words lead to, while its nodes are not there. */
export function findMissing(guide: GuideEntry, step: GuideStepEntry): GuideStepEntry | undefined {
  if (step.guideMode !== sGuideMode.clickSpeakNext) return undefined;
  const next = guide.steps.get(step.clickNextStepID);
  return [next?.displayNode, next?.clickNode].some((name) => name && !findTarget(name)) ? next : undefined;
}

/** What the girl speaks of, which the next steps will frame, and what is touched there. */
export function mustStayInSight(guide: GuideEntry, step: GuideStepEntry): string[] {
  let next: GuideStepEntry | undefined = step;
  while (next && !next.clickNode) next = guide.steps.get(next.clickNextStepID);
  return [next?.displayNode, next?.clickNode].filter((name) => name !== undefined);
}
