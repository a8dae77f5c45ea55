/*
 * Lays out the dialog for the rank reward: five reward icons in a well, with buttons to collect
 * them once or doubled. Texts for "no reward" and "already taken" lie in the places of the icons
 * and the buttons. ArenaRewardUI gets all of these nodes and decides what is visible.
 */
import { sCardConfig } from '../../../data/card_config';
import { GameDefine } from '../../../data/game_define';
import { use } from '../../../engine/build';
import { row } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import {
  button,
  fitRow,
  look,
  patch,
  plainText,
  popFrame,
  type RewardLook,
  rewardCell,
  text,
} from '../../../ui/kit';
import { ArenaRewardUI } from '../../arena_reward_ui';

/**
 * Width of a reward icon. The text lines below it are 16 wider, so 140.
 */
const w = 124;

/** An icon of the reward, with its amount and an optional caption below. `chance` is a text instead of the amount. */
function reward(name: string, face: RewardLook, caption = '', chance = ''): Node {
  const line = { w: w + 16, h: 34, size: 26, color: look.heading, y: -84 } as const;
  const { node } = rewardCell(name, { w, ...face });
  // Only a fixed chance has its text here. The amount starts empty.
  node.addChild((chance ? text('chance', chance, line) : plainText('Label_name', '', line)).node);
  if (caption) node.addChild(text('caption', caption, { ...line, y: -114 }).node);
  return node;
}

export default function arenaRankReward(): Node {
  // The card must exist in the config, otherwise building the dialog throws.
  const hero = (id: number): RewardLook => ({
    icon: sCardConfig.getEntry(id)!.icon,
    quality: 4,
    fragment: true,
  });
  // ArenaRewardUI receives the icons as an array in this order, so inserting or moving an entry
  // shifts the indices it sees.
  const rewards = [
    reward('gems', { icon: 'images/main/main75', quality: 3 }),
    reward('production', { icon: 'images/main/main70', quality: 2 }),
    reward('hero1', hero(GameDefine.arenaHero1)),
    reward('hero2', hero(GameDefine.arenaHero2), 'ui.arenaFragment2'),
    reward('equipment', { icon: 'icon/gift', quality: 4 }, 'ui.arenaEquipmentBox', 'ui.arenaEquipmentChance'),
  ];
  // Two buttons of 270 with a gap of 24 take 564 of the row's 570 units.
  const wide = { w: 270, h: 104 } as const;
  const collect = button('button_collect', { ...wide, text: 'ui.labelArenaRankRewardButtonName' });
  const double = button('button_double', {
    ...wide,
    color: 'yellow',
    text: 'ui.labelDoubleEncourageMessageBoxButtonName',
    way: true,
  });
  // Five icons of 124 with four gaps of 16 come to 684 units, more than the 570 of `room`.
  const layout = fitRow('rewards', { y: 108, room: 570, spacingX: 16 }, rewards);
  const buttons = row(
    'buttons',
    { y: -178, w: 570, h: 104, justify: 'center', spacingX: 24 },
    collect,
    double,
  );
  // The line about no reward is centred on the well at 84, and the one about a taken reward on the
  // buttons at -178. Each is readable only while what it replaces is hidden.
  const hint = { w: 560, h: 50, size: 36, color: look.heading } as const;
  const none = text('no_reward', 'ui.labelNoArenaReward', { ...hint, y: 84 });
  const taken = text('taken', 'ui.labelArenaRewardTaken', { ...hint, y: -178, color: look.good });
  return popFrame(
    'arena_rank_reward',
    { title: 'ui.labelArenaButtonRankReward2', w: 660, h: 560 },
    use(ArenaRewardUI, {
      rewardLayoutNode: layout.node,
      rewardRootArray: rewards,
      collectLayoutNode: buttons.node,
      collectButton: collect,
      doubleCollectButton: double,
      noRewardTipNode: none.node,
      hasRewardTakenNode: taken.node,
      encourageIconUI: double.way,
    }),
    patch('well', 'ui/well', { y: 84, w: 600, h: 240 }),
    layout,
    none,
    text('hint', 'ui.labelArenaButtonRankReward3', { y: -74, w: 580, h: 36, size: 25, color: look.softInk }),
    buttons,
    taken,
  );
}
