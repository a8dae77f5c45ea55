/*
 * Builds the node tree of a card dialog and hands the parts that change to the `CardInfoUI`. The
 * caller supplies the contents of the two value panels, the height and an optional part below the
 * card. After that the view alone sets texts, shows or hides parts and plays the animation.
 */
import { sCurrencyConfig } from '../data/currency_config';
import { cardPicture } from '../economy/card_picture';
import { currencyCounters } from '../economy/currency_counters';
import { burst, burstTracks, turning } from '../economy/reward_motion';
import { type Content, give, node } from '../engine/build';
import { type Clip, clips, playing, sprite, track } from '../engine/components';
import type { Node } from '../engine/node';
import { button, look, patch, plainText, popFrame, text } from '../ui/kit';
import { cardFragments } from './card_fragments';
import type { CardInfoUI } from './card_info_ui';

/**
 * The boards are 16 wider than this, so content of this width keeps 8 free at each side.
 */
export const panelWidth = 300;

/** Played after an upgrade: the card jumps, and sparks fly around it. */
const cheer: Clip = {
  name: 'card_upgraded',
  tracks: [
    track('picture', 'scale', [0, 1, 'quadOut'], [0.12, 0.9, 'cubicOut'], [0.32, 1.16, 'backOut'], [0.7, 1]),
    ...burstTracks('burst', 0.26),
    track('rays', 'opacity', [0, 0], [0.2, 0, 'quadOut'], [0.4, 255], [1.3, 255, 'quadIn'], [1.9, 0]),
  ],
};

/**
 * `current` and `next` are placed inside their boards, below a title at y 64.
 */
interface CardInfoParts {
  /** Height of the whole dialog. */
  h: number;
  /** Contents of the two panels beside the card: the values of the current level and of the next one. */
  current: Content[];
  next: Content[];
  /** Shown below the card. */
  more?: Content;
}

/** Layout that the dialogs of soldier cards and of skill cards share. */
export function cardInfoPop(name: string, view: CardInfoUI, { h, current, next, more }: CardInfoParts): Node {
  // The origin is the centre of the dialog. With `h` 1000, `top` is 500 and the two value boards
  // are at y 328 and 128. When `CardInfoUI` removes the payment area, it takes 260 from the height
  // and lowers each child by 130, so these parts keep their distance from the upper edge.
  const top = h / 2;
  const bottom = -h / 2;
  const picture = cardPicture('picture', {
    w: 272,
    stars: 'row',
    types: ['tz', 'kj', 'zh', 'tt'],
    age: true,
  });
  // The same object is placed on the `card` node and given to the view as `cheer`, because the
  // view starts the animation through `cheer.node`. The tracks name `picture`, `burst` and `rays`,
  // so those nodes must keep their names.
  const anim = clips(cheer);
  const panel = { x: 148, w: panelWidth + 16, h: 184 };
  const nextPanel = patch(
    'next',
    'ui/board',
    { ...panel, y: top - 372 },
    text('title', 'ui.labelAttributeBt2', { y: 64, w: 200, h: 36, size: 28, color: look.gold }),
    next,
  );
  const fragments = cardFragments('fragments', { x: -154, y: bottom + 258, w: 254, h: 46 });
  // Read when the dialog is built, so the currency config must be loaded by then.
  const point = sCurrencyConfig.config.cardUpgradePoint.smallIcon;
  const price = plainText('label_price', '', { x: 22, w: 140, h: 42, size: 34, color: look.white });
  const priceChip = patch(
    'price',
    'ui/plate',
    { x: 148, y: bottom + 258, w: 220, h: 50 },
    sprite('icon', point, { x: -84, w: 60, h: 60 }),
    price,
  );
  const balance = currencyCounters('currency', ['cardUpgradePoint'], { y: bottom + 66 });
  // Both upgrade buttons have the same place, because `CardInfoUI` shows at most one of them at a
  // time.
  const buttons = { y: bottom + 158, w: 340, h: 108 };
  const upgrade = button('button_upgrade', { ...buttons, text: 'ui.labelButtonCardsUpgradeName' });
  const times = plainText('label_times', '', { x: 222, w: 80, h: 40, size: 32 });
  const byAd = button(
    'button_ad',
    { ...buttons, color: 'yellow', text: 'ui.labelButtonCardsAdUpgradeName', way: true },
    times,
  );
  // Makes a board with the size and position of the `next` panel. It takes that panel's place,
  // which the view hides when the card is inactive or at full level.
  const state = (name: string, key: string, color: number) =>
    patch(
      name,
      'ui/board',
      { ...panel, y: nextPanel.node.y },
      text('label', key, { w: panelWidth, h: 60, size: 42, color }),
    );
  const missing = state('not_have', 'ui.labelCardsLockTips', look.white);
  const full = state('full_level', 'ui.LabelUpgradeMaxLevel', look.gold);
  // `satisfies` makes the type checker reject a field that `CardInfoUI` doesn't have or that has
  // another type. The fields marked with `!` there have no default, so leaving one out would fail
  // only at run time.
  give(view, {
    picture,
    fragments,
    stateNodes: {
      notHaveNodes: [missing.node],
      fullLevelNodes: [full.node],
      notFullLevelNodes: [priceChip.node, balance],
    },
    upgradeCardPointLabel: price,
    upgradeStarButton: upgrade,
    upgradeStarAdButton: byAd,
    upgradeStarAdTimesLabel: times,
    upgradeStarAdEncourageIconUI: byAd.way,
    nextLevelNode: nextPanel.node,
    cheer: anim,
  } satisfies Partial<CardInfoUI>);
  // The `card` node is at `top - 272`, midway between the two boards at `top - 172` and `top -
  // 372`.
  return popFrame(
    name,
    { title: 'ui.myCardInfoBtName', w: 660, h },
    view,
    patch(
      'current',
      'ui/board',
      { ...panel, y: top - 172 },
      text('title', 'ui.labelAttributeBt1', { y: 64, w: 200, h: 36, size: 28, color: look.gold }),
      current,
    ),
    nextPanel,
    more,
    fragments,
    priceChip,
    balance,
    upgrade,
    byAd,
    missing,
    full,
    node(
      'card',
      { x: -168, y: top - 272 },
      anim,
      node('rays', { opacity: 0 }, sprite('picture', 'ui/rays', { w: 560, h: 560 }, playing(turning))),
      picture,
      burst('burst'),
    ),
  );
}
