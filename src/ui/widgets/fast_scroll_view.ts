import { instantiate, Prefab } from '../../engine/assets';
import { Component } from '../../engine/component';
import { ScrollView } from '../../engine/components/scroll_view';
import { Widget } from '../../engine/components/widget';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { NodePool } from '../../engine/pool';
import { sGNode } from '../g_node';
import { FastScrollViewCell } from './fast_scroll_view_cell';
import { sFastScrollViewEvent } from './fast_scroll_view_event';

export { sFastScrollViewCellEvent, sFastScrollViewEvent } from './fast_scroll_view_event';

/** One row of a list. */
export interface CellData<T = any> {
  /** Counts from 1 in the order in which the rows were added. */
  cellID: number;
  selected: boolean;
  data: T;
  /** Appended to the name of the cell's node, unless it is 0. */
  dataID: number;
}

/** Creates the cells of a list. */
export type CellSource = Prefab | (() => Node);

const scrollTime = 0.4;

/**
 * A list that has nodes only for its visible rows. Fill it with `pushCell`, then call `initPosition`. All cells have the
 * size of the first one. If the list is wide enough, several cells are side by side.
 */
export class FastScrollView extends Component {
  /** Null means the scroll view on the component's own node. */
  scrollview: ScrollView | null = null;
  cellPrefab: CellSource | null = null;
  isMultiSelect = false;

  /** All rows. They can be sorted between `clear(false)` and `initPosition()`. */
  cellDataList: CellData[] = [];
  /** The node of each row. Null for rows that aren't visible. */
  nodeCellList: (Node | null)[] = [];

  private nodeCellCacheList: Node[] = [];
  private nodeCellPool = new NodePool();
  private nodeCellSize = { width: 1, height: 1 };
  private selectCellDataArray: CellData[] = [];
  private cellIndexPressed = -1;
  private cellAiid = 0;
  private extendHeight = 0;
  private isInited = false;
  /** Number of cells side by side. */
  private perLine = 1;
  /** Largest number of visible cells, minus one. */
  private viewCellCount = 0;
  private measuredViewLength = 0;

  // --- rows -------------------------------------------------------------------------------------------------

  /** Removes all rows, and changes the kind of cells if `cellPrefab` is given. */
  reset(cellPrefab?: CellSource | null): void {
    this.clear(true);
    if (!cellPrefab || cellPrefab === this.cellPrefab) return;
    this.putCacheIntoPool();
    this.clearSelect();
    this.nodeCellPool.clear();
    this.cellPrefab = cellPrefab;
  }

  /** Removes the cells, and with `resetData` also the rows. */
  clear(resetData: boolean): void {
    this.hideCells();
    this.isInited = false;
    if (!resetData) return;
    this.cellDataList = [];
    this.cellAiid = 0;
  }

  pushCell<T>(data: T, distanceFromTail = 0, dataID = 0): CellData<T> {
    return this.pushTail(data, distanceFromTail, dataID);
  }

  pushTail<T>(data: T, distanceFromTail = 0, dataID = 0): CellData<T> {
    return this.insert(data, this.cellDataList.length - distanceFromTail, dataID);
  }

  pushTop<T>(data: T, position = 0, dataID = 0): CellData<T> {
    return this.insert(data, position, dataID);
  }

  removeCell(cellID: number): void {
    const index = this.cellDataList.findIndex((row) => row.cellID === cellID);
    if (index < 0) return;
    this.changeRows(() => {
      if (this.cellIndexPressed === index) this.cellIndexPressed = -1;
      else if (this.cellIndexPressed > index) this.cellIndexPressed--;
      this.hideCell(index);
      this.nodeCellList.splice(index, 1);
      this.cellDataList.splice(index, 1);
    });
  }

  /** Arranges the rows and scrolls to the start. */
  initPosition(): void {
    const { scroll } = this;
    const { content } = scroll;
    this.hideCells();
    this.isInited = false;
    (content.getComponent(Widget) ?? scroll.view.getComponent(Widget))?.updateAlignment();
    const sample = this.nodeCellPool.get() ?? this.makeCell();
    this.nodeCellSize = { width: sample.width || 1, height: sample.height || 1 };
    this.nodeCellPool.put(sample);
    this.measure();
    this.nodeCellList = this.cellDataList.map(() => null);
    if (this.isHorizontal) scroll.scrollToLeft();
    else scroll.scrollToTop();
    this.isInited = true;
    this.showWindow();
  }

  /** Sets the empty space after the last row. It is applied with the next change of the rows. */
  setExtendHeight(length: number): void {
    this.extendHeight = length;
  }

  // --- scrolling --------------------------------------------------------------------------------------------

  scrollToTop(seconds = 0): void {
    if (!this.isInited) return;
    if (this.isHorizontal) this.scroll.scrollToLeft(seconds);
    else this.scroll.scrollToTop(seconds);
  }

  scrollToBottom(seconds = 0): void {
    if (!this.isInited) return;
    if (this.isHorizontal) this.scroll.scrollToRight(seconds);
    else this.scroll.scrollToBottom(seconds);
  }

  /** Scrolls until the first row that matches is at the start of the view. */
  scrollToCell(predicate: (row: CellData) => boolean): void {
    const index = this.cellDataList.findIndex(predicate);
    if (index >= 0 && this.isLongerThanView) this.scrollTo(this.offsetOf(index));
  }

  /** Scrolls just far enough to show the first row that matches, with a margin after it. */
  scrollToCellInView(predicate: (row: CellData) => boolean, margin = 0): void {
    const index = this.cellDataList.findIndex(predicate);
    if (index < 0 || !this.isLongerThanView) return;
    const start = this.offsetOf(index);
    const end = start + this.cellLength + margin;
    if (start < this.offset) this.scrollTo(start);
    else if (end > this.offset + this.viewLength) this.scrollTo(end - this.viewLength);
  }

  // --- selection --------------------------------------------------------------------------------------------

  /** Emits "selectChanged" on the list's node, with the row and, without multi-selection, the previous row. */
  select(row?: CellData | null): void {
    if (this.isMultiSelect) {
      if (row) this.selectCellDataArray.push(row);
      if (row) row.selected = true;
      this.node.emit(sFastScrollViewEvent.selectChanged, row);
      return;
    }
    const former = this.selectCellDataArray[0];
    if ((row ?? undefined) === former) return;
    if (former) former.selected = false;
    if (row) row.selected = true;
    this.selectCellDataArray = row ? [row] : [];
    this.node.emit(sFastScrollViewEvent.selectChanged, row, former);
  }

  unselect(row: CellData): void {
    const index = this.selectCellDataArray.findIndex((each) => each.cellID === row.cellID);
    if (index < 0) return;
    this.selectCellDataArray.splice(index, 1);
    row.selected = false;
    this.node.emit(sFastScrollViewEvent.selectChanged, null, row);
  }

  clearSelect(): void {
    const selected = this.selectCellDataArray;
    this.selectCellDataArray = [];
    for (const row of selected) {
      row.selected = false;
      this.node.emit(sFastScrollViewEvent.selectChanged, null, row);
    }
  }

  // --- lifecycle --------------------------------------------------------------------------------------------

  override onEnable(): void {
    if (this.isInited) this.showWindow();
  }

  override update(): void {
    if (!this.isInited) return;
    // The size of the game's window may have changed.
    if (this.viewLength !== this.measuredViewLength) {
      this.measure();
      this.scrollTo(this.offset, 0);
    }
    this.showWindow();
  }

  override onDisable(): void {
    this.putCacheIntoPool();
    this.clearSelect();
  }

  override onDestroy(): void {
    this.nodeCellPool.clear();
  }

  // --- geometry (lengths are measured in the scroll direction) ----------------------------------------------

  private get scroll(): ScrollView {
    this.scrollview ??= this.node.getComponent(ScrollView);
    return this.scrollview!;
  }

  private get isHorizontal(): boolean {
    return this.scroll.horizontal;
  }
  private get cellLength(): number {
    return this.isHorizontal ? this.nodeCellSize.width : this.nodeCellSize.height;
  }
  private get viewLength(): number {
    return this.isHorizontal ? this.scroll.view.width : this.scroll.view.height;
  }
  private get contentLength(): number {
    return this.isHorizontal ? this.scroll.content.width : this.scroll.content.height;
  }
  private get isLongerThanView(): boolean {
    return this.contentLength > this.viewLength;
  }
  private get offset(): number {
    return this.isHorizontal ? this.scroll.scrollOffset.x : this.scroll.scrollOffset.y;
  }

  private offsetOf(index: number): number {
    return Math.floor(index / this.perLine) * this.cellLength;
  }

  private scrollTo(offset: number, seconds = scrollTime): void {
    this.scroll.scrollToOffset({ x: offset, y: offset }, seconds);
  }

  private measure(): void {
    const { content } = this.scroll;
    const { width, height } = this.nodeCellSize;
    const fitting = this.isHorizontal ? content.height / height : content.width / width;
    // Allows for rounding errors in a width that was computed from the window's width.
    this.perLine = Math.max(1, Math.floor(fitting + 0.001));
    this.measuredViewLength = this.viewLength;
    this.viewCellCount = (Math.floor(this.viewLength / this.cellLength) + 2) * this.perLine;
    const lines = Math.ceil(this.cellDataList.length / this.perLine);
    const length = Math.max(lines * this.cellLength, this.viewLength) + this.extendHeight;
    if (this.isHorizontal) content.width = length;
    else content.height = length;
  }

  private place(node: Node, index: number): void {
    const { width, height } = this.nodeCellSize;
    const box = this.scroll.content.contentRect;
    const line = Math.floor(index / this.perLine);
    const inLine = index % this.perLine;
    const [row, column] = this.isHorizontal ? [inLine, line] : [line, inLine];
    node.setPosition(
      box.x + (column + node.anchorX) * width,
      box.y + box.height - (row + 1 - node.anchorY) * height,
    );
  }

  // --- cells ------------------------------------------------------------------------------------------------

  private insert<T>(data: T, position: number, dataID: number): CellData<T> {
    const row: CellData<T> = { cellID: ++this.cellAiid, selected: false, data, dataID };
    this.changeRows(() => {
      this.cellDataList.splice(position, 0, row);
      if (this.isInited) this.nodeCellList.push(null);
    });
    return row;
  }

  /** Changes the rows. The scroll position keeps its distance from the end, or from the start of a horizontal list. */
  private changeRows(change: () => void): void {
    if (!this.isInited) {
      change();
      return;
    }
    const { offset } = this;
    const rest = this.contentLength - this.viewLength - offset;
    change();
    this.measure();
    this.scroll.stop();
    if (this.isLongerThanView) {
      this.scrollTo(this.isHorizontal ? offset : this.contentLength - this.viewLength - rest, 0);
    }
    this.showWindow();
  }

  private showWindow(): void {
    const firstLine = Math.floor(this.offset / this.cellLength);
    const last = Math.min(firstLine * this.perLine + this.viewCellCount, this.cellDataList.length - 1);
    const first = Math.max(0, last - this.viewCellCount);
    this.nodeCellList.forEach((node, i) => {
      if (node && (i < first || i > last) && i !== this.cellIndexPressed) this.hideCell(i);
    });
    // A cell's component may refill the list when it is enabled.
    const shown = this.nodeCellList;
    let added = 0;
    for (let i = first; i <= last && shown === this.nodeCellList; i++) {
      // In a slow frame, the other cells are created in the next updates.
      if (!shown[i] && added++ && director.isLate) break;
      this.showCell(i);
    }
  }

  private showCell(index: number): void {
    const row = this.cellDataList[index];
    const live = this.nodeCellList[index];
    const node = live ?? this.nodeCellCacheList.pop() ?? this.nodeCellPool.get() ?? this.makeCell();
    this.nodeCellList[index] = node;
    const cell = sGNode.addUniqueComponent(node, FastScrollViewCell);
    if (cell.cellData !== row) {
      node.active = false;
      cell.reset(row, this, index);
    }
    cell.index = index;
    node.zIndex = index;
    this.place(node, index);
    if (!node.parent) {
      cell.init(() => {});
      node.on('capture-touch-start', this.cellTouched, this);
      this.scroll.content.addChild(node, index);
    }
    node.active = true;
  }

  private hideCells(): void {
    this.cellIndexPressed = -1;
    for (let i = 0; i < this.nodeCellList.length; i++) this.hideCell(i);
    this.nodeCellList = [];
  }

  private hideCell(index: number): void {
    const node = this.nodeCellList[index];
    if (!node) return;
    this.nodeCellList[index] = null;
    this.nodeCellCacheList.push(node);
    node.active = false;
  }

  /** The touched cell keeps its node even if it is scrolled out of the view. */
  private cellTouched(event: { target: Node }): void {
    const index = this.nodeCellList.findIndex((node) => node && event.target.isWithin(node));
    if (index === this.cellIndexPressed) return;
    this.cellIndexPressed = index;
  }

  private makeCell(): Node {
    const { cellPrefab } = this;
    if (!cellPrefab) throw new Error(`the list "${this.node.name}" has no cellPrefab`);
    return cellPrefab instanceof Prefab ? instantiate(cellPrefab) : cellPrefab();
  }

  private putCacheIntoPool(): void {
    for (const node of this.nodeCellCacheList.splice(0)) {
      node.off('capture-touch-start', this.cellTouched, this);
      this.nodeCellPool.put(node);
    }
  }
}
