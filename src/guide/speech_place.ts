import { overlap, type Rect } from '../engine/math';
import { screen } from '../engine/screen';

/** Where the girl's panel stands: so far from that edge of the screen. */
export interface SpeechPlace {
  edge: 'top' | 'bottom';
  distance: number;
}

const overTabs: SpeechPlace = { edge: 'bottom', distance: 16 };
const overHeading: SpeechPlace = { edge: 'top', distance: 64 };
/** Stands so far above the middle of the screen, as the dialogs do. */
const overMiddle = (height: number): SpeechPlace => ({
  edge: 'bottom',
  distance: screen.visibleSize.height / 2 + height - screen.covered.bottom,
});
/** Where the tabs' place is taken, by the view on top. */
const otherPlaces: Record<string, () => SpeechPlace> = {
  // In the sky, below the armies' bar.
  battle: () => ({ edge: 'top', distance: 198 }),
  // All below the heading are rewards, and what takes them.
  settlement_win_sd: () => overHeading,
  // In front of the winners, between the heading and the gifts.
  dungeon_settlement_win: () => overMiddle(82),
  // Over the cards, above the button that confirms the choice.
  dungeon_team_change: () => overMiddle(-418),
};

/** Where the girl speaks when nothing is in the way. */
export const usualPlace = (topName: string): SpeechPlace => otherPlaces[topName]?.() ?? overTabs;

const width = 690;
/** The girl's head rises above the panel's left end. */
const head = { width: 180, height: 64 };
/** Free room around what must stay in sight. */
const gap = 14;
const step = 4;

/**
 * The girl's usual place, or the next one from there that hides nothing of what must stay in sight. On a dialog which
 * fills the screen she rather hides its heading.
 */
export function placeSpeech(
  height: number,
  screen: Pick<Rect, 'width' | 'height'>,
  start: SpeechPlace,
  inSight: Rect[],
  isOnDialog: boolean,
): SpeechPlace {
  const { edge } = start;
  // What fills the screen is seen anyway.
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
