/*
 * Builds the main dialog of the sign-up activity. It creates the buttons, the mark and two point
 * bars first, because the same objects are then both handed to `SfyyMainUI`, which works with
 * them, and placed in the frame.
 */
import { sSfyyConfig } from '../../../data/sfyy_config';
import { turning } from '../../../economy/reward_motion';
import { use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { sGUI } from '../../../ui/g_ui';
import { button, look, patch, plainText, popFrame, progressBar, text } from '../../../ui/kit';
import { SfyyMainUI } from '../../sfyy_main_ui';

/**
 * Read once, when the module loads. With an empty or missing address the result button starts
 * inactive and the rules button moves from x -150 to the middle at 0.
 */
const hasResults = !!sSfyyConfig.config.resultUrl;

export default function activityIphoneBottom(): Node {
  const today = points('today', 'ui.labeLactivityIphoneTips100', -10);
  const total = points('total', 'sfyy.totalPoint', -116);
  const commit = button('button_commit', { y: -290, w: 320, h: 106, plain: '', sound: 'popUI' });
  const result = button('button_result', {
    x: 150,
    y: -396,
    w: 260,
    h: 76,
    color: 'blue',
    text: 'ui.labeLactivityIphoneButtonSee',
    sound: 'popUI',
    active: hasResults,
  });
  const rules = button('button_rules', {
    x: hasResults ? -150 : 0,
    y: -396,
    w: 260,
    h: 76,
    color: 'blue',
    text: 'ui.labelActivityIphoneBottomTipsBt',
    // The rules dialog needs nothing from `SfyyMainUI`, so the button opens it directly.
    onClick: () => sGUI.openDialogUI('prefabs/ui/activity_iphone_bottom_tips'),
  });
  const commited = sprite('commited', 'ui/done', { x: 92, y: 146, w: 96, h: 96 });
  return popFrame(
    'activity_iphone_bottom',
    { title: 'ui.labeLactivityIphoneBt', w: 660, h: 930 },
    use(SfyyMainUI, {
      commitButton: commit,
      commitLabel: commit.label,
      commitedNode: commited.node,
      todayPointLabel: today.label,
      todayPointProgressBar: today.bar,
      totalPointLabel: total.label,
      totalPointProgressBar: total.bar,
      viewResultButton: result,
    }),
    patch('stage', 'images/shop/offer', { y: 214, w: 590, h: 330 }),
    sprite('rays', 'ui/rays', { y: 222, w: 320, h: 320 }, playing(turning)),
    sprite('phone', 'icon/phone', { y: 222, w: 210, h: 210 }),
    commited,
    today.parts,
    total.parts,
    text('point_rules', 'sfyy.pointRules', { y: -196, w: 560, h: 36, size: 25, color: look.softInk }),
    commit,
    rules,
    result,
  );
}

/** A caption above a bar with its numbers. */
function points(name: string, caption: string, y: number) {
  // The label becomes part of the bar, so `parts` lists only the caption and the bar. The caption
  // sits 18 above `y` and the bar 26 below it: for `y` -10 that gives 8 and -36.
  const label = plainText('label', '', { w: 300, h: 34, size: 27, color: look.white });
  const bar = progressBar(`progress_${name}`, { y: y - 26, w: 520, h: 40, color: 'yellow' }, label);
  return {
    label,
    bar,
    parts: [text(`caption_${name}`, caption, { y: y + 18, w: 500, h: 36, size: 28 }), bar],
  };
}
