import { use } from '../../engine/build';
import { Button, type Label, row, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { stopTweensOf, tween } from '../../engine/tween';
import { answering, badge, look, patch, plainText, type TouchableProps, text } from '../../ui/kit';
import { HeadShake } from '../../ui/widgets/head_shake';

/** Shows the price of the next level. Becomes a green button as soon as the player can pay. */
export class UpgradeButton extends Button {
  price!: Label;
  /** The text, the coin and the price. */
  face!: Node;
  /** Background while the player can't pay. */
  note!: Node;
  /** Green background while the player can pay. */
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
    this.face.scale = canPay ? 0.8 : 1;
    if (canPay) tween(this.face).to(0.3, { scale: 1 }, 'backOut').start();
  }
}

export function upgradeButton(
  name: string,
  coin: string,
  { size, ...props }: TouchableProps & { size: number },
): UpgradeButton {
  const { w = 204, h = 40 } = props;
  const style = { size, color: look.white };
  const price = plainText('price', '', style);
  const note = patch('note', 'ui/chip', { w, h: h - 4, opacity: 150 });
  const body = patch('body', 'ui/button_green', { w, h, active: false });
  const words = row(
    'row',
    { y: 1, spacingX: 5, resize: 'container' },
    text('label', 'ui.labelButtonBuildingUpgradeName', style),
    sprite('coin', coin, { w: 26, h: 26 }),
    price,
  );
  return answering(
    UpgradeButton,
    name,
    {
      ...props,
      w,
      h,
      // `BuildingUpgradeButtonUI` plays the sound.
      sound: '',
      greyWhenOff: false,
      interactable: false,
      price,
      face: words.node,
      note: note.node,
      body: body.node,
    },
    [use(HeadShake), note, body, words, badge('reddot', { x: w / 2 - 6, y: h / 2 - 5, scale: 0.6 })],
  );
}
