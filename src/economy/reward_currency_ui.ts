import type { CurrencyRow } from '../data/currency_config';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Label } from '../engine/components/label';
import type { Sprite } from '../engine/components/sprite';
import { host } from '../engine/host';
import type { Vec2 } from '../engine/math';
import type { Node } from '../engine/node';
import { tween } from '../engine/tween';
import { sGNode } from '../ui/g_node';
import { ScrollNumber } from '../ui/widgets/scroll_number';

/** Notice in which icons of a currency fly to a counter, which then counts up. */
export class RewardCurrencyUI extends Component {
  /** Contains "node1", "node2" …, which fly to its middle. */
  flyNodeRoot!: Node;
  valueLabel!: Label;
  /** The notice closes when this animation ends. */
  anim?: Animation;
  iconRootArray: Sprite[] = [];

  private flight?: { start: Vec2; currency: CurrencyRow; from: number; to: number };

  /** `start` is in world coordinates. */
  init(start: Vec2, currency: CurrencyRow, from: number, to: number): void {
    this.flight = { start, currency, from, to };
    if (this.enabledInHierarchy) this.flyToIcon();
  }

  override onEnable(): void {
    sGNode.updateWidgetImmediately(this.node);
    this.flyToIcon();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  flyToIcon(): void {
    if (!this.anim || !this.flight) return;
    const { start, currency, from, to } = this.flight;
    for (const sprite of this.iconRootArray) sGNode.setSprite(sprite, currency.flyIcon, this);
    sGNode.playAnimation(this.anim.node, 0, () => sGNode.destoryNode(this.node));
    const counter = sGNode.addUniqueComponent(this.valueLabel.node, ScrollNumber);
    counter.setNumber(from);
    for (let n = 1; ; n++) {
      const icon = this.flyNodeRoot.getChildByName(`node${n}`);
      if (!icon) return;
      const place = this.flyNodeRoot.toLocal(start);
      icon.position = place;
      icon.active = true;
      icon.scale = 0.5;
      // A random control point gives each icon its own curve.
      const bend = {
        x: place.x + (host.random() * 2 - 1) * Math.floor(-place.x),
        y: place.y + (host.random() / 2 + 0.25) * Math.floor(-place.y),
      };
      tween(icon)
        .bezier(1, place, bend, { x: 0, y: 0 })
        .call(() => {
          counter.setNumber(to, true);
          // Not `active`, because a picture that loads late activates its node again.
          icon.opacity = 0;
        })
        .start();
    }
  }
}
