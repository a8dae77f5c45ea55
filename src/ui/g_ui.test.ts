/*
 * Tests `sGUI` through the views it puts into a bench scene: screens, pop-ups, loading covers,
 * message boxes and tips. `sGUI` is one object shared by the tests, so a new bench, the bundle
 * `game` and a new scene are set up before each of them. `Told` writes to the shared `log` when it
 * loads, which shows whether and when a view entered the scene. Views of the registered bundle can
 * open before the call returns, so many tests check the result at once. Where time matters, it
 * passes through `bench.frames` or `bench.run`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { assets, type BundleIndex, Prefab } from '../engine/assets';
import { node, use } from '../engine/build';
import { Component } from '../engine/component';
import { Button } from '../engine/components';
import { director } from '../engine/director';
import { errorSink } from '../engine/emitter';
import type { Node } from '../engine/node';
import { touches } from '../engine/touch';
import { sGAppEvent } from '../framework/g_app_event';
import { sClientConfig } from '../platform/client_config';
import { sGNode } from './g_node';
import { sGRes } from './g_res';
import { sGUI } from './g_ui';
import { popFrame } from './kit';
import loadingUI from './prefabs/common/loading_ui';
import messageBoxUI from './prefabs/common/message_box_ui';
import messageTipUI from './prefabs/common/message_tip_ui';
import { UIController } from './ui_controller';
import { VMUI } from './vm_ui';

const log: string[] = [];

class Told extends Component {
  override onLoad(): void {
    log.push(`${this.node.name} loads`);
  }
}

/** Emits the update event, like the application component. */
class Frames extends Component {
  override update(dt: number): void {
    director.emit(sGAppEvent.update, dt);
  }
}

const view = (name: string) => () => node(name, { w: 720, h: 1280 }, use(Told), use(UIController));
const prefabs: BundleIndex['prefabs'] = {
  'prefabs/ui/x': view('x'),
  'prefabs/ui/y': view('y'),
  'prefabs/ui/set_up2': view('set_up2'),
  'prefabs/ui/shop_bottom': view('plain form'),
  'prefabs/ui/mrw/shop_bottom': view('form of the channel'),
  'prefabs/ui/panel': () => popFrame('panel', {}),
  'prefabs/common/loading_ui': loadingUI,
  'prefabs/common/message_box_ui': messageBoxUI,
  'prefabs/common/message_tip_ui': messageTipUI,
};

let bench: Bench;

/**
 * Keeps the order that a scene change needs: `clear` for the old scene, then the new canvas, then
 * `reset`, which puts the empty base screen on that canvas.
 */
const newScene = (): void => {
  sGUI.clear();
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, use(Frames)));
  sGUI.reset();
};

beforeEach(async () => {
  log.length = 0;
  bench = new Bench();
  assets.register({ game: { prefabs } });
  sGRes.setDefaultBundle('game', true);
  sClientConfig.config.prefabSearchPath = 'mrw';
  newScene();
});

/**
 * Opens `x` and `y` as screens and other names as pop-ups. This works because the callback runs
 * before the open method returns. For a bundle that still has to load, `made` would be null here
 * in spite of its type.
 */
const open = (path: string): Node => {
  let made: Node | null = null;
  const isScreen = path === 'x' || path === 'y';
  sGUI[isScreen ? 'openStackUI' : 'openDialogUI'](`prefabs/ui/${path}`, (opened) => {
    made = opened;
  });
  return made!;
};

describe('screens and pop-ups', () => {
  it('hides a screen and its pop-up below another screen, and shows both again', () => {
    const x = open('x');
    const dialog = open('set_up2');
    expect([sGUI.getTopName(), sGUI.hasDialog(), dialog.parent]).toEqual(['set_up2', true, x]);
    const y = open('y');
    expect([x.activeInHierarchy, dialog.activeInHierarchy, sGUI.getTopName()]).toEqual([false, false, 'y']);
    // The pop-up is a child of `x`, so it reappears together with its screen and is the top view
    // again.
    sGNode.destoryNode(y);
    expect([dialog.activeInHierarchy, sGUI.getTopName()]).toEqual([true, 'set_up2']);
    sGNode.destoryNode(dialog);
    expect([sGUI.getTopName(), sGUI.hasDialog()]).toEqual(['x', false]);
  });

  it('removes a screen below the top without changing the visible one', () => {
    const x = open('x');
    const y = open('y');
    // `x` isn't on top, so closing it must leave `y` active. Once `y` is closed too, the base
    // `noname` is left.
    sGNode.destoryNode(x);
    expect([y.active, sGUI.getTopName()]).toEqual([true, 'y']);
    sGNode.destoryNode(y);
    expect(sGUI.getTopName()).toBe('noname');
  });

  it('calls back with the new view before `onLoad` of its components', () => {
    sGUI.openDialogUI('prefabs/ui/set_up2', () => log.push('callback'));
    // The callback runs before the node is added to the scene, so a caller can hand over data that
    // `onLoad` needs.
    expect(log).toEqual(['callback', 'set_up2 loads']);
  });

  it("shows the distribution channel's version of a pop-up, with the common name", () => {
    for (let i = 0; i < 2; i++) {
      const shop = open('shop_bottom');
      // The node comes from the `mrw` folder, but the top name comes from the requested path. The
      // second round checks that this still holds when the pop-up is opened again.
      expect([shop.name, sGUI.getTopName()]).toEqual(['form of the channel', 'shop_bottom']);
      sGNode.destoryNode(shop);
    }
    // `mrw` has no `set_up2`, so the plain one opens.
    expect(open('set_up2').name).toBe('set_up2');
  });

  it('reports once that a pop-up was closed, but not when the scene ends', () => {
    const closed: string[] = [];
    const first = open('set_up2');
    first.getComponent(UIController)!.setCloseCallback(() => closed.push('first'));
    sGUI.closeAllDialogUI();
    bench.frames();
    open('set_up2')
      .getComponent(UIController)!
      .setCloseCallback(() => closed.push('second'));
    // The second pop-up is still open when the scene is replaced, and its callback must stay
    // silent.
    newScene();
    expect(closed).toEqual(['first']);
  });

  it('closes a pop-up when the player taps beside its panel, but not on it', () => {
    // Leaves a frame between press and release and one after it, so that both are handled before
    // the next check.
    const touch = (x: number, y: number) => {
      touches.begin(0, x, y);
      bench.frames();
      touches.end(0, x, y);
      bench.frames();
    };
    open('panel');
    // The second tap of a double tap on the button that opened the panel.
    touch(20, 20);
    // Waits half a second at 60 frames per second, after which a tap counts again. The point (360,
    // 640) is the middle of the canvas and lies on the panel, while (20, 20) lies beside it.
    bench.frames(30);
    touch(360, 640);
    expect(sGUI.getTopName()).toBe('panel');
    touch(20, 20);
    expect(sGUI.getTopName()).toBe('noname');
  });

  it('calls back with null if the view does not exist', () => {
    const answers: unknown[] = [];
    sGUI.openStackUIWithCompleteCallback(
      'prefabs/ui/none',
      (made) => answers.push(made),
      (made) => answers.push(made),
    );
    // Both callbacks get null, the stack doesn't change, and the loading key is released although
    // the load failed.
    expect([answers, sGUI.getTopName(), sGUI.isLoading()]).toEqual([[null, null], 'noname', false]);
  });
});

describe('a view that is still loading', () => {
  it('does not open after its target was turned off', async () => {
    const target = {};
    assets.register({ late: async () => ({ prefabs: { 'prefabs/ui/late': view('late') } }) });
    const answers: unknown[] = [];
    sGUI.openNoticeUIWithBundle('late', 'prefabs/ui/late', () => answers.push('abandoned'), target);
    // Cancels the first request while it loads. The next one uses the same target and must still
    // succeed, so turning off a target affects earlier requests and not later ones.
    sGNode.targetOff(target);
    sGUI.openNoticeUIWithBundle('late', 'prefabs/ui/late', () => answers.push('wanted'), target);
    await bench.run(0.1);
    // A single load in the log shows that the view of the cancelled request never entered the
    // scene.
    expect([answers, log]).toEqual([['wanted'], ['late loads']]);
  });
});

describe('loading covers', () => {
  const cover = () => bench.find('loading_ui');
  const spinner = () => bench.find('loading_ui/group');

  beforeEach(() => {
    sGUI.resetPrefab(
      sGRes.getRes('prefabs/common/loading_ui', Prefab) ?? loadPrefab('prefabs/common/loading_ui'),
    );
  });

  it('cover the screen from the first key to the last, with a spinner after a second', () => {
    sGUI.openLoading('a');
    sGUI.openLoading('b');
    expect([sGUI.isLoading(), !!cover(), !!spinner()]).toEqual([true, true, false]);
    // 55 frames are about 0.92 seconds and 65 are about 1.08, so the two checks lie on either side
    // of one second.
    bench.frames(55);
    expect(!!spinner()).toBe(false);
    bench.frames(10);
    expect(!!spinner()).toBe(true);
    sGUI.closeLoading('a');
    expect(!!cover()).toBe(true);
    sGUI.closeLoading('b');
    expect([sGUI.isLoading(), !!cover()]).toEqual([false, false]);
  });

  it('stay until all keys are closed', () => {
    sGUI.openLoading('old scene');
    newScene();
    sGUI.openLoading('twice');
    sGUI.openLoading('twice');
    // This key went away with the old scene. Closing it must not use up one of the two openings of
    // `twice`, which needs two closings of its own.
    sGUI.closeLoading('old scene');
    // Replacing the prefab while a cover is shown must not end the loading state.
    sGUI.resetPrefab(loadPrefab('prefabs/common/loading_ui'));
    sGUI.closeLoading('twice');
    expect([sGUI.isLoading(), !!cover()]).toEqual([true, true]);
    sGUI.closeLoading('twice');
    expect([sGUI.isLoading(), !!cover()]).toEqual([false, false]);
  });

  it('run all ready callbacks, even if one fails', () => {
    // Takes the one report that the failing callback of `a` causes.
    vi.spyOn(errorSink, 'report').mockImplementationOnce(() => {});
    const told: string[] = [];
    sGUI.openLoading('a', () => {
      throw new Error('failed');
    });
    sGUI.openLoading('b', () => told.push('b'));
    bench.frames();
    expect(told).toEqual(['b']);
  });

  it('disappear when the scene ends', () => {
    sGUI.openLoading('open across scenes');
    newScene();
    // The key was already cleared with its scene, so this late closing must not disturb later
    // openings.
    sGUI.closeLoading('open across scenes');
    open('set_up2');
    expect([sGUI.isLoading(), !!cover()]).toEqual([false, false]);
  });

  it('use a given waiting time only once', () => {
    sGUI.openLoading('animation', null, 100);
    sGUI.closeLoading('animation');
    sGUI.openLoading('next');
    // `next` gives no waiting time, so its spinner is due after one second again and not after
    // 100.
    bench.frames(65);
    expect(!!spinner()).toBe(true);
  });
});

describe('messages', () => {
  const ui = new VMUI();

  it('call back only once, even if both buttons are tapped in the same frame', async () => {
    const answers: boolean[] = [];
    ui.openMessageBoxOKCancelUI('要吗？', (confirmed) => answers.push(confirmed));
    await bench.run(0.5);
    expect(sGUI.hasDialog()).toBe(true);
    expect(bench.texts()).toContain('要吗？');
    const [confirm, cancel] = ['confirm', 'cancel'].map((name) => bench.get(name));
    // Emitting both clicks directly leaves no frame between them. The first one decides, so the
    // answer is true.
    confirm.emit('click', confirm.getComponent(Button)!);
    cancel.emit('click', cancel.getComponent(Button)!);
    expect([answers, sGUI.hasDialog()]).toEqual([[true], false]);
  });

  it('call back with false when the box is closed', async () => {
    const answers: boolean[] = [];
    ui.openMessageBoxOKCancelUI('要吗？', (confirmed) => answers.push(confirmed));
    await bench.run(0.5);
    await bench.tap('close');
    expect([answers, sGUI.hasDialog()]).toEqual([[false], false]);
  });

  it('show one button if there is nothing to cancel', async () => {
    const answers: boolean[] = [];
    ui.openMessageBoxOKUI('好', (confirmed) => answers.push(confirmed));
    await bench.run(0.5);
    expect([bench.find('cancel'), bench.find('confirm')]).toEqual([null, null]);
    await bench.tap('confirm2');
    expect(answers).toEqual([true]);
  });

  it('can rename the confirm button', async () => {
    // `open` is a method name inside this loop and hides the helper function of the same name.
    for (const [open, name] of [
      ['openMessageBoxOKCancelUI', 'message.confirm'],
      ['openMessageBoxGotoCancelUI', 'messagebox.gotoShop'],
    ] as const) {
      ui[open]('要吗？');
      await bench.run(0.5);
      expect(bench.texts('confirm')).toEqual([name]);
      await bench.tap('confirm');
    }
  });

  it('show tips at least 0.2 seconds apart, and remove them', () => {
    for (const text of ['一', '二', '三']) ui.addMessageTip(text);
    const starts: number[] = [];
    let seen = 0;
    for (let frame = 0; frame < 60; frame++) {
      bench.frames();
      const now = director.scene!.children.filter((child) => child.name === 'message_tip_ui').length;
      // A higher count marks the frame in which a tip appeared. If another tip vanished in that
      // same frame, the count wouldn't rise and the check for three starts would fail.
      if (now > seen) starts.push(frame);
      seen = now;
    }
    expect(starts.length).toBe(3);
    // 0.2 seconds are 12 frames.
    expect(Math.min(starts[1] - starts[0], starts[2] - starts[1]) / 60).toBeGreaterThanOrEqual(0.2);
    bench.frames(120);
    expect(bench.find('message_tip_ui')).toBe(null);
  });
});

/**
 * Returns the prefab directly, which works if the callback of `loadRes` runs before the call
 * returns. The default bundle must be set first.
 */
function loadPrefab(path: string): Prefab {
  let loaded: Prefab | null = null;
  sGRes.loadRes(path, Prefab, (_error, prefab) => {
    loaded = prefab;
  });
  return loaded!;
}
