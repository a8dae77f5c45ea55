import { node, use } from '../../../engine/build';
import {
  Animation,
  BlockInput,
  Button,
  type Clip,
  clips,
  Label,
  Sprite,
  sprite,
} from '../../../engine/components';
import { Figure } from '../../../engine/figure/figure';
import type { Node } from '../../../engine/node';
import { GGlobalNode } from '../../../ui/g_global_node';
import { button, fullScreen, look, patch, plainText, text } from '../../../ui/kit';
import { AgeUpgradeEffectUI } from '../../age_upgrade_effect_ui';
import { confetti, confettiTracks } from '../../confetti';

const pop = (path: string, start: number): Clip['tracks'] =>
  ['scaleX', 'scaleY'].map((field) => ({
    path,
    field,
    keys: [
      [0, 0],
      [start, 0, 'backOut'],
      [start + 0.4, 1],
    ],
  }));

/** Out of the white light of the step before comes the new age. */
const arriving: Clip = {
  name: 'age_upgrade_effect_anim',
  duration: 2.6,
  tracks: [
    {
      path: 'white',
      field: 'opacity',
      keys: [
        [0, 255],
        [0.7, 0],
      ],
    },
    { path: 'root', field: 'opacity', keys: [[0, 255]] },
    { path: 'shade', field: 'opacity', keys: [[0, 150]] },
    ...pop('root/emblem', 0.25),
    ...pop('root/label_title', 0.6),
    ...pop('root/label_name', 0.8),
    ...pop('root/declaration', 1.1),
    ...pop('root/button_determine', 1.7),
    ...confettiTracks('confetti', 0.5),
  ],
};

const leaving: Clip = {
  name: 'age_upgrade_effect_leave_anim',
  duration: 0.4,
  tracks: [
    {
      path: 'root',
      field: 'opacity',
      keys: [
        [0, 255],
        [0.35, 0],
      ],
    },
    {
      path: 'shade',
      field: 'opacity',
      keys: [
        [0, 150],
        [0.4, 0],
      ],
    },
  ],
};

export default function ageUpgradeEffect(): Node {
  const icon = sprite('icon', '', { w: 250, h: 250 });
  const name = plainText('label_name', '', {
    y: 20,
    w: 600,
    h: 110,
    size: 92,
    color: look.gold,
    outline: 0x9a3d0a,
  });
  const desc = plainText('label_desc', '', { y: -16, w: 490, h: 130, size: 32 });
  const confirm = button('button_determine', {
    y: -400,
    w: 300,
    h: 108,
    text: 'ui.labelButtonDetermineName',
    sound: '',
  });
  const light = node('light', { scale: 1.25 }, use(Figure, { defaultAnimation: 'animation' }));
  const made = node(
    'age_upgrade_effect',
    { w: 720, h: 1280 },
    fullScreen(),
    use(BlockInput),
    Object.assign(clips(arriving, leaving), { playOnLoad: true }),
    patch('shade', 'ui/white', { w: 720, h: 1280, color: 0x1c0d26, opacity: 150 }, fullScreen()),
    confetti('confetti'),
    node(
      'root',
      {},
      node('emblem', { y: 240 }, light, icon),
      text('label_title', 'ui.labelAgeAdvancedTipsBt', {
        y: 470,
        w: 640,
        h: 64,
        size: 50,
        color: look.white,
      }),
      name,
      patch(
        'declaration',
        'ui/sheet',
        { y: -180, w: 560, h: 240 },
        text('caption', 'ui.labelAgeAdvancedDescBt', { y: 82, size: 32, color: 0xa85a1c }),
        desc,
      ),
      confirm,
    ),
    patch('white', 'ui/white', { w: 720, h: 1280, opacity: 0 }, fullScreen()),
  );
  made.addComponent(
    use(AgeUpgradeEffectUI, {
      anim: made.getComponent(Animation)!,
      confirmButton: confirm.getComponent(Button)!,
      iconSprite: icon.getComponent(Sprite)!,
      nameLabel: name.getComponent(Label)!,
      descLabel: desc.getComponent(Label)!,
      light: light.getComponent(Figure)!,
    }),
  );
  for (const each of [made, confirm]) each.addComponent(use(GGlobalNode, { rootNode: made }));
  return made;
}
