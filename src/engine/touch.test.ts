/*
 * Drives the touch handling with simulated fingers and checks which nodes hear which events. Nodes
 * made with `record` write their events to a shared log, and `take` reads and empties it. A test
 * builds a small scene, shows it on the bench, makes a gesture and then compares the log. Gestures
 * come from `bench.tap` and `bench.drag`, which find a node by name, or directly from `touches`
 * where ids, order or timing matter. Started and moved touches wait in a queue there, so such
 * tests run a frame or end a touch before they look.
 */
import { beforeEach, expect, test } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { node, use } from './build';
import { BlockInput, Button, blocker, button, Camera, mask, Sprite, scrollView, sprite } from './components';
import { ScrollView } from './components/scroll_view';
import { director } from './director';
import type { Node } from './node';
import { type TouchEvent, touches } from './touch';

let bench: Bench;
let log: string[];

beforeEach(() => {
  bench = new Bench();
  log = [];
});

/**
 * Listening also makes a plain node touchable: `nodeAt` passes over nodes that neither block
 * touches nor listen to touch, click or wheel events.
 */
const record = (target: Node, ...events: string[]): Node => {
  for (const name of events) target.on(name, () => log.push(`${target.name} ${name}`));
  return target;
};
/**
 * Emptying the log lets the next expectation in the same test see only what happened since.
 */
const take = () => log.splice(0);
const box = (name: string, x: number, ...content: Parameters<typeof node>[2][]) =>
  node(name, { x, w: 100, h: 100 }, ...content);

test('a touch goes from the root down to the topmost node, and up again', async () => {
  const all = ['capture-touch-start', 'touch-start', 'touch-end'];
  const under = record(box('under', 0), ...all);
  const top = record(box('top', 0), ...all);
  // `under` lies at the same place but is an earlier sibling, so it is not on the path from the
  // root to `top` and hears nothing. The capture event of the end is missing below because it is
  // not recorded.
  bench.show(() => node('root', {}, under, record(box('outer', 0, top), ...all)));
  await bench.tap('top');
  expect(take()).toEqual([
    'outer capture-touch-start',
    'top capture-touch-start',
    'top touch-start',
    'outer touch-start',
    'top touch-end',
    'outer touch-end',
  ]);
});

test('a node with scale 0 takes no touch', async () => {
  const below = record(box('below', 0), 'touch-start');
  bench.show(() => node('root', {}, below, record(box('unborn', 0), 'touch-start')));
  // `unborn` is the later child and is searched first, so at its full size it would take this tap.
  bench.get('unborn').scale = 0;
  await bench.tap('below');
  expect(take()).toEqual(['below touch-start']);
});

test('touch events contain position and movement, and each finger has its own', () => {
  const seen: unknown[] = [];
  const pad = box('pad', 0);
  // Keeps numbers instead of the event, because the events of a touch share one object whose
  // position changes with the next move.
  pad.on('touch-move', ({ id, start, position, movement }: TouchEvent) =>
    seen.push([id, start.x, position.x, movement.x]),
  );
  bench.show(() => node('root', {}, pad));
  touches.begin(1, 350, 640);
  touches.begin(2, 370, 640);
  touches.move(1, 355, 640);
  touches.move(1, 365, 640);
  touches.move(2, 360, 640);
  // Moves are not merged within a frame. Finger 1 goes from 350 to 355 and then to 365, which
  // gives two events with movements of 5 and 10.
  bench.frames();
  expect(seen).toEqual([
    [1, 350, 355, 5],
    [1, 350, 365, 10],
    [2, 370, 360, -10],
  ]);
});

test('the end of a touch is delivered immediately, after its earlier events, unless the game is paused', () => {
  bench = new Bench({ tolerant: true });
  const it = record(button('it', { w: 100, h: 100 }).node, 'touch-start', 'touch-move', 'click');
  // Throws on purpose. The move and the click must still arrive, and the error must turn up in
  // `bench.errors`.
  it.on('touch-start', () => {
    throw new Error('broken');
  });
  bench.show(() => node('root', {}, it));
  const tap = (): string[] => {
    touches.begin(0, 360, 640);
    touches.move(0, 365, 640);
    // `begin` and `move` only queue their work. `end` then delivers the whole queue without a
    // frame.
    expect(take()).toEqual([]);
    touches.end(0, 365, 640);
    return take();
  };
  expect(tap()).toEqual(['it touch-start', 'it touch-move', 'it click']);
  expect(bench.errors.map(String)).toEqual([expect.stringContaining('broken')]);

  // The touch has to start before the pause, because `begin` drops touches while the game is
  // paused. `end` still queues its part, which is why the click comes after `resume`.
  touches.begin(0, 360, 640);
  bench.frames();
  director.pause();
  touches.end(0, 360, 640);
  bench.frames();
  expect(take()).toEqual(['it touch-start']);
  director.resume();
  bench.frames();
  expect(take()).toEqual(['it click']);
});

test('when all touches are cancelled, those that wait for the next frame are included', () => {
  const it = record(button('it', { w: 100, h: 100 }).node, 'touch-cancel', 'click');
  bench.show(() => node('root', {}, it));
  touches.begin(0, 360, 640);
  // This is queued too, so it looks for fingers only when the queue runs. By then touch 0 has
  // started and gets cancelled, while touch 1 starts after it and clicks.
  touches.cancelAll();
  touches.begin(1, 360, 640);
  touches.end(1, 360, 640);
  expect(take()).toEqual(['it touch-cancel', 'it click']);
});

test('a blocker stops touches to the nodes below it, except in its hole', async () => {
  const left = record(button('left', { x: -200, w: 100, h: 100 }).node, 'click');
  const right = record(button('right', { x: 200, w: 100, h: 100 }).node, 'click');
  const cover = blocker('cover', { w: 720, h: 1280 });
  bench.show(() => node('root', {}, left, right, cover));
  await expect(bench.tap('left')).rejects.toThrow('"cover" covers it');
  // Inside the hole `nodeAt` doesn't return the cover and goes on to the siblings below it.
  // `right` lies outside the hole and stays covered.
  cover.getComponent(BlockInput)!.hole = left;
  await bench.tap('left');
  await expect(bench.tap('right')).rejects.toThrow('"cover" covers it');
  expect(take()).toEqual(['left click']);
});

test('a button clicks once, not if the finger leaves it, and gets only touch events while it is disabled', async () => {
  const it = record(
    button('it', { w: 100, h: 100, pressedScale: 0.5 }).node,
    'click',
    'touch-start',
    'touch-cancel',
  );
  bench.show(() => node('root', {}, it));
  await bench.tap('it');
  expect(take()).toEqual(['it touch-start', 'it click']);
  // The button reaches 50 units from its centre, so the finger ends outside it.
  await bench.drag('it', { x: 200 });
  expect(take()).toEqual(['it touch-start']);

  // Two fingers hold the button. Lifting the second one neither clicks nor releases it, as the
  // first is still down.
  touches.begin(0, 360, 640);
  touches.begin(1, 370, 640);
  touches.end(1, 370, 640);
  bench.frames();
  expect([it.scale, take()]).toEqual([0.5, ['it touch-start', 'it touch-start']]);
  touches.cancel(0);
  bench.frames();
  expect(it.scale).toBe(1);
  expect(take()).toEqual(['it touch-cancel']);

  it.getComponent(Button)!.interactable = false;
  await bench.tap('it');
  expect(take()).toEqual(['it touch-start']);
});

test('a button that starts disabled is grey until it is enabled', () => {
  const it = button('it', { interactable: false, greyWhenOff: true }, sprite('face', ''));
  bench.show(() => node('root', {}, it));
  const face = it.node.getComponentInChildren(Sprite)!;
  expect(face.grey).toBe(true);
  // No frame runs before the next check, so the colour has to change with the assignment itself.
  it.getComponent(Button)!.interactable = true;
  expect(face.grey).toBe(false);
});

test('a button can destroy its own dialog, and then gets no more events', async () => {
  const close = record(button('close', { w: 100, h: 100 }).node, 'touch-end');
  const dialog = record(box('dialog', 0, close), 'touch-end');
  // The touch keeps its path of nodes, but `tell` skips those that are no longer active, so
  // neither node hears the end.
  close.on('touch-start', () => dialog.destroy());
  bench.show(() => node('root', {}, dialog));
  await bench.tap('close');
  expect(take()).toEqual([]);
  expect(bench.find('dialog')).toBeNull();
});

test('the second tap of a double tap does not reach nodes behind a dialog that the first one closed', () => {
  const under = record(box('under', 0), 'touch-start');
  const dialog = record(node('dialog', { w: 300, h: 100 }, use(BlockInput)), 'touch-start');
  dialog.on('touch-end', () => dialog.destroy());
  bench.show(() => node('root', {}, under, record(box('other', 100), 'touch-start'), dialog));
  const { x, y } = under.toWorld();
  const tap = (away: number): string[] => {
    touches.begin(0, x + away, y);
    touches.end(0, x + away, y);
    bench.frames(6);
    return take();
  };
  // The dialog has a `BlockInput`, so it is the layer of this tap. The next tap would start in the
  // scene's layer and is dropped. Being dropped, it doesn't replace the remembered tap.
  expect(tap(0)).toEqual(['dialog touch-start']);
  expect(tap(0)).toEqual([]);
  // A quick tap somewhere else counts.
  expect(tap(100)).toEqual(['other touch-start']);
  // The tap before was 100 units away, beyond the reach of 50 for a double tap. The second of
  // these two is on the same spot, but nothing was closed or removed in between, so it counts.
  expect([tap(0), tap(0)]).toEqual([['under touch-start'], ['under touch-start']]);
  // Has no `BlockInput`, so the layer stays the same. Here the second tap is dropped because the
  // tapped node is gone and the one now below the finger has another name.
  const offer = record(box('offer', 0), 'touch-start');
  offer.on('touch-end', () => offer.destroy());
  under.parent!.addChild(offer);
  expect([tap(0), tap(0)]).toEqual([['offer touch-start'], []]);
});

/**
 * The content is three times as long as the view in the one direction that scrolls: a height of
 * 400 gives 1200, which leaves 800 to scroll.
 */
function list(name: string, horizontal: boolean, w: number, h: number, ...content: Node[]): Node {
  const inner = horizontal ? { w: w * 3 } : { h: h * 3 };
  return scrollView(name, { w, h, horizontal, vertical: !horizontal, inner }, ...content).node;
}

test('a scroll view takes over a drag that starts on a button, but a very short drag still clicks', async () => {
  const it = record(button('it', { y: -50, w: 100, h: 100 }).node, 'click', 'touch-cancel');
  const view = record(list('list', false, 300, 400, it), 'scroll-began', 'scroll-ended');
  bench.show(() => node('root', {}, view));
  await bench.drag('it', { y: 5 });
  expect(take()).toEqual(['it click']);
  await bench.drag('it', { y: 100 });
  await bench.run(3);
  expect(take()).toEqual(['it touch-cancel', 'list scroll-began', 'list scroll-ended']);
  expect(view.getComponent(ScrollView)!.scrollOffset.y).toBeGreaterThan(90);

  // With the list disabled nothing takes the drag away from the button. After 30 units the finger
  // is still within its 50, so it clicks.
  view.getComponent(ScrollView)!.enabled = false;
  // Brings the button back to its first place. This call also causes the "scroll-ended" that comes
  // before the click.
  view.getComponent(ScrollView)!.scrollToTop();
  await bench.drag('it', { y: 30 });
  expect(take()).toEqual(['list scroll-ended', 'it click']);
});

test('a list keeps its position when its view changes, and is never scrolled beyond its end', () => {
  const view = list('list', false, 300, 400);
  bench.show(() => node('root', {}, view));
  const scroll = view.getComponent(ScrollView)!;
  view.setSize(300, 300);
  bench.frames();
  expect([scroll.view.height, scroll.scrollOffset.y]).toEqual([300, 0]);
  scroll.scrollToOffset({ x: 0, y: 500 });
  // The content is 1200 high, so a view of 600 allows offsets up to 600 and 500 can stay. With a
  // content of 700 the limit is 100.
  view.setSize(300, 600);
  bench.frames();
  expect(scroll.scrollOffset.y).toBe(500);
  scroll.content.height = 700;
  expect(scroll.scrollOffset.y).toBe(100);
});

test('the direction of a drag decides which of two nested lists scrolls', async () => {
  const inner = list('inner', true, 300, 100, button('it', { x: 50, w: 100, h: 100 }).node);
  inner.y = -50;
  const outer = list('outer', false, 300, 400, inner);
  bench.show(() => node('root', {}, outer));
  const offsets = () => [inner, outer].map((each) => each.getComponent(ScrollView)!.scrollOffset);
  await bench.drag('it', { x: -80, y: 20 });
  expect(offsets()[0].x).toBeGreaterThan(60);
  expect(offsets()[1].y).toBe(0);
  // Back to 0, so that the check after the second drag shows that the inner list did not move.
  inner.getComponent(ScrollView)!.scrollToLeft();
  await bench.drag('it', { x: -20, y: 80 });
  expect(offsets()[0].x).toBe(0);
  expect(offsets()[1].y).toBeGreaterThan(60);
});

test('hidden parts of a masked node take no touches', async () => {
  const it = record(button('it', { x: 150, w: 100, h: 100 }).node, 'click');
  // The window reaches from -50 to 50 and the button from 100 to 200. `nodeAt` gives up at the
  // mask before it looks at the children.
  bench.show(() => node('root', {}, mask('window', { w: 100, h: 100 }, it)));
  await expect(bench.tap('it')).rejects.toThrow('cannot be touched');
});

test('touches reach the nodes that a camera shows, and world positions do not change', async () => {
  const target = record(button('target', { x: 2000, y: 100, w: 50, h: 50 }).node, 'click');
  const eye = node('eye', { x: 2000, y: 100 }, use(Camera, { zoom: 2 }));
  bench.show(() => node('root', {}, node('field', {}, target, eye)));
  const camera = eye.getComponent(Camera)!;
  // The camera puts its own position at the middle of the screen, 360. With zoom 2, a point 20
  // units to the right appears at 360 + 2 * 20 = 400.
  expect(target.localToScreen({ x: 20, y: 0 })).toEqual({ x: 400, y: 640 });
  expect(camera.screenToWorld({ x: 400, y: 640 })).toEqual(target.toWorld({ x: 20, y: 0 }));
  await bench.tap('target');
  // Moves only the camera. The target keeps its world position, 360 + 2000, but is now far beyond
  // the right edge of the screen.
  eye.x = 0;
  expect(target.toWorld().x).toBe(2360);
  await expect(bench.tap('target')).rejects.toThrow('off the screen');
  expect(take()).toEqual(['target click']);
  director.scene!.destroyAllChildren();
});
