import { overlap, type Rect } from '../engine/math';
import { screen } from '../engine/screen';

/** Position of the speech panel: its distance from an edge of the screen. */
export interface SpeechPlace {
  edge: 'top' | 'bottom';
  distance: number;
}

const overTabs: SpeechPlace = { edge: 'bottom', distance: 16 };
const overHeading: SpeechPlace = { edge: 'top', distance: 64 };
/** `height` above the middle of the screen, because dialogs are centred. */
const overMiddle = (height: number): SpeechPlace => ({
  edge: 'bottom',
  distance: screen.visibleSize.height / 2 + height - screen.covered.bottom,
});
/** For top views on which the panel can't be above the tabs. */
const otherPlaces: Record<string, () => SpeechPlace> = {
  // In the sky, below the bar with both armies.
  battle: () => ({ edge: 'top', distance: 198 }),
  // Below the heading are only rewards and their buttons.
  settlement_win_sd: () => overHeading,
  // In front of the winners, between the heading and the gifts.
  dungeon_settlement_win: () => overMiddle(82),
  // Over the cards, above the button that confirms the choice.
  dungeon_team_change: () => overMiddle(-418),
};

/** Position of the speech panel if it covers nothing important there. */
export const usualPlace = (topName: string): SpeechPlace => otherPlaces[topName]?.() ?? overTabs;

const width = 690;
/** The head of the guide character, above the left end of the panel. */
const head = { width: 180, height: 64 };
/** Minimum space between the panel and nodes that it must not cover. */
const gap = 14;
const step = 4;

/**
 * Returns `start`, or the nearest position towards the other edge where the panel covers nothing of `inSight`. On a
 * dialog, the position over the heading is tried first. Returns `start` if there is no free position.
 */
export function placeSpeech(
  height: number,
  screen: Pick<Rect, 'width' | 'height'>,
  start: SpeechPlace,
  inSight: Rect[],
  isOnDialog: boolean,
): SpeechPlace {
  const { edge } = start;
  // Ignores very high nodes, because the panel can't hide them completely.
  const boxes = inSight.filter((box) => box.height < screen.height / 2);
  const x = (screen.width - width) / 2;
  const isFree = (place: SpeechPlace): boolean => {
    const y = place.edge === 'bottom' ? place.distance : screen.height - place.distance - height;
    const hides = (box: Rect) =>
      isTooNear(box, { x, y, width, height }) || isTooNear(box, { ...head, x, y: y + height });
    return !boxes.some(hides);
  };
  if (isFree(start)) return start;
  if (isOnDialog && isFree(overHeading)) return overHeading;
  for (let { distance } = start; distance + height + head.height < screen.height; distance += step) {
    if (isFree({ edge, distance })) return { edge, distance };
  }
  return start;
}

export const isTooNear = (a: Rect, b: Rect): boolean => overlap(a, b, gap);
