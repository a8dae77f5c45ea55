/*
 * Runs widgets in a small scene and checks what a player would see: texts, angles, offsets and
 * which nodes exist. A test builds its nodes with `show`, lets time pass with `bench.frames`,
 * where a frame is about 1/60 second, and then looks the nodes up by name. Frame counts are
 * therefore tied to the durations in the widgets and must change with them.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Bench } from '../../../tests/support/bench';
import { assets } from '../../engine/assets';
import { node, use } from '../../engine/build';
import { Button, clips, Label, label, ProgressBar, ScrollView, scrollView } from '../../engine/components';
import type { Node } from '../../engine/node';
import { NestableScrollViewSupport } from '../../spare/widgets/nestable_scroll_view_support';
import { TouchTipButton } from '../../spare/widgets/touch_tip_button';
import { GEffect } from '../g_effect';
import { GGlobalNode } from '../g_global_node';
import { sGRes } from '../g_res';
import { sGUI } from '../g_ui';
import { button } from '../kit/button';
import { progressBar } from '../kit/progress_bar';
import { AnimPlayer } from './anim_player';
import { RedDot } from './reddot';
import { ScrollNumber } from './scroll_number';
import { ScrollProgressBar } from './scroll_progress_bar';
import { TimeOutDestory } from './time_out_destory';

let bench: Bench;
const show = (...content: Node[]): void => {
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, ...content));
};

// A new bench for each test keeps nodes of an earlier scene out of the lookups by name.
beforeEach(() => {
  bench = new Bench();
});

describe('a rolling label', () => {
  // From 10 to 0 the steps are -10/7, -8/6, -6/5, -4/4 and -3/3, each result rounded down, and the
  // sixth jumps to 0. From 0 to 3 the minimum step of 1 applies, so three steps are enough.
  it.each([
    [0, 10, ['1', '2', '3', '4', '6', '10']],
    [10, 0, ['8', '6', '4', '3', '2', '0']],
    [0, 3, ['1', '2', '3']],
  ])('changes from %i to %i in small steps', (from, to, steps) => {
    show(label('gold', '').node);
    const counter = bench.get('gold').addComponent(ScrollNumber);
    const text = () => bench.get('gold').getComponent(Label)!.text;
    // Without animation the start value is drawn at once, so it is the first text in `seen`, which
    // `slice(1)` drops later.
    counter.setNumber(from);
    counter.setNumber(to, true);
    const seen = [text()];
    // A step needs 0.03 seconds, which is two frames, so six steps take about 12 of the 30 frames.
    // The rest would reveal a change after the target.
    for (let i = 0; i < 30; i++) {
      bench.frames();
      if (text() !== seen.at(-1)) seen.push(text());
    }
    expect(seen.slice(1)).toEqual(steps);
  });
});

it('moves a bar to its target, and at once if it is not visible', () => {
  show(progressBar('health').node);
  const bar = bench.get('health').getComponent(ProgressBar)!;
  const mover = bar.node.addComponent(ScrollProgressBar);
  mover.setProgress(0.5, 0.5);
  // 15 frames are 0.25 seconds, half of the move.
  bench.frames(15);
  expect(bar.progress).toBeCloseTo(0.25);
  // Hiding the node disables the mover, which completes its move immediately.
  bar.node.active = false;
  expect(bar.progress).toBe(0.5);
  // The duration has no effect while the node is hidden.
  mover.setProgress(0.8, 0.5);
  expect(bar.progress).toBe(0.8);
});

describe('a badge', () => {
  it('is visible while its predicate returns true, and never hides its button', () => {
    let news = false;
    show(node('button', { w: 90, h: 90 }));
    const button = bench.get('button');
    button.addComponent(RedDot).init(() => news);
    // The badge node has already been created here, but it is inactive, and `find` gives null for
    // it.
    expect([button.active, bench.find('reddot')]).toEqual([true, null]);
    news = true;
    // 18 frames are 0.3 seconds, longer than the 0.2 seconds between two calls of the predicate.
    bench.frames(18);
    expect(bench.get('reddot').parent).toBe(button);
    news = false;
    bench.frames(18);
    expect([button.active, bench.find('reddot')]).toEqual([true, null]);
  });

  it('uses the child node of the layout', () => {
    show(node('tab', {}, node('Background', {}, node('reddot', { active: false }))));
    bench
      .get('tab')
      .addComponent(RedDot)
      .init(() => true, 'Background/reddot');
    // A newly made badge would be a child of the tab itself, so the parent proves that the
    // existing node was used.
    expect(bench.get('reddot').parent!.name).toBe('Background');
  });
});

describe('a sequence of clips', () => {
  const clip = (name: string) => ({ name, duration: 0.1, tracks: [] });
  const order: string[] = [];
  const play = (animIndexArray: number[], ...names: string[]): void => {
    // The array is shared by the cases, so it is emptied before each run.
    order.length = 0;
    show(node('warning', {}, clips(...names.map(clip)), use(AnimPlayer, { autoDestroy: true })));
    bench.get('warning').on('animation-play', (name: string) => order.push(name));
    const player = bench.get('warning').getComponent(AnimPlayer)!;
    player.init(() => order.push('done'), animIndexArray);
    player.play();
    // About 0.33 seconds, enough for two clips of 0.1 seconds each.
    bench.frames(20);
  };

  // Index 2 lies beyond the two clips, yet `a` is expected for it as well as for index 0. Without
  // indexes the first clip plays once, and without clips only the callback runs.
  it.each([
    { places: [2, 0], names: ['a', 'b'], expected: ['a', 'a', 'done'] },
    { places: [], names: ['a', 'b'], expected: ['a', 'done'] },
    { places: [], names: [], expected: ['done'] },
    { places: [1], names: [], expected: ['done'] },
  ])('ends with the clips $places of $names', ({ places, names, expected }) => {
    play(places, ...names);
    // The node must be gone as well, because the player was created with `autoDestroy`.
    expect([order, bench.find('warning')]).toEqual([expected, null]);
  });
});

it('plays an effect once, and forgets it if its parent is destroyed first', () => {
  const animations = { animation: { duration: 1, channels: [] } };
  const figure = { parts: [], order: [], pictures: [], skins: { plain: [] }, animations };
  assets.register({ game: { figures: { 'spine/effect/jianzhushengji': figure } } });
  sGRes.setDefaultBundle('game', true);
  const effects = new GEffect();
  show(node('house'), node('hut'));
  // The returned numbers count up across parents, and `removeEffect` takes them to name an effect.
  expect(effects.addEffect(7, bench.get('house'), true)).toBe(0);
  expect(effects.addEffect(30, bench.get('house'), { x: 5, y: 6 }, true, 2)).toBe(1);
  expect(effects.addEffect(30, bench.get('hut'), true)).toBe(2);
  expect([bench.get('house/effect').position, bench.get('house/effect/spine').scale]).toEqual([
    { x: 5, y: 6 },
    2,
  ]);
  bench.get('hut').destroy();
  bench.frames(30);
  effects.removeEffect(1);
  // This effect went away with the hut, so the call must cope with one that no longer exists.
  effects.removeEffect(2);
  expect(bench.find('house/effect')).toBeTruthy();
  // Effect 0 is never removed by hand, so it has to end by itself within these frames.
  bench.frames(10);
  expect(bench.find('house/effect')).toBe(null);
});

it("finds a visible node by its root's name and its own", () => {
  const root = node('main');
  root.addChild(node('toggle1', {}, use(GGlobalNode, { rootNode: root })));
  show(root);
  expect(sGUI.getNode('main.toggle1')).toBe(bench.get('toggle1'));
  // The toggle itself stays active; hiding its root is enough to make the lookup return null.
  root.active = false;
  expect(sGUI.getNode('main.toggle1')).toBe(null);
});

it('removes a notice after its time', () => {
  show(node('notice', {}, use(TimeOutDestory, { timeout: 1 })));
  // 59 frames stay just below one second. The node goes only when the time exceeds the timeout, so
  // three more frames leave a small margin.
  bench.frames(59);
  expect(bench.find('notice')).toBeTruthy();
  bench.frames(3);
  expect(bench.find('notice')).toBe(null);
});

it('distinguishes a tap from a long press', async () => {
  show(node('icon', { w: 90, h: 90 }, use(TouchTipButton)));
  const heard: string[] = [];
  // Listening to every event type makes an unexpected event show up in the list too.
  for (const name of Object.values(TouchTipButton.EventType)) {
    bench.get('icon').on(name, () => heard.push(name.replace('TouchTipButton_', '')));
  }
  await bench.tap('icon');
  await bench.hold('icon', 0.3);
  expect(heard).toEqual(['SHORT_TOUCH', 'LONG_TOUCH_START', 'LONG_TOUCH_END']);
});

it("scrolls the list whose direction matches the finger's", async () => {
  const inner = scrollView('inner', { w: 300, h: 100, horizontal: true, vertical: false, inner: { w: 900 } });
  const outer = scrollView('outer', { w: 300, h: 300, inner: { h: 900 } }, inner);
  inner.node.y = -50;
  // The outer list gets its support first, because the inner one needs it as its parent.
  const support = outer.node.addComponent(NestableScrollViewSupport);
  inner.node.addComponent(use(NestableScrollViewSupport, { parentScrollViewSupport: support }));
  show(outer.node);
  // Gives a pair for each list, the inner one first: whether it has scrolled by more than 30
  // horizontally, and vertically.
  const moved = () =>
    [inner, outer]
      .map((each) => each.getComponent(ScrollView)!.scrollOffset)
      .map((at) => [at.x > 30, at.y > 30]);
  await bench.drag('inner', { x: -90, y: -20 });
  expect(moved()).toEqual([
    [true, false],
    [false, false],
  ]);
  // Mostly vertical, so the outer list has to move although the finger starts on the inner one.
  await bench.drag('inner', { x: -5, y: 90 });
  expect(moved()[1]).toEqual([false, true]);
});

it('a disabled button shakes when it is tapped, and does nothing else', async () => {
  let clicks = 0;
  show(button('buy', { onClick: () => clicks++ }).node);
  // `Object.assign` returns the button component it has changed, so its node can be taken from the
  // result.
  const { node: buy } = Object.assign(bench.get('buy').getComponent(Button)!, { interactable: false });
  await bench.tap('buy');
  // The angle has to be read early: the first turn goes up to 4 in 0.05 seconds, and the next one
  // brings it down to -4.
  bench.frames(3);
  expect([buy.angle > 0, clicks]).toEqual([true, 0]);
  // The whole shake takes 0.29 seconds, about 18 frames.
  bench.frames(30);
  expect(buy.angle).toBeCloseTo(0);
});
