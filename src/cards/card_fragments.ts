import { type NodeProps, use } from '../engine/build';
import { Component } from '../engine/component';
import type { Label, ProgressBar } from '../engine/components';
import { sprite } from '../engine/components';
import { look, plainText, progressBar } from '../ui/kit';
import type { LocalCard } from './local_card';

/** How many fragments there are for the next level; hidden when none are needed. */
export class CardFragments extends Component {
  countLabel!: Label;
  countProgressBar!: ProgressBar;

  show(card: LocalCard, need = card.getUpgradeNeed()): void {
    this.node.active = need > 0;
    if (!need) return;
    this.countLabel.text = `${card.getFragment()}/${need}`;
    this.countProgressBar.progress = Math.min(1, card.getFragment() / need);
  }
}

interface FragmentsProps extends Omit<NodeProps, 'color'> {
  /** Room that something covers at the bar's end. */
  covered?: number;
}

/** A bar with a piece of a card before it. */
export function cardFragments(name: string, { covered = 0, ...props }: FragmentsProps = {}): CardFragments {
  const { w = 150, h = 32 } = props;
  const label = plainText('label', '', {
    x: h * 0.3 - covered / 2,
    w: w - h * 1.5 - covered,
    h,
    size: Math.round(h * 0.72),
    color: look.white,
  });
  const bar = progressBar(name, { ...props, w, h, color: 'green' }, label);
  bar.node.addChild(sprite('piece', 'ui/fragment', { x: 6 - w / 2, w: h * 1.35, h: h * 1.35 }).node);
  return bar.node.addComponent(use(CardFragments, { countLabel: label, countProgressBar: bar }));
}
