import type { AudioId } from '../../data/audio_config';
import { type Content, type NodeProps, node, use } from '../../engine/build';
import type { ConcreteComponentClass } from '../../engine/component';
import { Button, type Label, type Props, sprite, withComponent } from '../../engine/components';
import type { EncourageIconUI } from '../../platform/encourage_icon_ui';
import { ClickSound } from '../widgets/click_sound';
import { HeadShake } from '../widgets/head_shake';
import { fitRow } from './fit_row';
import { type ButtonColor, buttonOutline, look } from './look';
import { patch, picture } from './patch';
import { plainText, text } from './text';
import { wayIcon } from './way_icon';

type Place = Omit<NodeProps, 'color'>;

/** Minimum width and height for a thumb: 44 px on a phone that is 360 px wide. */
export const thumb = 88;

export interface TouchableProps extends Place {
  onClick?: (button: Button) => void;
  /** Id in the sound table. Default: "buttonClick". "" means no sound. */
  sound?: AudioId | '';
  /** The rectangle that takes touches. Its place is relative to the button, and its size defaults to the button's. */
  touchArea?: Pick<NodeProps, 'x' | 'y' | 'w' | 'h'>;
}

/** A button of any look. It shrinks a little while it is pressed, and plays a sound when it is tapped. */
export function touchable(name: string, props: TouchableProps, ...content: Content[]): Button {
  return answering(Button, name, props, content);
}

/** `touchable` for a subclass of `Button`. `props` can also set the subclass's own fields. */
export function answering<T extends Button>(
  type: ConcreteComponentClass<T>,
  name: string,
  { onClick, sound, touchArea, ...rest }: TouchableProps & Partial<T>,
  content: Content[],
): T {
  const made = withComponent(type, name, { greyWhenOff: true, ...rest } as Props<T>, [
    use(ClickSound, sound === undefined ? {} : { sound }),
    content,
  ]);
  if (onClick) made.node.on('click', onClick);
  if (touchArea) {
    const area = node('touch_area', { w: rest.w, h: rest.h, ...touchArea });
    made.node.addChild(area);
    made.node.touchArea = area;
  }
  return made;
}

/** The standard button, with the parts on it. */
export class FaceButton extends Button {
  /** Shows `text` or `plain`. */
  label!: Label;
  /** The amount beside the picture `price`. */
  price!: Label;
  /** Shows how an offer is paid: by a video or by sharing. */
  way!: EncourageIconUI;
}

export interface ButtonProps extends TouchableProps {
  /** Green confirms, yellow is for payments and videos, blue is neutral. */
  color?: ButtonColor;
  /** Text key. */
  text?: string;
  /** A text instead of a key, for texts that code sets. */
  plain?: string;
  /** Picture before the text. Its node has the path "row/icon". */
  icon?: string;
  /** Picture of the currency of the price. */
  price?: string;
  /** Adds the icon for a video or for sharing. */
  way?: boolean;
  /** Font size. */
  size?: number;
}

/** The standard button, with its icon, text and price in one row. */
export function button(name: string, props: ButtonProps, ...content: Content[]): FaceButton {
  const { color = 'green', text: key, plain, icon, price, way, size: given, ...rest } = props;
  const { w = 240, h = 92 } = props;
  const size = given ?? Math.round(h * 0.4);
  const style = { size, color: look.white, outline: buttonOutline[color] };
  const sign = Math.round(h * 0.52);
  const parts = {
    way: way ? wayIcon('way', { scale: sign / 48 }) : undefined,
    label:
      key !== undefined
        ? text('label', key, style)
        : plain !== undefined
          ? plainText('label', plain, style)
          : undefined,
    price: price ? plainText('price', '', style) : undefined,
  };
  return answering(FaceButton, name, { ...rest, ...parts, w, h }, [
    use(HeadShake),
    patch('background', `ui/button_${color}`, { w, h }),
    fitRow(
      'row',
      { y: h * 0.015, room: w - 36 },
      parts.way,
      !!icon && sprite('icon', icon, { w: sign, h: sign }),
      parts.label,
      !!price && sprite('price_icon', price, { w: sign, h: sign }),
      parts.price,
    ),
    content,
  ]);
}

/** A button that is only a picture, with an optional short name below it. The name takes touches too. */
export function iconButton(
  name: string,
  icon: string,
  { text: key, ...props }: TouchableProps & { text?: string } = {},
  ...content: Content[]
): Button {
  const { w = 88, h = 88 } = props;
  return touchable(
    name,
    { touchArea: key ? { y: -6, w: w + 16, h: h + 12 } : undefined, ...props, w, h },
    picture('icon', icon, { w, h }),
    !!key && text('label', key, { y: 4 - h / 2, w: w + 32, h: 32, size: 25, color: look.white }),
    ...content,
  );
}
