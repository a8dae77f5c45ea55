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
  /** 1, 2, 3 … in the order in which the rows were added. */
  cellID: number;
  selected: boolean;
  data: T;
  /** Names the cell's node when it is not 0. */
  dataID: number;
}

/** What the cells of a list are made from. */
export type CellSource = Prefab | (() => Node);

const scrollTime = 0.4;

/**
 * A list of any length that keeps nodes only for the rows in sight. Fill it with `pushCell`, then call
 * `initPosition`. Every cell has the size of the first one, and cells stand side by side as far as they fit.
 */
export class FastScrollView extends Component {
  /** The one on the same node when left out. */
  scrollview: ScrollView | null = null;
  cellPrefab: CellSource | null = null;
  isMultiSelect = false;

  /** The rows in their order. May be sorted between `clear(false)` and `initPosition()`. */
  cellDataList: CellData[] = [];
  /** The node that shows each row, if any. */
  nodeCellList: (Node | null)[] = [];

  private nodeCellCacheList: Node[] = [];
  private nodeCellPool = new NodePool();
  private nodeCellSize = { width: 1, height: 1 };
  private selectCellDataArray: CellData[] = [];
  private cellIndexPressed = -1;
  private cellAiid = 0;
  private extendHeight = 0;
  private isInited = false;
  /** Cells across the direction of scrolling. */
  private perLine = 1;
  /** Rows that may be in sight at once, less one. */
  private viewCellCount = 0;
  private measuredViewLength = 0;

  // --- rows -------------------------------------------------------------------------------------------------

  /** Empties the list, and takes another kind of cell when one is given. */
  reset(cellPrefab?: CellSource | null): void {
    this.clear(true);
    if (!cellPrefab || cellPrefab === this.cellPrefab) return;
    this.putCacheIntoPool();
    this.clearSelect();
    this.nodeCellPool.clear();
    this.cellPrefab = cellPrefab;
  }

  /** Takes the cells away; the rows stay unless `resetData`. */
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

  /** Lays the list out and shows its beginning. */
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

  /** Room after the last row; counts from the next change of the rows on. */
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

  /** Brings the first row that fits to the beginning of the view. */
  scrollToCell(predicate: (row: CellData) => boolean): void {
    const index = this.cellDataList.findIndex(predicate);
    if (index >= 0 && this.isLongerThanView) this.scrollTo(this.offsetOf(index));
  }

  /** Brings the first row that fits into view, with a margin after it; nothing moves when it is in view already. */
  scrollToCellInView(predicate: (row: CellData) => boolean, margin = 0): void {
    const index = this.cellDataList.findIndex(predicate);
    if (index < 0 || !this.isLongerThanView) return;
    const start = this.offsetOf(index);
    const end = start + this.cellLength + margin;
    if (start < this.offset) this.scrollTo(start);
    else if (end > this.offset + this.viewLength) this.scrollTo(end - this.viewLength);
  }

  // --- selection --------------------------------------------------------------------------------------------

  /** Emits "selectChanged" on the list's node with the row and, when only one may be selected, the one before. */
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

  // --- life -------------------------------------------------------------------------------------------------

  override onEnable(): void {
    if (this.isInited) this.showWindow();
  }

  override update(): void {
    if (!this.isInited) return;
    // The game's window may have changed its size.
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

  // --- geometry; lengths run along the direction of scrolling -----------------------------------------------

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
    // A width that was worked out from the window's may lack a hair.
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

  /** Changes the rows; the view keeps its distance from the list's end (a horizontal one from its beginning). */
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
    // A row's own component may refill the list when it is enabled.
    const shown = this.nodeCellList;
    let added = 0;
    for (let i = first; i <= last && shown === this.nodeCellList; i++) {
      // The others follow with the next updates.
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

  /** The cell under a finger keeps its node, even when the list carries it out of sight. */
  private cellTouched(event: { target: Node }): void {
    const index = this.nodeCellList.findIndex((node) => node && event.target.isWithin(node));
    if (index === this.cellIndexPressed) return;
    this.cellIndexPressed = index;
  }

  private makeCell(): Node {
    const { cellPrefab } = this;
    if (!cellPrefab) throw new Error(`the list "${this.node.name}" has no cells`);
    return cellPrefab instanceof Prefab ? instantiate(cellPrefab) : cellPrefab();
  }

  private putCacheIntoPool(): void {
    for (const node of this.nodeCellCacheList.splice(0)) {
      node.off('capture-touch-start', this.cellTouched, this);
      this.nodeCellPool.put(node);
    }
  }
}
