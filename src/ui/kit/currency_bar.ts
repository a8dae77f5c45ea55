import type { Content } from '../../engine/build';
import { Button, type Label, sprite } from '../../engine/components';
import { answering, type TouchableProps, thumb } from './button';
import { look } from './look';
import { patch } from './patch';
import { plainText } from './text';

export interface CurrencyBarProps extends TouchableProps {
  icon: string;
  /** Adds a plus sign. The bar can then be tapped to get more of the currency. */
  plus?: boolean;
}

export class CurrencyBar extends Button {
  label!: Label;
}

/** Shows an amount with its icon. Add a `ScrollNumber` to its label to animate changes. */
export function currencyBar(name: string, props: CurrencyBarProps, ...content: Content[]): CurrencyBar {
  const { icon, plus = false, w = 190, ...rest } = props;
  const h = 52;
  const label = plainText('label', '0', {
    x: plus ? 6 : 20,
    w: w - (plus ? 104 : 70),
    h: 40,
    size: 30,
    color: look.white,
  });
  // Without the plus sign, a tap has no effect, so the bar doesn't shrink.
  const behaviour = plus ? { pressedScale: 0.92, touchArea: { h: thumb } } : { pressedScale: 1 };
  return answering(CurrencyBar, name, { w, h, ...behaviour, ...rest, label }, [
    patch('background', 'ui/chip', { w, h }),
    sprite('icon', icon, { x: 22 - w / 2, w: 60, h: 60 }),
    label,
    plus && sprite('plus', 'ui/plus', { x: w / 2 - 20, w: 44, h: 46 }),
    content,
  ]);
}
