import { event } from '../../engine/event';
import type { CellData } from './fast_scroll_view';
export const sFastScrollViewEvent = {
  /** Emitted on the list's node. `former` is the previously selected row. */
  selectChanged: event<[row?: CellData | null, former?: CellData]>('selectChanged'),
} as const;

export const sFastScrollViewCellEvent = {
  /** Emitted on the cell's node after it was renamed for its row. */
  nameChanged: event('sFastScrollViewCellEvent.nameChanged'),
} as const;
