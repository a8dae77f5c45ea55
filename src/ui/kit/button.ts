import { type Content, type NodeProps, use } from '../../engine/build';
import { type Button, button as plainButton, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { ClickSound } from '../widgets/click_sound';
import { HeadShake } from '../widgets/head_shake';
import { fitRow } from './fit_row';
import { type ButtonColor, buttonOutline, look } from './look';
import { patch } from './patch';
import { plainText, text } from './text';
import { wayIcon } from './way_icon';

type Place = Omit<NodeProps, 'color'>;

export interface TouchableProps extends Place {
  onClick?: (button: Button) => void;
  /** A row of the sound table; "buttonClick" when left out, "" for none. */
  sound?: string;
}

/** Anything that answers a touch with a small movement and a sound. */
export function touchable(name: string, props: TouchableProps, ...content: Content[]): Node {
  const { onClick, sound, ...place } = props;
  const made = plainButton(
    name,
    { greyWhenOff: true, ...place },
    use(ClickSound, sound === undefined ? {} : { sound }),
    ...content,
  );
  if (onClick) made.on('click', onClick);
  return made;
}

export interface ButtonProps extends TouchableProps {
  /** Green does it, yellow pays or shows an advertisement, blue is neutral. */
  color?: ButtonColor;
  /** Key of its text; the label is "row/label". */
  text?: string;
  /** Plain text in place of a key, for what code fills in. */
  plain?: string;
  /** Picture before the text: "row/icon". */
  icon?: string;
  /** Picture of the price: "row/price_icon", followed by the label "row/price". */
  price?: string;
  /** Adds "row/way", which shows how an offer is paid. */
  way?: boolean;
  /** Height of the letters. */
  size?: number;
}

/** The button of the game: thick and coloured, with whatever stands on it in one row. */
export function button(name: string, props: ButtonProps, ...content: Content[]): Node {
  const { color = 'green', text: key, plain, icon, price, way, size: given, ...rest } = props;
  const { w = 240, h = 92 } = props;
  const size = given ?? Math.round(h * 0.4);
  const style = { size, color: look.white, outline: buttonOutline[color] };
  const picture = Math.round(h * 0.52);
  return touchable(
    name,
    { ...rest, w, h },
    use(HeadShake),
    patch('background', `ui/button_${color}`, { w, h }),
    fitRow(
      'row',
      { y: h * 0.015, room: w - 36 },
      way && wayIcon('way', { scale: picture / 48 }),
      !!icon && sprite('icon', icon, { w: picture, h: picture }),
      key !== undefined && text('label', key, style),
      plain !== undefined && plainText('label', plain, style),
      !!price && sprite('price_icon', price, { w: picture, h: picture }),
      !!price && plainText('price', '', style),
    ),
    ...content,
  );
}

/** A picture to touch, with a short name below it when a key is given. */
export function iconButton(
  name: string,
  icon: string,
  { text: key, ...props }: TouchableProps & { text?: string } = {},
  ...content: Content[]
): Node {
  const { w = 88, h = 88 } = props;
  return touchable(
    name,
    { ...props, w, h },
    sprite('icon', icon, { w, h }),
    !!key && text('label', key, { y: 4 - h / 2, w: w + 32, h: 32, size: 25, color: look.white }),
    ...content,
  );
}
