/*
 * Builds the two columns of buttons beside the arena's emblem. Each column is a narrow node held
 * to its screen edge by a `Widget`, with the buttons placed downwards from its centre. The first
 * button on the left opens its dialog by itself. The hero and reward buttons are handed to
 * components that run them, and the ranking button is handed to the arena's view.
 */
import { cardFragments } from '../cards/card_fragments';
import { sCardConfig } from '../data/card_config';
import { GameDefine } from '../data/game_define';
import { type Content, node, use } from '../engine/build';
import { type Button, type Clip, playing, sprite, track, Widget } from '../engine/components';
import type { Node } from '../engine/node';
import { sGUI } from '../ui/g_ui';
import { look, patch, picture, type TouchableProps, text, touchable } from '../ui/kit';
import { ArenaRewardButtonRootUI } from './arena_reward_button_root_ui';
import type { ArenaUI } from './arena_ui';
import { ArenaCardButtonRootUI } from './heroes/arena_card_button_root_ui';

/** A ring grows around the button and fades out, in a loop. */
const glow: Clip = {
  name: 'glow',
  loop: true,
  tracks: [track('', 'scale', [0, 1, 'quadOut'], [1.1, 1.7]), track('', 'opacity', [0, 230], [1.1, 0])],
};

/** A round button with its name below. */
const round = (
  name: string,
  icon: string,
  label: string,
  props: TouchableProps,
  ...content: Content[]
): Button =>
  touchable(
    name,
    { w: 112, h: 116, ...props },
    picture('plate', 'ui/round_blue', { y: 4, w: 104, h: 108 }),
    sprite('icon', icon, { y: 10, w: 78, h: 78 }),
    text('label', label, { y: -50, w: 136, h: 34, size: 27, color: look.white }),
    content,
  );

/** Buttons on the left of the emblem, for the two heroes of the arena. */
export function leftButtons(): Node {
  return node(
    'left',
    { w: 112, h: 10 },
    use(Widget, { left: 14, verticalCenter: 150 }),
    round('button_heroes', 'images/main/main71', 'ui.labelArenaXdCardName3', {
      onClick: () => sGUI.openDialogUI('prefabs/ui/arena_xd_bottom'),
    }),
    hero('hero1', GameDefine.arenaHero1, -150),
    hero('hero2', GameDefine.arenaHero2, -300),
  );
}

/**
 * Makes a hero's button. The column places its buttons 150 units apart, which leaves 34 between
 * buttons 116 high for the fragment counter that hangs over the lower edge.
 */
function hero(name: string, id: number, y: number): Node {
  // Lies behind the plate and has the same size, so the ring shows only once `glow` makes it
  // larger. It starts hidden, and the component below gets the node as `mergeLightNode`.
  const light = picture('light', 'ui/round_yellow', { y: 4, w: 104, h: 108, active: false }, playing(glow));
  const fragments = cardFragments('fragments', { x: 11, y: -48, w: 118 });
  const made = touchable(
    `button_${name}`,
    { y, w: 112, h: 116 },
    light,
    picture('plate', 'ui/round_yellow', { y: 4, w: 104, h: 108 }),
    sprite('icon', sCardConfig.getEntry(id)!.icon, { y: 10, w: 92, h: 92 }),
    fragments,
  );
  // Added only now because the component needs the finished button, on whose node it sits.
  made.node.addComponent(
    use(ArenaCardButtonRootUI, { id, button: made, fragments, mergeLightNode: light.node }),
  );
  return made.node;
}

/** Buttons on the right of the emblem, for the daily reward and the ranking. */
export function rightButtons(view: ArenaUI): Node {
  // Has no click handler here. `ArenaRewardButtonRootUI` gets the button further down.
  const reward = round(
    'button_reward',
    'icon/chest',
    'ui.labelArenaButtonRankReward',
    {},
    patch(
      'tag',
      'images/cards/used',
      { y: -88, w: 104, h: 38 },
      text('label', 'ui.labelArenaButtonRankRewardTips', { y: 1, w: 92, h: 32, size: 24, color: look.white }),
    ),
  );
  // The view needs this button, so `rightButtons` has to run before the view uses the field. At y
  // -190 its top edge is at -132, clear of the reward's tag, which ends at -107.
  view.fetchRankButton = round('button_rank', 'icon/trophy', 'ui.labelArenaButtonRanking', { y: -190 });
  return node(
    'right',
    { w: 112, h: 10 },
    use(Widget, { right: 14, verticalCenter: 150 }),
    use(ArenaRewardButtonRootUI, { button: reward }),
    reward,
    view.fetchRankButton,
  );
}
