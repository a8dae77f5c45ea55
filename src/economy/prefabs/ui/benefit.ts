/*
 * Builds the pieces first and then uses each one twice: `BenefitUI` gets references to the labels,
 * the picture and the button, and `popFrame` puts the same objects into the tree. What the
 * component writes to a field therefore appears in the dialog.
 */
import { use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, plainText, popFrame } from '../../../ui/kit';
import { BenefitUI } from '../../benefit_ui';
import { turning } from '../../reward_motion';

/** Dialog of a daily gift. It has no close button, because the gift is free. */
export default function benefit(): Node {
  const desc = plainText('desc', '', { y: 196, w: 480, h: 60, size: 44 });
  const hours = plainText('opening_time', '', { y: 142, w: 480, h: 44, size: 30, color: look.softInk });
  const icon = sprite('icon', '', { y: 22, w: 176, h: 176 });
  const count = plainText('count', '', { y: -104, w: 300, h: 76, size: 58, color: look.gold });
  const commit = button('button_commit', {
    y: -222,
    w: 340,
    h: 108,
    text: 'ui.labelReceiveAirdrop',
    sound: 'reward',
  });
  // A piece must be both in `use` and in this list, otherwise it is unreachable for the component
  // or isn't displayed. The rays and the icon share y 22, so the light turns around the middle of
  // the picture.
  return popFrame(
    'benefit',
    { title: 'ui.benefitBtName', w: 600, h: 640, close: false },
    use(BenefitUI, {
      benefitDescLabel: desc,
      benifitOpeningTimeLabel: hours,
      benifitRewardLabel: count,
      benefitRewardSprite: icon,
      commitButton: commit,
    }),
    patch('well', 'ui/well', { y: -20, w: 500, h: 270 }),
    sprite('rays', 'ui/rays', { y: 22, w: 250, h: 250 }, playing(turning)),
    desc,
    hours,
    icon,
    count,
    commit,
  );
}
