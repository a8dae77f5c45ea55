/*
 * Builds the node tree of the VIP dialog and hands `VipUI` the nodes that it fills. The level
 * buttons come from `sVipConfig` and the privilege rows from the list below. Labels created with
 * an empty text get their content from `VipUI` at run time.
 */
import { sVipConfig } from '../data/vip_config';
import { node, use } from '../engine/build';
import { type Button, type Label, row, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { look, patch, plainText, popFrame, progressBar, sectionTitle, text, touchable } from '../ui/kit';
import { turntable } from './turntable';
import { type Privilege, VipUI } from './vip_ui';

/**
 * The order fixes the place and the caption of each privilege: index 0 uses
 * `ui.labelVipAttributeName1`. The arena entry must stay last, because the normal version cuts off
 * the last one.
 */
const privileges: Privilege[] = [
  'maxActionCurrency',
  'maxTurnTableFreeTimes',
  'maxBuyActionCurrencyTimes',
  'maxRandomCardTimes',
  'maxTurnTableAdTimes',
  'maxOfflineHours',
  'moreArenaChallengeAdTimes',
];

/**
 * Height of the dialog. Y counts upward from the middle, so the upper edge is at 545 and
 * `below(112)` is 433.
 */
const h = 1090;
/** Y position at this distance below the dialog's upper edge. */
const below = (distance: number): number => h / 2 - distance;

/**
 * Layout of the VIP dialog with the turntable. Only the blue version, which browsers use, lists the additional arena
 * fights.
 */
export function vipLayout({ blue = false } = {}): Node {
  const levels = row(
    'vip_button_root',
    { y: below(112), spacingX: 8, resize: 'container' },
    Object.values(sVipConfig.config).map(({ id }) => levelButton(id)),
  );
  const title = plainText('label_exp_title', '', { x: -170, y: below(194), w: 270, h: 34, size: 26 });
  const exp = plainText('label_exp', '', { w: 300, h: 34, size: 26, color: look.white });
  const bar = progressBar('bar_exp', { x: 146, y: below(194), w: 330, h: 40, color: 'yellow' }, exp);
  const expHint = text('hint', 'ui.labelVipTips2', {
    y: below(236),
    w: 560,
    h: 32,
    size: 25,
    color: look.softInk,
  });
  const heading = plainText('label_content_title', '', {
    y: 84,
    w: 400,
    h: 38,
    size: 30,
    color: look.heading,
  });
  const shown = blue ? privileges : privileges.slice(0, -1);
  // Seven privileges need four lines and six need three, so the blue version sets them closer. Its
  // last line is at 38 - 3 * 38 = -76, the other version's at 38 - 2 * 48 = -58.
  const rows = shown.map((attribute, i) => privilegeRow(attribute, i, blue ? 38 : 48));
  return popFrame(
    'vip_bottom',
    { title: 'ui.labelVipBtName', w: 684, h },
    use(VipUI, {
      vipButtonRoot: levels.node,
      expTitleLabel: title,
      expProgressBar: bar,
      expLabel: exp,
      expHintNode: expHint.node,
      contentTitleLabel: heading,
      privilegeLabels: Object.fromEntries(rows.map(({ attribute, label }) => [attribute, label])),
    }),
    levels,
    title,
    bar,
    expHint,
    patch(
      'privileges',
      blue ? 'ui/sheet' : 'ui/sheet_chosen',
      { y: below(364), w: 630, h: 214 },
      heading,
      sprite('line', 'ui/white', { x: 6, y: -22, w: 3, h: 142, color: look.softInk, opacity: 60 }),
      rows.map((each) => each.node),
    ),
    sectionTitle('turntable_title', 'ui.labelVipBt2', { y: below(500) }),
    turntable({ y: below(500), w: 490 }),
  );
}

/**
 * The names must match the lookups: `VipUI` searches for `vip1_button` and so on, `VipButtonUI`
 * for `select`, `normal` and `Label_lv`. The halo starts hidden until the level is selected.
 */
function levelButton(level: number): Button {
  return touchable(
    `vip${level}_button`,
    { w: 116, h: 122 },
    sprite('select', 'kit/halo', { w: 210, h: 210, active: false }),
    sprite(
      'normal',
      'images/shop/vip',
      { w: 116, h: 120 },
      plainText('Label_lv', String(level), { y: -16, size: 48, color: look.white }),
    ),
  );
}

/** The value of one privilege. The privileges are in two columns below the heading. */
function privilegeRow(
  attribute: Privilege,
  i: number,
  spacing: number,
): { attribute: Privilege; label: Label; node: Node } {
  const label = plainText('label', '', { x: 118, w: 56, h: 36, size: 30, color: look.good });
  const key = `ui.labelVipAttributeName${i + 1}`;
  // Even indices go left and odd ones right. With a spacing of 48, index 3 is in the second line
  // at x 154 and y 38 - 48 = -10.
  const place = { x: i % 2 ? 154 : -154, y: 38 - Math.floor(i / 2) * spacing };
  const caption = text('caption', key, { x: -28, w: 220, h: 34, size: 27, align: 'left' });
  return { attribute, label, node: node(`privilege${i + 1}`, place, caption, label) };
}
