import { type NodeProps, use } from '../engine/build';
import { Component } from '../engine/component';
import type { Label, ProgressBar } from '../engine/components';
import { sprite } from '../engine/components';
import { look, plainText, progressBar } from '../ui/kit';
import type { LocalCard } from './local_card';

/** Shows how many fragments of a card the player has and needs. Hidden when none are needed. */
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
  /** Width of the part at the bar's right end that another node covers. */
  covered?: number;
}

/** Layout of the fragment bar, with an icon at its left end. */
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
