/*
 * Builds the dialog that celebrates a new division. One clip on the `feast` node moves its
 * children, while `ArenaRankDivisionUpgradeUI` gets the label and the emblem that show the
 * division.
 */
import { confetti, confettiTracks } from '../../../economy/confetti';
import { burst, burstTracks, popUp, turning } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Clip, figure, playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { closeDialog } from '../../../ui/ui_controller';
import { ArenaRankDivisionUpgradeUI } from '../../arena_rank_division_upgrade_ui';

/**
 * The tracks find the parts by name, so `title`, `division_name` and `button_determine` must match
 * the nodes built below. The times rise from 0.1 for the title to 0.7 for the ribbon and 1.1 for
 * the button, so the button comes last.
 */
const feast: Clip = {
  name: 'feast',
  tracks: [
    ...burstTracks('burst', 0.26),
    popUp('title', 0.1, 0.3),
    popUp('division_name', 0.7, 0.35),
    popUp('button_determine', 1.1, 0.3),
    ...confettiTracks('confetti', 0.4),
  ],
};

export default function rankUpgradeTipsPop(): Node {
  const name = plainText('label_division', '', {
    y: 4,
    w: 230,
    h: 60,
    size: 50,
    color: look.white,
    outline: 'ribbon',
  });
  const emblem = figure('division', { y: 70, scale: 1.5 });
  // The frame is built with `close: false`, so `button_determine` is what closes the dialog here.
  return popFrame(
    'rank_upgrade_tips_pop',
    { look: 'bare', close: false, h: 1000, shade: 205 },
    use(ArenaRankDivisionUpgradeUI, { divisionLabel: name, divisionSpine: emblem }),
    node(
      'feast',
      {},
      playing(feast),
      sprite('rays', 'ui/rays', { y: 70, w: 1000, h: 1000, opacity: 90 }, playing(turning)),
      confetti('confetti'),
      burst(),
      text('title', 'ui.labelRankUpgradeTips', { y: 390, w: 640, h: 80, size: 62, color: look.gold }),
      emblem,
      patch('division_name', 'ui/ribbon', { y: -210, w: 420, h: 104 }, name),
      button('button_determine', {
        y: -356,
        w: 300,
        h: 108,
        text: 'ui.labelDetermine',
        onClick: closeDialog,
      }),
    ),
  );
}
