/*
 * Assembles the page from a full-screen map node, a head at the top, a panel at the bottom and the
 * quest bar. One `WorldBattleUI` is created first and passed down through the building functions,
 * which store in its fields the labels, buttons and nodes that they make. The labels are still
 * empty here. The features' buttons come from other modules through `mapButtons`, and their
 * drawers share a row with the next stage and the chest.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import {
  BlockInput,
  type Button,
  type Label,
  playing,
  row,
  type Sprite,
  sprite,
  Widget,
} from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { airDropButton } from '../../../home/air_drop_button';
import type { HomeButton } from '../../../home/home_button';
import { mainQuestBar } from '../../../quests/main_quest_bar';
import { pataButton, xbjqButton } from '../../../towers/home_buttons';
import { nameForGuide } from '../../../ui/g_global_node';
import {
  button,
  fitRow,
  fullScreen,
  look,
  patch,
  picture,
  plainText,
  text,
  touchable,
} from '../../../ui/kit';
import { AboveQuestBar } from '../../above_quest_bar';
import { BattleStartButtonRoot } from '../../battle_start_button_root';
import { TreasureChestButtonUI } from '../../chest/treasure_chest_button_ui';
import { fubenButton } from '../../home_buttons';
import { beckoning } from '../../map/beckoning';
import { StageBoard } from '../../map/stage_board';
import { WorldBattleUI } from '../../world_battle_ui';

/** The features' buttons on this page, from the left. */
const mapButtons: HomeButton[] = [fubenButton, pataButton, xbjqButton];

/** The second page of the main view: the world map. */
export default function worldMap(): Node {
  const root = node('world_map', { w: 720, h: 1280 }, fullScreen());
  const view = use(WorldBattleUI);
  const map = node('maps', { w: 720, h: 1280 }, fullScreen());
  view.worldMapAgeRoot = map;
  // Built before the controls, because `AboveQuestBar` needs its child `node_quest_main` and its
  // height, but added to the page last.
  const questBar = mainQuestBar();
  root.addComponent(view);
  for (const part of [
    map,
    head(view),
    node(
      'controls',
      { w: 720, h: 1280 },
      fullScreen(),
      use(AboveQuestBar, { bar: questBar.getChildByName('node_quest_main')!, room: questBar.height - 12 }),
      startPanel(root, view),
    ),
    questBar,
  ]) {
    // The whole list is built before the first part is added, so by then the building functions
    // have set the view's fields.
    root.addChild(part);
  }
  return nameForGuide(root, root);
}

/** Background of a panel in front of the map. It begins at `edge` of the panel and extends beyond the screen. */
function ground(edge: 'top' | 'bottom'): Sprite[] {
  // A distance below zero goes beyond the panel: 6 at the left and right, and 22 at `edge` for the
  // shade.
  const across = (distance: number) => use(Widget, { [edge]: distance, left: -6, right: -6 });
  // With `edge` at the bottom, the ground is 560 high in a head of 190, so 370 stick out above it.
  // `BlockInput` keeps touches on the panel from reaching the map behind it.
  return [
    sprite('shade', 'images/world_map/shade', { h: 48, scale: [1, edge === 'top' ? -1 : 1] }, across(-22)),
    patch('ground', 'ui/drawer', { h: 560 }, across(0), use(BlockInput)),
  ];
}

/** The panel at the top: currencies, the name of the age and the air drop. */
function head(view: WorldBattleUI): Node {
  return node(
    'head',
    { w: 720, h: 190 },
    use(Widget, { top: 0, left: 0, right: 0, clear: true }),
    ground('bottom'),
    currencyCounters(
      'currencies',
      ['pullCardPoint', 'actionPoint'],
      { refill: true, z: 10 },
      use(Widget, { top: 20, left: 13 }),
    ),
    ageTitle(view),
    node('landing', { w: 88, h: 102 }, use(Widget, { top: 75, left: 8 }), airDropButton(0, 0, 88)),
  );
}

/** The name of the age, between two arrows that show the map of another age. */
function ageTitle(view: WorldBattleUI): Node {
  // `side` mirrors the whole arrow: -1 puts it at x = -222 and flips the icon, 1 puts it at x =
  // 222.
  const arrow = (name: string, side: -1 | 1) =>
    touchable(
      name,
      { x: side * 222, w: 84, h: 90, sound: 'switchTab' },
      patch('back', 'ui/round_blue', { w: 72, h: 75 }),
      sprite('icon', 'ui/arrow', { x: side * 3, w: 36, h: 44, scale: [side, 1] }),
    );
  view.ageNameLabel = plainText('label_age', '', {
    y: 4,
    w: 210,
    h: 50,
    size: 40,
    color: look.white,
    outline: 'ribbon',
  });
  view.leftButton = arrow('button_left', -1);
  view.rightButton = arrow('button_right', 1);
  return node(
    'age_title',
    { w: 530, h: 96 },
    use(Widget, { top: 90, horizontalCenter: 0 }),
    patch('ribbon', 'ui/ribbon', { w: 370, h: 92 }),
    view.ageNameLabel,
    view.leftButton,
    view.rightButton,
  );
}

/** The features' buttons, the next stage and the chest. They share one row, to leave more space for the map. */
function upperRow(page: Node, view: WorldBattleUI): Node {
  // A feature without `make`, or one whose `make` returns nothing, adds no entry here.
  const made = mapButtons.flatMap(({ make }) => make?.(page) ?? []);
  const chest = use(TreasureChestButtonUI);
  // `chest` is a component of the row, not of the chest button, which it gets as `root` from
  // `chestButton`. A feature without a drawer leaves an empty value in the list.
  return row(
    'features',
    { y: 54, w: 692, h: 104 },
    made.map((each) => each.view),
    chest,
    made.map(({ drawer }) => drawer && onPlate(drawer)),
    stageBoard(view),
    chestButton(chest),
  ).node;
}

/**
 * Changes the given button's node in place and returns the same node.
 */
function onPlate({ node: made }: Button): Node {
  // Index 0 puts the plate before the children that exist already, so that they are drawn over it.
  made.insertChild(picture('plate', 'ui/round_blue', { y: 4, w: 104, h: 108 }).node, 0);
  made.scale = 0.9;
  // The node has the size of the plate, which is larger than icon and name.
  made.touchArea = null;
  made.setSize(110, 104);
  return made;
}

/** The button of a chest that the player can take. */
function chestButton(view: TreasureChestButtonUI): Node {
  view.root = touchable(
    'button_chest',
    { w: 110, h: 104, onClick: () => view.onClick() },
    sprite('halo', 'kit/halo', { y: 6, w: 130, h: 130 }),
    sprite('icon', 'icon/chest', { w: 88, h: 80, y: 10 }, playing(beckoning)),
    text('label', 'ui.labelWorldMapTreasureChestReceive', {
      y: -36,
      w: 108,
      h: 32,
      size: 23,
      color: look.gold,
    }),
  ).node;
  return view.root;
}

function stageBoard(view: WorldBattleUI): Node {
  const caption = { size: 28, color: look.white } as const;
  view.stageLabel = plainText('label_stage', '', { size: 42, color: look.gold });
  view.recommendBattleScoreLabel = plainText('label_score', '', { size: 32, color: look.gold });
  const line = (name: string, key: string, value: Label) =>
    fitRow(name, { room: 300, spacingX: 0 }, text('caption', key, caption), value);
  const lines = row(
    'lines',
    { y: 2, spacingX: 40, spacingY: -10, resize: 'container' },
    line('stage', 'ui.labelNowLevelName', view.stageLabel),
    line('score', 'ui.labelTjZdlName', view.recommendBattleScoreLabel),
  );
  // `lines` is used twice: as the child to be shown, and by `StageBoard`, which gets the same row.
  return patch('stage_board', 'ui/board', { h: 100 }, use(StageBoard, { lines }), lines).node;
}

/** The panel at the bottom: the next stage, and the buttons for sweeping and for the battle. */
function startPanel(page: Node, view: WorldBattleUI): Node {
  // The sweep button and its locked form have the same size, so either fills the same place in the
  // row.
  const small = { w: 190, h: 90 } as const;
  view.sweepButton = button('button_sd', { ...small, color: 'blue', text: 'ui.labelButtonBattleSdName' });
  view.lockSweepLabel = plainText('label_lock', '', {
    x: 22,
    y: -17,
    w: 116,
    h: 32,
    size: 26,
    color: look.gold,
  });
  // Repeats the sweep button's size and text in grey. The caption sits higher, at y = 17, to leave
  // the lower half to `lockSweepLabel`.
  view.lockSweepNode = node(
    'lock_sd',
    small,
    patch('back', 'ui/button_grey', small),
    sprite('icon', 'ui/lock', { x: -62, y: 2, w: 50, h: 50 }),
    text('label', 'ui.labelButtonBattleSdName', { x: 22, y: 17, w: 110, h: 40, size: 32, color: look.white }),
    view.lockSweepLabel,
  );
  // The width fills the row beside one sweep node: 190 + 16 + 486 = 692, the room of `buttons`.
  const start = button('button_battle', {
    w: 486,
    h: 100,
    color: 'yellow',
    text: 'ui.labelButtonBattleName',
    icon: 'icon/battle',
    size: 50,
    sound: '',
  });
  const finished = text('finished', 'ui.labelDungeonButtonTipsName', { size: 50, color: look.gold });
  nameForGuide(page, start);
  // `BattleStartButtonRoot` gets both the start button and the finished text, which stand in the
  // same row.
  return node(
    'start_panel',
    { w: 720, h: 240 },
    use(Widget, { bottom: 148, left: 0, right: 0 }),
    use(BattleStartButtonRoot, { startButton: start, finishedNode: finished.node }),
    ground('top'),
    upperRow(page, view),
    fitRow(
      'buttons',
      { room: 692, y: -60, spacingX: 16 },
      view.sweepButton,
      view.lockSweepNode,
      start,
      finished,
    ),
  );
}
