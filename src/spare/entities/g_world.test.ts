/*
 * Tests a world through its public methods: cached collectors must follow changes of components
 * and entities, and systems must obey `start` and `timeScale`.
 */
import { expect, test } from 'vitest';
import { GComponent } from './g_component';
import { GWorld, sECSWorldEvent } from './g_world';

class A extends GComponent {}
class B extends GComponent {}

test('collectors are up to date when components are added or removed', () => {
  const world = new GWorld();
  const both = world.createCollector([A, B]);
  const entity = world.createEntity();
  // The world creates its root entity first, so the root has id 1.
  expect([world.rootEntity.id, entity.id]).toEqual([1, 2]);
  expect(entity.addComponent(A)).toBe(entity.addComponent(A));
  expect(both.entities).toEqual([]);
  entity.addComponent(B);
  expect(both.entities).toEqual([entity]);
  entity.removeComponent(A);
  expect(both.entities).toEqual([]);
  // Makes the entity match again, so that the empty result below can only come from
  // `removeEntity`.
  entity.addComponent(A);
  world.removeEntity(entity);
  expect(both.entities).toEqual([]);
  const named = world.createUniqueEntity('hero');
  // The id is 3 although entity 2 is gone, because ids aren't reused.
  expect([named.id, world.createUniqueEntity('hero'), world.getUniqueEntity('hero')]).toEqual([
    3,
    named,
    named,
  ]);
});

test('systems run only in a started world, at its speed', () => {
  const world = new GWorld();
  const steps: number[] = [];
  const late: number[] = [];
  world.addSystem({ onAttach() {}, onDetach() {}, update: (_world, dt) => steps.push(dt) });
  world.on(sECSWorldEvent.lateUpdate, (dt: number) => late.push(dt));
  world.update(1);
  world.start();
  world.timeScale = 0.5;
  world.update(1);
  // A second start is ignored. Otherwise it would set `currentTime` back to 0.
  world.start();
  expect([steps, late, world.currentTime]).toEqual([[0.5], [1, 0.5], 0.5]);
});
