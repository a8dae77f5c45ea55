import { sCurrencyConfig } from '../../data/currency_config';
import { node, use } from '../../engine/build';
import { type Clip, playing, row, sprite, track } from '../../engine/components';
import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';
import { badge, button, look, plainText, progressBar, touchable } from '../../ui/kit';
import { BuildingSimpleUI } from './building_simple_ui';
import type { Land } from './land';
import { upgradeButton } from './upgrade_button';

const bobbing: Clip = {
  name: 'bobbing',
  duration: 1.4,
  loop: true,
  tracks: [track('bubble', 'y', [0, 0, 'sineInOut'], [0.7, 4, 'sineInOut'], [1.4, 0])],
};

/** Width of the plate and the buttons below a building. Smaller than the distance between two columns. */
const w = 204;
/** Smallest font size that can be read on small phones. */
const minFontSize = 22;

/**
 * The texts and buttons around a building. The name, the progress of the batch, the production and the price are below
 * it. A bubble with the points to collect is at the roof. Positions are relative to the building's foot.
 */
export function buildingBt(land?: Land): Node {
  const techPoints = sCurrencyConfig.config.buildingUpgradePoint.smallIcon;
  const name = plainText('label_name', '', { y: -12, w: w + 30, h: 30, size: 24, color: look.white });
  const speed = plainText('label_speed', '', {
    y: -7,
    w: w - 8,
    h: 26,
    size: minFontSize,
    color: look.white,
  });
  const batch = progressBar('progressBar', { y: -29, w, h: 64, color: 'yellow', underline: true }, speed);

  const amount = plainText('label_cache', '', { size: 24 });
  const goods = touchable(
    'goods_tips',
    { w: 140, h: 48, sound: '', active: false },
    playing(bobbing),
    node(
      'bubble',
      {},
      sprite('back', 'images/home/bubble'),
      row(
        'sum',
        { y: 4, spacingX: 4, resize: 'container' },
        sprite('icon', techPoints, { w: 28, h: 28 }),
        amount,
      ),
    ),
  );

  const lock = sprite('lock', 'ui/lock', { y: 36, w: 46, h: 55 });
  const condition = plainText('label_unlock', '', {
    y: -42,
    w: w + 30,
    h: 28,
    size: minFontSize,
    color: look.white,
  });

  const action = { y: -81, w, h: 40 };
  const unlock = button(
    'button_unlock',
    { ...action, size: 24, color: 'yellow', text: 'ui.labelButtonBuildingUnlockName' },
    badge('reddot', { x: w / 2 - 6, y: 16, scale: 0.6 }),
  );
  const upgrade = upgradeButton('button_upgrade', techPoints, { ...action, size: minFontSize });
  // Both buttons are too low for a thumb, so their touch area includes most of the plate and some space below them.
  const touchArea = node('touch_area', { y: -62, w, h: 90 });
  unlock.node.touchArea = upgrade.node.touchArea = touchArea;

  const made = node('building_bt', {}, batch, name, lock, condition, touchArea, unlock, upgrade, goods);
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
      land,
    }),
  );
  return nameForGuide(made, goods, unlock, upgrade);
}
