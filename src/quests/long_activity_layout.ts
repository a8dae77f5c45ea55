/*
 * Builds the nodes of the dialog: a banner, a panel and a dot for each age, and the list of
 * quests. The width is divided equally among the ages, and `give` hands the bar, the parent of the
 * panels and the list to the view. The nodes for the different states of a panel are created
 * together, and `LongActivityUI` switches them by path, so names and nesting must match the paths
 * there.
 */
import { sAgeConfig } from '../data/age_config';
import type { ActivityAgeRow } from '../data/long_activity_rows';
import { RewardList } from '../economy/reward_list';
import { getCount, getFrame, getIcon } from '../economy/reward_look';
import { type Content, give, node } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import {
  button,
  list,
  look,
  patch,
  popFrame,
  progressBar,
  rewardCell,
  text,
  thumb,
  wayIcon,
} from '../ui/kit';
import { againFace } from './activity_strip';
import type { LongActivityUI } from './long_activity_ui';

interface Plan {
  title: string;
  view: LongActivityUI;
  /**
   * The ids must run from 1 without gaps, because positions are calculated from them.
   */
  ages: ActivityAgeRow[];
  cell: () => Node;
}

const width = 616;
/** Layout of the dialog of a long activity. `banner` is shown at the top, in an area 196 units high. */
export function longActivity(name: string, plan: Plan, ...banner: Content[]): Node {
  const { title, view, ages, cell } = plan;
  const slotWidth = width / ages.length;
  // A dot sits at the right end of its part of the bar. With 3 ages, the third has x = 616 - 308 -
  // 28 = 280, so its 54 units end at 307, just inside the edge at 308.
  const dots = ages.map(({ id, age }) => {
    const { icon } = sAgeConfig.getEntry(age)!;
    const size = { w: 54, h: 54 };
    const lit = sprite('dian', icon, size);
    // The grey icon lies under the lit one and shows when the view hides `dian`.
    return node(
      `dian${id}`,
      { x: slotWidth * id - width / 2 - 28 },
      sprite('off', icon, { ...size, grey: true }),
      lit,
    );
  });
  const bar = progressBar('progressBar', { y: 104, w: width, h: 30, color: 'yellow' }, dots);
  // The bar belongs to this node because the view looks up the dots from here, as
  // "progressBar/dian1/dian". With 3 ages, the first panel is centred at about -205, and panels
  // are 8 units apart.
  const root = node(
    'age_rewards',
    { y: 166 },
    ages.map((row) => slot(row, slotWidth * (row.id - 0.5) - width / 2, slotWidth - 8)),
    bar,
  );
  const quests = list('scrollview', { y: -254, w: width, h: 560, cell });
  give(view, { ageQuestProgressBar: bar, ageRewardRoot: root, fastScrollView: quests });
  const made = popFrame(
    name,
    { title, w: 680, h: 1140, y: -10 },
    view,
    patch('banner', 'ui/well', { y: 404, w: width, h: 196 }, banner),
    root,
    quests,
  );
  return nameForGuide(made, quests);
}

/** The panel of the reward for one age. */
function slot({ id, age, reward }: ActivityAgeRow, x: number, w: number): Node {
  // The panel shows just the first reward of the text, which must contain at least one.
  const first = RewardList.createFromString(reward).getReward(0)!;
  // With 3 ages a panel is about 197 wide and the button gets the full 170. With 4 ages it is 146
  // wide, and the button shrinks to 132.
  const buttons = { y: -62, w: Math.min(w - 14, 170), h: 58, touchArea: { h: thumb } };
  // `label`, `done` and the buttons share one place. The view never switches `done` itself: it
  // lies beneath the buttons and becomes visible when both are hidden.
  return patch(
    `bottom${id}`,
    'ui/sheet',
    { x, y: -14, w, h: 196 },
    node(
      'icon_root',
      { y: 26 },
      sprite('light', 'ui/rays', { w: 170, h: 170 }),
      rewardCell('reward', {
        w: 98,
        icon: getIcon(first.type, first.id),
        quality: getFrame(first.type, first.id),
        count: getCount(first.type, first.count),
      }),
    ),
    node(
      'root',
      {},
      sprite('lock', 'ui/lock', { x: 52, y: 66, w: 34, h: 41 }),
      text('label', `nhours.age${age}`, { y: buttons.y, w: w - 8, h: 34, size: 25, color: look.softInk }),
    ),
    node(
      'root2',
      {},
      text('done', 'ui.labelReceivedTips', { y: buttons.y, w: w - 20, h: 34, size: 26, color: look.good }),
      button('button_receive', { ...buttons, text: 'ui.labelButtonReceiveName' }),
      // The icon is above the text, because there is no space beside it.
      button(
        'button_receive_again',
        { ...buttons, ...againFace, size: 26, way: false },
        wayIcon('way', { x: 6 - buttons.w / 2, y: 24, scale: 0.75 }),
      ),
    ),
  ).node;
}
