import { type Content, node, use } from '../engine/build';
import {
  button as area,
  type Button,
  type Clip,
  type ClipKey,
  clips,
  figure,
  playing,
  sprite,
  track,
} from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { button, look, patch, plainText, popFrame, text } from '../ui/kit';
import { AudioPlayer } from '../ui/widgets/audio_player';
import { cardPicture, cardTypeTags } from './card_picture';
import { confetti, confettiTracks } from './confetti';
import { burst, burstTracks, fade, hovering, popUp } from './reward_motion';
import { RewardUI } from './reward_ui';

function cardFace(): Node {
  return node(
    'card_bottom_root',
    {},
    playing(hovering),
    figure('light_root', { scale: 1.6 }),
    node(
      'bottom',
      {},
      cardPicture('picture', { w: 360, age: true, types: cardTypeTags, stars: 'row' }),
      plainText('label_card_attribute', '', {
        ...{ y: -322, w: 640, h: 92, size: 30 },
        ...{ color: look.white, even: true },
      }),
      patch(
        'new',
        'ui/round_yellow',
        { x: 176, y: -20, w: 96, h: 100, angle: -10, scale: 0 },
        text('label', 'ui.labelTipsNew', { y: 4, size: 46, color: look.white }),
      ),
    ),
  );
}

/** An icon in a frame with its name and count. The count is outside "icon_root" if `countBesideIcon` is true. */
function fragmentFace(name: string, countBesideIcon = false): Node {
  const count = plainText('label_number', '', { y: -186, size: 76, color: look.gold });
  const frames = [1, 2, 3].map((n) =>
    patch(`quality${n}`, `ui/quality${n + 1}`, { w: 250, h: 250, active: false }),
  );
  return node(
    name,
    {},
    node(
      'icon_root',
      {},
      figure('light_root', { scale: 1.5 }),
      node(
        'icon_sp_bottom',
        {},
        playing(hovering),
        node('quality_root', {}, frames),
        sprite('icon', '', { y: 6, w: 190, h: 190 }),
        sprite('piece', 'ui/fragment', { x: -100, y: 104, w: 74, h: 74 }),
      ),
      plainText('label_name', '', { y: 186, w: 460, h: 60, size: 44, color: look.white }),
      !countBesideIcon && count,
    ),
    countBesideIcon && count,
  );
}

const face = 'card_bottom_root/bottom';
const faceLight = 'card_bottom_root/light_root';

/** Tracks for the light and the text around a card while it turns. */
const shine: Clip['tracks'] = [
  track(faceLight, 'scale', [0, 0.5, 'backOut'], [0.6, 1.6]),
  fade(`${face}/label_card_attribute`, 0.4, 0.65),
  ...burstTracks('burst', 0),
];

const newCard: Clip = {
  name: 'function_gold_hand_open_animation_bottom_anim',
  duration: 1.2,
  tracks: [...cardTurn([]), fade(faceLight, 0, 0.3), ...shine, popUp(`${face}/new`, 0.6)],
};

/** Tracks that turn the front of a card up. `after` contains keys for what follows. */
function cardTurn(after: ClipKey[]): Clip['tracks'] {
  return [
    track(face, 'scaleX', [0, 0, 'backOut'], [0.36, 1], ...after),
    track(face, 'scaleY', [0, 1.12, 'quadOut'], [0.36, 1], ...after),
  ];
}

/** Tracks that show fragments. `at` is the path of their root. */
const fragmentTracks = (at: string, start: number): Clip['tracks'] => [
  popUp(`${at}/icon_root`, start, 0.4),
  ...burstTracks('burst2', start),
];

/** A card that the player already has trembles and becomes fragments. */
const cardToFragments: Clip = {
  name: 'card_exchange_sp_anim',
  duration: 2.1,
  tracks: [
    ...cardTurn([
      [1.2, 1, 'backIn'],
      [1.42, 0],
    ]),
    ...shine,
    track(face, 'angle', ...[0, 3, -4, 5, -5, 6, -6, 0].map((angle, i): ClipKey => [0.84 + i * 0.05, angle])),
    track(faceLight, 'opacity', [0, 0], [0.08, 0], [0.5, 255], [1.2, 255], [1.42, 0]),
    ...fragmentTracks('sp_root', 1.36),
  ],
  calls: [{ time: 1.38, method: 'playEffect', args: ['flipCard'] }],
};

const fragments: Clip = {
  name: 'card_exchange_sp_anim',
  duration: 1.1,
  tracks: [
    ...fragmentTracks('sp_root', 0),
    popUp('equipFragment/icon_root', 0, 0.4),
    popUp('equipFragment/label_number', 0.25),
  ],
};

/** Fireworks beside a card of quality 4 or 5: [x, y, seconds until the start]. */
const fireworks = [
  [-250, 260, 0.25],
  [250, 180, 0.45],
  [-240, -190, 0.75],
  [250, -250, 0.95],
];

const fireworkTracks = (count: number): Clip['tracks'] =>
  fireworks.slice(0, count).flatMap(([, , start], i) => burstTracks(`firework${i}/burst`, start));

/** Effects for a card of quality 4 or 5. For quality 5, also a flash and confetti. */
const joyClips: Clip[] = [
  { name: 'joy4', tracks: fireworkTracks(2) },
  {
    name: 'joy5',
    tracks: [
      ...fireworkTracks(4),
      ...confettiTracks('paper', 0.1),
      track('flash', 'opacity', [0, 230, 'quadOut'], [0.4, 0]),
    ],
  },
];

function joyEffects(): Node {
  return node(
    'joy',
    {},
    clips(...joyClips),
    patch('flash', 'ui/white', { w: 1600, h: 1900, opacity: 0 }),
    fireworks.map(([x, y], i) => node(`firework${i}`, { x, y }, burst('burst', 0.55))),
    confetti('paper'),
  );
}

/** The button that closes a reward dialog. It is silent, because the dialog plays the sound. */
export function determineButton(y: number): Button {
  return button('button_determine', { y, w: 300, h: 108, text: 'ui.labelDetermine', sound: '' });
}

/** Layout of a dialog that reveals a reward on a dark screen, with a button below it. */
function reveal(
  name: string,
  root: Node,
  fields: Partial<RewardUI>,
  content: (rewardUI: RewardUI) => Content[],
): Node {
  const confirm = determineButton(-500);
  const count = plainText('label_count', '', { size: 90, color: look.gold, active: false });
  const rewardUI = use(RewardUI, {
    currencyIconRoot: root,
    rewardLabel: count,
    closeButton: confirm,
    ...fields,
  });
  confirm.node.on('click', () => rewardUI.onClickClose());
  const made = popFrame(
    name,
    { title: 'ui.labelGetGoodsTips', look: 'bare', close: false, h: 930, shade: 225 },
    rewardUI,
    root,
    count,
    content(rewardUI),
    confirm,
  );
  return nameForGuide(made, made, confirm);
}

/** Dialog for a card, or for a card that becomes fragments. With `flips`, the card first shows its back. */
export function cardReveal(name: string, flips: boolean): Node {
  const spine = figure('card_flip', { y: 60, active: false });
  const root = node(
    'reveal_root',
    { y: 60 },
    clips(newCard, cardToFragments),
    use(AudioPlayer),
    cardFace(),
    fragmentFace('sp_root'),
    burst('burst'),
    burst('burst2', 0.8),
    joyEffects(),
  );
  const fields = flips ? { cardFlipSpine: spine } : {};
  return reveal(name, root, fields, (rewardUI) => {
    // A tap beside the button skips the animation.
    const skip = area('button_touch', { w: 1400, h: 1800, pressedScale: 1 });
    skip.node
      .on('click', () => rewardUI.onSkipAnimation());
    return [flips && spine, skip];
  });
}

/** Dialog for fragments of a card or of equipment. */
export function fragmentReveal(name: string): Node {
  const root = node(
    'reveal_root',
    { y: 60 },
    clips(fragments),
    fragmentFace('sp_root'),
    fragmentFace('equipFragment', true),
    burst('burst2', 0.8),
  );
  return reveal(name, root, {}, () => []);
}
