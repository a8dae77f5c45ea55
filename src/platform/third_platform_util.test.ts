/*
 * Checks the facade on a simulated host: the conversion between design units and window pixels,
 * the launch query, logins from outside, and failing file access. Each test makes its own facade
 * instead of using the shared one. Where an adapter matters, a plain `ThirdPlatfrom` is connected
 * first, so none is chosen by platform.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../engine/director';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sThirdPlatformEvent } from './third_platform_event';
import { ThirdPlatformUtil } from './third_platform_util';
import { eAuthType, ThirdPlatfrom } from './thirdplatform';

let machine: HeadlessHost;

beforeEach(() => {
  // A new host for each test, since window sizes are set on it and the conversions read them.
  machine = new HeadlessHost();
  setHost(machine);
});

// On 1080 x 1920 one design unit is 1080 / 720 = 1.5 pixels, so 69.6 units give 104.4 pixels. On
// 375 x 812 the upper edge lies 44 pixels above the plain height: 148.4 - 104.4, and 176.833 -
// 132.833 for the area that was set.
test.each([
  { frame: [1080, 1920], top: 104.4, height: 104.4, design: 69.6 },
  { frame: [375, 812], top: 148.4, height: 104.4, design: 145.408 },
  { frame: [375, 812], set: 200, top: 176.833, height: 132.833, design: 200 },
])('the area for banners on a screen of $frame, set to $set', ({ frame, set, top, height, design }) => {
  machine.resize(frame[0]!, frame[1]!);
  const facade = new ThirdPlatformUtil();
  if (set) facade.setBottomPositionY(set);
  expect(facade.frameBottomPositionY).toBeCloseTo(top, 2);
  expect(facade.frameBottomHeight).toBeCloseTo(height, 2);
  expect(facade.winBottomPositionY).toBeCloseTo(design, 2);
});

// A window 360 wide shows 720 units, so the scale is 0.5. The upper edge is (300 + 100) * 0.5 =
// 200.
test("the host's button is placed exactly over the game's", () => {
  machine.resize(360, 640);
  const facade = new ThirdPlatformUtil();
  const host = new ThirdPlatfrom();
  const made = vi.spyOn(host, 'createAuthButton');
  facade.connect(host);
  facade.createAuthButton(eAuthType.guest, { x: 200, y: 300 }, { width: 320, height: 100 });
  // y is the upper edge, measured from the bottom of the window.
  expect(made.mock.calls[0].slice(1, 3)).toEqual([
    { x: 100, y: 200 },
    { width: 160, height: 50 },
  ]);
});

test('launch parameters emit an event, and are passed on once', () => {
  const facade = new ThirdPlatformUtil();
  const changed = vi.fn();
  director.on(sThirdPlatformEvent.launchParamChanged, changed);
  // A call without a query emits nothing, which is why one event is expected after two calls.
  facade.setLaunchParam();
  facade.setLaunchParam({ cmd: 'addFriend', pid: '123' }, 'desktop');
  expect(changed).toHaveBeenCalledTimes(1);
  expect(facade.recommendPid).toBe(123);
  const method = vi.fn();
  facade.setLaunchMethod(method);
  facade.executeLaunchParam();
  // The first execution cleared query and scene, so the handler runs again but gets undefined for
  // both.
  facade.executeLaunchParam();
  expect(method.mock.calls).toEqual([
    [{ cmd: 'addFriend', pid: '123' }, 'desktop'],
    [undefined, undefined],
  ]);
});

test("a login from outside replaces the platform's login", () => {
  const facade = new ThirdPlatformUtil();
  facade.connect(new ThirdPlatfrom());
  const answer = vi.fn();
  // Nothing was set from outside yet, so the adapter answers, here with -1. The later calls are
  // answered by the facade itself.
  facade.login(answer);
  expect(facade.getLoginToken()).toBe('');
  facade.setExtendAuthAndLogin('web3game', 'id', 'token');
  facade.auth(eAuthType.web3game, answer);
  facade.login(answer);
  expect(answer.mock.calls).toEqual([[-1], [true], [0, 'web3game', 'token']]);
  expect([facade.getOpenIDType(), facade.getOpenID()]).toEqual(['web3game', 'id']);
});

test('reading and writing files never throws', () => {
  const facade = new ThirdPlatformUtil();
  const broken = new ThirdPlatfrom();
  broken.readFileSync = broken.writeFileSync = () => {
    throw new Error('no disk');
  };
  facade.connect(broken);
  facade.writeFileSync('name', 'text', 'utf8');
  expect(facade.readFileSync('name', 'utf8')).toBeUndefined();
});
