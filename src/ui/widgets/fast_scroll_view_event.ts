import { event } from '../../engine/event';
import type { CellData } from './fast_scroll_view';
export const sFastScrollViewEvent = {
  /** On the list's node, with the row now selected and the one before. */
  selectChanged: event<[row?: CellData | null, former?: CellData]>('selectChanged'),
} as const;

export const sFastScrollViewCellEvent = {
  /** On the cell's node, after it took the name of its row. */
  nameChanged: event('sFastScrollViewCellEvent.nameChanged'),
} as const;
