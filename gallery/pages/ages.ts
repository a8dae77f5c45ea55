/*
 * Draws the same interface seven times in a grid of three columns, once for each listed age. The
 * query selects either a layout or the built-in sampler, and each cell builds its own copy of it
 * under a mask. A `ShowAge` on the mask then restyles everything below it in every frame, while
 * one `Clock` on the root emits the frame events for all cells.
 */
import { node, use } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { mask } from '../../src/engine/components';
import type { Node } from '../../src/engine/node';
import { AgeSprite } from '../../src/ui/age_sprite';
import {
  badge,
  button,
  currencyBar,
  look,
  patch,
  plainText,
  popFrame,
  progressBar,
  rewardCell,
  sectionTitle,
  tabBar,
} from '../../src/ui/kit';
import { InkOfAge } from '../../src/ui/kit/ink_of_age';
import { Clock } from '../models';
import type { Page } from '../page';
import { layoutMaker } from './prefab';

const columns = 3;

/**
 * The interface of all ages side by side. "ages" shows the parts of the interface, and "ages?path=prefabs/ui/x" a layout.
 * prefab.ts lists its other parameters.
 */
const ages: Page = async (query) => {
  // Both choices are functions, because each cell needs nodes of its own. The layout is awaited
  // only once, before the grid is built.
  const make = query.has('path') ? await layoutMaker(query) : sampler;
  const scale = 1 / columns;
  return node(
    'ages',
    {},
    use(Clock),
    patch('sky', 'ui/white', { w: 720, h: 1280, color: 0x6f9fc4 }),
    [1, 3, 4, 5, 6, 7, 8].map((age, i) => {
      // Cells are counted from the top left. The fifth one, with i = 4, is in column 1 and row 1,
      // so it lands at 0, 0. The last, with i = 6, starts the bottom row at x = -240.
      const x = ((i % columns) - 1) * 720 * scale;
      const y = (1 - Math.floor(i / columns)) * 1280 * scale;
      // The size counts before scaling. It is 4 less than the screen's 720 by 1280, which leaves a
      // thin gap between neighbours.
      return mask(`age${age}`, { x, y, w: 716, h: 1276, scale }, use(ShowAge, { age }), make());
    }),
  );
};
export default ages;

/** Shows its child nodes in the style of `age` instead of the player's age. */
class ShowAge extends Component {
  age = 1;

  /**
   * Searches the tree again in each frame, so that parts which are added later get the age too. It
   * runs after the updates, and so replaces a style that a part took on during them.
   */
  override lateUpdate(): void {
    for (const part of this.node.getComponentsInChildren(AgeSprite)) part.updateSprite(this.age);
    for (const text of this.node.getComponentsInChildren(InkOfAge)) text.wear(this.age);
  }
}

const gem = 'images/main/main64';
/**
 * The order must match the names of the bottom tabs in `sampler`, which takes the icons by index.
 */
const tabIcons = ['icon/tab_home', 'icon/tab_world', 'icon/tab_pull', 'icon/tab_cards', 'icon/tab_arena'];

/** A dialog with all parts that change with the age, between the bars of a page. */
function sampler(): Node {
  const sheets = ['ui/sheet', 'ui/sheet_chosen', 'ui/sheet_done'];
  // The five buttons form two rows: two wide ones at x = -135 and 135, then three narrow ones at
  // -180, 0 and 180. The sheets use the same three columns, with qualities 2, 3 and 4.
  const dialog = popFrame(
    'dialog',
    { plainTitle: '部落成就', h: 860, shade: 0 },
    sectionTitle('section', '每日奖励', { y: 330 }),
    sheets.map((frame, i) =>
      patch(
        frame,
        frame,
        { x: (i - 1) * 180, y: 210, w: 170, h: 150 },
        rewardCell('cell', { icon: gem, quality: i + 2, count: 'x20', w: 110 }),
      ),
    ),
    patch('well', 'ui/well', { y: 55, w: 530, h: 120 }),
    plainText('words', '点击建筑可以升级', { y: 78, size: 30 }),
    progressBar('bar', { y: 30, w: 460, progress: 0.6, plain: '6/10' }),
    tabBar('text_tabs', {
      y: -65,
      w: 530,
      tabs: ['每日', '成就', '活动'].map((name) => ({ name, text: name })),
    }),
    (['green', 'yellow', 'blue', 'red', 'grey'] as const).map((color, i) =>
      button(color, {
        color,
        plain: '确定',
        x: i < 2 ? i * 270 - 135 : (i - 3) * 180,
        y: i < 2 ? -170 : -275,
        w: i < 2 ? 250 : 165,
        h: i < 2 ? 96 : 80,
      }),
    ),
    patch('drawer', 'ui/drawer', { x: -170, y: -365, w: 170, h: 70 }),
    patch('tip', 'ui/tip', { x: 90, y: -365, w: 300, h: 70 }, words('钻石不足')),
  );
  dialog.scale = 0.9;
  return node(
    'sampler',
    {},
    dialog,
    currencyBar('gold', { icon: gem, x: -230, y: 600, plus: true }),
    patch(
      'round',
      'ui/round_blue',
      { x: 200, y: 590, w: 80, h: 84 },
      badge('dot', { x: 30, y: 30, active: true }),
    ),
    patch('round2', 'ui/round_yellow', { x: 295, y: 590, w: 80, h: 84 }),
    patch('notice', 'ui/notice', { y: -458, w: 720, h: 68 }, words('战斗力提升', 'notice')),
    patch('bar', 'ui/tab_bar', { y: -570, w: 720, h: 140 }),
    tabBar('tabs', {
      y: -568,
      w: 704,
      h: 132,
      tabs: ['家园', '征战', '抽卡', '卡包', '竞技场'].map((name, i) => ({
        name,
        text: name,
        icon: tabIcons[i],
      })),
    }),
  );
}

const words = (said: string, outline?: 'notice') =>
  plainText('words', said, { size: 34, color: look.white, outline });
