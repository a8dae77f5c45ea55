/*
 * Registers plain objects with VMData and checks that changes to them reach listeners and labels
 * by path. Listeners get the new value, the old value and the path in parts. The container is
 * shared by the tests of this file, so each test registers its record under its own name.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { node, use } from '../engine/build';
import { Label } from '../engine/components/label';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { VMDataLabel } from '../spare/vm_data_label';
import { sGViewModel } from './g_view_model';
import { VMData } from './vm_data';

setHost(new HeadlessHost());
const data = sGViewModel.addModule(VMData);

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

test('each change of a registered record emits an event with its path', () => {
  const player = { hp: 10, bag: { gold: 5 }, list: [1, 2] };
  data.register(player, 'player');
  // The name is taken, so the first record must stay: the paths below still lead into its bag.
  data.register({ hp: 0 }, 'player');
  data.register({}, 'a.b');
  const heard = vi.fn();
  for (const path of ['player.bag.gold', 'player.list']) data.bindPath(path, heard, heard);

  data.setValue('player.bag.gold', 7);
  // The same value again must not emit a second event.
  data.setValue('player.bag.gold', 7);
  // A change inside the array counts too, and gives one event with the whole list after and before
  // it.
  player.list.push(3);
  expect(heard.mock.calls).toEqual([
    [7, 5, ['player', 'bag', 'gold']],
    [
      [1, 2, 3],
      [1, 2],
      ['player', 'list'],
    ],
  ]);
  player.list.shift();
  expect(player.list).toEqual([2, 3]);

  heard.mockClear();
  data.inactive();
  // Replaced while events are off, so nothing is heard. The new bag must still be watched
  // afterwards, with 1 as the old value.
  player.bag = { gold: 1 };
  data.active();
  player.bag.gold = 2;
  expect(heard.mock.calls).toEqual([[2, 1, ['player', 'bag', 'gold']]]);

  // A path to a whole record gives no value. The default serves for a missing field, but not for
  // an unknown record.
  expect(data.getValue('player')).toBeUndefined();
  expect(data.getValue('player.mana', 0)).toBe(0);
  expect(data.getValue('nobody.mana', 0)).toBeUndefined();
});

test('a label shows the current value of its path', () => {
  const hero: Record<string, unknown> = { hp: 10, name: 'Ada' };
  data.register(hero, 'hero');
  const labelled = (text: string, fields: Partial<VMDataLabel>) =>
    node('label', {}, use(Label, { text }), use(VMDataLabel, fields));
  // The hero has no maxHp, which the label shows as a question mark.
  const template = labelled('HP {{0}}/{{1}}', {
    templateMode: true,
    watchPathArr: ['hero.hp', 'hero.maxHp'],
  });
  const plain = labelled('', { watchPath: 'hero.name' });
  director.runScene(() => node('scene', {}, template, plain));
  const texts = () => [template, plain].map((each) => each.getComponent(Label)!.text);
  expect(texts()).toEqual(['HP 10/?', 'Ada']);
  // As a replacement pattern, this text would insert the match itself, so the label has to take it
  // literally.
  hero.hp = '$&';
  hero.name = 'Bo';
  expect(texts()).toEqual(['HP $&/?', 'Bo']);
  // An inactive label doesn't follow its path, so the next name must not reach it.
  plain.active = false;
  hero.name = 'Cy';
  expect(texts()[1]).toBe('Bo');
});
