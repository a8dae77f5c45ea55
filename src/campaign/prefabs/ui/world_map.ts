import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { Button, playing, row, sprite, Widget } from '../../../engine/components';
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
import { WorldBattleUI } from '../../world_battle_ui';

/** Buttons of features beside the map, from the left; most stand on the home page as well. */
const mapButtons: HomeButton[] = [fubenButton, pataButton, xbjqButton];

/** The second page of the main view: the road to Mars. */
export default function worldMap(): Node {
  const root = node('world_map', { w: 720, h: 1280 }, fullScreen());
  const view = use(WorldBattleUI);
  const map = node('maps', { w: 720, h: 1280 }, fullScreen());
  view.worldMapAgeRoot = map;
  const questBar = mainQuestBar();
  const title = ageTitle(view);
  const panel = startPanel(root, view);
  root.addComponent(view);
  for (const part of [
    map,
    sprite('veil', 'images/world_map/veil', { w: 720, h: 220 }, use(Widget, { top: 0, left: 0, right: 0 }))
      .node,
    currencyCounters(
      'currencies',
      ['pullCardPoint', 'actionPoint'],
      { refill: true, z: 10 },
      use(Widget, { top: 20, left: 13 }),
    ),
    title,
    airDropButton(180),
    questBar,
    node(
      'controls',
      { w: 720, h: 1280 },
      fullScreen(),
      use(AboveQuestBar, { bar: questBar.getChildByName('node_quest_main')!, room: questBar.height - 12 }),
      features(root),
      chestButton(),
      panel,
    ),
  ]) {
    root.addChild(part);
  }
  view.aboveMap = [title, panel, ...root.getComponentsInChildren(Button).map((each) => each.node)];
  return nameForGuide(root, root);
}

/** The name of the age between two arrows that turn the page. */
function ageTitle(view: WorldBattleUI): Node {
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

function features(page: Node): Node {
  const made = mapButtons.flatMap(({ make }) => make?.(page) ?? []);
  return node(
    'features',
    { w: 10, h: 120, anchor: [0, 0] },
    use(Widget, { left: 16, bottom: 348 }),
    made.map((each) => each.view),
    row(
      'buttons',
      { h: 120, anchor: [0, 0], spacingX: 34, resize: 'container' },
      made.map(({ drawer }) => drawer && onPlate(drawer)),
    ),
  );
}

/** The land below is colourful. */
function onPlate({ node: made }: Button): Node {
  made.insertChild(picture('plate', 'ui/round_blue', { y: 4, w: 104, h: 108 }).node, 0);
  return made;
}

/** The chest of a stage that the player has passed. */
function chestButton(): Node {
  const view = use(TreasureChestButtonUI);
  const made = touchable(
    'button_chest',
    { w: 150, h: 150, onClick: () => view.onClick() },
    sprite('halo', 'kit/halo', { w: 210, h: 210 }),
    sprite('icon', 'icon/chest', { y: 10, w: 116, h: 106 }, playing(beckoning)),
    text('label', 'ui.labelWorldMapTreasureChestReceive', {
      y: -54,
      w: 170,
      h: 40,
      size: 30,
      color: look.gold,
    }),
  );
  view.root = made.node;
  return node('chest', { w: 150, h: 150 }, use(Widget, { right: 14, bottom: 334 }), view, made);
}

/** The next stage, sweeping, and the way into the battle. */
function startPanel(page: Node, view: WorldBattleUI): Node {
  const caption = { size: 30, color: look.white } as const;
  view.stageLabel = plainText('label_stage', '', { size: 46, color: look.gold });
  view.recommendBattleScoreLabel = plainText('label_score', '', { size: 36, color: look.gold });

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
  view.lockSweepNode = node(
    'lock_sd',
    small,
    patch('back', 'ui/button_grey', small),
    sprite('icon', 'ui/lock', { x: -62, y: 2, w: 50, h: 50 }),
    text('label', 'ui.labelButtonBattleSdName', { x: 22, y: 17, w: 110, h: 40, size: 32, color: look.white }),
    view.lockSweepLabel,
  );
  const start = button('button_battle', {
    w: 440,
    h: 100,
    color: 'yellow',
    text: 'ui.labelButtonBattleName',
    icon: 'icon/battle',
    size: 50,
    sound: 'joinBattle',
  });
  const finished = text('finished', 'ui.labelDungeonButtonTipsName', { size: 50, color: look.gold });
  nameForGuide(page, start);
  return patch(
    'start_panel',
    'ui/drawer',
    { w: 704, h: 186 },
    use(Widget, { bottom: 148, horizontalCenter: 0 }),
    use(BattleStartButtonRoot, { startButton: start, finishedNode: finished.node }),
    fitRow(
      'stage_row',
      { room: 640, y: 52, spacingX: 6 },
      text('caption_stage', 'ui.labelNowLevelName', caption),
      view.stageLabel,
      node('gap', { w: 34, h: 10 }),
      text('caption_score', 'ui.labelTjZdlName', caption),
      view.recommendBattleScoreLabel,
    ),
    fitRow(
      'buttons',
      { room: 670, y: -30, spacingX: 22 },
      view.sweepButton,
      view.lockSweepNode,
      start,
      finished,
    ),
  ).node;
}
