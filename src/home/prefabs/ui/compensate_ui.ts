/*
 * Builds a dialog that presents home man 103 with a picture, a name and a text. `HomeMan103` gets
 * only the button, because the rest is fixed.
 */
import { sHomeManConfig } from '../../../data/home_man_config';
import { use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, popFrame, text } from '../../../ui/kit';
import { HomeMan103 } from '../../home_man103';

export default function compensateUI(): Node {
  const commit = button('button_commit', {
    y: -220,
    w: 280,
    text: 'ui.labelCompensateUiReceive',
    sound: 'reward',
  });
  // The icon and the name's text key both contain the id 103 and must be changed together.
  return popFrame(
    'compensate_ui',
    { title: 'ui.labelCompensateUiBt', w: 580, h: 620 },
    use(HomeMan103, { commitButton: commit }),
    text('label_tips', 'ui.labelCompensateUiTips', { y: 176, w: 470, h: 110, size: 28 }),
    sprite('icon', sHomeManConfig.config[103].icon, { y: 12, w: 170, h: 170 }),
    text('label_name', 'homeMan.name103', { y: -108, size: 34, color: look.heading }),
    commit,
  );
}
