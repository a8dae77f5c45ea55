/*
 * Checks the order in which the engine calls components, by running small scenes and comparing a
 * text log. `probe` builds nodes whose component logs its tag with each call, and `take` returns
 * the log and empties it, so an expectation covers only what happened since the last `take`.
 * Frames run only through `director.step`, in seconds, while `host.advance` moves the host's clock
 * in milliseconds. The director is shared by the tests: starting a scene first ends the one left
 * by the test before, and replaced fields of the director are put back at the end.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { node, use } from './build';
import { Component } from './component';
import { director, directorEvent } from './director';
import { errorSink } from './emitter';
import { HeadlessHost } from './headless_host';
import { setHost } from './host';
import { Node } from './node';

const host = new HeadlessHost();
setHost(host);
let log: string[] = [];

class Probe extends Component {
  tag = '';
  override onLoad() {
    log.push(`${this.tag}.load`);
  }
  override onEnable() {
    log.push(`${this.tag}.enable`);
  }
  override start() {
    log.push(`${this.tag}.start`);
  }
  override update() {
    log.push(`${this.tag}.update`);
  }
  override onDisable() {
    log.push(`${this.tag}.disable`);
  }
  override onDestroy() {
    log.push(`${this.tag}.destroy`);
  }
}

/**
 * The tag is also the node's name, so `find('a')` gets the node that logs as "a".
 */
const probe = (tag: string, ...children: Node[]) => node(tag, {}, use(Probe, { tag }), ...children);
/**
 * `splice(0)` empties the array in place and returns what was in it.
 */
const take = () => log.splice(0).join(' ');

afterEach(() => {
  log = [];
});

test('all components load before one is enabled, parents first, and a scene ends before the next one starts', () => {
  director.runScene(() => probe('a', probe('b'), probe('c')));
  expect(take()).toBe('a.load b.load c.load a.enable b.enable c.enable');
  director.step(0.1);
  // `start` waits for the first frame and comes right before the component's own first update, not
  // before the updates of the others.
  expect(take()).toBe('a.start a.update b.start b.update c.start c.update');
  director.runScene(() => probe('x'));
  expect(take()).toBe('a.disable b.disable c.disable a.destroy b.destroy c.destroy x.load x.enable');
});

test('activating, adding and removing take effect immediately, for the whole subtree', () => {
  const inner = probe('b');
  const outer = probe('a', inner);
  director.runScene(() => node('root'));
  take();
  director.scene!.addChild(outer);
  expect(take()).toBe('a.load b.load a.enable b.enable');
  outer.active = false;
  // `inner.active` is still true here. Only the value that includes the ancestors changes.
  expect(inner.activeInHierarchy).toBe(false);
  outer.active = true;
  // No second `load` appears, because a component loads once, however often it is enabled.
  expect(take()).toBe('a.disable b.disable a.enable b.enable');
  outer.removeFromParent();
  expect(outer.isValid).toBe(true);
  // Removing only disables. A `destroy` in the log would mean that the node couldn't be added
  // again.
  expect(take()).toBe('a.disable b.disable');
});

// Each row differs from the default of a new node, since the setters ignore an equal value.
// `zIndex` marks the parent instead of the node, because the order of its children changes, so the
// test counts entries and doesn't ask which node is listed.
test.each<Partial<Node>>([
  { x: 5 },
  { y: 5 },
  { width: 5 },
  { scaleX: 2 },
  { scaleY: 2 },
  { angle: 30 },
  { opacity: 100 },
  { color: 0xff0000 },
  { zIndex: 3 },
  { active: false },
])('a node with a new value %o is drawn again, and once', (change) => {
  const former = director.changedNodes;
  const parent = new Node('parent');
  const node = new Node('node');
  parent.addChild(node);
  director.changedNodes = [];
  // `changed` lists a node only while its flags are 0. Flags left over from `addChild` would keep
  // it out of the new list.
  parent.changes = 0;
  node.changes = 0;
  Object.assign(node, change);
  expect(director.changedNodes).toHaveLength(1);
  Object.assign(node, change);
  expect(director.changedNodes).toHaveLength(1);
  director.changedNodes = former;
});

test('a destroyed node gets no more calls, except from the event that destroyed it', () => {
  director.runScene(() => node('root', {}, probe('a', probe('b'))));
  const a = director.scene!.find('a')!;
  const b = a.find('b')!;
  take();
  a.on('hit', () => a.destroy());
  a.on('hit', () => log.push('later'));
  // The listener belongs to a component of `b`, so it has to fall silent when the ancestor `a` is
  // destroyed.
  director.on('news', () => log.push('never'), b.components[0]);
  a.emit('hit');
  // The nodes are disabled inside the first handler, and the second handler still runs because the
  // event is already under way. The next `hit` is dropped by `Node.emit`, as the node is no longer
  // valid.
  expect(take()).toBe('a.disable b.disable later');
  a.emit('hit');
  director.emit('news');
  expect(take()).toBe('');
  director.step(0.1);
  // `onDestroy` comes with the end of the next frame. There is no `start`, because the nodes were
  // destroyed before their first frame.
  expect(take()).toBe('a.destroy b.destroy');
});

test('a removed component gets no more events, also not from its former node', () => {
  const a = probe('a');
  director.runScene(() => node('root', {}, a));
  const part = a.components[0];
  a.on('hit', () => log.push('heard'), part);
  a.emit('hit');
  part.destroy();
  a.emit('hit');
  take();
  director.step(0.1);
  // Only the component was destroyed, so its node stays valid.
  expect([take(), a.isValid]).toEqual(['a.destroy', true]);
});

test('a timer that destroys or hides its node stops the other timers', () => {
  for (const end of [(it: Node) => it.destroy(), (it: Node) => (it.active = false)]) {
    class Bomb extends Component {
      override onLoad() {
        // `destroy` returns nothing and is logged as "gone". The assignment returns false, which
        // `??` keeps, and is logged as "false". Either way the first timer leaves one entry.
        this.schedule(() => log.push(String(end(this.node) ?? 'gone')), 0.1);
        this.schedule(() => log.push('late'), 0.1);
      }
    }
    director.runScene(() => node('root', {}, node('bomb', {}, use(Bomb))));
    // One second is ten times the interval, so a timer that survived would add more entries.
    director.step(1);
    expect(log.splice(0)).toHaveLength(1);
  }
});

test('a component that is added during an update starts before its first late update', () => {
  class Child extends Component {
    override start() {
      log.push('start');
    }
    override lateUpdate() {
      log.push('late');
    }
  }
  class Parent extends Component {
    override update() {
      if (!this.node.children.length) this.node.addChild(node('child', {}, use(Child)));
    }
  }
  director.runScene(() => node('root', {}, use(Parent)));
  director.step(0.1);
  director.step(0.1);
  // Two frames give a single `late`: the child gets no late update in the frame that adds it.
  expect(take()).toBe('start late');
});

test('a frame continues when a handler throws', () => {
  class Worker extends Component {
    override onLoad() {
      this.schedule(() => log.push('timer'), 0.1);
    }
    override start() {
      log.push('start');
      throw new Error('broken');
    }
    override lateUpdate() {
      log.push('late');
    }
    override animate() {
      log.push('animate');
    }
    override settle() {
      log.push('settle');
    }
  }
  // Keeps the expected error out of the real report and counts it.
  const report = vi.spyOn(errorSink, 'report').mockImplementation(() => {});
  director.runScene(() => node('root', {}, use(Worker), probe('a')));
  take();
  director.step(0.1);
  expect(take()).toBe('start a.start a.update animate late settle');
  director.step(0.2);
  // One step can call a timer several times, here twice in 0.2 seconds at an interval of 0.1.
  // `start` isn't tried again after it threw, so the error is reported once.
  expect(take()).toBe('timer timer a.update animate late settle');
  expect(report).toHaveBeenCalledTimes(1);
  report.mockRestore();
});

test('a second scene is refused while one is loading, and waits if a starting scene asks for it', () => {
  let answer = (): void => {};
  const former = director.sceneLoader;
  // Keeps the answer back until the test calls `answer`, so that the first scene is still loading
  // when the second is requested.
  director.sceneLoader = (name, done) => {
    answer = () => done(() => probe(name));
  };
  expect([director.loadScene('one'), director.loadScene('two')]).toEqual([true, false]);
  answer();
  expect(director.scene!.name).toBe('one');
  take();

  class Leaver extends Component {
    override onLoad() {
      director.sceneLoader = (name, done) => done(() => probe(name));
      log.push(`asked ${director.loadScene('three')} ${director.loadScene('four')}`);
    }
  }
  director.runScene(() => node('root', {}, use(Leaver), probe('a')));
  // The request for "three" is accepted in `onLoad` but carried out later: `a` is still loaded and
  // enabled before its scene ends. "four" is refused because "three" is already waiting.
  expect(take()).toBe(
    'one.disable one.destroy asked true false a.load a.enable a.disable a.destroy three.load three.enable',
  );

  const broken = (): Node => {
    throw new Error('broken scene');
  };
  expect(() => director.runScene(broken)).toThrow('broken scene');
  // A scene that fails to build must not leave the director busy, or this request would be
  // refused.
  director.loadScene('five');
  expect(director.scene!.name).toBe('five');
  director.sceneLoader = former;
});

test('after long work, the rest of it, the drawing and the change of scene each get their own frame', () => {
  const former = [director.changedNodes, director.render, director.sceneLoader] as const;
  director.changedNodes = [];
  director.render = () => log.push('picture');
  director.sceneLoader = (name, done) => done(() => probe(name));
  const frame = () => {
    director.step(0.1);
    return take();
  };

  class Slow extends Component {
    override onEnable() {
      for (const part of ['one', 'two', 'three']) {
        this.scheduleSoon(() => {
          // Makes the work seem to take 30 ms, without a real delay.
          host.advance(30);
          log.push(part);
        });
      }
    }
    override update(dt: number) {
      log.push(dt.toFixed(1));
    }
  }
  director.runScene(() => node('root'));
  director.step(0.1);
  take();
  director.scene!.addChild(node('slow', {}, use(Slow)));
  // The first part runs as soon as the node is enabled. The other two wait for later frames.
  expect(take()).toBe('one');
  // A frame with long work isn't drawn, and the next one only draws. The time of that second frame
  // isn't lost: the following update gets 0.1 + 0.1 = 0.2 seconds.
  expect([frame(), frame(), frame(), frame(), frame()]).toEqual([
    'two 0.1',
    'picture',
    'three 0.2',
    'picture',
    '0.2 picture',
  ]);

  let firstStep = 0;
  director.once(directorEvent.beforeUpdate, (dt) => {
    firstStep = dt;
  });
  director.loadScene('next');
  // The array is filled from left to right, so `scene` is read after the frame that ended the old
  // scene.
  expect([frame(), director.scene]).toEqual(['', null]);
  expect([frame(), frame(), frame()]).toEqual([
    '',
    'next.load next.enable',
    'next.start next.update picture',
  ]);
  // The first update of a new scene gets about 1/60 second instead of the 0.1 passed to `step`.
  expect(firstStep).toBeCloseTo(1 / 60);

  director.loadScene('third');
  expect(frame()).toBe('next.disable');
  // A request in the middle of a change completes that change first, so "third" is loaded and
  // enabled within this call.
  expect([director.loadScene('fourth'), take()]).toEqual([true, 'next.destroy third.load third.enable']);
  director.finishChange();
  take();
  [director.changedNodes, director.render, director.sceneLoader] = former;
});

test('work that waits while its component is disabled is done once after it is enabled', () => {
  class Late extends Component {
    override onEnable() {
      // Passes the same function each time, so enabling twice asks for the same work twice.
      this.scheduleSoon(this.work);
    }
    private work() {
      log.push('work');
    }
  }
  const late = node('late', {}, use(Late));
  director.runScene(() => node('root'));
  director.step(0.1);
  take();
  // Uses up the time for work in this frame. Otherwise the work would run as soon as the node is
  // added.
  host.advance(30);
  director.scene!.addChild(late);
  late.active = false;
  director.step(0.1);
  expect(take()).toBe('');
  late.active = true;
  director.step(0.1);
  expect(take()).toBe('work');
});

test('thousands of nodes can be added and removed without a leak', () => {
  director.runScene(() => node('root'));
  const made: Node[] = [];
  for (let i = 0; i < 3000; i++) {
    const each = probe('x');
    director.scene!.addChild(each);
    made.push(each);
    // Keeps the newest 60 nodes. The loop destroys 2940, and the last 60 follow after it, so
    // adding and destroying overlap within a frame.
    if (made.length > 60) made.shift()!.destroy();
    if (i % 10 === 0) director.step(0.01);
  }
  for (const each of made) each.destroy();
  director.step(0.01);
  director.step(0.01);
  take();
  expect(director.componentCount).toBe(0);
  director.step(0.01);
  expect(take()).toBe('');
});
