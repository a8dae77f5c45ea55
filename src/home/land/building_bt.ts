import { sCurrencyConfig } from '../../data/currency_config';
import { node, use } from '../../engine/build';
import { type Clip, playing, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';
import { badge, button, look, patch, plainText, progressBar, touchable } from '../../ui/kit';
import { BuildingSimpleUI } from './building_simple_ui';
import { upgradeButton } from './upgrade_button';

const bobbing: Clip = {
  name: 'bobbing',
  duration: 1.4,
  loop: true,
  tracks: [track('bubble', 'y', [0, 0, 'sineInOut'], [0.7, 5, 'sineInOut'], [1.4, 0])],
};

export interface BuildingBtPlan {
  /** Width of the building; everything is measured from its foot. */
  size: number;
  /** Leaves the stage to the buildings: what one earns is told only when that has changed, and a small sum is a coin without words. */
  quiet?: boolean;
}

/** What stands around a building: its name, its batch and its price below, its tech points beside the roof. */
export function buildingBt({ size, quiet = false }: BuildingBtPlan): Node {
  const techPoints = sCurrencyConfig.config.buildingUpgradePoint.smallIcon;
  const name = plainText('label_name', '', { y: -18, w: 228, h: 32, size: 24, color: look.white });
  const speed = plainText('label_speed', '', { w: 186, h: 30, size: 22, color: look.white });
  const batch = quiet
    ? progressBar('progressBar', { y: -40, w: 184, h: 20, scale: 0.6, color: 'yellow' })
    : progressBar('progressBar', { y: -48, w: 200, h: 30, color: 'yellow' }, speed);
  const speedNote = quiet
    ? patch('speed', 'ui/chip', { y: 14, w: 206, h: 32, opacity: 0 }, speed).node
    : undefined;

  const amount = plainText('label_cache', '', { x: 22, y: 8, w: 136, h: 46, size: 36 });
  const sum = node(
    'sum',
    { scale: 0.62 },
    patch('back', 'kit/bubble', { w: 212, h: 78 }),
    sprite('icon', techPoints, { x: -82, y: 8, w: 58, h: 58 }),
    amount,
  );
  const coin = quiet ? sprite('coin', techPoints, { x: -12, w: 40, h: 40 }).node : undefined;
  const goods = touchable(
    'goods_tips',
    { x: size * 0.26, y: size * 0.64, w: 132, h: 64, sound: '', active: false },
    playing(bobbing),
    node('bubble', {}, sum, coin),
  );

  const lock = sprite('lock', 'ui/lock', { x: size * 0.17, y: size * 0.25, w: 46, h: 55 });
  const condition = plainText('label_unlock', '', { y: -47, w: 250, h: 30, size: 22, color: look.white });

  const action = { y: quiet ? -68 : -86, w: 160, h: 50 };
  const unlock = button(
    'button_unlock',
    { ...action, size: 26, color: 'yellow', text: 'ui.labelButtonBuildingUnlockName' },
    badge('reddot', { x: 70, y: 20, scale: 0.7 }),
  );
  const upgrade = upgradeButton('button_upgrade', techPoints, { ...action, sound: '' });

  const made = node('building_bt', {}, name, batch, lock, condition, unlock, upgrade, speedNote, goods);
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
      speedNote,
      sumNode: sum,
      coinNode: coin,
    }),
  );
  return nameForGuide(made, goods, unlock, upgrade);
}
