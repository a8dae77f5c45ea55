/*
 * Builds the dialog after a victory, with the team, up to two rewards, the offer for a larger
 * reward and the buttons to confirm. The caller chooses the view class and may add fields, a
 * headline and content beside the rewards. `rewardVictory` creates the view, gives it the same
 * buttons and nodes that it places in the tree, and plays an opening clip on `feast`, whose tracks
 * find the children by name.
 */
import type { Lineup } from '../../cards/lineup/lineup';
import { confetti, confettiTracks } from '../../economy/confetti';
import { popUp } from '../../economy/reward_motion';
import { type Content, node, use } from '../../engine/build';
import type { ConcreteComponentClass } from '../../engine/component';
import { column, playing, row, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { button, fitRow, look, patch, plainText, popFrame, text } from '../../ui/kit';
import { resultTitle, titleTracks } from './result_parts';
import type { RewardVictoryUI } from './reward_victory_ui';
import { teamParade } from './team_parade';

/** Largest number of rewards of a battle. */
const cells = 2;
const size = 190;
/**
 * `quality1` and `quality2` share the picture `ui/quality1`. Above that the picture number is one
 * lower than the quality, so `quality5` shows `ui/quality4`.
 */
const qualities = [1, 2, 3, 4, 5];

/**
 * Only the frame of quality 1 starts active, so a cell is never without a frame before its quality
 * is set.
 */
function rewardCell(): Node {
  return node(
    'reward',
    { w: size, h: size },
    node(
      'quality_root',
      {},
      qualities.map((quality) =>
        patch(`quality${quality}`, `ui/quality${Math.max(1, quality - 1)}`, {
          w: size,
          h: size,
          active: quality === 1,
        }),
      ),
    ),
    sprite('icon2', '', { y: 20, w: 124, h: 124 }),
    sprite('main54', 'ui/fragment', { x: -64, y: 64, w: 56, h: 56, active: false }),
    plainText('Label_number', '', { y: -60, w: 168, h: 54, size: 44, color: look.gold }),
  );
}

/**
 * `View` ties `fields` to the chosen class, so the compiler rejects fields that the class doesn't
 * have.
 */
interface Options<View extends RewardVictoryUI> {
  view: ConcreteComponentClass<View>;
  /** Additional fields of the view. */
  fields?: Partial<View>;
  /** Shown above the rewards. */
  headline?: Content;
  /** Shown after the rewards. */
  beside?: Content;
  /** The soldiers that fought, if they aren't those of the campaign. */
  lineup?: Lineup;
}

/** The dialog after a victory whose reward can be doubled. */
export function rewardVictory<View extends RewardVictoryUI>(name: string, options: Options<View>): Node {
  const { view, fields, headline, beside, lineup } = options;
  // The row takes the width of its content: 190 + 46 + 190 = 426 for two cells. `fitRow` below
  // gets this row and `beside`, with a room of 620.
  const rewards = row(
    'cells',
    { h: size, spacingX: 46, resize: 'container' },
    Array.from({ length: cells }, rewardCell),
  );
  // Starts at scale 0 and stays invisible until the opening clip pops it up at 1.2 s.
  const twice = button('button_get_double', {
    y: -328,
    w: 440,
    h: 116,
    scale: 0,
    color: 'yellow',
    text: 'ui.labelButtonGetDoubleName2',
    way: true,
  });
  const place = { w: 320, h: 100, text: 'ui.labelDetermine', sound: '' } as const;
  // Pops up at 1.35 s, shortly after the offer above it. Without its track in the clip it would
  // stay at scale 0.
  const confirm = button('button_determine', { ...place, y: -456, scale: 0 });
  // No track touches this button, so it has its full size whenever it is active. It reaches from y
  // -416 to -316 and the offer from -386 to -270, so they would overlap if both were shown.
  const confirm2 = button('button_determine2', { ...place, y: -366 });
  // Hidden until the view activates it through `doubleFlagNode`.
  const flag = text('double', 'ui.labelFbDoubled', { y: -256, size: 44, color: look.gold, active: false });
  const component = use(view);
  // The entries listed here come after `fields`, so they win if the caller passes a field of the
  // same name.
  Object.assign(component, fields, {
    rewardRoot: rewards.node,
    doubleFlagNode: flag.node,
    closeButton: confirm,
    closeButton2: confirm2,
    collectDoubleButton: twice,
    collectDoubleEncourageIconUI: twice.way,
  });
  // The names `team`, `tip`, `rewards` and those of the two animated buttons appear both in the
  // tracks and in the tree, and must be changed together.
  return popFrame(
    name,
    { look: 'bare', close: false, h: 1100 },
    component,
    node(
      'feast',
      { y: 30 },
      playing({
        name: 'opening',
        duration: 1.8,
        tracks: [
          ...titleTracks(true),
          popUp('team', 0.5, 0.4),
          popUp('tip', 0.65, 0.25),
          popUp('rewards', 0.8, 0.3),
          ...confettiTracks('confetti', 0.5),
          popUp('button_get_double', 1.2, 0.3),
          popUp('button_determine', 1.35, 0.3),
        ],
      }),
      confetti('confetti'),
      resultTitle('ui.labelSettlementWinName', true, 340),
      teamParade('team', { y: 112, cheers: true, lineup }),
      column(
        'tip',
        { y: headline ? 26 : 16, spacingY: 2, resize: 'container' },
        headline,
        text('words', 'ui.labelSettlementWinFbTips', { size: 32, color: look.white }),
      ),
      fitRow('rewards', { room: 620, y: -124, h: 180, spacingX: 46 }, rewards, beside),
      flag,
      twice,
      confirm,
      confirm2,
    ),
  );
}
