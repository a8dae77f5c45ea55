/*
 * Draws the parts of the interface kit with made-up data, one group at a time. The page loads the
 * Chinese texts, looks up the group in a table of functions and puts its result on a sky
 * background. Helpers set buttons to states that otherwise need a player, and small components
 * fill labels and rows when their nodes load or become enabled. No player models are started for
 * it.
 */
import { node, use } from '../../src/engine/build';
import { Component } from '../../src/engine/component';
import { Button, Label, Toggle } from '../../src/engine/components';
import type { Node } from '../../src/engine/node';
import { i18n } from '../../src/ui/i18n';
import {
  badge,
  button,
  currencyBar,
  emptyHint,
  iconButton,
  list,
  look,
  patch,
  plainText,
  popFrame,
  progressBar,
  rewardCell,
  sectionTitle,
  spinner,
  tabBar,
  toggle,
  wayIcon,
} from '../../src/ui/kit';
import { notice } from '../../src/ui/kit/notice';
import { AnimPlayer } from '../../src/ui/widgets/anim_player';
import { FastScrollView } from '../../src/ui/widgets/fast_scroll_view';
import { FastScrollViewCell } from '../../src/ui/widgets/fast_scroll_view_cell';
import type { Page } from '../page';

/** The parts of the interface in different states: "kit?part=buttons", "cells", "list", "tips" or "long". */
const kit: Page = async (query) => {
  // The loader reports through a callback, so a promise makes the page wait. The parts are built
  // after init, when the texts are there.
  await new Promise<void>((done) => i18n.dynamicLoad('zh', () => done()));
  i18n.init('zh');
  const part = query.get('part') ?? 'buttons';
  // The name must be a key of the table below. An unknown part has no function to call and makes
  // the page fail.
  return node(
    'kit',
    { w: 720, h: 1280 },
    patch('sky', 'ui/white', { w: 720, h: 1560, color: 0x8fd4f5 }),
    parts[part](),
  );
};
export default kit;

const gem = 'images/main/main64';

const off = (made: Node): Node => {
  // The button is changed after it is made, so the picture shows the look that the button itself
  // gives to this state.
  made.getComponent(Button)!.interactable = false;
  return made;
};

const pressed = (made: Node): Node => {
  // The smaller scale imitates a finger on the button, so that a still picture can show it.
  made.scale = 0.92;
  return made;
};

/**
 * The entries are functions, so only the chosen group is built. This also lets them use the
 * classes and demoCell declared further down, which exist by the time a page is opened.
 */
const parts: Record<string, () => Node> = {
  // The five colours stand 142 apart from x = -284 to 284, which leaves gaps of 10 between buttons
  // 132 wide. The progress bars fill two columns: bar 2 has an even index and is not below 2, so
  // it stands at x = -175, y = -190. Their values include 0 and 0.04, where a rounded bar has
  // little or no room.
  buttons: () =>
    node(
      'buttons',
      {},
      (['green', 'yellow', 'blue', 'red', 'grey'] as const).map((color, i) =>
        button(color, { color, plain: '确定', w: 132, h: 80, x: -284 + i * 142, y: 560 }),
      ),
      button('a', { plain: '升级', price: gem, x: -220, y: 450 }),
      button('b', { plain: '免费领取', way: true, color: 'yellow', x: 50, y: 450, w: 270 }),
      pressed(button('c', { plain: '按下', x: 270, y: 450, w: 150 }).node),
      off(button('d', { plain: '不可用', x: -220, y: 340 }).node),
      button('e', { plain: '这是一个非常非常长的按钮文字', icon: gem, color: 'blue', x: 50, y: 340, w: 270 }),
      button(
        'f',
        { plain: '小', x: 270, y: 340, w: 110, h: 64, color: 'blue' },
        badge('reddot', { x: 50, y: 28, active: true }),
      ),
      button('g', { plain: '开始战斗', x: 0, y: 200, w: 420, h: 128 }),
      iconButton('h', gem, { x: -280, y: 60 }, badge('reddot', { x: 38, y: 38, active: true })),
      iconButton('i', gem, { x: -160, y: 60 }),
      wayIcon('way', { x: -60, y: 60 }),
      toggle('on', { x: 40, y: 60, isChecked: true }),
      toggle('off', { x: 170, y: 60 }),
      toggle('check_on', { x: 260, y: 60, look: 'check', isChecked: true }),
      toggle('check_off', { x: 325, y: 60, look: 'check' }),
      currencyBar('gold', { icon: gem, x: -230, y: -50, plus: true }),
      currencyBar('few', { icon: gem, x: -10, y: -50 }),
      currencyBar('many', { icon: gem, x: 210, y: -50, plus: true }, use(LongNumber)),
      [0, 0.04, 0.5, 1].map((progress, i) =>
        progressBar(`bar${i}`, {
          x: i % 2 ? 175 : -175,
          y: i < 2 ? -130 : -190,
          w: 320,
          color: (['green', 'yellow', 'blue', 'red'] as const)[i],
          progress,
          plain: `${progress * 100}/100`,
        }),
      ),
      tabBar('text_tabs', {
        y: -290,
        w: 660,
        tabs: ['每日', '成就', '很长的活动名称'].map((name, i) => ({ name: `t${i}`, text: name })),
      }),
      tabBar('icon_tabs', {
        y: -430,
        w: 720,
        chosen: 2,
        tabs: ['家园', '征战', '抽卡', '卡包', '竞技场'].map((name, i) => ({
          name: `m${i}`,
          text: name,
          icon: gem,
        })),
      }),
      spinner({ x: -260, y: -560, scale: 0.8 }),
      patch(
        'tip',
        'ui/tip',
        { x: 40, y: -560, w: 400, h: 80 },
        plainText('l', '钻石不足', { size: 34, color: look.white }),
      ),
    ),

  // Four cells fit in a row: cell 5 is in column 1 of the second row, at x = -70, y = 130. The
  // index also sets the quality from 0 to 6, and the counts range from no text to a long one.
  cells: () =>
    popFrame(
      'cells',
      { plainTitle: '奖励预览', h: 1000 },
      sectionTitle('section', '每日奖励', { y: 380 }),
      Array.from({ length: 7 }, (_, i) =>
        rewardCell(`cell${i}`, {
          x: -210 + (i % 4) * 140,
          y: 270 - Math.floor(i / 4) * 140,
          icon: gem,
          quality: i,
          count: ['', 'x1', 'x20', 'x3000', 'x1.5万', 'x999.9亿', 'x5'][i],
          fragment: i === 2,
          done: i === 6,
        }),
      ),
      patch(
        'well',
        'ui/well',
        { y: -110, w: 540, h: 260 },
        emptyHint('empty', '这里还什么都没有', { y: 40, scale: 0.9 }),
      ),
      patch('row1', 'ui/sheet', { y: -290, w: 540, h: 80 }),
      patch('row2', 'ui/sheet_chosen', { y: -380, w: 260, h: 80, x: -140 }),
      patch('row3', 'ui/sheet_done', { y: -380, w: 260, h: 80, x: 140 }),
    ),

  // The list gets a function that makes a row, and ThousandRows hands it the data. The rows are
  // therefore filled by the list and not built here one by one.
  list: () =>
    popFrame(
      'list',
      { plainTitle: '一千行', h: 1000 },
      list('rows', { w: 560, h: 600, y: 60, cell: demoCell }, use(ThousandRows)),
      button('ok', { plain: '一键领取', y: -400, w: 300 }),
    ),

  tips: () => {
    const news = notice('news', '战斗力提升至1234.5万！');
    // Switched off before the notice joins the tree, so that its animation does not start on
    // loading and the notice can be looked at.
    news.getComponent(AnimPlayer)!.playOnLoad = false;
    return node(
      'tips',
      {},
      news,
      [0, 1, 2].map((i) =>
        patch(
          'tip',
          'ui/tip',
          { y: -i * 120, w: 300 + i * 120, h: 80 },
          plainText('l', '钻石不足！'.repeat(i + 1), { size: 34, color: look.white }),
        ),
      ),
    );
  },

  // Long words in a narrow frame show how the title and the text deal with too little room.
  long: () =>
    popFrame(
      'long',
      { plainTitle: '一个特别长的弹窗标题文字', h: 560, w: 600 },
      plainText('words', '部落里来了一位商人，他想用三块闪闪发光的石头换你们的一头猛犸象。要不要答应他呢？', {
        y: 40,
        w: 480,
        h: 220,
        size: 34,
      }),
      button('ok', { plain: '确定', y: -180 }),
    ),
};

/**
 * Puts a long amount into the currency bar after it is built. It must sit on the bar's own node,
 * because it looks for a direct child called "label".
 */
class LongNumber extends Component {
  override onLoad(): void {
    this.node.getChildByName('label')!.getComponent(Label)!.text = '123456.78亿';
  }
}

class ThousandRows extends Component {
  override onLoad(): void {
    const rows = this.getComponent(FastScrollView)!;
    // The numbers 1 to 1000 are the data of the rows. They are all added before initPosition(), so
    // that the list is placed with its full content.
    for (let i = 1; i <= 1000; i++) rows.pushCell(i);
    rows.initPosition();
  }
}

/**
 * Shows the data of its cell whenever the row becomes enabled, so a row that is enabled again
 * takes over its present number. The check mark is set in both directions: row 3 gets it and row 4
 * loses it.
 */
class DemoRow extends Component {
  override onEnable(): void {
    const { data } = this.getComponent(FastScrollViewCell<number>)!;
    this.node.find('sheet/label')!.getComponent(Label)!.text = `第 ${data} 行`;
    this.node.find('sheet/check')!.getComponent(Toggle)!.isChecked = data % 3 === 0;
  }
}

/**
 * DemoRow finds the text and the check mark by the paths "sheet/label" and "sheet/check", so these
 * names must change together with it.
 */
const demoCell = (): Node =>
  node(
    'cell',
    { w: 560, h: 120 },
    use(DemoRow),
    patch(
      'sheet',
      'ui/sheet',
      { w: 550, h: 110 },
      plainText('label', '', { x: -60, size: 34 }),
      toggle('check', { x: 200 }),
    ),
  );
