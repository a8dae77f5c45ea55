import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import type { CellData, FastScrollView } from './fast_scroll_view';
import { sFastScrollViewCellEvent } from './fast_scroll_view_event';

/**
 * Holds the row of a cell. The feature's own component on the same node reads `data` in `onEnable`. When the cell gets
 * another row, its node is disabled and enabled again.
 */
export class FastScrollViewCell<T = any> extends Component {
  cellData!: CellData<T>;
  data!: T;
  fastScrollView!: FastScrollView;
  /** Index of the row in the list. */
  index = 0;
  defaultName = '';
  private returned: ((node: Node) => void) | null = null;

  /** `returned` is called with the node when the cell isn't needed any more. */
  init(returned: (node: Node) => void): void {
    this.returned = returned;
  }

  reset(cellData: CellData<T>, list: FastScrollView, index: number): void {
    this.cellData = cellData;
    this.data = cellData.data;
    this.fastScrollView = list;
    this.index = index;
    this.takeName();
  }

  override onLoad(): void {
    this.defaultName = this.node.name;
  }

  override onEnable(): void {
    this.takeName();
  }

  override onDisable(): void {
    if (!this.node.parent) this.returned?.(this.node);
  }

  private takeName(): void {
    if (!this.node.activeInHierarchy || !this.cellData?.dataID) return;
    const name = this.defaultName + this.cellData.dataID;
    if (this.node.name === name) return;
    this.node.name = name;
    this.node.emit(sFastScrollViewCellEvent.nameChanged);
  }
}
