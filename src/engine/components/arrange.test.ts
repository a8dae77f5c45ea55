/*
 * Checks the components that place, size or switch nodes, by comparing positions and sizes with
 * numbers worked out by hand. Some tests show their tree on a bench made anew for each test, and
 * then step time, tap or drag. Others call the component directly and read the result without
 * showing anything. Positions have y up and are relative to the parent.
 */
import { beforeEach, expect, test } from 'vitest';
import { Bench } from '../../../tests/support/bench';
import { node, use } from '../build';
import { director } from '../director';
import type { Node } from '../node';
import { screen } from '../screen';
import { touches } from '../touch';
import {
  button,
  column,
  grid,
  Layout,
  PageView,
  ProgressBar,
  pageView,
  progress,
  row,
  sprite,
  Toggle,
  toggle,
  toggleGroup,
  Widget,
} from '.';

let bench: Bench;
beforeEach(() => {
  bench = new Bench();
});

const box = (name: string, w = 100, h = 50): Node => node(name, { w, h });
const places = (parent: Node): number[][] => parent.children.map(({ x, y }) => [x, y]);

test('a widget keeps its distance to the edges when the parent changes its size', () => {
  const bar = node('bar', { w: 50, h: 40, anchor: [0, 1] }, use(Widget, { left: 10, right: 20, top: 5 }));
  const frame = node('frame', { w: 300, h: 200 }, bar);
  bench.show(() => node('root', {}, frame));
  // The frame reaches from -150 to 150 and its top is at 100. That gives x = -150 + 10, y = 100 -
  // 5 and a width of 300 - 10 - 20. The anchor [0, 1] makes x and y the bar's top left corner.
  expect([bar.x, bar.y, bar.width]).toEqual([-140, 95, 270]);
  frame.setSize(400, 300);
  bar.getComponent(Widget)!.updateAlignment();
  expect([bar.x, bar.y, bar.width]).toEqual([-190, 145, 370]);
  frame.setSize(200, 100);
  // This time nothing asks for the alignment; the step alone must bring it up to date.
  director.step(0.1);
  expect([bar.x, bar.y, bar.width]).toEqual([-90, 45, 170]);
});

test('widgets keep clear of a notch, except backgrounds', () => {
  const make = (name: string, edges: Partial<Widget>): Node =>
    node(name, { w: 10, h: 10 }, use(Widget, edges));
  const all = { top: 0, bottom: 0 };
  // Hides the helper `places` within this test.
  const places = {
    sky: all,
    bar: { top: 20 },
    tabs: { bottom: 0, clear: true },
    list: { top: 100, bottom: 140 },
  };
  const nodes = Object.entries(places).map(([name, edges]) => make(name, edges));
  const inner = make('inner', { top: 20 });
  nodes[3].addChild(inner);
  bench.host.covered = { top: 50, bottom: 30 };
  director.fitScreen({ width: 720, height: 1280, fitWidth: true, fitHeight: false });
  bench.show(() => node('root', {}, ...nodes));
  // Distances of a node to the top and the bottom of the 1280 high screen, whose centre is y = 0.
  const edges = ({ y, height }: Node) => [640 - y - height / 2, 640 + y - height / 2];
  // The notch adds 50 at the top and 30 at the bottom: the bar gets 20 + 50 = 70, the list 100 +
  // 50 and 140 + 30. The sky stays at 0, while `clear` lifts the tabs by 30.
  expect(nodes.map(edges)).toEqual([
    [0, 0],
    [70, 1200],
    [1240, 30],
    [150, 170],
  ]);
  // The edges of an inner node have no notch.
  expect(inner.y).toBe(nodes[3].height / 2 - 25);
  // `screen` is shared by the tests of this module, so the notch must not stay set for the next
  // ones.
  screen.covered = { top: 0, bottom: 0 };
});

test('rows, columns and grids place their active children, inner ones first', () => {
  const inner = row('inner', { resize: 'container', spacingX: 10 }, box('a'), box('b'));
  const list = column('list', { w: 300, h: 400, spacingY: 20, align: 'start' }, inner, box('c'));
  // Only the outer layout is called. It needs the inner row's final width of 100 + 10 + 100 = 210
  // to put its left edge at -150, which makes its x -45.
  list.getComponent(Layout)!.updateLayout();
  expect([inner.node.width, inner.node.height]).toEqual([210, 50]);
  expect(places(inner.node)).toEqual([
    [-55, 0],
    [55, 0],
  ]);
  expect(places(list.node)).toEqual([
    [-45, 175],
    [-100, 105],
  ]);

  const cells = grid(
    'cells',
    { w: 210, spacingX: 10, spacingY: 10, resize: 'container' },
    box('a'),
    box('b'),
    box('c'),
  );
  bench.show(() => node('root', {}, cells));
  director.step(0.1);
  // A width of 210 has room for two cells and their gap, so the third one starts a second row.
  expect(places(cells.node)).toEqual([
    [-55, 30],
    [55, 30],
    [-55, -30],
  ]);
  cells.node.children[0].active = false;
  director.step(0.1);
  // Without the first cell, the other two fill one row of height 50. `slice(1)` leaves out the
  // inactive cell, whose position doesn't matter.
  expect([cells.node.height, ...places(cells.node).slice(1)]).toEqual([50, [-55, 0], [55, 0]]);
});

test('only one toggle of a group is on', async () => {
  const tab = (name: string, x: number) => toggle(name, { x, w: 100, h: 50, checkMark: node('mark') });
  const tabs = toggleGroup('tabs', {}, tab('a', -100), tab('b', 100));
  const told: string[] = [];
  for (const each of tabs.node.children)
    each.on('toggle', (t: Toggle) => told.push(`${each.name} ${t.isChecked}`));
  bench.show(() => node('root', {}, tabs));
  for (const name of ['a', 'b', 'b']) await bench.tap(name);
  // Turning on b first turns off a. The second tap on b changes nothing and tells nothing, so one
  // toggle stays on.
  expect(told).toEqual(['a true', 'a false', 'b true']);
  expect(tabs.node.children.map((each) => each.getComponent(Toggle)!.checkMark!.active)).toEqual([
    false,
    true,
  ]);
});

test('a progress bar is never longer than its full length', () => {
  const bar = progress('hp', { totalLength: 200 }, sprite('fill', '', { w: 1, h: 10 }));
  const part = bar.getComponent(ProgressBar)!;
  // The width is read right after each assignment, without a step. 7 counts as full and NaN as
  // empty.
  const lengths = [0.5, 7, Number.NaN].map((value) => {
    part.progress = value;
    return bar.node.children[0].width;
  });
  expect(lengths).toEqual([100, 200, 0]);
});

test('a page view always stops at a whole page', async () => {
  const page = (name: string) => button(name, { w: 300, h: 300 });
  const book = pageView('book', { w: 300, h: 300 }, page('a'), page('b'), page('c'));
  bench.show(() => node('root', {}, book));
  const view = book.getComponent(PageView)!;
  // Dragging 200 of a page's 300 to the left is enough to turn the page; the second of running
  // lets the view come to rest.
  await bench.drag('a', { x: -200 });
  await bench.run(1);
  expect([view.currentPageIndex, view.scrollOffset.x]).toEqual([1, 300]);
  // Index 9 is past the end and becomes the last page, 2, at an offset of 2 * 300.
  view.scrollToPage(9, 0);
  expect([view.currentPageIndex, view.scrollOffset.x]).toEqual([2, 600]);
  touches.wheel(360, 640, 0, -100);
  await bench.run(1);
  expect([view.currentPageIndex, view.scrollOffset.x]).toEqual([1, 300]);
});
