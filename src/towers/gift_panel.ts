/*
 * Draws a gift card and switches it between its three states. `giftPanel` builds all the parts
 * once, including a frame for each quality, and hands them to a `GiftPanel` component. Its `show`
 * then fills in a gift and turns parts on or off. The take button exists just on cards made with
 * `isChoice`; the click handler is left to the owner of the card.
 */
import { getQualityColor } from '../economy/reward_look';
import { type NodeProps, node } from '../engine/build';
import { Component } from '../engine/component';
import { type Button, type Label, type Sprite, sprite, withComponent } from '../engine/components';
import type { Node } from '../engine/node';
import { sGNode } from '../ui/g_node';
import { button, look, patch, plainText, text } from '../ui/kit';

/** Icon and text of a gift. */
export interface GiftFace {
  icon: string;
  /** Set if the gift is for one soldier only. */
  soldierIcon?: string;
  words: string;
  /** 3 to 5. */
  quality: number;
}

/** `left`: the player took another gift. */
export type GiftState = 'offered' | 'taken' | 'left';

/** Shows a gift. */
export class GiftPanel extends Component {
  icon!: Sprite;
  soldierIcon!: Sprite;
  qualityRoot!: Node;
  words!: Label;
  tag!: Node;
  untag!: Node;
  receiveButton?: Button;

  /**
   * Can be called again on the same card, as `GiftChoiceUI` does after the choice: it sets each
   * part that depends on the state, so nothing is left over from the call before.
   */
  show({ icon, soldierIcon = '', words, quality }: GiftFace, state: GiftState): void {
    sGNode.setSprite(this.icon, icon, this);
    this.soldierIcon.node.active = soldierIcon !== '';
    sGNode.setSprite(this.soldierIcon, soldierIcon, this);
    // Qualities 3 to 5 belong to the frames `quality1` to `quality3`: quality 4 shows `quality2`.
    // A quality outside that range would leave the card without a frame.
    for (const frame of this.qualityRoot.children) frame.active = frame.name === `quality${quality - 2}`;
    this.words.text = words;
    this.words.node.color = getQualityColor(quality);
    this.tag.active = state === 'taken';
    this.untag.active = state === 'left';
    if (this.receiveButton) this.receiveButton.node.active = state === 'offered';
  }

  override onDisable(): void {
    // Uses the same target that `show` passes to `setSprite`.
    sGNode.targetOff(this);
  }
}

interface GiftPanelProps extends NodeProps {
  /** Adds a button to take the gift. */
  isChoice?: boolean;
}

/** A card for a gift. The frame has the colour of its quality. */
export function giftPanel(
  name: string,
  { isChoice = false, w = 216, ...place }: GiftPanelProps = {},
): GiftPanel {
  // Scale against the standard width of 216. A plain card with w = 108 gets u = 0.5 and is 133
  // high. The take button below keeps its fixed size and isn't scaled.
  const u = w / 216;
  const h = (isChoice ? 372 : 266) * u;
  // Y is 0 in the middle of the card, so places are counted down from this upper edge or up from
  // `-top`.
  const top = h / 2;
  const icon = sprite('icon', '', { w: 128 * u, h: 128 * u });
  const soldierIcon = sprite('soldierIcon', '', {
    x: -44 * u,
    y: -40 * u,
    w: 84 * u,
    h: 84 * u,
    active: false,
  });
  // The first frame is active until `show` picks the right one.
  const qualityRoot = node(
    'quality_root',
    {},
    [1, 2, 3].map((n) => patch(`quality${n}`, `ui/quality${n + 1}`, { w, h, active: n === 1 })),
  );
  const words = plainText('Label_attribute', '', { w: 178 * u, h: 84 * u, size: Math.round(32 * u) });
  // On a choice card of standard width this lies at y = 50 - 186 = -136, exactly where the take
  // button is, and replaces it once the gift is taken. On a plain card it lies at 133 - 142 = -9.
  const tag = patch(
    'tag',
    'ui/bar_green',
    { y: isChoice ? 50 * u - top : top - 142 * u, w: 150 * u, h: 52 * u, active: false },
    text('label', 'ui.labelReceivedTips', { y: 1, size: Math.round(30 * u), color: look.white }),
  );
  // Covers the whole card half transparently. It comes after the picture but before the words
  // among the children, so it is meant to dim the picture and leave the words readable.
  const untag = patch('untag', 'ui/quality0', { w, h, color: 0x3a2c4c, opacity: 150, active: false });
  const receive = isChoice
    ? button('button_receive', {
        y: 50 - top,
        w: 184,
        h: 84,
        text: 'ui.labelButtonDungeonSettlementReceiveName',
        sound: '',
      })
    : undefined;
  const fields = { icon, soldierIcon, qualityRoot, words, tag: tag.node, untag: untag.node };
  return withComponent(GiftPanel, name, { ...place, w, h, ...fields, receiveButton: receive }, [
    node('icon_bottom', {}, qualityRoot, node('picture', { y: top - 88 * u }, icon, soldierIcon)),
    untag,
    patch('info', 'ui/plate', { y: top - 212 * u, w: 196 * u, h: 100 * u }, words),
    tag,
    receive,
  ]);
}
