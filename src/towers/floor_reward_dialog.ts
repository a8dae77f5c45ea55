/*
 * Builds the node trees of the reward dialog and of one cell in its list. The buttons, the hint
 * and the list are made first, because the same objects go both to the view component as its
 * fields and into the frame as its children. The confirm button gets its click handler here. The
 * two collecting buttons get theirs from `FloorRewardUI` when it loads.
 */
import { node, use } from '../engine/build';
import type { ConcreteComponentClass } from '../engine/component';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { button, emptyHint, list, look, patch, plainText, popFrame, rewardCell, text } from '../ui/kit';
import { closeDialog } from '../ui/ui_controller';
import { FastScrollViewCell } from '../ui/widgets/fast_scroll_view_cell';
import { FloorRewardIconUI } from './floor_reward_icon_ui';
import type { FloorRewardUI } from './floor_reward_ui';

interface FloorRewardDialog {
  title: string;
  view: ConcreteComponentClass<FloorRewardUI>;
  /** Layout of one reward, a `floorRewardIcon`. */
  cell: () => Node;
  /** Size of the reward list. */
  w?: number;
  h?: number;
}

/** The dialog with a tower's uncollected rewards. */
export function floorRewardDialog(name: string, options: FloorRewardDialog): Node {
  const { title, view, cell, w = 592, h = 480 } = options;
  const middle = 62;
  // The buttons hang below the list, so a taller list moves them down: with h = 480, y is 62 - 240
  // - 126 = -304.
  const foot = { y: middle - h / 2 - 126, h: 100 } as const;
  const collect = button('button_collect', {
    ...foot,
    x: -178,
    w: 216,
    text: 'ui.labelButtonRewardName',
    sound: '',
  });
  // `double.way` is handed to the view below as its `encourageIconUI`, which the view refreshes
  // when it is enabled.
  const double = button('button_get_double', {
    ...foot,
    x: 116,
    w: 352,
    color: 'yellow',
    text: 'ui.labelButtonDoubleRewardName',
    way: true,
  });
  // Shares the row of the two collecting buttons and would overlap them, so the view hides it at
  // first and swaps it in for both after the payout.
  const confirm = button('button_ok', {
    ...foot,
    w: 300,
    text: 'ui.labelButtonDungeonSettlementOk',
    onClick: closeDialog,
  });
  const nothing = emptyHint('empty', 'ui.labelDungeonRewardBottomPopTips', { y: middle + 28 });
  const doubled = text('double', 'ui.labelFbDoubled', { y: foot.y + 82, size: 38, color: look.heading });
  const rewards = list('rewards', { y: middle, w, h, cell });
  const made = popFrame(
    name,
    { title, w: 660, h: h + 310 },
    use(view, {
      list: rewards,
      collectButton: collect,
      adCollectButton: double,
      encourageIconUI: double.way,
      confirmButton: confirm,
      emptyTipNode: nothing,
      doubleCollectTipNode: doubled.node,
    }),
    patch('well', 'ui/well', { y: middle, w: 610, h: h + 20 }),
    rewards,
    nothing,
    doubled,
    collect,
    double,
    confirm,
  );
  return nameForGuide(made, confirm);
}

export function floorRewardIcon(name: string, scale = 1): Node {
  const picture = rewardCell('picture', { y: 22, w: 124 });
  const number = plainText('label_number', '', { y: -62, w: 138, h: 36, size: 26 });
  const collected = patch(
    'received',
    'ui/bar_green',
    { y: -18, w: 116, h: 40 },
    text('label', 'ui.labelReceivedTips', { y: 1, w: 104, h: 32, size: 25, color: look.white }),
  );
  // The outer node takes the scaled size while `face` alone is scaled, so the size of the cell
  // agrees with what is seen: scale 0.5 gives 73 by 92.
  return node(
    name,
    { w: 146 * scale, h: 184 * scale },
    use(FastScrollViewCell),
    use(FloorRewardIconUI, { picture, numberLabel: number, collectedNode: collected.node }),
    node('face', { scale }, picture, number, collected),
  );
}
