/*
 * Builds the dialog in which the player picks one of three bonuses, with one more button for all
 * of them. The rows go to `BattleStartBuffUI` from top to bottom, and an opening clip pops them up
 * by name.
 */
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Clip, playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { nameForGuide } from '../../../ui/g_global_node';
import { button, look, patch, plainText, popFrame, type TextProps } from '../../../ui/kit';
import { BattleStartBuffUI } from '../../battle_start_buff_ui';

/**
 * An index sets the name, the place and the start time of a row: 1 gives `buff2` at y 0, which
 * pops up from 0.22 s. The clip finds the rows by these names, so both must number them alike.
 */
const rows = [0, 1, 2];

/** The three bonuses appear one after another. */
const opening: Clip = {
  name: 'battle_buff_anim',
  tracks: rows.map((i) => popUp(`buff${i + 1}`, 0.12 + i * 0.1, 0.32)),
};

function buffRow(i: number): Node {
  // The picture number is one higher than the node number, so `quality1` shows `ui/quality2`. All
  // frames start hidden, and one has to be activated to show a quality.
  const frames = [1, 2, 3].map((n) =>
    patch(`quality${n}`, `ui/quality${n + 1}`, { w: 136, h: 136, active: false }),
  );
  // Anchored at the left edge, so that names and descriptions of different lengths begin at the
  // same x.
  const words: TextProps = { color: look.white, align: 'left', anchor: [0, 0.5] };
  return patch(
    `buff${i + 1}`,
    'ui/plate',
    { y: 180 - i * 180, w: 590, h: 168 },
    node(
      'icon_bottom',
      { x: -210 },
      node('quality_root', {}, frames),
      sprite('icon', '', { w: 106, h: 106 }),
    ),
    node(
      'info',
      { x: -126 },
      plainText('Label_name', '', { ...words, y: 32, w: 220, h: 50, size: 42 }),
      plainText('Label_attribute', '', { ...words, y: -28, w: 258, h: 72, size: 26 }),
    ),
    button('button_use', { x: 208, w: 146, h: 88, text: 'ui.labelButtonUseName' }),
  ).node;
}

/** The dialog has no close button, because the battle continues only after a choice. */
export default function battleBuff(): Node {
  const buffs = rows.map(buffRow);
  const all = button('button_ad_use', {
    y: -306,
    w: 400,
    h: 112,
    color: 'yellow',
    text: 'ui.labelButtonAdUse',
    way: true,
  });
  // The clip plays on `buffs`, the parent of the rows, because its tracks name them relative to
  // that node.
  const made = popFrame(
    'battle_buff',
    { title: 'ui.labelBattleBuffBt', w: 660, h: 800, close: false },
    use(BattleStartBuffUI, { buffRootArray: buffs, collectAllBuffButton: all, encourageIconUI: all.way }),
    node('buffs', { y: 56 }, playing(opening), buffs),
    all,
  );
  return nameForGuide(made, all);
}
