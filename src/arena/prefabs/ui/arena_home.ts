/*
 * Assembles the arena page from two layers: a backdrop with clouds, podium and division figure,
 * and a UI layer with the player's identity, side buttons and match panel. One ArenaUI instance is
 * created first and passed through the helpers, which store the labels, buttons and nodes they
 * build in its fields. It joins the root once these are filled. ArenaSceneUI and ArenaNewSeasonUI
 * get their nodes through `use` instead.
 */
import { type Content, node, use } from '../../../engine/build';
import { type Clip, clips, figure, playing, sprite, track, Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import {
  button,
  fitRow,
  fullScreen,
  loadAnim,
  look,
  patch,
  plainText,
  progressBar,
  scenery,
  spinner,
  text,
  touchable,
} from '../../../ui/kit';
import { ArenaButtonRootUI } from '../../arena_button_root_ui';
import { ArenaNewSeasonUI } from '../../arena_new_season_ui';
import { ArenaSceneUI, seasonDays } from '../../arena_scene_ui';
import { ArenaUI } from '../../arena_ui';
import { MoveObject } from '../../move_object';
import { leftButtons, rightButtons } from '../../side_buttons';

/**
 * Common style of the captions in the score and rank rows.
 */
const white = { size: 30, color: look.white } as const;

/** The arena page, which is the last page of the main view. */
export default function arenaHome(): Node {
  const view = use(ArenaUI);
  const uiRoot = node('ui_root', { w: 720, h: 1280 }, fullScreen(), clips(comeIn));
  const emblem = figure('division', { y: 56, scale: 1.02 });
  // Has the emblem's place and scale, so that it can stand in for the emblem. It starts hidden.
  const entrance = figure(
    'new_season',
    { y: 56, scale: 1.02, active: false },
    text('title', 'ui.labelSaijiTips1', { y: 236, w: 640, h: 76, size: 54, color: look.gold }),
  );
  view.divisionSpine = emblem;
  const root = node('arena_home', { w: 720, h: 1280 }, fullScreen());
  const season = fitRow(
    'season',
    { room: 560, y: 262 },
    text('caption', 'ui.labelSaijiTimeName', { size: 27, color: look.white }),
    plainText('days', seasonDays, { size: 27, color: look.gold }),
  );
  // The closed sign goes to two components: ArenaUI in `notOpenNodeArray` and ArenaSceneUI as
  // `notOpenTip`.
  const closed = closedSign();
  const waiting = connecting();
  view.notOpenNodeArray = [closed];
  view.networkDisconnectedNode = waiting;
  const match = button('button_match', {
    w: 440,
    h: 100,
    y: -40,
    color: 'yellow',
    text: 'ui.labelArenaButtonName',
    icon: 'icon/battle',
    size: 50,
  });
  // The helpers called here also fill fields of `view`, so the list has to be built before `view`
  // is added to the root.
  const open = [
    identity(view),
    division(view),
    leftButtons(),
    rightButtons(view),
    patch(
      'panel',
      'ui/drawer',
      { w: 704, h: 216 },
      use(Widget, { bottom: 148, horizontalCenter: 0 }),
      use(ArenaButtonRootUI, { button: match }),
      score(view),
      rank(view),
      match,
    ).node,
  ];
  view.openNodeArray = open;
  for (const part of [...open, closed, waiting]) uiRoot.addChild(part);
  root.addComponent(use(ArenaSceneUI, { notOpenTip: closed, seasonNode: season.node }));
  root.addComponent(view);
  root.addComponent(
    use(ArenaNewSeasonUI, { divisionSpineNode: emblem.node, newSeasonSpine: entrance, uiRoot }),
  );
  // The backdrop goes in before the UI layer, so that it lies behind it. The season row is part of
  // the backdrop and therefore stays out of `uiRoot`, which is handed to ArenaNewSeasonUI and
  // fades in.
  root.addChild(backdrop(root, emblem.node, entrance.node, season.node));
  root.addChild(uiRoot);
  return nameForGuide(root, match);
}

/**
 * Builds the scenery around the centre of the page, with the given content in front. The land is
 * 1040 by 1640, which leaves 160 units at each side and 180 above and below on a page of 720 by
 * 1280.
 */
function backdrop(root: Node, ...content: Content[]): Node {
  // Different speeds keep the clouds from moving as a block. A cloud that leaves on the left is
  // put back by the width of `root`, so on a page 720 wide the first one, at 16 units per second,
  // takes 45 seconds for a round.
  const clouds = [
    { x: -250, y: 470, w: 250, moveSpeed: 16 },
    { x: 120, y: 390, w: 170, moveSpeed: 10 },
    { x: 340, y: 520, w: 210, moveSpeed: 13 },
  ].map(({ moveSpeed, w, ...place }, i) =>
    sprite(
      `cloud${i + 1}`,
      'images/arena/cloud',
      { ...place, w, h: w * 0.46 },
      use(MoveObject, { moveSpeed, root }),
    ),
  );
  return node(
    'scene',
    { w: 10, h: 10 },
    use(Widget, { horizontalCenter: 0, verticalCenter: 0 }),
    scenery('land', 'images/places/arena', { w: 1040, h: 1640 }),
    clouds,
    scenery('podium', 'images/places/podium', { y: -144, w: 460, h: 200 }),
    ...content,
  );
}

/** The player's portrait and name, with buttons to change them. */
function identity(view: ArenaUI): Node {
  // Positions count from the centre of the board. The portrait is at 62 - 303 = -241 and the
  // rename button at 303 - 84 = 219, which leaves -183 to 147 for the name. A wider name label
  // would soon touch the button, which begins at 151.
  const [w, h] = [606, 118];
  view.headSprite = sprite('head', 'icon/guardian', { y: 2, w: 92, h: 92 });
  view.changeHeadButton = touchable(
    'button_head',
    { x: 62 - w / 2, w: 104, h: 104 },
    patch('frame', 'ui/quality1', { w: 104, h: 104 }),
    view.headSprite,
    sprite('mark', 'images/arena/rename', { x: 38, y: -36, w: 40, h: 40 }),
  );
  view.nameLabel = plainText('label_name', '', {
    x: -18,
    w: 330,
    h: 60,
    size: 36,
    color: look.white,
    align: 'left',
  });
  view.changeNameButton = button('button_name', {
    x: w / 2 - 84,
    w: 136,
    h: 72,
    color: 'blue',
    text: 'ui.labelArenaChangeNameButtonBt',
  });
  return patch(
    'identity',
    'ui/board',
    { w, h },
    use(Widget, { top: 14, left: 12 }),
    view.changeHeadButton,
    view.nameLabel,
    view.changeNameButton,
  ).node;
}

function division(view: ArenaUI): Node {
  view.divisionLabel = plainText('label_division', '', {
    y: 4,
    w: 210,
    h: 52,
    size: 42,
    color: look.white,
    outline: 'ribbon',
  });
  return node(
    'division_name',
    { w: 370, h: 92 },
    use(Widget, { horizontalCenter: 0, verticalCenter: 318 }),
    patch('ribbon', 'ui/ribbon', { w: 370, h: 92 }, view.divisionLabel),
  );
}

/**
 * Score and rank share the strip above the match button, each in a node of its own, so that
 * ArenaUI can switch between them.
 */
function score(view: ArenaUI): Node {
  view.currentScoreLabel = plainText('label_score', '', { size: 36, color: look.gold });
  view.nextDivisionScoreLabel = plainText('label_next_score', '', { size: 36, color: look.gold });
  view.scoreBar = progressBar('bar', { y: -24, w: 560, h: 20, color: 'yellow' });
  view.scoreNode = node(
    'score',
    { y: 60 },
    fitRow(
      'scores',
      { room: 640, y: 8, spacingX: 4 },
      text('caption_score', 'ui.labelArenaIntegralName', white),
      view.currentScoreLabel,
      node('gap', { w: 40, h: 10 }),
      text('caption_next_score', 'ui.labelNextArenaIntegralName', white),
      view.nextDivisionScoreLabel,
    ),
    view.scoreBar,
  );
  return view.scoreNode;
}

function rank(view: ArenaUI): Node {
  view.rankLabel = plainText('label_rank', '', { size: 42, color: look.gold });
  view.rankNode = fitRow(
    'rank',
    { room: 640, y: 62, spacingX: 20 },
    text('caption', 'ui.labelMyRankName', white),
    view.rankLabel,
  ).node;
  return view.rankNode;
}

/**
 * Lies over the same strip at the bottom as the match panel: the sign covers 166 to 336 above the
 * edge, the panel 148 to 364. The connecting sign is placed there too.
 */
function closedSign(): Node {
  return patch(
    'closed',
    'ui/board',
    { w: 620, h: 170 },
    use(Widget, { bottom: 166, horizontalCenter: 0 }),
    sprite('lock', 'ui/lock', { x: -244, w: 84, h: 84 }),
    plainText('label', '通关1-25后解锁\n与各个星球的玩家一决胜负', {
      x: 48,
      w: 470,
      h: 110,
      size: 34,
      lineHeight: 50,
      color: look.white,
    }),
  ).node;
}

function connecting(): Node {
  return patch(
    'connecting',
    'ui/board',
    { w: 480, h: 110 },
    use(Widget, { bottom: 190, horizontalCenter: 0 }),
    playing(loadAnim),
    spinner({ x: -180, scale: 0.6 }),
    plainText('label', '连接服务器中...', { x: 34, w: 340, h: 50, size: 36, color: look.white }),
  ).node;
}

/**
 * A constant below the function that uses it is fine as long as the page is built after the module
 * has loaded.
 */
const comeIn: Clip = {
  name: 'come_in',
  duration: 0.35,
  tracks: [track('', 'opacity', [0, 0], [0.35, 255])],
};
