/*
 * Builds the main screen of the hero's tower: a column of floors behind a mask, and a layer of
 * controls with a head, a panel and the sign for a finished tower. One XbjqMainUI serves all the
 * controls. It is created first and passed to head and panel, which store their buttons and labels
 * in it while they build their nodes, and give adds the remaining fields. XbjqMainFloorsUI gets
 * the floor views and the column that holds their nodes.
 */
import { give, node, use } from '../../../engine/build';
import { clips, mask, sprite, track, Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, fitRow, fullScreen, iconButton, look, patch, plainText, text } from '../../../ui/kit';
import { floorHeight, floorY, heroStage, inPicture } from '../../xbjq/hero_stage';
import { XbjqMainFloorUI } from '../../xbjq/xbjq_main_floor_ui';
import { XbjqMainFloorsUI } from '../../xbjq/xbjq_main_floors_ui';
import { XbjqMainUI } from '../../xbjq/xbjq_main_ui';

/** One more than visible. The extra floor slides into view after a victory. */
const floorCount = 5;
const width = 960;
/**
 * Height of the window onto the column: with five floors built, four fit. The mask and the roof
 * are both placed by it, so they follow a change of the floor count.
 */
const visibleHeight = floorHeight * (floorCount - 1);

/** The main screen of the hero's tower. */
export default function battlePtMain(): Node {
  // Keeps the views, not the nodes, because XbjqMainFloorsUI needs them. The column takes the node
  // from each view.
  const floorArray = Array.from({ length: floorCount }, (_, place) => floor(place));
  const column = node(
    'column',
    {},
    floorArray.map((each) => each.node),
  );
  // Must exist before head and panel are called, since both write into it.
  const view = use(XbjqMainUI);
  // At time 0 the drawer is 300 below its place and the head row 140 above its own; both arrive at
  // 0 after 0.3. The paths are node names below 'controls', so renaming 'panel', 'drawer', 'head'
  // or 'row' means changing them here too.
  const uiRootAnimtion = clips({
    name: 'return',
    tracks: [
      track('panel/drawer', 'y', [0, -300, 'cubicOut'], [0.3, 0]),
      track('head/row', 'y', [0, 140, 'cubicOut'], [0.3, 0]),
    ],
  });
  const finished = champion();
  const uiRoot = node(
    'controls',
    { w: 720, h: 1280 },
    fullScreen(),
    uiRootAnimtion,
    head(view),
    panel(view),
    finished,
  );
  give(view, { uiRoot, uiRootAnimtion, finishNode: finished });
  // The mask's centre is at half its height, which puts its lower edge at y 0 of the stage.
  // 'ground' moves down again by the same amount, so the floors in the column are measured from
  // that edge and not from the middle of the mask.
  const made = node(
    'battle_pt_main',
    { w: 720, h: 1280 },
    fullScreen(),
    view,
    use(XbjqMainFloorsUI, { floorArray, column }),
    sprite('sky', 'images/towers/sky', { w: width, h: 1640 }, fullScreen()),
    heroStage(
      'tower',
      sprite('roof', 'images/towers/roof', { y: visibleHeight + 40, w: width, h: 88 }),
      mask(
        'floors',
        { y: visibleHeight / 2, w: width, h: visibleHeight },
        node('ground', { y: -visibleHeight / 2 }, column),
      ),
    ),
    uiRoot,
  );
  // Reads a button that panel has stored in the view, so this can't move above the building of the
  // controls.
  return nameForGuide(made, view.startBattleButton);
}

/**
 * Builds one floor and returns its view, through which the caller reaches the node. The battle
 * sign and the mark for a passed floor go into opposite lists, so that the view can switch between
 * them.
 */
function floor(place: number): XbjqMainFloorUI {
  const floorLabel = plainText('label_floor', '', { y: -5, w: 84, h: 40, size: 34, color: look.white });
  const middle = { y: inPicture(floorHeight / 2), w: width, h: floorHeight };
  const waiting = sprite('fight', 'icon/battle', { x: 52, y: 4, w: 48, h: 48 }).node;
  const plate = sprite(
    'plate',
    'images/towers/plate',
    { x: -292, y: 18, w: 110, h: 58 },
    floorLabel,
    waiting,
  ).node;
  // Pictures are numbered from 1 and places from 0: place 0 uses room1 and place 4 uses room5.
  const room = sprite('room', `images/towers/room${place + 1}`, middle, plate);
  const passed = sprite('passed', 'images/towers/passed', { x: 20, y: inPicture(112), w: 92, h: 120 }).node;
  const pt1 = sprite('pt1', 'images/towers/foot', middle).node;
  const view = use(XbjqMainFloorUI, {
    floorLabel,
    plate,
    pt1,
    activeNodeArray: [waiting],
    disactiveNodeArray: [passed],
  });
  // The result isn't kept because the call itself attaches the view to the new node, and the view
  // is what the caller gets.
  node(`floor${place + 1}`, { y: floorY(place), w: width, h: floorHeight }, view, room, passed, pt1);
  return view;
}

/** The close button and the current floor. */
function head(view: XbjqMainUI): Node {
  view.closeButton = button('button_close', {
    x: -232,
    w: 220,
    h: 82,
    color: 'blue',
    text: 'ui.labelClimbingTowerButtonClose',
    sound: '',
  });
  view.currentFloorLabel = plainText('label_floor', '', { size: 40, color: look.gold });
  // The Widget places 'head' at the upper edge, while the opening clip moves the inner 'row'. With
  // separate nodes, the animation and the alignment don't set the same position.
  return node(
    'head',
    { w: 720, h: 100 },
    use(Widget, { top: 14, horizontalCenter: 0 }),
    node(
      'row',
      {},
      view.closeButton,
      patch(
        'floor',
        'ui/chip',
        { x: 70, w: 320, h: 66 },
        fitRow(
          'words',
          { room: 290 },
          text('caption', 'ui.labelBattlePtNowLevelName', { size: 30, color: look.white }),
          view.currentFloorLabel,
        ),
      ),
    ),
  );
}

/** The hero's strength, and the buttons below the tower. */
function panel(view: XbjqMainUI): Node {
  const value = (name: string) => plainText(name, '', { size: 34, color: look.white });
  const bonus = (name: string) => plainText(name, '', { size: 30, color: 0x9df07a });
  // The rows below read these labels back as `view.hpLabel` and so on, so they have to be stored
  // first.
  give(view, {
    hpLabel: value('label_hp'),
    attackLabel: value('label_attack'),
    hpAddLabel: bonus('label_hp_add'),
    attackAddLabel: bonus('label_attack_add'),
  });
  // Shared by the three icon buttons, each of which adds its own x and text.
  const small = { y: -48, w: 88, h: 88 };
  view.resetButton = iconButton('button_reset', 'images/towers/reset', {
    ...small,
    x: -290,
    text: 'ui.labelDungeonButtonCz',
  });
  view.talentButton = iconButton('button_talent', 'images/towers/talent', {
    ...small,
    x: -176,
    text: 'ui.labelClimbingTowerButtonTalent',
  });
  view.rewardButton = iconButton('button_reward', 'icon/gift', {
    ...small,
    x: 290,
    text: 'ui.labelClimbingTowerButtonReward',
  });
  // Spans x -105 to 225. The talent button ends at -132 and the reward button begins at 246, so
  // there is little room to widen it.
  view.startBattleButton = button('button_battle', {
    x: 60,
    y: -42,
    w: 330,
    h: 108,
    color: 'yellow',
    text: 'ui.labelDungeonButtonBattleName',
    icon: 'icon/battle',
  });
  // Builds a chip with a caption followed by its values. Two chips of 326 at x -168 and 168 leave
  // a gap of 10 in the middle. fitRow gets a room of 296, so long numbers have to fit inside the
  // chip.
  const strength = (name: string, x: number, caption: string, ...values: Parameters<typeof fitRow>[2][]) =>
    patch(
      name,
      'ui/chip',
      { x, y: 62, w: 326, h: 58 },
      fitRow(
        'row',
        { room: 296, spacingX: 6 },
        text('caption', caption, { size: 29, color: look.white }),
        values,
      ),
    );
  // As in the head, the Widget aligns the outer node and the clip moves the inner 'drawer'.
  return node(
    'panel',
    { w: 704, h: 232 },
    use(Widget, { bottom: 10, horizontalCenter: 0 }),
    patch(
      'drawer',
      'ui/drawer',
      { w: 704, h: 232 },
      strength('hp', -168, 'ui.labelBattlePHpName', view.hpLabel, view.hpAddLabel),
      strength('attack', 168, 'ui.labelBattlePAtkName', view.attackLabel, view.attackAddLabel),
      view.resetButton,
      view.talentButton,
      view.startBattleButton,
      view.rewardButton,
    ),
  );
}

/** Shown once the last floor has been won. It replaces the battle button and hangs on the empty floors above. */
function champion(): Node {
  // This node has no height and sits on the lower edge of the screen, so the y of its children is
  // their height above that edge. The text is at 84, level with the battle button: the panel's
  // centre is at 10 + 116 = 126, and the button is 42 below it.
  return node(
    'finished',
    { w: 720, h: 0 },
    use(Widget, { bottom: 0, horizontalCenter: 0 }),
    text('all', 'ui.labelDungeonButtonTipsName', { x: 40, y: 84, size: 44, color: look.gold }),
    patch(
      'tapestry',
      'ui/drawer',
      { y: floorHeight * 2.5, w: 500, h: 460 },
      sprite('picture', 'images/towers/champion', { y: 58, w: 330, h: 330 }),
      sprite(
        'ribbon',
        'images/settlement/banner_win',
        { y: -98, w: 540, h: 152 },
        text('title', 'ui.labelBattlePtPassLevelTips1', {
          y: 5,
          size: 60,
          color: look.white,
          outline: 0x7c1420,
        }),
      ),
      text('words', 'ui.labelBattlePtPassLevelTips2', { y: -186, size: 34, color: look.white }),
    ),
  );
}
