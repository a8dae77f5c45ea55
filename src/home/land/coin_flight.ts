import { sCurrencyConfig } from '../../data/currency_config';
import { sprite } from '../../engine/components';
import { host } from '../../engine/host';
import type { Node } from '../../engine/node';
import { NodePool } from '../../engine/pool';
import { stopTweensOf, tween } from '../../engine/tween';
import { sGUI } from '../../ui/g_ui';
import { ScrollNumber } from '../../ui/widgets/scroll_number';

/** Name of the counter for building points in `sGUI`. */
const counterName = 'map_home_bottom.currency_building';
const coins = 5;
/** Seconds. A coin first jumps out of the building, and then flies to the counter. */
const [jumpTime, flightTime] = [0.22, 0.42];
const pool = new NodePool();

/** Coins jump out of a node and fly to the counter. */
export function flyCoins(from: Node): void {
  const counter = sGUI.getNode(counterName);
  // Not the counters' row, because its layout would move the coins.
  const layer = counter?.parent?.parent;
  const icon = counter?.getChildByName('icon');
  if (!layer || !icon) return;
  const start = layer.toLocal(from.toWorld({ x: 0, y: from.height * 0.5 }));
  const end = layer.toLocal(icon.toWorld());
  for (let i = 0; i < coins; i++) {
    const coin =
      pool.get() ??
      sprite('coin', sCurrencyConfig.config.buildingUpgradePoint.flyIcon, { w: 40, h: 40 }).node;
    const out = { x: start.x + (host.random() - 0.5) * 170, y: start.y + 40 + host.random() * 70 };
    coin.position = start;
    coin.scale = 0.5;
    layer.addChild(coin, 100);
    tween(coin)
      .to(jumpTime, { ...out, scale: 1 }, 'quadOut')
      .delay(i * 0.045)
      .to(flightTime, { ...end, scale: 0.8 }, 'quadIn')
      .call(() => {
        pool.put(coin);
        if (i === 0 || i === coins - 1) pulseIcon(icon);
      })
      .start();
  }
}

/** Delays the counter's next change until the first coin arrives. */
export function awaitCoins(): void {
  const label = sGUI.getNode(counterName)?.getChildByName('label');
  label?.getComponent(ScrollNumber)?.wait(jumpTime + flightTime);
}

/** Enlarges the counter's icon for a moment. */
function pulseIcon(icon: Node): void {
  stopTweensOf(icon);
  icon.scale = 1.3;
  tween(icon).to(0.25, { scale: 1 }, 'backOut').start();
}
