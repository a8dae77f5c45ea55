import { type Content, use } from '../../engine/build';
import { type Label, label, type Props } from '../../engine/components';
import { LocalizedLabel } from '../widgets/localized_label';
import { type AgeLook, ageLooks } from './age_looks';
import { InkOfAge } from './ink_of_age';
import { look } from './look';

/** As for the engine's `label`: with `w` and `h` the letters shrink to fit, with `w` alone the text wraps. */
export type TextProps = Props<Label> & {
  /** Height of the letters. */
  size?: number;
  /** Colour of the letters' edge, or on what they stand. White and golden ones have a dark edge by themselves. */
  outline?: number | keyof AgeLook;
};

/** Plain text in the game's lettering: numbers, names, whatever code fills in. */
export function plainText(name: string, words: string, props: TextProps = {}, ...content: Content[]): Label {
  const { outline, ...rest } = props;
  const { size = 28, color = look.ink, h = 0 } = props;
  const edged = outline !== undefined || color === look.white || color === look.gold;
  const ground = typeof outline === 'string' ? outline : undefined;
  return label(
    name,
    words,
    {
      bold: true,
      color,
      wrap: h > size * 2.2,
      outlineWidth: edged ? Math.max(2, Math.round(size / 10)) : 0,
      outlineColor: typeof outline === 'string' ? ageLooks[1][outline] : (outline ?? look.outline),
      ...rest,
    },
    (ground || color === look.heading) && use(InkOfAge, { ground }),
    ...content,
  );
}

/** A label that shows the text of a key, such as "ui.settings". */
export function text(name: string, key: string, props: TextProps = {}, ...content: Content[]): Label {
  return plainText(name, '', props, use(LocalizedLabel, { textKey: key }), ...content);
}
