/*
 * Builds the main dialog of the dungeon of time and hands its parts to PataMainUI, which fills the
 * labels and handles the buttons. The parts are made first and kept in constants because most are
 * needed twice, as a field of the view and as a child in the layout. Some names and parents matter
 * beyond the layout, since PataMainUI finds the red dot by path and hides the best floor through
 * its label's parent.
 */
import { soldierSlots } from '../../../cards/lineup/soldier_slot';
import { node, use } from '../../../engine/build';
import { type Button, row, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import {
  badge,
  button,
  fitRow,
  look,
  patch,
  plainText,
  popFrame,
  sectionTitle,
  text,
  touchable,
} from '../../../ui/kit';
import { rulesButton } from '../../../ui/rules_dialog';
import { PataMainUI } from '../../pata/pata_main_ui';
import { rewardPlaces } from '../../reward_place';

const h = 1110;
/**
 * Parts are placed by their distance from the upper edge at 555: the head picture at `top - 160`
 * has its centre at y 395.
 */
const top = h / 2;
const width = 630;

export default function dungeonBottomPop(): Node {
  const current = plainText('label_current', '', { size: 38, color: look.gold });
  const best = plainText('label_top', '', { size: 30, color: look.white });
  // PataMainUI passes this row to showFloorReward along with the id of the next floor. fitRow
  // returns a component, so its node is taken here.
  const rewardRoot = fitRow('rewards', { y: -20, room: 440, h: 70, spacingX: 20 }, rewardPlaces()).node;
  const count = plainText('label_count', '', { size: 30, color: look.white });
  // The count goes into the button as a node and to the view as a label, so refresh can change the
  // number without knowing the button's layout.
  const waiting = waitingRewards(count.node);

  // Shared by the two buttons side by side. With a width of 300 at x -160 and 160, they leave a
  // gap of 20 between them.
  const wide = { y: top - 480, w: 300, h: 80, color: 'blue' } as const;
  const enemies = button('button_enemy', { ...wide, x: -160, text: 'ui.labelDungeonButtonDf' });
  const gifts = button('button_buff', { ...wide, x: 160, text: 'ui.labelDungeonButtonBuff' });

  const soldiers = soldierSlots('soldiers', { slot: 96 });
  const [firstPlace] = soldiers.children;
  // The first slot gets a name of its own before it goes to nameForGuide at the end. With no slots
  // at all this line would throw.
  firstPlace.name = 'card_icon';

  // The bottom line at y -467. With a height of 108 it ends at -521, which is 34 above the frame's
  // edge.
  const foot = { y: top - 1022, h: 108 } as const;
  const reset = button('button_reset', {
    ...foot,
    x: -212,
    w: 190,
    color: 'blue',
    text: 'ui.labelDungeonButtonCz',
  });
  const start = button('button_battle', {
    ...foot,
    x: 108,
    w: 400,
    color: 'yellow',
    text: 'ui.labelDungeonButtonBattleName',
    icon: 'icon/battle',
  });
  // Has the x and width of the start button, whose place it takes when the tower is finished. The
  // `h` after the spread replaces the 108 from `foot`.
  const passed = text('pass_all', 'ui.labelDungeonButtonTipsName', {
    ...foot,
    x: 108,
    w: 400,
    h: 60,
    size: 46,
    color: look.good,
  });

  // `best` must stay a direct child of the row 'top'. PataMainUI hides the parent of topLabel,
  // which takes away the caption and the floor together; with another parent, it would hide
  // something else.
  const made = popFrame(
    'dungeon_bottom_pop',
    { title: 'ui.labelFunctionButtonDungeon', w: 690, h },
    use(PataMainUI, {
      startButton: start,
      resetButton: reset,
      enemySoldierButton: enemies,
      rewardButton: waiting,
      buffButton: gifts,
      currentLabel: current,
      topLabel: best,
      rewardRoot,
      rewardCountLabel: count,
      soldierRoot: soldiers,
      passAllNode: passed.node,
    }),
    sprite('head', 'images/towers/head_dungeon', { y: top - 160, w: width, h: 203 }),
    rulesButton('prefabs/ui/dungeon_bottom_tips', { x: 268, y: top - 104 }),
    patch(
      'floor',
      'ui/chip',
      { y: top - 276, w: width, h: 62 },
      // Centres the current floor while the best floor is hidden, before the first victory.
      fitRow(
        'floors',
        { room: 590, spacingX: 44 },
        row(
          'current',
          { spacingX: 8, resize: 'container' },
          text('caption', 'ui.labelNowDungeonLayer', { size: 30, color: look.white }),
          current,
        ),
        row(
          'top',
          { spacingX: 8, resize: 'container' },
          text('caption', 'ui.labelNowDungeonLayer1', { size: 30, color: look.white }),
          best,
        ),
      ),
    ),
    patch(
      'victory',
      'ui/well',
      { y: top - 374, w: width, h: 116 },
      // Centres the floor's rewards while the reward button is hidden.
      row(
        'row',
        { h: 104, spacingX: 14, resize: 'container' },
        node(
          'floor',
          { w: 440, h: 104 },
          text('caption', 'ui.labelDungeonBt1', { y: 34, size: 28, color: look.heading }),
          rewardRoot,
        ),
        waiting,
      ),
    ),
    enemies,
    gifts,
    sectionTitle('heading_lineup', 'ui.labelDungeonBt2', { y: top - 552 }),
    patch('lineup', 'ui/board', { y: top - 756, w: width, h: 352 }, soldiers),
    reset,
    start,
    passed,
  );
  return nameForGuide(made, firstPlace, waiting, start);
}

/** The button for uncollected rewards, with the number of floors that gave them. */
function waitingRewards(count: Node): Button {
  // Used for both the touch area and the background, so the whole visible button reacts.
  const size = { w: 150, h: 104 };
  // PataMainUI looks for its red dot at 'Background/reddot' below this node, so those two names
  // and their nesting have to stay as they are.
  return touchable(
    'button_reward',
    size,
    patch(
      'Background',
      'ui/button_yellow',
      size,
      sprite('icon', 'icon/gift', { x: -28, y: 18, w: 56, h: 56 }),
      node('count', { x: 34, y: 18 }, count),
      text('label', 'ui.labelDungeonRewardButtonName', {
        y: -26,
        w: 132,
        h: 34,
        size: 26,
        color: look.white,
      }),
      badge('reddot', { x: 66, y: 44 }),
    ),
  );
}
