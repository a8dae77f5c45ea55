/*
 * Drives the dialogs around rewarded offers on a simulated screen, without real videos or sharing.
 * The prefab functions build the dialogs (one test assembles its own), `show` mounts them, and the
 * bench then advances time and taps buttons by name. The offers module is registered once for all
 * tests, and its two methods are mocked before each test, so that the shared variable `watched`
 * decides whether an offer succeeds. Settings that a test changes are put back afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { node, use } from '../engine/build';
import { Button, button } from '../engine/components';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { EncourageCloseButtonUI } from '../spare/encourage_close_button_ui';
import { sClientConfig } from './client_config';
import { DoubleEncourageMessageBoxUI } from './double_encourage_message_box_ui';
import { EncourageMessageBoxUI } from './encourage_message_box_ui';
import { eEncourageType } from './encourage_type';
import { FakeAdUI } from './fake_ad_ui';
import { RewardShow } from './owners';
import encourageMessageBox from './prefabs/common/encourage_message_box';
import doubleEncourageMessageBox from './prefabs/ui/double_encourage_message_box';
import fakeAdUI from './prefabs/ui/fake_ad_ui';
import jumpAdvertisementMessageBox from './prefabs/ui/jump_advertisement_message_box';
import { sThirdPlatformUtil } from './third_platform_util';
import { VMEncourage } from './vm_encourage';

/**
 * Gives the reward dialog predictable output: a count of 20 becomes "x20", which the test then
 * looks for on the screen.
 */
class PlainRewards extends RewardShow {
  getIcon = () => '';
  getCount = (_type: number, count: number) => `x${count}`;
  isFragment = () => false;
}

const bench = new Bench();
const offers = sGViewModel.addModule(VMEncourage);
sGViewModel.addModule(PlainRewards);
/**
 * A copy, because the tests write to the config object itself. `afterEach` copies these values
 * back into it.
 */
const defaults = { ...sClientConfig.config };
/** Whether the video is watched to its end. */
let watched = true;

beforeEach(() => {
  vi.spyOn(offers, 'preEncourage').mockReturnValue(eEncourageType.rewardedVideoAd);
  vi.spyOn(offers, 'encourage').mockImplementation((_entry, _type, success) => {
    if (watched) success?.();
  });
});

afterEach(() => Object.assign(sClientConfig.config, defaults));

function show(content: Node): Node {
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, content));
  return content;
}

test('the message box of an offer stays open until the video was watched', async () => {
  const answer = vi.fn();
  const box = encourageMessageBox();
  // The placeholder is in the text twice to pin down that just the first one is replaced. Labels
  // show their keys here, not translations.
  box.getComponent(EncourageMessageBoxUI)!.reset('${adType} or ${adType}', 'effectSweep', answer);
  show(box);
  await bench.run(0.5);
  expect(bench.texts()).toContain('ad.rewardedVideoAd or ${adType}');
  watched = false;
  await bench.tap('confirm');
  expect([answer.mock.calls.length, box.isValid]).toEqual([0, true]);
  // The same box is tapped a second time, which shows that an unfinished video leaves the button
  // usable.
  watched = true;
  await bench.tap('confirm');
  expect(answer.mock.calls).toEqual([[true]]);
  expect(box.isValid).toBe(false);
});

test.each([
  ['cancel', 'questNian', false],
  ['confirm', 'questNian', true],
  ['cancel', undefined, false],
] as const)('the reward dialog: "%s" with the offer %s', async (touched, entry, doubled) => {
  const answer = vi.fn();
  const box = doubleEncourageMessageBox();
  const rewards = { getReward: () => ({ type: 1, id: 0, count: 20 }) };
  box.getComponent(DoubleEncourageMessageBoxUI)!.reset(rewards, entry, answer);
  show(box);
  await bench.run(0.5);
  expect(bench.texts()).toContain('x20');
  // Without an offer there must be no `confirm` button to find, which leaves the plain one as the
  // sole choice.
  expect(!!bench.find('confirm')).toBe(!!entry);
  await bench.tap(touched);
  expect(answer.mock.calls).toEqual([[doubled]]);
});

test('the close button of an offer is delayed only the first time', () => {
  sClientConfig.config.buttonCloseInEncourageUIDelayShowTime = 2;
  const close = button('close', { w: 50, h: 50 });
  const dialog = show(
    node('dialog', {}, use(EncourageCloseButtonUI, { buttonClose: close.getComponent(Button)! }), close),
  );
  // 1.5 of the 2 seconds have passed, so the button is still hidden. The next 0.5 seconds complete
  // the delay.
  director.step(1.5);
  expect(close.node.active).toBe(false);
  director.step(0.5);
  expect(close.node.active).toBe(true);
  // Switching the dialog off and on enables the component again. The button is hidden once more,
  // but one short step brings it back instead of another 2 seconds.
  dialog.active = false;
  dialog.active = true;
  expect(close.node.active).toBe(false);
  director.step(0.01);
  expect(close.node.active).toBe(true);
});

test.each([
  ['share', 'ad.ADNotReadyButCanSkipByShare', 'ad.share', 1],
  ['buy', 'ad.ADNotReadyButCanSkip', 'ui.labelDetermine', 0],
  ['other', 'Error!', undefined, 0],
])('an alternative to a missing video: %s', async (type, text, answer, shares) => {
  sClientConfig.config.skipAdType = type;
  // The rows spy on the same object. Without the reset, the share counted in the first row could
  // spoil the 0 expected in the later ones.
  const share = vi.spyOn(sThirdPlatformUtil, 'share').mockReset();
  const dialog = show(jumpAdvertisementMessageBox());
  await bench.run(0.5);
  // `filter(Boolean)` drops the missing answer of the "other" row, where the skip button shows no
  // text.
  expect(bench.texts().filter((shown) => shown !== 'ui.labelTips')).toEqual([text, answer].filter(Boolean));
  await bench.tap('skip');
  expect(share).toHaveBeenCalledTimes(shares);
  expect(dialog.isValid).toBe(false);
});

test("the game's own advertisement can be closed after five seconds", async () => {
  const closed = vi.fn();
  const advertisement = fakeAdUI();
  advertisement.getComponent(FakeAdUI)!.init(closed);
  show(advertisement);
  await bench.run(4.5);
  // With half a second left the countdown still shows 1, and the close button can't be found yet.
  expect([bench.texts(), bench.find('close')]).toEqual([['ad.ownAd', '1'], null]);
  await bench.run(1);
  await bench.tap('close');
  expect([closed.mock.calls.length, advertisement.isValid]).toEqual([1, false]);
});
