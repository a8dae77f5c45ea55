/*
 * Builds the dialog with the two dungeon tracks, one above the other. Both come from the same
 * function and differ only in their type, the number made from it, and their height in the frame.
 * Every state of a track is built at once, including lock, passed note and empty note, and
 * FubenMainTypeUI receives these parts to choose between them.
 */
import { node, use } from '../../../engine/build';
import { playing, row, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { FubenMainTypeUI } from '../../dungeon/fuben_main_type_ui';
import { enumFubenType } from '../../local_fuben';
import { beckoning } from '../../map/beckoning';

const width = 590;

export default function fbBottom(): Node {
  // The sheets are 456 high, so the upper one ends at y 6 and the lower one begins at -4. That
  // leaves a gap of 10.
  return popFrame(
    'fb_bottom',
    { title: 'ui.labelFbBtName', w: 680, h: 1048 },
    track(enumFubenType.fuben1, 234),
    track(enumFubenType.fuben2, -232),
  );
}

/** A track with its picture and its rewards. Below are the buttons for sweeping and for the next level. */
function track(fubenType: enumFubenType, y: number): Node {
  // Names, pictures and text keys count one higher than the type: a type of 0 would give track1
  // and ui.labelFbOpenTips1.
  const number = fubenType + 1;
  const level = plainText('label_level', '', { x: -188, y: 66, w: 190, h: 52, size: 42, color: look.gold });
  const ready = sprite('ready', 'icon/battle', { x: -64, y: 68, w: 62, h: 62 }, playing(beckoning));
  // The shade reaches from y 24 to 220, just within the picture's 20 to 224. The lock comes after
  // picture, name and level in the track, so that it covers them.
  const lock = node(
    'lock',
    {},
    patch('shade', 'ui/white', { y: 122, w: width - 8, h: 196, color: 0x1c0d26, opacity: 150 }),
    sprite('icon', 'ui/lock', { x: 150, y: 146, w: 92, h: 92 }),
    text('label', `ui.labelFbOpenTips${number}`, {
      x: 150,
      y: 76,
      w: 270,
      h: 46,
      size: 36,
      color: look.white,
    }),
  );
  const note = { w: 550, h: 36, size: 28 } as const;
  // Shared by both buttons, so that they stand at the same height in their halves of the row.
  const place = { y: -35, w: 264, h: 94 } as const;
  const sweep = button('button_sweep', {
    ...place,
    color: 'blue',
    text: 'ui.labelButtonBattleSdName',
    way: true,
  });
  const challenge = button('button_challenge', { ...place, color: 'yellow', text: 'ui.labelFbChallenge' });
  const condition = plainText('label_condition', '', { y: 35, w: 270, h: 36, size: 28, color: look.bad });
  // Has the same place as the challenge button, so the two are alternatives and would overlap if
  // both were shown.
  const passed = text('pass_all', 'ui.labelDungeonButtonTipsName', {
    y: -35,
    w: 270,
    h: 60,
    size: 36,
    color: look.good,
  });
  const times = plainText('label_times', '', { size: 28, color: look.good });
  // Lies at the height of the row with the remaining times, as its replacement.
  const empty = text('empty', 'ui.fubenZeroReset', {
    y: 35,
    w: 274,
    h: 36,
    size: 26,
    color: look.softInk,
  });
  const sweepRoot = node(
    'sweeps',
    { w: 264, h: 164 },
    row(
      'times',
      { y: 35, h: 36, resize: 'container' },
      text('caption', 'ui.labelFbBattleCsName', { size: 26 }),
      times,
    ),
    empty,
    sweep,
  );
  return node(
    `track${number}`,
    { y, w: width, h: 450 },
    use(FubenMainTypeUI, {
      fubenType,
      currentLabel: level,
      lockNode: lock,
      challengeNode: ready.node,
      challengeButton: challenge,
      challengeConditionLabel: condition,
      passAllNode: passed.node,
      sweepRoot,
      sweepButton: sweep,
      sweepTimesLabel: times,
      emptySweepTimesNode: empty.node,
      encourageRoot: sweep.way.node,
      encourageIconUI: sweep.way,
    }),
    patch('sheet', 'ui/sheet', { w: width, h: 456 }),
    sprite('picture', `images/dungeon/track${number}`, { y: 122, w: width - 8, h: 204 }),
    text('label_name', `ui.labelFbBottomName${number}`, {
      x: -148,
      y: 122,
      w: 270,
      h: 64,
      size: 52,
      color: look.white,
    }),
    level,
    ready,
    lock,
    text('note1', `ui.labelFbRewardName${number}`, { ...note, y: -10, color: look.heading }),
    text('note2', 'ui.labelFbRewardName3', { ...note, y: -48, color: look.softInk }),
    row(
      'ways',
      { y: -131, h: 164, resize: 'container', spacingX: 32 },
      sweepRoot,
      node('fight', { w: 264, h: 164 }, condition, challenge, passed),
    ),
  );
}
