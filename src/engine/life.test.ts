import { afterEach, expect, test } from 'vitest';
import { node, use } from './build';
import { Component } from './component';
import { director } from './director';
import type { Node } from './node';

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

const probe = (tag: string, ...children: Node[]) => node(tag, {}, use(Probe, { tag }), ...children);
const take = () => log.splice(0).join(' ');

afterEach(() => {
  log = [];
});

test('a scene loads before it enables, parents first, and ends before the next one begins', () => {
  director.runScene(() => probe('a', probe('b'), probe('c')));
  expect(take()).toBe('a.load b.load c.load a.enable b.enable c.enable');
  director.step(0.1);
  expect(take()).toBe('a.start a.update b.start b.update c.start c.update');
  director.runScene(() => probe('x'));
  expect(take()).toBe('a.disable b.disable c.disable a.destroy b.destroy c.destroy x.load x.enable');
});

test('switching, adding and removing act at once, for the whole subtree', () => {
  const inner = probe('b');
  const outer = probe('a', inner);
  director.runScene(() => node('root'));
  take();
  director.scene!.addChild(outer);
  expect(take()).toBe('a.load b.load a.enable b.enable');
  outer.active = false;
  expect(inner.activeInHierarchy).toBe(false);
  outer.active = true;
  expect(take()).toBe('a.disable b.disable a.enable b.enable');
  outer.removeFromParent();
  expect(outer.isValid).toBe(true);
  expect(take()).toBe('a.disable b.disable');
});

test('after destroy nothing reaches the node, its later handlers excepted', () => {
  director.runScene(() => node('root', {}, probe('a', probe('b'))));
  const a = director.scene!.find('a')!;
  const b = a.find('b')!;
  take();
  a.on('hit', () => a.destroy());
  a.on('hit', () => log.push('later'));
  director.on('news', () => log.push('never'), b.components[0]);
  a.emit('hit');
  expect(take()).toBe('a.disable b.disable later');
  a.emit('hit');
  director.emit('news');
  expect(take()).toBe('');
  director.step(0.1);
  expect(take()).toBe('a.destroy b.destroy');
});
