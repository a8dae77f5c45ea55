/*
 * Builds the home page and places its parts: the map, plants, quest bar, counters, age button, air
 * drop button and the features' buttons. The page's root exists first, because parts are
 * registered for the guide under it and the feature buttons receive it. Most parts at the edges
 * hold a `Widget` that keeps their distance from the edge on other screen sizes. The components
 * get their labels and buttons as fields when they are created.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import type { Component } from '../../../engine/component';
import { BlockInput, clips, figure, grid, Layout, sprite, Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { mainQuestBar } from '../../../quests/main_quest_bar';
import { AgeSprite } from '../../../ui/age_sprite';
import { nameForGuide } from '../../../ui/g_global_node';
import { badge, fullScreen, look, patch, plainText, progressBar, text, touchable } from '../../../ui/kit';
import { AgeBackground } from '../../age_background';
import { AgeInfoButtonRoot } from '../../age_info_button_root';
import { airDropButton } from '../../air_drop_button';
import { homeButtons } from '../../home_buttons';
import { drawerClosed, panelClips } from '../../home_clips';
import { MainHomeFunctionUI } from '../../main_home_function_ui';
import { MainHomeUI } from '../../main_home_ui';

/** Registers a part of the page for the guide, and returns it. */
type Register = <T extends Node | Component>(made: T) => T;

/** The first page of the main view: the player's home. */
export default function mapHomeBottom(): Node {
  const root = node('map_home_bottom', { w: 720, h: 1280 }, fullScreen());
  // Returns its argument, so a part can be registered in the middle of the list below.
  const register: Register = (made) => {
    nameForGuide(root, made);
    return made;
  };
  // The whole array is built before the first `addChild`. So parts are registered for the guide
  // while they aren't yet under the root. The order is the order of the children, with the map
  // first.
  for (const part of [
    node('map', { w: 720, h: 1280 }, fullScreen(), use(MainHomeUI)),
    foreground(),
    mainQuestBar(),
    currencies(register),
    register(ageButton()),
    airDropButton(206, 183),
    functions(root),
  ]) {
    root.addChild(part);
  }
  return root;
}

/** Plants at the lower edge, partly behind the tabs. */
function foreground(): Node {
  // The `Widget` is on the outer node and `AgeBackground` on the picture inside, so position and
  // picture are handled on separate nodes.
  const picture = sprite('picture', 'images/age/age1/front', { w: 960, h: 190 }, use(AgeBackground));
  return node('front', { w: 960, h: 190 }, use(Widget, { bottom: 78, horizontalCenter: 0 }), picture);
}

/** The counters for building points and action points at the upper edge. */
function currencies(register: Register): Node {
  const made = currencyCounters(
    'currencies',
    ['buildingUpgradePoint', 'actionPoint'],
    { refill: true, z: 10 },
    use(Widget, { top: 20, left: 13 }),
  );
  // The child's name is set inside `currencyCounters` and must match it. The `!` only quiets the
  // type check, so a renamed child would fail at run time.
  register(made.getChildByName('currency_building')!);
  return made;
}

/** The button with the age's emblem and progress, the production and the battle score. */
function ageButton(): Node {
  // Positions are counted from the middle, so `62 - w / 2` means 62 from the left edge, which is x
  // -188. The light and the icon share that point, and the red dot is 14 from the right edge, at x
  // 236.
  const w = 500;
  const light = figure('light', { x: 62 - w / 2, scale: 0.42 });
  const icon = sprite('icon', 'images/sd_icon/sd_icon1', { x: 62 - w / 2, w: 112, h: 112 });
  const name = plainText('label_name', '', { x: -58, y: 30, w: 134, h: 40, size: 32, color: look.white });
  const progress = plainText('label_progress', '', { w: 150, h: 30, size: 24, color: look.white });
  // The progress label is handed to the bar, so it's missing from the children of the button
  // below.
  const bar = progressBar('progressBar', { x: 126, y: 30, w: 216, h: 36 }, progress);
  const value = { y: -22, w: 96, h: 32, size: 24, color: look.gold };
  const speed = plainText('label_speed', '0', { ...value, x: 14 });
  const score = plainText('label_score', '0', { ...value, x: 188 });
  const caption = { y: -22, h: 28, size: 22, color: look.white } as const;
  const made = touchable(
    'age_botton',
    { w, h: 118 },
    use(Widget, { top: 96, left: 12 }),
    patch('back', 'images/main/age/age1/emblem_panel', { x: 28, w: w - 56, h: 114 }, use(AgeSprite)),
    light,
    icon,
    name,
    bar,
    text('caption_speed', 'ui.labelMeiMiaoCCname', { ...caption, x: -80, w: 94 }),
    speed,
    text('caption_score', 'ui.labelZdlName', { ...caption, x: 102, w: 72 }),
    score,
    badge('reddot', { x: w / 2 - 14, y: 44 }),
  );
  // Added after `touchable` returns, because the component needs the finished button as one of its
  // fields.
  made.node.addComponent(
    use(AgeInfoButtonRoot, {
      button: made,
      progressBar: bar,
      iconSprite: icon,
      nameLabel: name,
      totalCollectPerSecondLabel: speed,
      battleScoreLabel: score,
      animSpine: light,
      progressLabel: progress,
    }),
  );
  return made.node;
}

/**
 * The features' buttons. Most are in a drawer that slides in from the right edge, some are below its arrow. While the
 * drawer is closed, they cover no building.
 */
function functions(page: Node): Node {
  // An entry without `make`, or whose `make` returns nothing, becomes an empty array, which
  // `flatMap` drops. The others supply up to three pieces, placed separately below: `drawer` in
  // the sliding panel, `side` in the grid under the arrow, and `view` directly in this node.
  const made = homeButtons.flatMap(({ make }) => make?.(page) ?? []);
  const arrow = touchable(
    'button_arrow',
    { x: -84, y: 97, w: 72, h: 78 },
    patch('back', 'ui/round_blue', { w: 68, h: 71 }),
    sprite('icon', 'ui/arrow', { w: 34, h: 42, scale: [-1, 1] }),
    badge('reddot', { x: 22, y: 24, scale: 0.9 }),
  );
  nameForGuide(page, arrow);
  // The panel has no size of its own: this grid fits it to its buttons. For example, two buttons
  // in a row need their widths plus 24 between them and 26 at both sides.
  const buttons = use(Layout, {
    type: 'grid',
    resize: 'container',
    spacingX: 24,
    spacingY: 26,
    paddingLeft: 26,
    paddingRight: 26,
    paddingTop: 16,
    paddingBottom: 38,
  });
  // Starts closed and transparent. With the anchor in its upper right corner, it grows to the left
  // and downwards when buttons are added, and `BlockInput` keeps touches between the buttons from
  // what is behind.
  const drawer = patch(
    'panel',
    'ui/drawer',
    { x: drawerClosed, y: 56, anchor: [1, 1], opacity: 0 },
    use(BlockInput),
    buttons,
    made.map((each) => each.drawer),
  );
  const addition = node('addition', { w: 10, h: 10 });
  const anim = clips(...panelClips);
  const root = node('function_root', {}, anim, drawer, arrow, addition);
  // `closeNode` is the arrow and `openNode` the drawer. Both are under `function_root`, which also
  // carries the animation, while the side grid stays outside it.
  return node(
    'functions',
    { w: 92, h: 120 },
    use(Widget, { top: 94, right: 0 }),
    use(MainHomeFunctionUI, {
      anim,
      root,
      button: arrow,
      closeNode: arrow.node,
      openNode: drawer.node,
      buttons,
      additionNode: addition,
    }),
    made.map((each) => each.view),
    grid(
      'side',
      {
        x: 38,
        y: 56,
        anchor: [1, 1],
        columns: 2,
        spacingX: 8,
        spacingY: 4,
        justify: 'end',
        resize: 'container',
      },
      made.map((each) => each.side),
    ),
    root,
  );
}
