import { node, use } from '../../engine/build';
import { Button, type Label, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import { answering, badge, fitRow, look, patch, plainText, type TouchableProps } from '../../ui/kit';
import { HeadShake } from '../../ui/widgets/head_shake';

/** Size of the note; its letters can still be read on the smallest phones. */
const small = 0.86;

/** Says what the next level costs: a small note, which grows into a green button as soon as it can be paid. */
export class UpgradeButton extends Button {
  price!: Label;
  /** Holds what follows. */
  face!: Node;
  note!: Node;
  body!: Node;

  override get interactable(): boolean {
    return super.interactable;
  }
  override set interactable(canPay: boolean) {
    if (canPay === super.interactable) return;
    super.interactable = canPay;
    if (!this.node) return;
    this.note.active = !canPay;
    this.body.active = canPay;
    stopTweensOf(this.face);
    tween(this.face)
      .to(0.3, { scale: canPay ? 1 : small }, canPay ? 'backOut' : 'quadOut')
      .start();
  }
}

export function upgradeButton(name: string, coin: string, props: TouchableProps): UpgradeButton {
  const { w = 160, h = 50 } = props;
  const price = plainText('price', '', { size: 26, color: look.white });
  const note = patch('note', 'ui/chip', { w, h: h - 6 });
  const body = patch('body', 'ui/button_green', { w, h, active: false });
  const face = node(
    'face',
    { scale: small },
    note,
    body,
    fitRow('row', { y: 1, room: w - 18 }, sprite('coin', coin, { w: 28, h: 28 }), price),
  );
  return answering(
    UpgradeButton,
    name,
    {
      ...props,
      w,
      h,
      greyWhenOff: false,
      interactable: false,
      price,
      face,
      note: note.node,
      body: body.node,
    },
    [use(HeadShake), face, badge('reddot', { x: w / 2 - 4, y: h / 2 - 6, scale: 0.6 })],
  );
}
