/*
 * Plays short animations on a figure with two parts and compares its events, its track times and
 * the positions of its pictures with values worked out by hand. The tests call `advance`
 * themselves, so each one controls the time exactly. Events and completions go to one log, which
 * therefore also shows their order. Positions are read from the pose, and reading matters: a blend
 * starts from the pose that was read last.
 */
import { beforeEach, expect, test } from 'vitest';
import { Figure, POSE_STRIDE } from './figure';
import { type FigureData, FigureEase, FigureProperty } from './figure_data';

const { linear } = FigureEase;
/**
 * Two keys, from 0 at the start to `to` at `duration`. With `turn(1, 180, 0.4)` the arm is at 90
 * degrees after 0.2 seconds.
 */
const turn = (part: number, to: number, duration: number) => ({
  part,
  property: FigureProperty.angle,
  keys: [0, 0, linear, duration, to, linear],
});

/** An arm on a body. The arm's joint is 5 above the body's, and its picture is 2 to the right of the joint. */
const man: FigureData = {
  parts: [
    { name: 'body', parent: -1, x: 0, y: 10, angle: 0 },
    { name: 'arm', parent: 0, x: 0, y: 5, angle: 0 },
  ],
  order: [1, 0],
  pictures: [
    { frame: 'body', x: 0, y: 0, width: 4, height: 4 },
    { frame: 'arm', x: 2, y: 0, width: 4, height: 4 },
    { frame: 'golden arm', x: 2, y: 0, width: 4, height: 4 },
  ],
  skins: { plain: [[0], [1]], golden: [[0], [2]] },
  animations: {
    idle: { duration: 1, channels: [] },
    move: { duration: 0.5, channels: [turn(0, 90, 0.5)] },
    attack: { duration: 0.4, channels: [turn(1, 180, 0.4)], events: [{ time: 0.3, name: 'hit' }] },
  },
};

let figure: Figure;
let log: string[];

beforeEach(() => {
  log = [];
  figure = new Figure();
  figure.setData(man);
  figure.setEventListener((entry, event) => log.push(`${event.name} on ${entry.trackIndex}`));
  figure.setCompleteListener((entry) => log.push(`${entry.name} done on ${entry.trackIndex}`));
});

/** Rounded position of a part, counted from back to front. */
const place = (index: number) =>
  [...figure.pose.subarray(index * POSE_STRIDE + 5, index * POSE_STRIDE + 7)].map(
    (v) => Math.round(v * 10) / 10 + 0,
  );

test('events and completions are emitted at the right time, also with long frames', () => {
  figure.setAnimation(0, 'move', true);
  figure.setAnimation(1, 'attack');
  figure.advance(0.29);
  expect(log).toEqual([]);
  figure.advance(0.02);
  expect(log).toEqual(['hit on 1']);
  figure.advance(1.2);
  // After 1.51 seconds the loop of 0.5 has ended three times. The attack ended earlier, at 0.4,
  // but is logged last because tracks advance one after the other.
  expect(log).toEqual(['hit on 1', 'move done on 0', 'move done on 0', 'move done on 0', 'attack done on 1']);
});

test('a queued animation starts with the time that is left over, at the speed of the time scale', () => {
  figure.timeScale = 2;
  figure.setAnimation(0, 'attack');
  figure.addAnimation(0, 'move', true);
  figure.advance(0.3);
  // 0.3 seconds at double speed are 0.6. The attack uses 0.4 of them, and 0.2 are left for the
  // next animation.
  expect([figure.currentAnimation(0), figure.getCurrent(0)!.time.toFixed(2)]).toEqual(['move', '0.20']);
  expect(log).toEqual(['hit on 0', 'attack done on 0']);
});

test('an animation can run faster than the rest of the figure', () => {
  figure.setAnimation(0, 'move', true);
  figure.setAnimation(1, 'attack')!.timeScale = 4;
  figure.addAnimation(1, 'move');
  figure.advance(0.2);
  expect(log).toEqual(['hit on 1', 'attack done on 1']);
  // At speed 4 the attack needs only 0.1 of the 0.2 seconds. The queued animation gets the other
  // 0.1 at its own speed of 1.
  expect([0, 1].map((track) => figure.getCurrent(track)!.time.toFixed(2))).toEqual(['0.20', '0.10']);
});

test('a listener may change the track that calls it', () => {
  figure.setAnimation(0, 'idle', true);
  figure.setAnimation(1, 'attack');
  figure.setCompleteListener((entry) => figure.clearTrack(entry.trackIndex));
  figure.advance(0.5);
  expect([figure.currentAnimation(0), figure.currentAnimation(1)]).toEqual(['idle', '']);
});

test('parts follow their parents, and a higher track moves only the parts of its animation', () => {
  // With a mix time, the pose after `clearTracks` would still be the old one, because no time
  // passes before it is read.
  figure.defaultMix = 0;
  // `order` puts the arm at the back, so place 0 is the arm and place 1 the body.
  expect([place(0), place(1)]).toEqual([
    [2, 15],
    [0, 10],
  ]);
  figure.setAnimation(0, 'move');
  figure.advance(0.5);
  // The body's turn of 90 degrees moves the arm's joint from (0, 15) to (-5, 10), and the
  // picture's offset (2, 0) becomes (0, 2).
  expect(place(0)).toEqual([-5, 12]);
  figure.setAnimation(1, 'attack');
  figure.advance(0.4);
  // The body keeps the last pose of track 0. The arm now has 90 + 180 degrees, which turns its
  // offset to (0, -2).
  expect(place(0)).toEqual([-5, 8]);
  figure.clearTracks();
  expect(place(0)).toEqual([2, 15]);
});

test('an animation blends into the next one during the mix time', () => {
  figure.setMix('attack', 'idle', 0.2);
  figure.setAnimation(0, 'attack');
  figure.advance(0.4);
  expect(place(0)).toEqual([-2, 15]);
  figure.setAnimation(0, 'idle');
  expect(place(0)).toEqual([-2, 15]);
  figure.advance(0.1);
  // Halfway through the mix the arm is at -90 degrees, so its picture is 2 below the joint.
  expect(place(0)).toEqual([0, 13]);
  figure.advance(0.1);
  expect(place(0)).toEqual([2, 15]);
});

test('skins change the pictures; unknown skins and animations change nothing', () => {
  expect(figure.setSkin('golden')).toBe(true);
  expect(figure.setSkin('silver')).toBe(false);
  expect(figure.setAnimation(0, 'dance')).toBeNull();
  // Pose entry 0 is the arm's picture index. It is still 2, the golden arm, after the failed call
  // for "silver".
  expect([figure.skin, figure.pose[0], figure.findAnimation('dance')]).toEqual(['golden', 2, null]);
});
