/*
 * Plays through the shop, the turntable, the check-in and the VIP levels in a running game, by
 * taps and waits, and compares the texts on screen with the models. The tests form one story and
 * depend on their order: diamonds, level, used turns and even open dialogs carry over from one to
 * the next. `game` and `models` belong together, so both are replaced when the game is opened
 * again.
 */
import { beforeAll, expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { takeRewards } from '../../tests/support/dialogs';

let game: Bench;
/** The models of the current game. Each opened game has its own. */
let models: Awaited<ReturnType<typeof findModels>>;

/**
 * The imports run at each call, after a game has been opened. Static imports would load these
 * modules before `beforeAll` has run.
 */
async function findModels() {
  const { sGGame } = await import('../framework/g_game');
  const { LocalStage } = await import('../campaign/local_stage');
  const { LocalCurrency } = await import('../economy/local_currency');
  const { LocalAction } = await import('../economy/local_action');
  const { sCurrencyConfig } = await import('../data/currency_config');
  const { LocalCardPackage } = await import('../cards/local_card_package');
  const { LocalVIP } = await import('./local_vip');
  const { LocalStore } = await import('./local_store');
  // `bind` keeps the method attached to its model, since it is called below as a plain function.
  const find = sGGame.localModel.getModule.bind(sGGame.localModel);
  const diamonds = sCurrencyConfig.config.pullCardPoint;
  return {
    stages: find(LocalStage),
    vip: find(LocalVIP),
    store: find(LocalStore),
    action: find(LocalAction),
    cards: find(LocalCardPackage),
    getDiamonds: () => find(LocalCurrency).get(diamonds),
    setDiamonds: (value: number) => find(LocalCurrency).set(diamonds, value),
  };
}

// Opening a game can take longer than the usual limit for a hook, so this one has a minute.
beforeAll(async () => {
  game = await openNewGame();
  models = await findModels();
}, 60000);

test('after stage 10 the check-in opens once without a tap, and a video doubles its reward', async () => {
  // Before stage 10 is passed, none of these entrances is on the screen.
  expect(['button_shop', 'button_first_ad_reward', 'button_arrow'].map((name) => game.find(name))).toEqual([
    null,
    null,
    null,
  ]);
  models.stages.currentPassStageID = 10;
  await game.waitFor('sign_bottom2');
  expect(game.texts('sign_bottom2')).toEqual(
    expect.arrayContaining(['今日未完成签到', '第1日签到奖励', '钻石x200', '签    到', '第二天签到就送']),
  );
  await game.run(0.5);
  // A later day can be looked at, but its reward cannot be collected. Day 1 has to be chosen again
  // before the button is used.
  await game.tap('day6');
  expect([game.texts('chosen'), game.canTouch('button_sign')]).toEqual([
    ['第6日签到奖励', '钻石x500'],
    false,
  ]);
  await game.tap('day1');
  await game.tap('button_sign_ad');
  await takeRewards(game);
  // The 200 diamonds of day 1 are doubled to 400. The video also gave enough experience for level
  // 1.
  expect([models.getDiamonds(), models.vip.getCurrentLevel(), game.find('sign_bottom2')]).toEqual([
    400,
    1,
    null,
  ]);
  // The announcement of the next special day must not follow by itself here. It is expected only
  // after the restart in a later test.
  await game.run(1);
  expect(game.find('sign_ad_reward')).toBeNull();
});

test('four videos give 650 diamonds, fragments cost their price, and the first refresh is free', async () => {
  // Starting from 0 makes the balance equal to the sum of the four offers: 300 + 200 + 100 + 50 =
  // 650.
  models.setDiamonds(0);
  // The buttons are updated when the page is opened again.
  await game.tap('main/toggle3');
  await game.tap('main/toggle1');
  expect(game.find('button_shop/reddot')).not.toBeNull();
  await game.tap('button_shop');
  await game.run(0.5);
  // Opening the shop is enough to remove the red dot; nothing has to be bought.
  expect(game.find('button_shop/reddot')).toBeNull();
  for (const offered of [300, 200, 100, 50]) {
    expect(game.texts('strip201')).toEqual([`x${offered}`, '立即获得']);
    await game.tap('button_buy_ad');
    await takeRewards(game);
  }
  expect([models.getDiamonds(), game.canTouch('button_buy_ad'), game.texts('strip201')]).toEqual([
    650,
    false,
    expect.arrayContaining(['今日已售罄']),
  ]);

  const { store, cards } = models;
  // The reward string has its parts between slashes. The first is skipped, the second is the card
  // and the third the number of fragments.
  const [, card, count] = store.getPlacement(303)!.rewardString.split('/').map(Number);
  // Takes the number out before the purchase, so that the later comparison has the old value even
  // if the record is changed in place.
  const { fragment } = cards.getCard(card)!.record;
  // The price is read from the screen. Another text of the same form, `x10`, is passed over, and
  // `slice(1)` drops the x, so `x80` would give 80.
  const price = Number(
    game
      .texts('strip_root303')
      .find((text) => /^x\d+$/.test(text) && text !== 'x10')!
      .slice(1),
  );
  await game.tap('strip_root303/button_buy');
  await takeRewards(game);
  expect([models.getDiamonds(), cards.getCard(card)!.record.fragment]).toEqual([
    650 - price,
    fragment + count,
  ]);
  expect(game.texts('strip_root303')).toContain('已售罄');

  // The video icon is on the button only while a refresh has to be paid with a video, so its
  // absence means that the refresh is free.
  const hasVideo = () => !!game.find('button_refresh/video');
  expect(hasVideo()).toBe(false);
  await game.tap('button_refresh');
  // Both effects of the refresh are checked: the next one costs a video, and the shelf that was
  // sold out has goods again.
  expect([hasVideo(), game.texts('strip_root303').includes('已售罄')]).toEqual([true, false]);
  // A quick second tap must not start the video, which is now the price of a refresh.
  await game.tap('button_refresh');
  // Leaves time for a video started by mistake to have its effect. The count of 1 then shows that
  // only the first tap refreshed the shop.
  await game.run(1);
  expect(models.store.getTodayMaunalTimes()).toBe(1);
  await game.tap('shop_bottom/close');
});

test('the turntable gives a prize for each turn of the day', async () => {
  const { sGViewModel } = await import('../framework/g_view_model');
  const dialog = sGViewModel.getModule((await import('./vm_slot_machine')).VMSlotMachine);
  expect(dialog.canShow()).toBe(true);
  dialog.openSlotMachine();
  await game.waitFor('slot_machine');
  await game.run(0.5);
  // Before the first turn the hint is visible and the panel for the prize is not.
  expect([game.find('center_root'), game.find('get_root')]).toEqual([expect.anything(), null]);
  await game.tap('button_start');
  // The result opens only after the light has landed, hence the longer wait.
  await game.waitFor('button_determine', 5);
  // The hint has given way to the won prize, whose count is drawn at random and is therefore
  // checked only by its form.
  expect([game.find('center_root'), game.texts('get_root')]).toEqual([
    null,
    ['恭喜抽中', expect.stringMatching(/^x\d+$/)],
  ]);
  await takeRewards(game);
  await game.tap('slot_machine/close');
  await game.run(0.3);

  await game.tap('button_arrow');
  await game.run(0.6);
  await game.tap('button_vip');
  await game.run(0.5);
  // Two turns are left after the one in the other dialog, so both dialogs share the same count.
  expect(game.texts('vip_bottom')).toEqual(expect.arrayContaining(['2', '开始抽奖', '竞技场加赛次数']));
  // If the player closes the dialog while the wheel turns, he keeps the turn.
  await game.tap('button_start');
  // After one second the wheel is still turning when the dialog is closed. The five seconds that
  // follow are as long as the wait allowed for a whole turn, so a prize given in the background
  // would cost a turn by then.
  await game.run(1);
  await game.tap('vip_bottom/close');
  await game.run(5);
  await game.tap('button_vip');
  await game.run(0.5);
  // Two full turns are still possible, which proves that the interrupted one was not counted.
  for (const left of ['1', '0']) {
    await game.tap('button_start');
    await game.run(2);
    // During the turn no prize is marked, neither the new one nor the one from the turn before.
    expect(game.find('turntable_bottom/won')).toBeNull();
    await game.waitFor('button_determine', 5);
    expect(game.find('turntable_bottom/won')).not.toBeNull();
    await takeRewards(game);
    expect(game.texts('turntable_bottom/label_times')).toEqual([left]);
  }
  expect([game.canTouch('button_start'), game.texts('button_start')]).toEqual([false, ['明天再来']]);
  await game.tap('vip_bottom/close');
  await game.run(0.5);
});

test('the first video gives a card, and the VIP level is the same after a restart', async () => {
  await game.tap('button_first_ad_reward');
  await game.run(0.5);
  await game.tap('button_ad');
  await takeRewards(game);
  // The reward includes card 39, and the button disappears because the reward can be taken only
  // once.
  expect([models.cards.getCard(39)!.getLevel(), game.find('button_first_ad_reward')]).toEqual([1, null]);
  models.vip.addExp(50);
  await takeRewards(game);
  // The higher maximum of action points comes from the bonuses that `LocalVIP` applies when the
  // level changes. The next line checks that the display follows.
  expect([models.vip.getCurrentLevel(), models.action.getActionPointMax()]).toEqual([2, 70]);
  expect(game.texts('currency_action')[0]).toMatch(/\/70$/);
  await game.run(1.2);

  // The old models belong to the closed game, so they are looked up again before anything is
  // compared.
  game = await game.reopen();
  await game.waitFor('button_shop');
  models = await findModels();
  // Today's reward was taken, so the next one is announced.
  await game.waitFor('sign_ad_reward');
  expect(game.texts('sign_ad_reward')).toContain('第二天签到就送');
  // The level comes from the saved record, and the maximum of 70 shows that `start` applied the
  // bonuses again.
  expect([models.vip.getCurrentLevel(), models.action.getActionPointMax()]).toEqual([2, 70]);
  // Loading a level is not a rise in level, so the celebration must not appear. The reward for the
  // first video also stays taken.
  expect(['vip_upgrade_tips_pop', 'button_first_ad_reward'].map((name) => game.find(name))).toEqual([
    null,
    null,
  ]);
});

/**
 * Moves the game's clock to the coming midnight and then runs it for a little over a second, so
 * that the open dialogs can notice the new day.
 */
async function passMidnight(): Promise<void> {
  const { sGTime } = await import('../framework/g_time');
  sGTime.resetStartTime(sGTime.tomorrowMidnight().getTime());
  await game.run(1.2);
}

test('at midnight the open shop gets new goods, and its first refresh is free again', async () => {
  await game.run(0.5);
  await game.tap('sign_ad_reward/close');
  await game.run(0.5);
  await game.tap('button_shop');
  // The free refresh was used earlier on the same day, and this is still known after the restart.
  await game.waitFor('button_refresh/video');
  expect(game.texts('strip201')).toContain('今日已售罄');
  await passMidnight();
  // The offers start again at 300 diamonds, and the refresh has no video icon, although the shop
  // was never closed.
  expect([game.texts('strip201'), game.find('button_refresh/video')]).toEqual([['x300', '立即获得'], null]);
  await game.tap('shop_bottom/close');
});

test('at midnight the open check-in shows the next day, and the first double collection is free again', async () => {
  const { sGGame } = await import('../framework/g_game');
  const { LocalCheckinBeginner } = await import('./local_checkin_beginner');
  // Day 2 is collected directly through the model, so that the dialog opens later with this day
  // already finished.
  sGGame.localModel.getModule(LocalCheckinBeginner).checkIn(false);
  await game.waitFor('review/later');
  await game.run(0.5);
  await game.tap('review/later');
  await game.run(0.5);
  await game.tap('button_arrow');
  await game.run(0.6);
  await game.tap('function_root/panel/button_sign');
  await game.run(0.5);
  // Tells whether the button for collecting is visible and whether day 3 is shown as today. Both
  // have to change from false to true at midnight while the dialog stays open.
  const seen = () => [!!game.find('sign_bottom2/button_sign'), !!game.find('day3/today_bottom')];
  expect(game.texts('sign_bottom2')).toEqual(expect.arrayContaining(['今日已完成签到', '第2日签到奖励']));
  expect(seen()).toEqual([false, false]);
  await passMidnight();
  expect(game.texts('sign_bottom2')).toEqual(expect.arrayContaining(['今日未完成签到', '第3日签到奖励']));
  expect([...seen(), game.canTouch('sign_bottom2/button_sign')]).toEqual([true, true, true]);
  await game.tap('sign_bottom2/close');

  const { sGViewModel } = await import('../framework/g_view_model');
  const { VMCheckIn } = await import('./vm_check_in');
  sGViewModel.getModule(VMCheckIn).nextCheckInBeginnerAd();
  await game.waitFor('sign_ad_reward');
  await game.run(0.5);
  await game.tap('sign_ad_reward/button_goto');
  await game.waitFor('sign_bottom2');
  // The button leads to the check-in and closes the announcement, so the two dialogs do not lie on
  // top of each other.
  expect(game.find('sign_ad_reward')).toBeNull();
  await game.run(0.5);
  await game.tap('sign_bottom2/close');

  const { LocalEncourage } = await import('../platform/local_encourage');
  // Uses up the free double collection of the day, so its button shows the video icon until
  // midnight resets the count.
  sGGame.localModel.getModule(LocalEncourage).addEncourageTimes('doubleCollect');
  await game.tap('button_doubleCollect');
  await game.waitFor('double_collect/button_ad/video');
  await passMidnight();
  expect(game.find('double_collect/button_ad/video')).toBeNull();
});

test('at the highest VIP level the experience for it is complete', async () => {
  // The dialog was left open by the test before this one.
  await game.tap('double_collect/close');
  // More than all the levels still need, so one call climbs to the highest. `LocalVIP` then stores
  // 0 experience, and the dialog has to show the full 10000 of the last level instead of that 0.
  models.vip.addExp(20000);
  await takeRewards(game);
  await game.tap('button_vip');
  await game.run(0.5);
  expect(game.texts('vip_bottom')).toEqual(expect.arrayContaining(['升到VIP5所需经验', '10000/10000']));
  await game.tap('vip_bottom/close');
});
