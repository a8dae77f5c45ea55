import { getQualityColor } from '../economy/reward_look';
import { type Content, type NodeProps, node } from '../engine/build';
import { Component } from '../engine/component';
import { type Button, type Label, type Sprite, sprite, withComponent } from '../engine/components';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { button, look, patch, plainText, text } from '../ui/kit';

/** What a gift is to the player's eye. */
export interface GiftFace {
  icon: string;
  /** Somebody's picture, when it is for him alone. */
  soldierIcon?: string;
  words: string;
  /** 3 to 5. */
  quality: number;
}

/** Still to be had, taken, or left for another one. */
export type GiftState = 'offered' | 'taken' | 'left';

/** One of the three gifts after a victory. */
export class GiftPanel extends Component {
  icon!: Sprite;
  soldierIcon!: Sprite;
  qualityRoot!: Node;
  words!: Label;
  tag!: Node;
  untag!: Node;
  receiveButton?: Button;

  show({ icon, soldierIcon = '', words, quality }: GiftFace, state: GiftState): void {
    sGNode.setSprite(this.icon, icon, this);
    this.soldierIcon.node.active = soldierIcon !== '';
    sGNode.setSprite(this.soldierIcon, soldierIcon, this);
    for (const frame of this.qualityRoot.children) frame.active = frame.name === `quality${quality - 2}`;
    this.words.text = words;
    this.words.node.color = getQualityColor(quality);
    this.tag.active = state === 'taken';
    this.untag.active = state === 'left';
    if (this.receiveButton) this.receiveButton.node.active = state === 'offered';
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}

interface GiftPanelProps extends NodeProps {
  /** With a button that takes the gift. */
  isChoice?: boolean;
}

/** A gift on a card in the colour of its quality, as wide as `w`. */
export function giftPanel(
  name: string,
  { isChoice = false, w = 216, ...place }: GiftPanelProps = {},
): GiftPanel {
  const u = w / 216;
  const h = 372 * u;
  const icon = sprite('icon', '', { w: 128 * u, h: 128 * u });
  const soldierIcon = sprite('soldierIcon', '', {
    x: -44 * u,
    y: -40 * u,
    w: 84 * u,
    h: 84 * u,
    active: false,
  });
  const frames = [1, 2, 3].map((n) => patch(`quality${n}`, `ui/quality${n + 1}`, { w, h, active: n === 1 }));
  const words = plainText('Label_attribute', '', { w: 178 * u, h: 84 * u, size: Math.round(29 * u) });
  const mark = (markName: string, ...content: Content[]) =>
    node(markName, { y: -136 * u, active: false }, ...content);
  const tag = mark('tag', text('label', 'ui.labelReceivedTips', { size: 32 * u, color: look.white }));
  const untag = mark(
    'untag',
    patch('shade', 'ui/quality0', { y: 136 * u, w, h, color: 0x3a2c4c, opacity: 190 }),
  );
  const receive = isChoice
    ? button('button_receive', {
        y: -136 * u,
        w: 184,
        h: 84,
        text: 'ui.labelButtonDungeonSettlementReceiveName',
        sound: '',
      })
    : undefined;
  const qualityRoot = node('quality_root', {}, frames);
  return withComponent(
    GiftPanel,
    name,
    { ...place, w, h, icon, soldierIcon, qualityRoot, words, tag, untag, receiveButton: receive },
    [
      node('icon_bottom', {}, qualityRoot, node('picture', { y: 96 * u }, icon, soldierIcon)),
      patch('info', 'ui/chip', { y: -28 * u, w: 196 * u, h: 100 * u }, words),
      untag,
      tag,
      receive,
    ],
  );
}
