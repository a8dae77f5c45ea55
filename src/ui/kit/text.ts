import { type Content, use } from '../../engine/build';
import { type Label, label, type Props } from '../../engine/components';
import { LocalizedLabel } from '../widgets/localized_label';
import { type AgeLook, ageLooks } from './age_looks';
import { InkOfAge } from './ink_of_age';
import { look } from './look';

/** Like the engine's `label`: with `w` and `h` the text is scaled down to fit, with only `w` it wraps. */
export type TextProps = Props<Label> & {
  /** Font size. */
  size?: number;
  /** Colour of the outline, or the surface below the text. White and golden texts have a dark outline by default. */
  outline?: number | keyof AgeLook;
};

/** A label with a fixed text, or one that code sets, such as numbers and names. */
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

/** A label with the translated text of a key, such as "ui.settings". */
export function text(name: string, key: string, props: TextProps = {}, ...content: Content[]): Label {
  return plainText(name, '', props, use(LocalizedLabel, { textKey: key }), ...content);
}
