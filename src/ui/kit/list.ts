import type { Content, NodeProps } from '../../engine/build';
import { fill, use } from '../../engine/build';
import { scrollView } from '../../engine/components';
import type { Node } from '../../engine/node';
import { type CellSource, FastScrollView } from '../widgets/fast_scroll_view';

export interface ListProps extends Omit<NodeProps, 'color'> {
  w: number;
  h: number;
  /** Makes one cell; gaps belong into it. */
  cell: CellSource;
  horizontal?: boolean;
  isMultiSelect?: boolean;
}

/** A list of any length to scroll. Fill the `FastScrollView` that stands on the returned node. */
export function list(name: string, props: ListProps, ...content: Content[]): Node {
  const { cell, isMultiSelect = false, horizontal = false, ...place } = props;
  const made = scrollView(name, { ...place, horizontal, vertical: !horizontal });
  made.addComponent(use(FastScrollView, { cellPrefab: cell, isMultiSelect }));
  fill(made, content);
  return made;
}
