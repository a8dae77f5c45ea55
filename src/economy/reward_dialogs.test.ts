/*
 * Plays the reward dialogs, the action point dialog and the daily gift on a test bench, and checks
 * texts, nodes, balances and callbacks. One bench and one VMReward serve all tests, and the
 * player's data is initialised once, so what a test gives is still there in the next one. Balances
 * are therefore compared with a value read at the start of the test. The scene, in contrast, is
 * new for each test. Time passes when the bench runs frames, so a dialog is looked for after a
 * `run`.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { registerBundles } from '../bundles';
import { sCurrencyConfig } from '../data/currency_config';
import { assets } from '../engine/assets';
import { node, use } from '../engine/build';
import { Component } from '../engine/component';
import { Sprite } from '../engine/components';
import { director } from '../engine/director';
import type { Host } from '../engine/host';
import { sGAppEvent } from '../framework/g_app_event';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { VMEncourage } from '../platform/vm_encourage';
import { sGNode } from '../ui/g_node';
import { sGRes } from '../ui/g_res';
import { sGUI } from '../ui/g_ui';
import { LocalCurrency } from './local_currency';
import { LocalReward } from './local_reward';
import type { GivenRewards } from './local_reward_result';
import { offerActionPoints } from './offer_action_points';
import { StageOwner, VIPOwner } from './owners';
import { Reward } from './reward';
import { RewardCard10UI } from './reward_card10_ui';
import { RewardList } from './reward_list';
import { eRewardType } from './reward_type';
import { RewardUI } from './reward_ui';
import { VMBenefit } from './vm_benefit';
import { VMReward } from './vm_reward';

/**
 * Passes the frame time to the app's update event and to the view models. It sits on the canvas,
 * so code that waits for either one advances together with the bench's frames.
 */
class Frames extends Component {
  override update(dt: number): void {
    director.emit(sGAppEvent.update, dt);
    sGViewModel.forEachModule('update', dt);
  }
}

let bench: Bench;
let rewards: VMReward;

/**
 * The old interface is cleared while its canvas is still there, and reset after the new canvas
 * exists. One test also calls this halfway, as a way to lose an open dialog.
 */
function newScene(): void {
  sGUI.clear();
  bench.show(() => node('Canvas', { w: 720, h: 1280 }, use(Frames)));
  sGUI.reset();
}

/** Gives the rewards, and returns those that the player has really received. */
const give = (text: string): GivenRewards =>
  sGGame.localModel.getModule(LocalReward).takeRewardString(text).rewardList;

/**
 * Ids 31 to 40, one of each. A card that the player already has comes back as fragments, so the
 * entries can be of either type.
 */
const tenCards = (): GivenRewards => give(Array.from({ length: 10 }, (_, i) => `card/${31 + i}/1`).join(';'));

// The order matters: the bundles are registered before "game" is loaded, and the model is
// initialised before any test gives rewards.
beforeAll(async () => {
  bench = new Bench();
  registerBundles();
  await new Promise((done) => assets.loadBundle('game', done));
  sGRes.setDefaultBundle('game', true);
  sGGame.localModel.init();
  rewards = sGViewModel.getModule(VMReward);
});

// Replaces the scene but not the player's data, so cards and currencies from earlier tests remain.
beforeEach(() => {
  newScene();
  bench.frames();
});

// The list has eleven entries, one currency and ten cards, but takes two dialogs, because the ten
// cards share one.
test('a currency and ten cards open two dialogs, and then the callback runs once', async () => {
  const list = give('pullCardPoint/100');
  // Appended with `addUnqniue`, so the ten entries stay separate. They go into the list returned
  // by `give`, because `openRewardResult` accepts just lists of received rewards.
  for (const { type, id, count } of tenCards().getArray()) list.addUnqniue(type, id, count);
  const finished = vi.fn();
  rewards.openRewardResult(list, finished);
  await bench.run(1);
  expect(bench.texts('reward_get_goods_pop')).toContain('x100');
  await bench.tap('button_determine');
  await bench.run(4);
  expect(bench.find('get10_goods_pop/icon_root10/get10_goods_icon')).toBeTruthy();
  // Closing the first dialog must not run the callback, since the cards are still to be shown.
  expect(finished).not.toHaveBeenCalled();
  await bench.tap('button_determine');
  expect(finished).toHaveBeenCalledTimes(1);
  expect(sGUI.hasDialog()).toBe(false);
});

test('the dialog shows a card and the fragments that it becomes, and a tap skips the animation', async () => {
  // Makes sure that the player has card 40, whatever ran before. The same card given again on the
  // next line then becomes fragments.
  give('card/40/1');
  rewards.openRewardResult(give('card/40/1'));
  await bench.run(0.5);
  expect(bench.find('reward_get_animation_bottom/card_bottom_root/bottom')).toBeTruthy();
  await bench.tap('button_touch');
  expect(bench.find('card_bottom_root/bottom')).toBeNull();
  // The one card has turned into 60 fragments, so the text shows their number and not x1.
  expect(bench.texts('sp_root')).toContain('x60');
});

test('a pulled card is visible after it has turned', async () => {
  const closed = vi.fn();
  // The reward is parsed from text and not given, so this page shows a card without changing the
  // player's data.
  rewards.openPullCardRewardPage(RewardList.createFromString('card/41/1').getReward(0)!, closed);
  await bench.run(0.3);
  // After 0.3 seconds the card hasn't turned yet. Without this check the test would also pass if
  // the face were visible from the start.
  expect(bench.find('reveal_root')).toBeNull();
  await bench.waitFor('reveal_root/card_bottom_root', 3);
  await bench.tap('button_determine');
  expect(closed).toHaveBeenCalledTimes(1);
});

// Both dialogs get the same callback, so the expected count of 2 is the sum of one early close of
// the single card and one of the ten cards.
test('the player can close a dialog before its cards have turned', async () => {
  const closed = vi.fn();
  rewards.openPullCardRewardPage(RewardList.createFromString('card/41/1').getReward(0)!, closed);
  await bench.run(0.5);
  await bench.tap('button_determine');
  rewards.openRewardResult(tenCards(), closed);
  await bench.run(0.5);
  await bench.tap('button_determine');
  expect(closed).toHaveBeenCalledTimes(2);
});

// The view model keeps working on the caller's list object. An entry added after opening therefore
// gets its own dialog, while a different list is rejected with an error as long as the first isn't
// finished.
test('rewards that are added to the shown list are shown too, and a second list is refused', async () => {
  const error = vi.spyOn(sGLog, 'error').mockImplementation(() => {});
  const list = give('pullCardPoint/5');
  rewards.openRewardResult(list);
  rewards.openRewardResult(give('questToken/5'));
  expect(error).toHaveBeenCalledWith('openRewardResult twice!');
  // Restored here, so that an unexpected error in the rest of the test is logged again.
  error.mockRestore();
  // With two arguments the number is a count, so this adds one sweep with id 0. The list now has
  // two entries.
  list.add(eRewardType.activeSweep, 1);
  await bench.run(0.5);
  await bench.tap('button_determine');
  await bench.run(0.5);
  // The index is already past the entry on the screen: with the second of two rewards showing, it
  // is 2.
  expect(rewards.currentRewardIndex).toBe(2);
  await bench.tap('button_determine');
  expect(rewards.currentRewardList).toBeUndefined();
});

// Losing a dialog ends its whole list. The second entry, questToken, isn't shown any more, but the
// callback still runs once, so the caller isn't left waiting.
test('if a dialog disappears, the callback runs and the next rewards can be shown', async () => {
  const lose: [string, () => void][] = [
    ['new scene', newScene],
    ['destroyed node', () => sGNode.destoryNode(bench.get('reward_get_goods_pop'))],
  ];
  for (const [how, loseDialog] of lose) {
    const finished = vi.fn();
    rewards.openRewardResult(give('pullCardPoint/5;questToken/5'), finished);
    await bench.run(0.5);
    loseDialog();
    // No button was tapped, so the loss has to be noticed during these two frames.
    bench.frames(2);
    expect(finished, how).toHaveBeenCalledTimes(1);
    // Would be refused as a second list if the lost one were still current. The x7 below can't
    // come from the earlier rewards, which had a count of 5.
    rewards.openRewardResult(give('questToken/7'));
    await bench.run(0.5);
    expect(bench.texts('reward_get_goods_pop'), how).toContain('x7');
    await bench.tap('button_determine');
  }
});

// The test never runs a frame, so both callbacks must come from within `openRewardResult` itself.
test('a list without visible rewards calls the callback immediately', () => {
  const finished = vi.fn();
  // @ts-expect-error: the player hasn't received these rewards, so the compiler refuses the list.
  rewards.openRewardResult(new RewardList(), finished);
  // An empty text gives an empty list of the accepted type. The reward added to it has no dialog
  // in `rewardKinds`, so there is nothing to show although the list isn't empty.
  const list = give('');
  list.add(eRewardType.buildingUpgradePointOverTime, 900);
  rewards.openRewardResult(list, finished);
  expect(finished).toHaveBeenCalledTimes(2);
  // This type has no amount text, so the count of 1 is dropped.
  expect(rewards.getCount(eRewardType.homeMan, 1)).toBe('');
  expect(rewards.getQualityColor(5)).toBe(0xff8b24);
  // The colours go from quality 0 to 7. Quality 8 is outside the table and gets the colour of 0.
  expect(rewards.getQualityColor(8)).toBe(0);
});

test("a video gives twice the reward in addition, and doesn't change the caller's reward", async () => {
  // Reports success at once, as if the video had been watched to the end.
  vi.spyOn(sGViewModel.getModule(VMEncourage), 'encourage').mockImplementation((_entry, _way, success) => {
    success?.();
  });
  const currency = sGGame.localModel.getModule(LocalCurrency);
  const { pullCardPoint } = sCurrencyConfig.config;
  const before = currency.get(pullCardPoint);
  const reward = RewardList.createFromString('pullCardPoint/100').getReward(0)!;
  rewards.openRewardCurrency(reward, 'moreQuestTokenReward');
  await bench.run(1);
  // While the offer is open, the button for the video takes the place of the close button. After
  // the video they swap.
  expect(bench.find('button_close')).toBeNull();
  await bench.tap('button_ad');
  // The first 100 were just shown, not given, so the balance grows by the 200 from the video. The
  // dialog then shows the sum, 100 + 200 = 300.
  expect(currency.get(pullCardPoint)).toBe(before + 200);
  await bench.run(0.5);
  expect(bench.texts('reward_get_goods_pop')).toContain('x300');
  expect(bench.find('button_ad')).toBeNull();
  // The caller's object must keep its 100, because `takeAgain` multiplies a copy of the reward.
  expect(reward.count).toBe(100);
  await bench.tap('button_close');
  expect(bench.find('reward_get_goods_pop')).toBeNull();
});

test('a video gives action points, twice a day', async () => {
  const currency = sGGame.localModel.getModule(LocalCurrency);
  const { actionPoint } = sCurrencyConfig.config;
  const before = currency.get(actionPoint);
  // The text is the number left before the tap. Two videos together add 60 action points, 30 for
  // each.
  for (const left of ['2/2', '1/2']) {
    sGUI.openDialogUI('prefabs/ui/tl_add_tips_bottom');
    await bench.run(0.5);
    expect(bench.texts('tl_add_tips_bottom')).toContain(left);
    await bench.tap('tl_add_tips_bottom/button_determine');
    await bench.run(0.5);
    await bench.tap('reward_get_goods_pop/button_determine');
  }
  expect(currency.get(actionPoint)).toBe(before + 60);
  // With no video left the button is grey, and says why below the dialog.
  offerActionPoints('tip.actionIsNotEnough');
  await bench.run(0.5);
  expect(bench.get('tl_add_tips_bottom/button_determine/background').getComponent(Sprite)!.grey).toBe(true);
  // Height of a node's upper edge on the screen. The y axis points up, so a message whose top is
  // less than the panel's foot lies completely below the panel.
  const top = (name: string) => bench.get(name).localToScreen({ x: 0, y: bench.get(name).height / 2 }).y;
  const panel = bench.get('tl_add_tips_bottom/root');
  const foot = panel.localToScreen({ x: 0, y: -panel.height / 2 }).y;
  expect([bench.texts('message_tip_ui'), top('message_tip_ui/root') < foot]).toEqual([
    ['tip.actionIsNotEnough'],
    true,
  ]);
  // Gives the first message time to go, so that the length of 1 below counts the message of the
  // new tap.
  await bench.run(3);
  await bench.tap('tl_add_tips_bottom/button_determine');
  await bench.run(0.5);
  expect([bench.texts('message_tip_ui').length, top('message_tip_ui/root') < foot]).toEqual([1, true]);
  sGUI.closeAllDialogUI();

  // At the highest VIP level, no text recommends a higher one.
  const nothingLeft = async () => {
    sGUI.openDialogUI('prefabs/ui/tl_add_tips_bottom');
    await bench.run(0.5);
    const hasHint = bench.texts('tl_add_tips_bottom').includes('ui.labelTlTips4');
    await bench.tap('tl_add_tips_bottom/button_determine');
    await bench.run(0.2);
    // The last text on the screen is the message that the tap has just opened.
    return [hasHint, bench.texts().at(-1)];
  };
  expect(await nothingLeft()).toEqual([true, 'action.notTimesToBuy']);
  // No next entry means the highest VIP level. The hint then disappears and the message changes
  // too.
  const next = vi.spyOn(sGGame.localModel.getModule(VIPOwner), 'getNextEntry').mockReturnValue(undefined);
  expect(await nothingLeft()).toEqual([false, 'action.noTimesLeft']);
  next.mockRestore();
});

// The gift has separate hours around noon and in the evening. The first one is left uncollected
// and must disappear at 13:00, and the second is collected at 18:00 and must not open again a
// minute later.
test('a daily gift opens automatically, can be collected once, and closes after its hours', async () => {
  // Removes the dependence on the player's stage progress.
  vi.spyOn(sGGame.localModel.getModule(StageOwner), 'isSystemIsOpened').mockReturnValue(true);
  const gifts = sGViewModel.getModule(VMBenefit);
  const lookAt = async (hours: number, minutes: number, seconds = 0) => {
    // The hours are local time, and every call uses the same day, so the gift can't come back
    // through a change of day.
    sGTime.resetStartTime(new Date(2026, 2, 2, hours, minutes, seconds).getTime());
    gifts.tryCompleteBenefit();
    await bench.run(0.5);
    return !!bench.find('benefit');
  };
  // Two seconds before opening. The half second that runs afterwards ends at 10:59:58.5, still too
  // early.
  expect(await lookAt(10, 59, 58)).toBe(false);
  expect(await lookAt(11, 0)).toBe(true);
  expect(await lookAt(13, 0)).toBe(false);
  expect(gifts.isBenefitShowing).toBe(false);

  expect(await lookAt(18, 0)).toBe(true);
  await bench.tap('button_commit');
  await bench.run(0.5);
  expect(bench.texts('reward_get_goods_pop')).toContain('x30');
  // The gift still counts as showing while its reward dialog is open.
  expect(gifts.isBenefitShowing).toBe(true);
  await bench.tap('button_determine');
  expect(await lookAt(18, 1)).toBe(false);
});

// Four runs: a single card and ten cards, each with pictures that arrive late and with pictures
// that never arrive.
test('a card turns when its pictures are loaded, or after some seconds without them', async () => {
  // Reads the state from the dialog for one card, or from the one for ten cards if the first isn't
  // there. A value of false doesn't fall through to the second.
  const isTurned = () =>
    bench.find('reward_card_get_animation_bottom')?.getComponent(RewardUI)?.isTurned ??
    bench.get('get10_goods_pop').getComponent(RewardCard10UI)!.isTurned;
  const host: Host = bench.host;
  const card = new Reward(eRewardType.card, 31, 1);
  for (const open of [
    () => rewards.openPullCardRewardPage(card),
    () => rewards.openRewardResult(tenCards()),
  ]) {
    for (const isLoaded of [true, false]) {
      newScene();
      const arrivals: (() => void)[] = [];
      // The promises stay pending until the test calls the collected functions. If `isLoaded` is
      // false nobody calls them, and the card must turn by its own time limit, between 2.9 and 9.9
      // seconds after opening.
      host.loadSheet = () => new Promise((done) => arrivals.push(done));
      open();
      await bench.run(2.9);
      expect(isTurned()).toBe(false);
      host.loadSheet = undefined;
      if (isLoaded) for (const arrive of arrivals) arrive();
      await bench.run(7);
      expect(isTurned()).toBe(true);
    }
  }
});
