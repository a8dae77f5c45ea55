import type { Content, NodeProps } from '../../engine/build';
import { fill, use } from '../../engine/build';
import { type Pin, scrollView } from '../../engine/components';
import { type CellSource, FastScrollView } from '../widgets/fast_scroll_view';

export interface ListProps extends Omit<NodeProps, 'color'> {
  w: number;
  h: number;
  /** Creates one cell. Include the gaps between cells in its size. */
  cell: CellSource;
  horizontal?: boolean;
  /** Distances to the parent's edges. */
  pin?: Pin;
  isMultiSelect?: boolean;
}

/** A scrollable list. Fill it with `pushCell`, then call `initPosition`. */
export function list(name: string, props: ListProps, ...content: Content[]): FastScrollView {
  const { cell, isMultiSelect = false, horizontal = false, ...place } = props;
  const { node } = scrollView(name, { ...place, horizontal, vertical: !horizontal });
  const cells = node.addComponent(use(FastScrollView, { cellPrefab: cell, isMultiSelect }));
  fill(node, content);
  return cells;
}
