/*
 * Builds the talent dialog: a scrolling chain with three talents to a row and a line between
 * neighbours. Each config row gives one XbjqTalentInfoUI, whose node goes into the scroll view and
 * which is itself listed for XbjqTalentMainUIUI. A talent is placed by its id minus 1, but the
 * lines are placed by index in the list, so the ids have to run from 1 without gaps and in the
 * order of the list.
 */
import { sXbjqTalentConfig } from '../../../data/xbjq_talent_config';
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { scrollView, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, popFrame, text, touchable } from '../../../ui/kit';
import { learnButton, talentFrames, talentLevel } from '../../xbjq/talent_parts';
import { XbjqTalentInfoUI } from '../../xbjq/xbjq_talent_info_ui';
import { XbjqResetTalentButton, XbjqTalentMainUIUI } from '../../xbjq/xbjq_talent_main_ui_ui';

const [columnWidth, rowHeight] = [204, 292];
/** Position of talent `i`. Every second row runs from right to left, so that the talents form one chain. */
const placeOf = (i: number) => {
  // Talent 2 has row 0 and step 2, so x is 204. Talent 3 has row 1 and step 0, which also gives
  // 204, directly below. Talent 5 ends that row at -204.
  const [row, step] = [Math.floor(i / 3), i % 3];
  return { x: (row % 2 ? 1 - step : step - 1) * columnWidth, y: -(row + 0.5) * rowHeight };
};

export default function battlePtTalent(): Node {
  const rows = Object.values(sXbjqTalentConfig.config);
  const cells = rows.map(({ id, name }) => talent(id, name));
  // The inner height assumes full rows of three: 12 talents give 4 * 292 = 1168. A chain has one
  // line fewer than it has talents, and `slice(1)` serves just to get that count.
  const scrollview = scrollView(
    'scrollview',
    { y: -52, w: 628, h: 900, inner: { h: (rows.length / 3) * rowHeight } },
    rows.slice(1).map((_, i) => link(placeOf(i), placeOf(i + 1))),
    cells.map((cell) => cell.node),
  );
  const resetButton = button('ResetButton', { x: -240, y: 450, w: 120, h: 60, color: 'red', plain: '重置' });
  return popFrame(
    'battle_pt_talent',
    { title: 'ui.labelClimbingTowerButtonTalent', w: 690, h: 1110 },
    use(XbjqTalentMainUIUI, { infoNodeArray: cells, scrollview }),
    use(XbjqResetTalentButton, { button: resetButton }),
    currencyCounters('points', ['talentPoint'], { y: 450 }),
    patch('well', 'ui/well', { y: -52, w: 644, h: 920 }),
    scrollview,
    resetButton,
  );
}

/** The line between two talents. A vertical line starts below the talent's name. */
function link(from: { x: number; y: number }, to: { x: number; y: number }): Node {
  const color = 0xc99a6a;
  // Equal y means the same row, and the line runs level with the icons, which are 40 above the
  // talent's centre. Otherwise both talents share a column. From row 0 to row 1 the line covers y
  // -226 to -326: the name's box ends at -225, and the next icon's area begins at -318.
  const place =
    from.y === to.y
      ? { x: (from.x + to.x) / 2, y: from.y + 40, w: columnWidth, h: 12 }
      : { x: from.x, y: (from.y + to.y) / 2 + 16, w: 12, h: rowHeight - 192 };
  return patch('link', 'ui/white', { ...place, color }).node;
}

/**
 * Builds one talent and returns its view. The pictures start empty, and the view receives them
 * together with the labels, the buttons and the lock.
 */
function talent(id: number, name: string): XbjqTalentInfoUI {
  const level = talentLevel({ y: -58, size: 25 });
  const iconSprite = sprite('icon', '', { w: 84, h: 84 });
  const skinIconSprite = sprite('icon', '', { w: 138, h: 138 });
  const bgRoot = talentFrames(156);
  const lockNode = sprite('lock', 'ui/lock', { y: -46, w: 50, h: 56 }).node;
  const infoButton = touchable(
    'icon_touch',
    { y: 40, w: 160, h: 160 },
    bgRoot,
    node('strength', {}, iconSprite),
    node('look', {}, skinIconSprite),
    lockNode,
    level.node.parent!,
  );
  const upgradeButton = learnButton({ y: -112, w: 158, h: 64 });
  const view = use(XbjqTalentInfoUI, {
    iconSprite,
    skinIconSprite,
    levelLabel: level,
    upgradePriceLabel: upgradeButton.price,
    upgradeButton,
    infoButton,
    lockNode,
    bgRoot,
  });
  // Ids count from 1 and places from 0. The call attaches the view to this node, which the scroll
  // view later takes from `cell.node`.
  node(
    `icon_root${id}`,
    { ...placeOf(id - 1), w: 190, h: 270 },
    view,
    infoButton,
    text('label_name', name, { y: -62, w: 190, h: 34, size: 27, color: look.heading }),
    upgradeButton,
  );
  return view;
}
