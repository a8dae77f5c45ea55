/*
 * Plays real battles in one game that all tests share, by setting stages, currencies and hit
 * points directly, tapping buttons by path and then comparing dialogs, balances and battle state.
 * The game and its save data carry over from test to test, so the order matters: a test may begin
 * on the screen, or with the unlocks, that an earlier one left behind. Most tests therefore end on
 * the main screen and set the currencies they depend on. The last two also replace the host's
 * picture loading, to delay a battle or make its pictures fail.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Bench, openNewGame } from '../../tests/support/bench';
import { takeRewards } from '../../tests/support/dialogs';
import { enumFubenType } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { sAudioConfig } from '../data/audio_config';
import { sCurrencyConfig } from '../data/currency_config';
import { LocalCurrency } from '../economy/local_currency';
import { node, use } from '../engine/build';
import { label, progress } from '../engine/components';
import { AbsentError } from '../engine/retry';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { eEncourageType } from '../platform/encourage_type';
import { enumPlatformType, sThirdPlatformUtil } from '../platform/third_platform_util';
import { VMAd } from '../platform/vm_ad';
import { VMEncourage } from '../platform/vm_encourage';
import { BattleBuildingHealthUI } from '../spare/battle_building_health_ui';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { BattleSoldierIconUI } from './bar/battle_soldier_icon_ui';
import { LocalBattle } from './local_battle';
import { VMBattle } from './vm_battle';

const { cardUpgradePoint, pullCardPoint, actionPoint } = sCurrencyConfig.config;
let game: Bench;
let stages: LocalStage;
let currencies: LocalCurrency;
let battle: LocalBattle;
let battles: VMBattle;

// One game serves every test, so the modules fetched here stay valid throughout. Opening it can
// take long, hence the limit of 60 seconds for this hook.
beforeAll(async () => {
  game = await openNewGame();
  const { localModel } = sGGame;
  stages = localModel.getModule(LocalStage);
  currencies = localModel.getModule(LocalCurrency);
  battle = localModel.getModule(LocalBattle);
  battles = sGViewModel.getModule(VMBattle);
}, 60000);

/**
 * Balances in a fixed order: card points, diamonds, action points. Each call reads them afresh, so
 * a result kept from earlier can serve as the "before" value.
 */
const amounts = () => [cardUpgradePoint, pullCardPoint, actionPoint].map((each) => currencies.get(each));

/** Enters a stage, with all stages before it passed. */
async function fight(stage: number) {
  // Passing only the stages before this one makes the coming victory a first clear, even if an
  // earlier test went further.
  stages.currentPassStageID = stage - 1;
  stages.currentBattleStageID = stage;
  battles.enterBattleStage();
  // `inBattle` is already true while pictures load. Only a running clock shows that the battle has
  // really begun.
  await game.until(() => battle.inBattle && battle.battlePassTime > 0);
}

/**
 * Must be called again after a retry, because the new battle has another manager. A stored one
 * would still point to the lost battle.
 */
const field = () => battles.battleManager!;

test('the victory dialog shows the reward, and pays three times as much after a video', async () => {
  await fight(6);
  // Set after entering, so that the 25 expected below shows the price of the victory alone: 30 -
  // 5.
  currencies.set(actionPoint, 30);
  const [cardPoints, diamonds] = amounts();
  field().enemyBuildingBase.unitHealth.hp = 0;
  await game.waitFor('settlement_win/button_get_double');
  // The plain reward is already paid when the dialog opens, before any button is tapped.
  expect(amounts()).toEqual([cardPoints + 50, diamonds + 20, 25]);
  expect(game.texts('settlement_win/cards')).toEqual(expect.arrayContaining(['x50', 'x20', '首次通关']));
  await game.tap('settlement_win/button_get_double');
  // The video adds only the difference: 50 + 100 = 150 card points and 20 + 40 = 60 diamonds.
  expect(amounts()).toEqual([cardPoints + 150, diamonds + 60, 25]);
  expect(game.texts('settlement_win/cards')).toEqual(expect.arrayContaining(['x150', 'x60']));
  expect(game.find('settlement_win/button_get_double')).toBeNull();
  // A double tap on the video button also hits the button that appears there. It must not close the dialog, because the
  // player still wants to see the reward.
  await game.tap('settlement_win/button_determine');
  await game.run(0.5);
  await game.tap('settlement_win/button_determine');
  await game.waitFor('main');
});

test('a battle can be recorded where the platform has a recorder', async () => {
  const has = vi.spyOn(sThirdPlatformUtil, 'hasGameRecorder').mockReturnValue(true);
  const platform = vi.spyOn(sThirdPlatformUtil, 'platform', 'get').mockReturnValue(enumPlatformType.tt);
  // Stubbed too, so the tap reaches no recorder of the platform and only the argument is checked.
  const start = vi.spyOn(sThirdPlatformUtil, 'startGameRecord').mockReturnValue();
  await fight(5);
  await game.tap('game_recorder/start');
  expect(start).toHaveBeenCalledWith(30);
  // These spies sit on a shared object and would otherwise still fake the platform in the
  // following tests.
  for (const spy of [has, platform, start]) spy.mockRestore();
  battles.exitBattleStage();
  await game.waitFor('main');
});

test("the base's hit points can also be shown in a bar at the edge of the screen", async () => {
  await fight(5);
  const bar = progress('bar', { totalLength: 100 });
  const hpLabel = label('hp', '');
  // Set before the bar exists, so the bar has to read the current value and can't rely on seeing a
  // change.
  field().playerBuildingBase.unitHealth.hp = 50;
  sGUI.addNoticeUI(
    node('health', {}, use(BattleBuildingHealthUI, { progressBar: bar, hpLabel }), bar, hpLabel),
  );
  await game.run(0.1);
  const { maxHP } = field().playerBuildingBase;
  expect([hpLabel.text, bar.progress]).toEqual([`50/${maxHP}`, 50 / maxHP]);
  battles.exitBattleStage();
  await game.waitFor('main');
});

test('opening the settings pauses the battle', async () => {
  await fight(5);
  await game.tap('battle_ui/button_set_up');
  await game.waitFor('set_up2');
  // Called without an argument, this reads the state and doesn't pause anything: after the dialog
  // closes, the same call returns false.
  expect(battle.pauseBattle()).toBe(true);
  await game.tap('set_up2/close');
  expect(battle.pauseBattle()).toBe(false);
  battles.exitBattleStage();
  await game.waitFor('main');
});

test('battles run at double speed only while the home base collects double', async () => {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  await fight(8);
  // The plate shows a chapter and a number instead of the ID: stage 8 appears as 1-3.
  expect([game.texts('title_plate'), game.texts('clock')]).toEqual([
    ['当前关卡：', '1-3'],
    ['战斗时间：', '00:01'],
  ]);
  await game.tap('button_speedx2');
  await game.until(() => game.texts().includes('通关1-5后解锁'));
  // Unlocks double speed without winning the stage that the hint names. The next tap then opens
  // the dialog, because no time of double collecting is left.
  battle.activeDoubleSpeed();
  await game.tap('button_speedx2');
  await game.waitFor('double_collect');
  expect(battle.pauseBattle()).toBe(true);
  await game.tap('double_collect/close');
  // Closing the dialog without the video resumes the battle at normal speed.
  expect([battle.pauseBattle(), battle.battleTimeScale]).toEqual([false, 1]);
  await game.tap('button_speedx2');
  await game.tap('double_collect/button_ad');
  await game.waitFor('button_speedx1');
  // "Double" speed is really 1.6 battle seconds per real second.
  expect([battle.pauseBattle(), battle.battleTimeScale]).toEqual([false, 1.6]);
  // Faked only now, because `BattleSpeed` refuses a scale above 1 when no time remains. While the
  // battle is fast it checks the time about once a second, so a second must pass before the scale
  // falls back to 1.
  vi.spyOn(buildings, 'getDoubleCollectRemainTime').mockReturnValue(0);
  await game.run(1);
  expect([battle.battleTimeScale, !!game.find('button_speedx2')]).toEqual([1, true]);
  vi.restoreAllMocks();
  battles.exitBattleStage();
  await game.waitFor('main');
});

test('a video that ends after its dialog was closed still pays, and other pauses of the battle stay', async () => {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  // The video of the previous test has paid for double collecting. Without this the button might
  // switch the speed at once instead of opening the dialog.
  vi.spyOn(buildings, 'getDoubleCollectRemainTime').mockReturnValue(0);
  const pay = vi.spyOn(buildings, 'setDoubleCollectByAD');
  let end = (_code: number) => {};
  const video = vi.spyOn(sGViewModel.getModule(VMAd), 'showRewardedVideoAd');
  // This video doesn't end by itself. Its callback is kept, so that the test can end it after the
  // dialog is gone.
  video.mockImplementation((_unit, _comment, done) => {
    end = done;
  });
  vi.spyOn(sGViewModel.getModule(VMEncourage), 'preEncourage').mockReturnValue(
    eEncourageType.rewardedVideoAd,
  );
  await fight(8);
  battle.activeDoubleSpeed();
  await game.tap('button_speedx2');
  await game.run(0.5);
  await game.tap('double_collect/button_ad');
  await game.tap('double_collect/close');
  // The bonus dialog pauses the battle for its own reason. If the late end of the video simply
  // resumed the battle, `pauseBattle()` would be false below.
  battles.openBattleBuff();
  end(0);
  expect([battle.pauseBattle(), pay.mock.calls.length]).toEqual([true, 1]);
  vi.restoreAllMocks();
  battles.exitBattleStage();
  await game.waitFor('main');
});

test('the last waves start after the player has chosen a bonus, and beating them wins the battle', async () => {
  await fight(10);
  const resume = vi.spyOn(battle, 'resume');
  // In this stage a destroyed enemy base doesn't win yet. It brings the warning, then the choice
  // of a bonus, then the last waves.
  field().enemyBuildingBase.unitHealth.hp = 0;
  await game.waitFor('warning');
  // Taken at the warning and compared three seconds after the dialog has opened, so the clock has
  // to stand still during both.
  const time = battle.battlePassTime;
  await game.waitFor('battle_buff');
  await game.run(3);
  expect(battle.battlePassTime).toBe(time);
  // Forgets earlier calls, so that exactly the one resume caused by the choice is counted.
  resume.mockClear();
  await game.tap('buff2/button_use');
  expect([battle.pauseBattle(), resume.mock.calls.length]).toEqual([false, 1]);
  expect(battle.battleBuffArray.map(({ entry }) => entry.id)).toEqual([2]);

  await game.until(() => field().enemySoldierDic.size > 0);
  const seen = new Set<number>();
  // The condition also does the fighting: on each check it notes the kinds of enemies on the field
  // and kills them, until no wave is left and the battle finishes.
  await game.until(() => {
    for (const soldier of field().enemySoldierDic.values()) {
      seen.add(soldier.soldier.entry.id);
      soldier.unitHealth.hp = 0;
    }
    return battle.battleFinish;
  });
  expect([...seen]).toEqual(expect.arrayContaining([2001, 2003]));
  expect(battle.doubleSpeedEnabled).toBe(true);
});

test('after a sweep, one card can be turned for free and five for a video', async () => {
  battles.exitBattleStage();
  await game.waitFor('main');
  await game.run(1);
  stages.currentPassStageID = 11;
  stages.activeSweep();
  battles.openSweepUI();
  // Exactly the price of five sweeps: 5 × 5 = 25. They bring 5 × 50 = 250 card points and leave 0
  // action points.
  currencies.set(actionPoint, 25);
  const [cardPoints] = amounts();
  await game.tap('battle_sd_tips/button_sd_5');
  await game.run(0.5);
  await game.tap('encourage_message_box/confirm');
  await game.waitFor('settlement_win_sd');
  expect([amounts()[0], amounts()[2]]).toEqual([cardPoints + 250, 0]);
  // Read anew on each call, because turning cards changes the flags.
  const taken = () => stages.extendRewardArray.map(({ hasTaken }) => hasTaken);
  await game.tap('card3/button_flop');
  expect(taken()).toEqual([false, false, true, false, false, false]);
  await game.tap('settlement_win_sd/button_get_all');
  await game.until(() => taken().every(Boolean));
  await takeRewards(game);

  // One point short of the price. Nothing may be paid or swept, and the offer of action points
  // opens instead.
  currencies.set(actionPoint, 24);
  const before = amounts();
  await game.tap('battle_sd_tips/button_sd_5');
  await game.waitFor('tl_add_tips_bottom');
  expect([amounts(), game.find('settlement_win_sd')]).toEqual([before, null]);
});

test('without enough action points no battle starts, and the player is offered more', async () => {
  battles.exitBattleStage();
  await game.run(1);
  await game.waitFor('main');
  // A battle needs 5 action points, so 4 is the highest balance that must be refused.
  currencies.set(actionPoint, 4);
  const sounds = vi.spyOn(sGAudio, 'playEffect');
  sGUI.openDialogUI('prefabs/ui/battle_zd_tips');
  await game.tap('battle_zd_tips/button_battle_sd');
  await game.waitFor('tl_add_tips_bottom');
  await game.run(1);
  expect([battle.inBattle, currencies.get(actionPoint), !!game.find('battle_zd_tips')]).toEqual([
    false,
    4,
    true,
  ]);
  const { joinBattle } = sAudioConfig.config;
  // The sound belongs to a battle that really starts, so a refused tap must stay without it.
  expect(sounds).not.toHaveBeenCalledWith(joinBattle);
  currencies.set(actionPoint, 30);
  await game.tap('tl_add_tips_bottom/button_no_thanks');
  await game.run(0.5);
  await game.tap('battle_zd_tips/button_battle_sd');
  expect(sounds).toHaveBeenCalledWith(joinBattle);
  sounds.mockRestore();
  await game.until(() => battle.inBattle);
  battles.exitBattleStage();
  await game.waitFor('main');
});

test("a soldier's icon stays grey after the cooldown while the player can't pay for him", async () => {
  currencies.set(actionPoint, 30);
  await fight(12);
  const isGrey = () =>
    game.get('battle_soldier_icon1').getComponentInChildren(BattleSoldierIconUI)!.iconSprite.grey;
  expect(isGrey()).toBe(false);
  await game.tap('battle_soldier_icon1');
  // Takes all the gold, so that the cooldown is no longer the only reason for a grey icon.
  battle.addGold(-battle.gold);
  await game.until(() => battle.getSoldierCooldown(battle.getSoldierEquiped(0)!) === 0);
  await game.run(0.1);
  // Gold may have grown during the cooldown. The first value makes sure that it is still below the
  // soldier's price of 40, otherwise the grey icon would prove nothing.
  expect([battle.gold < 40, isGrey()]).toEqual([true, true]);
  battle.addGold(40);
  await game.run(0.1);
  expect(isGrey()).toBe(false);
  battles.exitBattleStage();
  await game.waitFor('main');
});

test('after a defeat the player can try again or open a page with upgrades', async () => {
  currencies.set(actionPoint, 30);
  await fight(12);
  const first = field();
  first.playerBuildingBase.unitHealth.hp = 0;
  await game.tap('settlement_fail/button_retry');
  // The clock of the lost battle is already above 0, so only a different manager proves that the
  // retry has started.
  await game.until(() => battle.battlePassTime > 0 && field() !== first);
  field().playerBuildingBase.unitHealth.hp = 0;
  await game.tap('settlement_fail/button_upgrade_card');
  await game.waitFor('card_bottom');
  // Two defeats and a retry have cost no action points, and the stage is still selected.
  expect([stages.getCurrentBattleStageID(), currencies.get(actionPoint)]).toEqual([12, 30]);
});

test('without enough action points, "try again" leaves the battle and offers action points', async () => {
  await fight(12);
  // Lowered only after entering, because the battle wouldn't start with 4.
  currencies.set(actionPoint, 4);
  field().playerBuildingBase.unitHealth.hp = 0;
  await game.tap('settlement_fail/button_retry');
  await game.waitFor('tl_add_tips_bottom');
  expect(battle.inBattle).toBe(false);
});

test('a battle waits for its land, bases and soldiers, and without a network it can be left without a result', async () => {
  currencies.set(actionPoint, 30);
  stages.currentPassStageID = 20;
  const before = amounts();
  // Each entry pairs a part of a sheet's name with a battle that needs such a sheet: the land, the
  // soldiers or a base.
  const ways: [missing: string, enter: () => void][] = [
    ['far', () => battles.enterBattleStage()],
    ['soldiers', () => battles.enterBattleStage()],
    ['base', () => battles.enterBattleFuben(enumFubenType.fuben1)],
  ];
  for (const [missing, enter] of ways) {
    // `loadSheet` reads this variable when it throws, so assigning another error later changes how
    // the next attempts fail.
    let error = new Error('no network');
    const loadSheet = async (sheet: string) => {
      if (!sheet.includes(missing)) return;
      await new Promise<void>((later) => game.host.setTimer(later, 3000));
      throw error;
    };
    Object.assign(game.host, { loadSheet });
    enter();
    await game.until(() => battle.inBattle);
    // The first attempt fails after 3 seconds, but the message has to wait until about 8 seconds
    // have passed without a picture.
    await game.run(7.5);
    expect(game.find('message_box_ui')).toBeNull();
    await game.waitFor('message_box_ui', 1);
    await game.tap('message_box_ui/confirm2');
    await game.until(() => !battle.inBattle && game.find('main'));
    // Leaving a battle that never began neither costs action points nor pays a reward.
    expect(amounts()).toEqual(before);

    enter();
    await game.waitFor('message_box_ui');
    expect([battle.battlePassTime, !!game.find('scene_loading')]).toEqual([0, true]);
    // A picture that doesn't exist is no network trouble. Waiting for it is pointless, so the
    // battle starts without it and the message closes by itself.
    error = new AbsentError('there is no such picture');
    await game.until(() => battle.battlePassTime > 0);
    expect([game.find('message_box_ui'), game.find('scene_loading')]).toEqual([null, null]);
    battles.exitBattle(false);
    await game.waitFor('main');
  }
});

test('as long as pictures of a battle arrive, there is no message about the network', async () => {
  // The land arrives at 6 seconds and starts the wait of about 8 seconds again, so the message is
  // due at about 14 and not at 8. The soldiers arrive at 20, which ends the wait.
  const seconds = { far: 6, soldiers: 20 };
  const loadSheet = async (sheet: string) => {
    const [, wait = 0] = Object.entries(seconds).find(([name]) => sheet.includes(name)) ?? [];
    await new Promise<void>((later) => game.host.setTimer(later, wait * 1000));
  };
  Object.assign(game.host, { loadSheet });
  battles.enterBattleStage();
  await game.until(() => battle.inBattle);
  await game.run(13.5);
  expect(game.find('message_box_ui')).toBeNull();
  await game.waitFor('message_box_ui', 1);
  await game.until(() => battle.battlePassTime > 0);
  expect(game.find('message_box_ui')).toBeNull();
});
