import type { Rect } from '../engine/math';

/** Where the girl's panel stands: so far from that edge of the screen. */
export interface SpeechPlace {
  edge: 'top' | 'bottom';
  distance: number;
}

/** Her usual places: over the tabs at the bottom, in a battle in the sky below the armies' bar. */
const overTabs: SpeechPlace = { edge: 'bottom', distance: 10 };
const inSky: SpeechPlace = { edge: 'top', distance: 216 };

const width = 690;
/** Her head rises above the panel's left end. */
const head = { width: 206, height: 64 };
/** Free room around what must stay in sight. */
const gap = 14;
const step = 4;

/** Her usual place, or the next one from there that hides nothing of what must stay in sight. */
export function placeSpeech(
  height: number,
  screen: Pick<Rect, 'width' | 'height'>,
  inBattle: boolean,
  inSight: Rect[],
): SpeechPlace {
  const { edge, distance: usual } = inBattle ? inSky : overTabs;
  // What fills the screen is seen anyway.
  const boxes = inSight.filter((box) => box.height < screen.height / 2);
  const x = (screen.width - width) / 2;
  for (let distance = usual; distance + height + head.height < screen.height; distance += step) {
    const y = edge === 'bottom' ? distance : screen.height - distance - height;
    const hides = (box: Rect) =>
      overlap(box, { x, y, width, height }) || overlap(box, { ...head, x, y: y + height });
    if (!boxes.some(hides)) return { edge, distance };
  }
  return { edge, distance: usual };
}

function overlap(a: Rect, b: Rect): boolean {
  return (
    a.x - gap < b.x + b.width &&
    b.x < a.x + a.width + gap &&
    a.y - gap < b.y + b.height &&
    b.y < a.y + a.height + gap
  );
}
