/*
 * Runs the widgets of this folder in small scenes on a test bench. A test builds nodes in code,
 * shows them, triggers clicks, events or method calls, advances frames where the widget works over
 * time, and then compares node state. The bench is shared by the helpers and replaced before each
 * test, so no scene carries over.
 */
import { beforeEach, expect, it } from 'vitest';
import { Bench } from '../../../tests/support/bench';
import { MapCamera } from '../../battle/map/map_camera';
import { MapManager } from '../../battle/map/map_manager';
import { Prefab } from '../../engine/assets';
import { node, use } from '../../engine/build';
import { Button, Camera, Label, label, pageView, Sprite, sprite } from '../../engine/components';
import { director } from '../../engine/director';
import { Figure } from '../../engine/figure/figure';
import type { FigureData } from '../../engine/figure/figure_data';
import type { Node } from '../../engine/node';
import { sGNode } from '../../ui/g_node';
import { list } from '../../ui/kit/list';
import { LogCell, LogScrollview, sLogScrollViewEvent } from './log_scrollview';
import { MapBackgroundBlockVScroll } from './map_background_block_vscroll';
import { PageViewSelector } from './page_view_selector';
import { ScrollSpriteProgressBar } from './scroll_sprite_progress_bar';
import { ShaderFlash } from './shader_flash';
import { SpineSkinPartPlayer } from './spine_skin_part_player';
import { TabControlUI } from './tab_control_ui';

let bench: Bench;
const show = (...content: Node[]): void => {
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, ...content));
};
/**
 * The child nodes are those that `TabControlUI` looks up by name. The red dot sits below
 * `select_normal`, so it disappears with it.
 */
const buttons = (count: number): Node[] =>
  Array.from({ length: count }, (_, i) =>
    node(
      `tab${i}`,
      { w: 80, h: 80 },
      new Button(),
      node('select'),
      node('select_normal', {}, node('red_dot')),
    ),
  );
const buttonsOf = (nodes: Node[]): Button[] => nodes.map((each) => each.getComponent(Button)!);

beforeEach(() => {
  bench = new Bench();
});

it('creates each page of a tab control only once', () => {
  const made: string[] = [];
  const tabs = buttons(3);
  const root = node('pages');
  const control = use(TabControlUI, { tabRoot: root });
  tabs.forEach((tab, i) => {
    // `make` builds the page in code, in place of loaded content.
    const prefab = Object.assign(new Prefab(`page${i}`, 'game'), { make: () => node(`page${i}`) });
    control.addTabPage(
      buttonsOf([tab])[0],
      prefab,
      (page) => made.push(page.name),
      () => true,
    );
  });
  // The tabs are registered before the dialog is shown, so enabling it already creates the page of
  // tab 0.
  show(node('dialog', {}, ...tabs, root, control));
  tabs[1].emit('click', buttonsOf(tabs)[1]);
  tabs[0].emit('click', buttonsOf(tabs)[0]);
  // There is no tab 5, so this must change nothing.
  control.setTabIndex(5);
  // Tab 0 was shown twice, but its page was made once. Tab 2 was never shown and has no page.
  expect(made).toEqual(['page0', 'page1']);
  expect([bench.find('page0') !== null, bench.find('page1')]).toEqual([true, null]);
  // All tabs report news, but the selected tab 0 shows no dot because its `select_normal` is
  // inactive.
  expect([bench.find('tab0/red_dot'), bench.find('tab2/red_dot') !== null]).toEqual([null, true]);
});

it('selects the middle page of a page view first', () => {
  const strip = buttons(5);
  const selector = use(PageViewSelector, { pageButtonArray: buttonsOf(strip), selectNode: node('marker') });
  const pages = Array.from({ length: 5 }, (_, i) => node(`page${i}`, { w: 300, h: 300 }));
  show(pageView('pages', { w: 300, h: 300 }, pages).node, ...strip);
  // The selector looks for the page view on its own node, so it is added there rather than to the
  // scene above.
  bench.get('pages').addComponent(selector);
  bench.frames(10);
  // The third of five pages is half of the way: 0.5 * 4 * 100 = 200. The second button is at 80 +
  // 80 / 2 = 120.
  expect([selector.selectNode!.x, strip[1].x, pages.map((page) => page.opacity)]).toEqual([
    200,
    120,
    [0, 0, 255, 0, 0],
  ]);
});

const picture = (frame: string) => ({ frame, x: 0, y: 0, width: 9, height: 9 });
/**
 * Skins list picture indexes for each part in the order of `parts`, so the hat of `royal` is
 * picture 3, `b/crown`.
 */
const hero: FigureData = {
  parts: ['body', 'hat'].map((name, i) => ({ name, parent: i - 1, x: 0, y: 0, angle: 0 })),
  order: [0, 1],
  pictures: ['a/coat', 'a/cap', 'b/coat', 'b/crown'].map(picture),
  skins: { plain: [[0], [1]], royal: [[2], [3]] },
  animations: { idle: { duration: 1, channels: [] } },
};
const worn = (figure: Figure): string[] =>
  figure.data!.skins[figure.skin].map(([look]) => figure.data!.pictures[look].frame);

it('changes a part of the skin of one figure, but not of other figures', () => {
  show(node('one', {}, new Figure()), node('two', {}, new Figure(), new SpineSkinPartPlayer()));
  const [one, two] = ['one', 'two'].map((name) => bench.get(name).getComponent(Figure)!);
  // The data must be set before `setSkinPart`, which returns without effect when the figure has
  // none.
  for (const figure of [one, two]) figure.setData(hero);
  sGNode.changeCloth(one, 'hat', hero, 'royal', 'hat', 'crown');
  const player = two.getComponent(SpineSkinPartPlayer)!;
  player.setSkinConfig({ getEntry: () => [{ slot: 'body' }] });
  // This only stores the choice. The player puts it on the figure in its next update, hence the
  // frame below.
  player.setSkinPart(1, 'royal');
  bench.frames();
  // Both figures share `hero`, so the last entry checks that its own skin was left unchanged.
  expect([worn(one), worn(two), hero.skins.plain]).toEqual([
    ['a/coat', 'b/crown'],
    ['b/coat', 'a/cap'],
    [[0], [1]],
  ]);
});

it('flashes in a colour and then shows the original colour again', () => {
  show(sprite('hit', '', { color: 0x80ff80 }).node);
  const flash = bench.get('hit').addComponent(ShaderFlash);
  flash.playFlash(0.3, 0xff0000, 0.5);
  bench.frames(9);
  // Half of the 0.3 seconds has passed, so the part is 0.75 and red blended towards white is
  // 0xffbfbf. Multiplied with 0x80ff80, green becomes 255 * 191 / 255 = 191 (0xbf) and blue 128 *
  // 191 / 255 = 96 (0x60).
  expect(bench.get('hit').color).toBe(0x80bf60);
  bench.frames(12);
  expect(bench.get('hit').color).toBe(0x80ff80);
});

it('changes the fill of a sprite at constant speed', () => {
  show(sprite('mana', '').node);
  const { node: mana } = bench.get('mana').getComponent(Sprite)!;
  const bar = mana.addComponent(ScrollSpriteProgressBar);
  // The fill falls from 1 to 0 in one second, so 30 frames leave half of it.
  bar.setProgress(0, 1);
  bench.frames(30);
  expect([bar.getProcess(), mana.getComponent(Sprite)!.fillRange]).toEqual([
    expect.closeTo(0.5),
    expect.closeTo(0.5),
  ]);
});

it('shows the newest messages of a log', () => {
  const cell = () => node('line', { w: 300, h: 50 }, new LogCell(), label('text', ''));
  // Nine lines of 50 don't fit into a height of 100, so the log has to scroll to reach the last
  // one.
  const log = list('log', { w: 300, h: 100, cell });
  log.node.addComponent(use(LogScrollview, { fastScrollview: log }));
  show(log.node);
  for (let i = 1; i <= 9; i++) director.emit(sLogScrollViewEvent.log, `line ${i}`);
  bench.frames();
  expect(log.node.getComponentsInChildren(Label).map((each) => each.text)).toContain('line 9');
  director.emit(sLogScrollViewEvent.clearLog);
  expect(bench.texts('log')).toEqual([]);
});

/** Shows a background of blocks. Returns a function that moves the camera and returns the rows from bottom to top. */
function blockBackground(blocks: Prefab[]) {
  const ground = node('ground', { w: 720, h: 1000 }, use(MapBackgroundBlockVScroll, { blocks }));
  // With this anchor the content starts at x = -360 and y = 0, which puts the rows at multiples of
  // 500.
  ground.setAnchor(0.5, 0);
  const eye = node('eye');
  const mapCamera = use(MapCamera, { camera: eye.addComponent(Camera) });
  show(node('map', {}, ground, eye, use(MapManager, { mapCamera })));
  return (y: number): Node[] => {
    eye.y = y;
    bench.frames();
    // Reused blocks can be anywhere among the children, so a copy is sorted by height.
    return [...ground.children].sort((a, b) => a.y - b.y);
  };
}

it('creates rows of blocks around the camera, and reuses those that are no longer visible', () => {
  const kinds = ['grass', 'sand'].map((name) =>
    Object.assign(new Prefab(name, 'game'), { make: () => node(name, { w: 720, h: 500 }) }),
  );
  const lookAt = blockBackground(kinds);
  const heights = (rows: Node[]) => rows.map((row) => row.y);
  // Rows cover half a screen (640) and a margin of 100 above and below the camera.
  const first = lookAt(0);
  // The range is floor(-740 / 500) = -2 to floor(740 / 500) = 1.
  expect(heights(first)).toEqual([-1000, -500, 0, 500]);
  expect(first.map((row) => row.x)).toEqual([-360, -360, -360, -360]);
  expect(heights(lookAt(250))).toEqual([-500, 0, 500]);
  const higher = lookAt(270);
  // At 270 the upper edge is 1010, just past 1000, so a fourth row appears.
  expect(heights(higher)).toEqual([-500, 0, 500, 1000]);
  // The three rows that stayed in range must be the same nodes as before, not new ones.
  expect(higher.map((row) => first.indexOf(row)).slice(0, 3)).toEqual([1, 2, 3]);

  const used = new Set<Node>();
  // The set holds distinct nodes, so its size tells how many blocks the whole way up needed.
  for (let y = 500; y <= 20000; y += 500) for (const row of lookAt(y)) used.add(row);
  expect(new Set([...used].map((row) => row.name))).toEqual(new Set(['grass', 'sand']));
  // At most four rows exist at once, so each of the two kinds needs at most four.
  expect(used.size).toBeLessThanOrEqual(8);
});

it('creates no rows if it has no blocks', () => {
  expect(blockBackground([])(0)).toEqual([]);
});
