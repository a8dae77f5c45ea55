import type { Content, NodeProps } from '../../engine/build';
import { type ProgressBar, progress } from '../../engine/components';
import { type BarColor, look } from './look';
import { patch } from './patch';
import { plainText } from './text';

export interface ProgressBarProps extends Omit<NodeProps, 'color'> {
  color?: BarColor;
  /** Adds the child "label" with this text, such as "3/10". */
  plain?: string;
  /** Shows the progress as a line at the lower edge, so that text on the bar stays readable. */
  underline?: boolean;
  /** Initial progress, 0 to 1. */
  progress?: number;
}

/** A progress bar that fills from the left. */
export function progressBar(name: string, props: ProgressBarProps = {}, ...content: Content[]): ProgressBar {
  const { color = 'green', plain, underline, progress: value = 0, w = 300, h = 40, ...place } = props;
  const edge = underline ? 18 : 5;
  const length = w - edge * 2;
  const fill = patch('bar', `ui/bar_${color}`, {
    x: edge - w / 2,
    y: underline ? 10 - h / 2 : 0,
    w: length,
    h: underline ? 8 : h - edge * 2,
    anchor: [0, 0.5],
  });
  return progress(
    name,
    { ...place, w, h, bar: fill, totalLength: length, progress: value },
    patch('back', underline ? 'ui/chip' : 'ui/bar_back', { w, h }),
    fill,
    plain !== undefined &&
      plainText('label', plain, { w: w - 30, h, size: Math.round(h * 0.68), color: look.white }),
    ...content,
  );
}
