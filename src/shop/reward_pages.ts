/*
 * Builds the announcement pages of the check-in, in the order of its table. Days without text keys
 * stay in the array as undefined, because `showNextPage` compares the index with the day and would
 * pick wrong pages if the gaps were closed.
 */
import { sCheckinBeginnerConfig } from '../data/checkin_beginner_config';
import { hovering, turning } from '../economy/reward_motion';
import { type NodeProps, node } from '../engine/build';
import { playing, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, patch, text } from '../ui/kit';

/** Text keys for the page of each special day. */
const lines: Record<number, string[]> = {
  2: ['ui.labelMangHeTips1'],
  3: ['ui.labelSignDay3Tips2', 'ui.labelSignDay3Tips3'],
  5: ['ui.labelSignDay5Tips2', 'ui.labelSignDay5Tips3'],
  7: ['ui.labelMangHeTips1'],
};

const pageSize = { w: 624, h: 184 } as const;

/** The pages that announce special days. The array has one entry per day. `showNextPage` shows one of the pages. */
export function rewardPages(place: NodeProps): (Node | undefined)[] {
  // With ids 1 to 7, days 2, 3, 5 and 7 get pages at the indexes 1, 2, 4 and 6. For day 3 the
  // search in `showNextPage` begins at index 3 and finds the page of day 5.
  return Object.values(sCheckinBeginnerConfig.config).map(({ id, icon }) =>
    lines[id] ? page(id, icon, place) : undefined,
  );
}

function page(day: number, icon: string, place: NodeProps): Node {
  // `lines` must have an entry for the day, which the caller checks. With one key `second` is
  // undefined: the first text is then 76 high instead of 38, and no second text is added.
  const [first, second] = lines[day];
  const style = { x: 92, w: 400, color: look.white } as const;
  return patch(
    `reward_day${day}`,
    'images/shop/offer',
    { ...pageSize, ...place },
    node(
      'reward',
      { x: -210 },
      sprite('rays', 'ui/rays', { w: 166, h: 166, opacity: 170 }, playing(turning)),
      sprite('icon', icon, { w: 150, h: 150 }, playing(hovering)),
    ),
    text('heading', `ui.labelSignDay${day}Tips1`, { ...style, y: 46, h: 46, size: 36, color: look.gold }),
    text('line1', first, { ...style, y: second ? 2 : -20, h: second ? 38 : 76, size: 29 }),
    !!second && text('line2', second, { ...style, y: -42, h: 36, size: 26 }),
  ).node;
}
