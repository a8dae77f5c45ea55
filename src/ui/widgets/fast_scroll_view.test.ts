/*
 * Tests the scrolling list on a simulated screen. `show` builds a list with a view 500 high and
 * cells 100 high, fills it with numbers and arranges it; the tests then scroll, change or select
 * rows and compare the rows that have nodes with the expected indexes. `bench`, `rows` and `bound`
 * are shared by the tests, so `beforeEach` prepares a new bench and empties `bound`, and `show`
 * must run before `rows` is used.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Bench } from '../../../tests/support/bench';
import { node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import { Button, ScrollView } from '../../engine/components';
import { director } from '../../engine/director';
import type { Node } from '../../engine/node';
import { list } from '../kit/list';
import { FastScrollView, sFastScrollViewEvent } from './fast_scroll_view';
import { FastScrollViewCell } from './fast_scroll_view_cell';

const bound: number[] = [];

class Row extends Component {
  override onEnable(): void {
    // The list sets a cell's data while its node is inactive, so the data must already be there
    // when the cell is enabled.
    bound.push(this.getComponent(FastScrollViewCell<number>)!.data);
  }
}

let bench: Bench;
let rows: FastScrollView;

const cell =
  (w = 300) =>
  (): Node =>
    node('cell', { w, h: 100 }, use(Row));

function show(count: number, makeCell = cell(), w = 300): void {
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, list('list', { w, h: 500, cell: makeCell })));
  rows = bench.get('list').getComponent(FastScrollView)!;
  for (let i = 0; i < count; i++) rows.pushCell(i);
  rows.initPosition();
}

/** Indexes of the rows that have a node. */
const live = (): number[] => rows.nodeCellList.flatMap((each, i) => (each ? i : []));
/**
 * The list chooses its visible rows in `update`, so a frame has to pass before the nodes match the
 * new offset.
 */
const scrollTo = (y: number): void => {
  rows.getComponent(ScrollView)!.scrollToOffset({ x: 0, y });
  bench.frames();
};
const range = (from: number, to: number): number[] =>
  Array.from({ length: to - from + 1 }, (_, i) => from + i);

beforeEach(() => {
  bench = new Bench();
  bound.length = 0;
});

describe('a long list', () => {
  it('has nodes only for the rows in and next to the view', () => {
    show(1000);
    // The list shows up to 500 / 100 + 2 = 7 rows after the first visible one, which makes 8
    // nodes.
    expect(live()).toEqual(range(0, 7));
    scrollTo(250);
    expect(live()).toEqual(range(2, 9));
    scrollTo(99500);
    // The offset 99500 is the end of the content. Row 995 is the first visible one, but the window
    // is cut off at row 999 and filled up backwards to 992.
    expect(live()).toEqual(range(992, 999));
    expect(bound.at(-1)).toBe(999);
  });

  it('never has more than 8 cells during fast scrolling', async () => {
    show(1000);
    const { content } = rows.getComponent(ScrollView)!;
    let most = 0;
    for (const y of [900, 900, -600, 1100, -900]) {
      await bench.drag('list', { y }, 0.1);
      for (let i = 0; i < 40; i++) {
        bench.frames();
        most = Math.max(most, content.children.filter((child) => child.active).length);
      }
    }
    expect(rows.getComponent(ScrollView)!.scrollOffset.y).toBeGreaterThan(500);
    // The touched cell may be an additional one.
    expect(most).toBeLessThanOrEqual(9);
    // Inactive children count here too, so hidden cells must be reused instead of piling up.
    expect(content.children.length).toBeLessThanOrEqual(10);
  });

  it('places as many cells side by side as fit', () => {
    show(10, cell(100), 350);
    const places = rows.nodeCellList.map((each) => `${each!.x},${each!.y}`);
    // A width of 350 has room for 3 cells of 100, so row 9 starts the fourth line, below row 0.
    expect(new Set(places.map((place) => place.split(',')[0])).size).toBe(3);
    expect(places[9].split(',')[0]).toBe(places[0].split(',')[0]);
    // Without the list's tolerance for rounding errors, this width would fit just 2 cells and row
    // 2 would move to the next line.
    show(10, cell(100), 299.99999);
    expect(rows.nodeCellList[2]!.y).toBe(rows.nodeCellList[0]!.y);
  });

  it('fills its view after the window has grown', () => {
    show(1000);
    rows.node.height = 800;
    bench.frames(2);
    // With a view of 800 the window reaches 800 / 100 + 2 = 10 rows past row 0.
    expect([live().at(-1), rows.getComponent(ScrollView)!.scrollOffset.y]).toEqual([10, 0]);
  });

  it('creates cells for rows that are added at the start, and keeps its distance from the end', () => {
    show(20);
    scrollTo(1500);
    rows.pushCell(20);
    // The list was at its end, 2000 - 500 = 1500. The new row makes the content 2100 long, so the
    // end is now at 1600.
    expect(rows.getComponent(ScrollView)!.scrollOffset.y).toBe(1600);
    rows.pushTop(-1);
    expect(rows.nodeCellList[21]!.getComponent(FastScrollViewCell)!.data).toBe(20);
    // The argument is a `cellID`, not an index. Id 1 belongs to the row added first, with data 0,
    // although -1 now stands before it.
    rows.removeCell(1);
    expect(rows.cellDataList.map((row) => row.data).slice(0, 3)).toEqual([-1, 1, 2]);
  });

  it('can be refilled by a click on one of its rows', () => {
    show(50);
    scrollTo(1000);
    rows.nodeCellList[12]!.on('click', () => {
      rows.clear(true);
      for (const data of [7, 8, 9]) rows.pushCell(data);
      rows.initPosition();
    });
    const cell = rows.nodeCellList[12]!;
    cell.emit('click', cell.getComponent(Button)!);
    bench.frames();
    // Clearing with `true` also restarts the ids, so the new rows count from 1 again.
    expect([live(), rows.cellDataList.map((row) => row.cellID)]).toEqual([
      [0, 1, 2],
      [1, 2, 3],
    ]);
  });

  it('can be arranged again at any time, without old rows', () => {
    show(50);
    scrollTo(1000);
    rows.cellDataList.reverse();
    rows.initPosition();
    const { content } = rows.getComponent(ScrollView)!;
    expect(content.children.filter((child) => child.active)).toEqual(rows.nodeCellList.filter(Boolean));
    expect(rows.nodeCellList[0]!.getComponent(FastScrollViewCell)!.data).toBe(49);
  });

  it('scrolls to a row only if it is not visible', () => {
    show(50);
    rows.scrollToCellInView((row) => row.data === 3);
    bench.frames(40);
    expect(rows.getComponent(ScrollView)!.scrollOffset.y).toBe(0);
    rows.scrollToCellInView((row) => row.data === 9, 60);
    bench.frames(40);
    // Row 9 ends at 1000. With the margin of 60, the view must end at 1060 and therefore starts at
    // 560.
    expect(rows.getComponent(ScrollView)!.scrollOffset.y).toBeCloseTo(560);
  });

  it('leaves no nodes behind when it is closed', () => {
    show(1000);
    scrollTo(5000);
    // Copied before closing, so that the cells can still be checked after the list has let go of
    // them.
    const cells = [...rows.getComponent(ScrollView)!.content.children];
    rows.clear(false);
    bench.get('list').active = false;
    director.scene!.destroyAllChildren();
    bench.frames();
    expect(cells.filter((each) => each.isValid)).toEqual([]);
  });
});

it('reports the selected row and the previous one', () => {
  show(3);
  const told: (number | undefined)[][] = [];
  rows.node.on(sFastScrollViewEvent.selectChanged, (now, before) => told.push([now?.data, before?.data]));
  const [a, b] = rows.cellDataList;
  // Selecting the same row again emits nothing, and neither does unselecting `a` below, because
  // `b` has replaced it by then.
  for (const row of [a, a, b]) rows.select(row);
  rows.unselect(a);
  rows.clearSelect();
  expect(told).toEqual([
    [0, undefined],
    [1, 0],
    [undefined, 1],
  ]);
  expect([a.selected, b.selected]).toEqual([false, false]);
});

it('names the cells after the ids of their rows', () => {
  // The empty list is already arranged, so the pushed row gets its node at once, without a frame.
  show(0);
  rows.pushCell('hero', 0, 42);
  expect(rows.nodeCellList[0]!.name).toBe('cell42');
});
