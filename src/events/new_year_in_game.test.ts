/*
 * Plays the event through the real dialogs with taps and waits: one battle in full length, three
 * with tries from videos and one after a change of day, then the exchange of the signs. Results
 * are read from the dialogs as well as from the models. The steps build on each other, since each
 * battle spends the try that was gained before it and the exchange needs all five victories. At
 * the end the clock jumps past the festival.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../tests/support/bench';
import { leaveCheckIn, takeRewards } from '../../tests/support/dialogs';
import { daysOf } from '../../tests/support/festivals';
import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { sCurrencyConfig } from '../data/currency_config';
import { sNianConstConfig } from '../data/nian_activity_config';
import { LocalCurrency } from '../economy/local_currency';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGTime } from '../framework/g_time';
import { sGViewModel } from '../framework/g_view_model';
import { LocalHomeManPackage } from '../home/local_home_man_package';
import { LocalQuestStat } from '../quests/local_quest_stat';
import { LocalNian } from './local_nian';

const { localModel } = sGGame;

test('the player fights the beast five times and gets the guardian, and then the event ends', async () => {
  const { firstDay, ends } = daysOf(sNianConstConfig.config);
  const game = await openNewGame({ date: firstDay });
  const battle = localModel.getModule(LocalBattle);
  const currencies = localModel.getModule(LocalCurrency);
  const { pullCardPoint, buildingUpgradePoint } = sCurrencyConfig.config;
  const diamonds = () => currencies.get(pullCardPoint);
  const techPoints = () => currencies.get(buildingUpgradePoint);
  // The event opens at stage 10, and the card is the one that goes into the team later.
  localModel.getModule(LocalStage).currentPassStageID = 10;
  localModel.getModule(LocalCardPackage).addCard(1);
  await leaveCheckIn(game);
  await game.run(1.5);
  await game.tap('button_arrow');
  await game.run(1);
  await game.tap('button_happy_new_year');
  await game.waitFor('happy_new_year_bottom');
  await game.run(0.5);

  const openReady = async () => {
    await game.tap('button_challenge');
    await game.waitFor('nian_ready_ui');
    await game.run(0.5);
  };
  await openReady();
  // A new game starts with one try.
  expect(game.texts('nian_ready_ui/times')).toContain('1');
  await game.tap('nian_ready_ui/button_battle');
  await game.waitFor('nian_team_change');
  await game.run(0.5);
  // The battle doesn't start without a team.
  await game.tap('nian_team_change/button_battle');
  expect(game.find('nian_team_change')).not.toBeNull();
  await game.tap('nian_team_change/card_icon');
  await game.tap('nian_team_change/button_battle');

  await game.until(() => battle.inBattle && battle.battlePassTime > 0);
  // Taken while the battle is already running, so the differences below start from here.
  const [diamondsBefore, pointsBefore] = [diamonds(), techPoints()];
  // Steps of 1/30 second need half as many frames as the 1/60 set after the battle, about 1,830
  // instead of 3,660 for 61 seconds.
  game.frameTime = 1 / 30;
  let shown: string[] = [];
  // Runs again and again during the wait and keeps the latest texts of the title, so the last
  // damage on display can still be compared after the battle.
  const isOver = () => {
    if (game.find('title_plate')) shown = game.texts('title_plate');
    return game.find('nian_settlement_win');
  };
  await game.until(isOver, 'the beast leaves', 75);
  game.frameTime = 1 / 60;
  // Nobody ends this battle by hand. It runs to its own end shortly after a minute.
  expect(battle.battlePassTime).toBeGreaterThan(60);
  expect(battle.battlePassTime).toBeLessThan(62);
  await game.run(2);
  // This is the first battle of the game, so the quest counter holds exactly its damage. The title
  // and the result dialog must show the same number.
  const damage = localModel.getModule(LocalQuestStat).getValue('statNianDamage').toNumber();
  expect(damage).toBeGreaterThan(0);
  expect(shown).toContain(sGNumber.toHuman(damage));
  expect(game.texts('nian_settlement_win/damage')).toContain(sGNumber.toHuman(damage));
  // The victory pays 100 diamonds at once. The video below pays the same amount again, which makes
  // 200.
  expect(diamonds()).toBe(diamondsBefore + 100);
  const production = techPoints() - pointsBefore;
  // A lower bound of 12,000 points, not an exact amount.
  expect(production).toBeGreaterThanOrEqual(1200 * 10);
  await game.tap('nian_settlement_win/button_get_double');
  // The player's first video raises his VIP level.
  await game.waitFor('vip_upgrade_tips_pop');
  await game.run(1);
  await game.tap('vip_upgrade_tips_pop/button_determine');
  expect(diamonds()).toBe(diamondsBefore + 200);
  await game.run(0.5);
  await game.tap('nian_settlement_win/button_determine2');
  await game.waitFor('happy_new_year_bottom');
  await game.run(1);

  // Needs the open dialog before the battle and doesn't play the full minute:
  // `setBattleResult(false)` ends the battle early and still leads to the victory dialog. No team
  // is chosen here, because the one from the first battle is kept. The last wait brings back the
  // event's dialog, from which `openReady` can start again.
  const fight = async () => {
    await game.tap('nian_ready_ui/button_battle');
    await game.until(() => battle.inBattle && battle.battlePassTime > 0);
    sGViewModel.getModule(VMBattle).battleManager!.setBattleResult(false);
    await game.waitFor('nian_settlement_win');
    await game.run(2);
    await game.tap('nian_settlement_win/button_determine');
    await game.waitFor('happy_new_year_bottom');
    await game.run(1);
  };
  // Each round gains one try with a video and spends it at once. Three rounds use up the videos of
  // the day and raise the signs from 1 to 4.
  for (let video = 1; video <= 3; video++) {
    await openReady();
    await game.tap('nian_ready_ui/button_add');
    await game.waitFor('nian_tl_add_tips_bottom');
    await game.run(0.5);
    await game.tap('nian_tl_add_tips_bottom/button_determine');
    await game.run(0.5);
    await fight();
  }
  await openReady();
  // Without a video left, the button for more tries is hidden.
  expect(game.find('nian_ready_ui/button_add')).toBeNull();
  await game.tap('nian_ready_ui/button_battle');
  await game.run(0.5);
  expect(game.texts()).toContain('今日次数已用完');
  // The new day gives a try while the dialog before the battle is still open, so `fight` can
  // follow without `openReady`.
  localModel.forEachModule('dailyClear');
  await fight();
  expect(localModel.getModule(LocalNian).getFuCount()).toBe(5);

  await game.tap('toggle_fu');
  await game.run(0.5);
  await game.tap('button_merge');
  await takeRewards(game);
  expect(localModel.getModule(LocalHomeManPackage).getHomeManDic()[104].active).toBe(true);
  expect(game.find('button_merge')).toBeNull();
  expect(game.texts('happy_new_year_fu')).toContain('五福临门！玉兔守岁已经来到家园');

  // The event ends while its dialog is open.
  sGTime.resetStartTime(ends + 1000);
  // The challenge button is on the page of the beast, so the test first leaves the page of the
  // signs. The button can still be tapped, but brings only the notice that the beast has gone
  // home.
  await game.tap('toggle_nian');
  await game.run(0.5);
  await game.tap('button_challenge');
  await game.run(0.5);
  expect(game.find('nian_ready_ui')).toBeNull();
  expect(game.texts()).toContain('年兽已经回山，明年再来吧！');
}, 120_000);
