import { sCurrencyConfig } from '../../data/currency_config';
import { node, use } from '../../engine/build';
import { type Clip, playing, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';
import { badge, button, look, patch, plainText, progressBar, touchable } from '../../ui/kit';
import { BuildingSimpleUI } from './building_simple_ui';

const bobbing: Clip = {
  name: 'bobbing',
  duration: 1.4,
  loop: true,
  tracks: [
    {
      path: 'bubble',
      field: 'y',
      keys: [
        [0, 0, 'sineInOut'],
        [0.7, 7, 'sineInOut'],
        [1.4, 0],
      ],
    },
  ],
};

/** What stands around a building of this width, measured from its foot; `height` is that of the gold's bubble. */
export function buildingBt(size: number, height: number): Node {
  const gold = sCurrencyConfig.config.buildingUpgradePoint.smallIcon;
  const w = Math.min(230, size * 0.9);
  const name = plainText('label_name', '', { y: -20, w, h: 32, size: 26, color: look.white });
  const speed = plainText('label_speed', '', { w: w - 44, h: 26, size: 20, color: look.white });
  const batch = progressBar('progressBar', { y: -48, w: w - 30, h: 26, color: 'yellow' }, speed);

  const amount = plainText('label_cache', '', { x: 18, y: 6, w: 76, h: 34, size: 26 });
  const goods = touchable(
    'goods_tips',
    { y: height, w: 136, h: 80, sound: '', active: false },
    playing(bobbing),
    node(
      'bubble',
      {},
      patch('back', 'kit/bubble', { w: 136, h: 76 }),
      sprite('icon', gold, { x: -40, y: 8, w: 46, h: 46 }),
      amount,
    ),
  );

  const lock = sprite('lock', 'ui/lock', { x: size * 0.17, y: size * 0.25, w: 46, h: 55 });
  const condition = plainText('label_unlock', '', {
    y: -62,
    w: w + 36,
    h: 30,
    size: 21,
    color: look.white,
  });

  const action = { y: -85, h: 48, size: 25 } as const;
  const unlock = button(
    'button_unlock',
    { ...action, w: 150, color: 'yellow', text: 'ui.labelButtonBuildingUnlockName' },
    badge('reddot', { x: 70, y: 20, scale: 0.8 }),
  );
  const upgrade = button(
    'button_upgrade',
    { ...action, w: w - 36, price: gold, sound: '' },
    badge('reddot', { x: w / 2 - 24, y: 20, scale: 0.8 }),
  );

  const made = node('building_bt', {}, name, batch, lock, condition, unlock, upgrade, goods);
  made.addComponent(
    use(BuildingSimpleUI, {
      goodsTipNode: goods.node,
      collectGoodButton: goods,
      cdProgressBar: batch,
      collectSpeedLabel: speed,
      cacheGoodLabel: amount,
      lockNode: lock.node,
      unlockLabel: condition,
      nameLabel: name,
      unlockButton: unlock,
      upgradeButton: upgrade,
      upgradePointLabel: upgrade.price,
    }),
  );
  return nameForGuide(made, goods, unlock, upgrade);
}
