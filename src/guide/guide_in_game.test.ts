/*
 * Plays the game through `GuidedPlayer` and checks that the guides lead a player on, even if he
 * leaves, reloads or runs ahead. `player.lesson` names the open step, such as "3_4" for guide 3,
 * and is empty while none is open. Several tests set up progress directly through the local
 * modules, finish the earlier guides, and then use `reach` to play up to a certain step. `reach`
 * limits its rounds, so a blocked player fails the test instead of hanging it.
 */
import { expect, test } from 'vitest';
import { type Bench, openGame, openNewGame } from '../../tests/support/bench';
import { leaveCheckIn } from '../../tests/support/dialogs';
import { GuidedPlayer } from '../../tests/support/guided_player';
import { seededRandom } from '../engine/seeded_random';
import { isTooNear } from './speech_place';

const minutes = 60_000;

/** State of the game when a step opens. */
const milestones: Record<string, Partial<GuidedPlayer['state']>> = {
  '1_1': { points: 0, levels: [1, 0, 0], stage: 1 },
  '2_1': { points: 50 },
  '3_1': { points: 40, levels: [2, 0, 0] },
  '4_1': { points: 240, stage: 2 },
  '5_1': { points: 43, levels: [5, 0, 0] },
  '6_1': { levels: [5, 1, 0] },
  '7_1': { stage: 3 },
  '8_1': { points: 14, levels: [5, 5, 0] },
  '9_2': { points: 14, levels: [5, 5, 1] },
  '9_5': { points: 214 },
  '10_3': { stage: 3 },
  '11_1': { stage: 4 },
  '12_2': { levels: [5, 5, 5], stage: 4 },
  '13_1': { diamonds: 100, stage: 6 },
  '13_5': { diamonds: 0 },
  '14_4': { stage: 6 },
};

/** Follows the guides until the step `lesson` opens. With `wanders`, also plays between the guides. */
async function reach(player: GuidedPlayer, lesson: string, { wanders = false } = {}): Promise<void> {
  // Gives up after 600 rounds of 0.1 seconds, and the check below then shows where the player is
  // stuck. Returns without playing if the step is already open.
  for (let i = 0; i < 600 && player.lesson !== lesson; i++) {
    await (wanders && !player.lesson ? player.wander() : player.follow());
    await player.game.run(0.1);
  }
  expect(player.lesson).toBe(lesson);
}

/** Makes pictures load slowly. The overlay waits for them. */
function delayPictures({ host }: Bench, milliseconds: number): void {
  // The replacement loads nothing. Its promise resolves through the host's timer, after the given
  // time.
  Object.assign(host, { loadSheet: () => new Promise<void>((done) => host.setTimer(done, milliseconds)) });
}

/** Opens a new game in which the player has some seconds before the first guide opens. */
async function openBeforeFirstGuide(): Promise<GuidedPlayer> {
  const game = await openGame({ guided: true });
  await game.waitFor('intro_animation/skip');
  // Must come before the tap that ends the intro: the pictures of the first guide are then held
  // back for 3 seconds, in which the player can act.
  delayPictures(game, 3000);
  await game.tap('intro_animation/skip');
  await game.waitFor('building_bt1');
  return GuidedPlayer.play(game);
}

/**
 * Reopens the game with its saved state. The result is a new player, and callers must replace
 * their old one with it.
 */
async function reload({ game }: GuidedPlayer): Promise<GuidedPlayer> {
  const player = await GuidedPlayer.play(await game.reopen({ guided: true }));
  await player.game.waitFor('main');
  return player;
}

test(
  'a player who touches only the framed nodes gets the second age, the first card and a fourth soldier',
  async () => {
    const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
    const seen: string[] = [];
    /** Steps whose speech panel has covered the next node to touch. */
    const hidden: string[] = [];
    const confirm = () => player.game.find('button_determine')?.getBoundingBoxToWorld();
    let speech = player.speech;
    let closes = confirm();
    for (let i = 0; i < 4000 && player.lesson !== '14_6'; i++) {
      const { lesson, target } = player;
      // `speech` and `closes` still hold the previous round, `target` is the current one. When the
      // panel has just gone, it is compared with the node to touch now and with the confirm button
      // of the last round. This runs before `seen` grows, so `seen.at(-1)` is the step to which
      // the panel belonged.
      if (speech && !player.speech && [target, closes].some((box) => box && isTooNear(speech!, box)))
        hidden.push(seen.at(-1)!);
      // A step that reopens after a pause without steps isn't added twice in a row, because an
      // empty lesson is never stored.
      if (lesson && lesson !== seen.at(-1)) {
        seen.push(lesson);
        // `toMatchObject` compares just the fields that the milestone lists. The lesson is
        // included so that a failure shows the step.
        if (milestones[lesson])
          expect({ lesson, ...player.state }).toMatchObject({ lesson, ...milestones[lesson] });
      }
      speech = player.speech;
      closes = confirm();
      if (lesson) await player.follow();
      else await player.wander();
      await player.game.run(0.15);
    }
    expect(hidden).toEqual([]);
    expect(player.lesson).toBe('14_6');
    // Order and further steps don't matter here, but each milestone must have been reached.
    // Otherwise its check above would have been left out silently.
    expect(seen).toEqual(expect.arrayContaining(Object.keys(milestones)));
  },
  5 * minutes,
);

test('a guide blocks other buttons, pauses the battle, and continues after the player has left the battle', async () => {
  const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
  const { game } = player;
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { LocalBattle } = await import('../battle/local_battle');
  const { VMBattle } = await import('../battle/vm_battle');
  const battle = sGGame.localModel.getModule(LocalBattle);
  const passes = async () => {
    const { battlePassTime } = battle;
    await game.run(0.5);
    return battle.battlePassTime > battlePassTime;
  };

  await game.waitFor('guide_ui');
  // `press` lets a blocked touch pass without an error, while `tap` rejects and says that
  // something covers the node. The first shows that the touch has no effect, the second why.
  await player.press('toggle2');
  expect(game.find('world_map')).toBeNull();
  await expect(game.tap('toggle2')).rejects.toThrow('covers it');

  await reach(player, '3_4');
  expect(await passes()).toBe(false);
  await reach(player, '3_5');
  expect(await passes()).toBe(false);

  // Leaves the battle at step 3_5. The guide closes on the world map and must come back at 3_5 in
  // the next battle, not at its start.
  sGViewModel.getModule(VMBattle).exitBattleStage();
  await game.waitFor('world_map');
  await game.run(1);
  expect(player.lesson).toBe('');
  await game.tap('world_map/button_battle');
  await game.waitFor('guide_ui');
  expect(player.lesson).toBe('3_5');
  expect(await passes()).toBe(false);
  await reach(player, '3_6');
  expect(await passes()).toBe(true);
}, 60_000);

test('a player who is ahead of the guides still gets the later ones', async () => {
  const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
  const { sGGame } = await import('../framework/g_game');
  const { LocalGuide } = await import('./local_guide');
  const { LocalStage } = await import('../campaign/local_stage');
  const { sCurrencyConfig } = await import('../data/currency_config');
  const { LocalCurrency } = await import('../economy/local_currency');
  const { LocalBuildingPackage } = await import('../home/local_building_package');
  const { localModel } = sGGame;
  const buildings = localModel.getModule(LocalBuildingPackage);
  await player.game.waitFor('guide_ui');
  // Puts the player at stage 5 with upgraded buildings, while guide 6 and the later ones are
  // unfinished. They must still open, although guide 7 belongs to stage 3 in the normal course of
  // the game.
  Object.assign(localModel.getModule(LocalStage), { currentPassStageID: 4, currentBattleStageID: 5 });
  buildings.testAllUpgrade();
  for (const guide of [1, 2, 3, 4, 5]) localModel.getModule(LocalGuide).finishGuide(guide);
  await reach(player, '7_5');
  await reach(player, '11_1');
  buildings.upgradeAge();
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.pullCardPoint, 100);
  await reach(player, '13_1');
  // The guides also continue if the player closes the dialog of his first card immediately.
  for (let i = 0; i < 400 && player.lesson !== '14_1'; i++) {
    await player.follow();
    await player.press('button_determine');
    await player.game.run(0.02);
  }
  expect(player.lesson).toBe('14_1');
}, 60_000);

test('a player who presses dialog buttons before a guide points at them misses no guide', async () => {
  const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
  const { sGGame } = await import('../framework/g_game');
  const { LocalGuide } = await import('./local_guide');
  const { LocalStage } = await import('../campaign/local_stage');
  const { LocalBuildingPackage } = await import('../home/local_building_package');
  const { game } = player;
  Object.assign(sGGame.localModel.getModule(LocalStage), { currentPassStageID: 2, currentBattleStageID: 3 });
  sGGame.localModel.getModule(LocalBuildingPackage).testAllUpgrade();
  for (const guide of [1, 2, 3, 4, 5, 6, 7, 8]) sGGame.localModel.getModule(LocalGuide).finishGuide(guide);
  // The player is faster than the pictures of the next guide.
  delayPictures(game, 250);
  const seen = new Set<string>();
  // A round lasts 0.02 seconds and the pictures take 0.25, so about 12 rounds pass in which the
  // player can press buttons before a step opens.
  for (let i = 0; i < 1500 && player.lesson !== '10_4'; i++) {
    seen.add(player.lesson);
    if (player.lesson) await player.follow();
    else (await player.press('button_determine')) || (await player.press('button_battle_sd'));
    await game.run(0.02);
  }
  // The set keeps the first position of each step, so an empty lesson between two steps doesn't
  // appear again near the end. The loop stops before 10_4 is added, which is why `player.lesson`
  // is appended. Step 9_4 must not be among the last four.
  expect([...seen, player.lesson].slice(-4)).toEqual(['9_3', '9_5', '9_6', '10_4']);
}, 60_000);

test('a guide that the player has left restarts when he is idle, and after a battle but not during it', async () => {
  const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
  const { game } = player;
  const { sGGame } = await import('../framework/g_game');
  const { LocalGuide } = await import('./local_guide');
  const { LocalStage } = await import('../campaign/local_stage');
  const { sGuideEventType } = await import('./guide_event');
  const opened: number[] = [];
  sGGame.on(sGuideEventType.openGuide, (guide) => opened.push(guide), opened);
  Object.assign(sGGame.localModel.getModule(LocalStage), { currentPassStageID: 1, currentBattleStageID: 2 });
  for (const guide of [1, 2, 3]) sGGame.localModel.getModule(LocalGuide).finishGuide(guide);
  // The player leaves the page before its pictures are loaded.
  delayPictures(game, 900);
  // Leaves guide 4 at its second step by switching to another page and back.
  const stray = async () => {
    await reach(player, '4_2');
    await game.tap('toggle1');
    await game.tap('toggle2');
  };
  await game.tap('toggle2');
  await stray();
  await game.run(5);
  expect(player.lesson).toBe('');
  // Nothing has happened for 5 seconds, and now the restart must come within 3 more.
  await game.until(() => player.lesson === '4_1', 'restart for an idle player', 3);

  // This happens once for each page. Now the guide restarts only after a battle.
  await stray();
  // Ten seconds exceed the 8 that were enough for the first restart.
  await game.run(10);
  expect(player.lesson).toBe('');
  await game.tap('world_map/button_battle');
  await game.waitFor('battle_soldier_icon1');
  await game.run(2);
  expect(player.lesson).toBe('');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { VMBattle } = await import('../battle/vm_battle');
  await game.tap('battle_soldier_icon1');
  sGViewModel.getModule(VMBattle).exitBattleStage();
  // The limit of 5 seconds is no longer than the time that passed above without a restart for an
  // idle player, so the end of the battle must be the cause.
  await game.until(() => player.lesson === '4_1', 'restart after the battle, before the player is idle', 5);
  // The event is emitted only once, although the guide has restarted.
  expect(opened.filter((guide) => guide === 4)).toEqual([4]);
}, 60_000);

test('a player without soldiers gets no battle guide until he equips one again', async () => {
  let player = await openBeforeFirstGuide();
  // The same taps take card 31 out of the line-up and put it back, so the first call leaves the
  // player without soldiers and the second equips one again.
  const switchWarrior = async () => {
    for (const name of [
      'toggle4',
      'button_adjustment',
      'card_cell31',
      'battle_select_card_pop/close',
      'toggle1',
    ])
      await player.game.tap(name);
  };
  await switchWarrior();
  await reach(player, '2_3');
  // No guide starts a battle that the player can't win. He can start and end one himself.
  player = await reload(player);
  await player.game.run(3);
  expect(player.lesson).toBe('');
  await player.game.tap('toggle2');
  await player.game.tap('world_map/button_battle');
  // The battle ends even if the player's skill has killed all enemies that could destroy his base.
  for (let i = 0; i < 300 && !player.game.find('settlement_fail'); i++) {
    // `press` tolerates a missing icon, so the loop goes on until the defeat shows or 300 rounds
    // have passed.
    await player.press('battle_skill_icon1');
    await player.game.run(0.5);
  }
  await player.game.tap('settlement_fail/button_determine');
  await player.game.waitFor('main');
  await switchWarrior();
  await reach(player, '3_5');
  // Guide 4 needs progress that the player makes between the guides, hence `wanders`.
  await reach(player, '4_1', { wanders: true });
}, 60_000);

test.each([2, 5])(
  'a player who upgrades his house to level %i before the first guide, and reloads, still gets the later guides',
  async (level) => {
    let player = await openBeforeFirstGuide();
    const { sGGame } = await import('../framework/g_game');
    const { sCurrencyConfig } = await import('../data/currency_config');
    const { LocalCurrency } = await import('../economy/local_currency');
    sGGame.localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.buildingUpgradePoint, 1000);
    // The house starts at level 1, so level 5 takes four taps.
    for (let i = 1; i < level; i++) await player.game.tap('building_bt1/button_upgrade');
    player = await reload(player);
    expect(player.state.levels[0]).toBe(level);
    await player.game.until(() => player.lesson);
    // Guides 1 and 2 are passed over for this player: the first step he sees after the reload is
    // 3_1.
    expect(player.lesson).toBe('3_1');
    await reach(player, '5_1', { wanders: true });
  },
  60_000,
);

test('a guide does not wait for something that the player has already done', async () => {
  const player = await GuidedPlayer.play(await openNewGame({ guided: true }));
  const { sGGame } = await import('../framework/g_game');
  const { LocalGuide } = await import('./local_guide');
  const { LocalStage } = await import('../campaign/local_stage');
  const { LocalBuildingPackage } = await import('../home/local_building_package');
  const { LocalQuestMain } = await import('../quests/local_quest_main');
  const { localModel } = sGGame;
  // Points are collected automatically, so there is no bubble to touch.
  localModel.getModule(LocalBuildingPackage).setDoubleCollectByAD();
  await reach(player, '2_1');
  // The player has taken the reward before the guide asks for it.
  Object.assign(localModel.getModule(LocalStage), { currentPassStageID: 3, currentBattleStageID: 4 });
  localModel.getModule(LocalBuildingPackage).testAllUpgrade();
  // Makes guide 11 the next one. The quests below must be committed before `reach` plays on, or
  // the reward would still be there.
  for (let guide = 2; guide <= 10; guide++) localModel.getModule(LocalGuide).finishGuide(guide);
  const quests = localModel.getModule(LocalQuestMain);
  while (!quests.checkCommit()) quests.commit();
  await reach(player, '11_4');
}, 60_000);

test('a player can follow each later lesson to its end', async () => {
  // Guides are off in this first game, so that none opens while the finished ones are recorded.
  // The eight in the list below stay unfinished for the reopened game.
  const first = await openNewGame();
  const guides = (await import('../framework/g_game')).sGGame.localModel.getModule(
    (await import('./local_guide')).LocalGuide,
  );
  for (let guide = 1; guide <= 28; guide++)
    if (![17, 18, 19, 20, 21, 22, 23, 27].includes(guide)) guides.finishGuide(guide);
  const game = await first.reopen({ guided: true });
  const player = await GuidedPlayer.play(game);
  const { LocalBattle } = await import('../battle/local_battle');
  const { VMBattle } = await import('../battle/vm_battle');
  const { LocalStage } = await import('../campaign/local_stage');
  const { LocalCardPackage } = await import('../cards/local_card_package');
  const { sCurrencyConfig } = await import('../data/currency_config');
  const { LocalCurrency } = await import('../economy/local_currency');
  const { sGGame } = await import('../framework/g_game');
  const { sGViewModel } = await import('../framework/g_view_model');
  const { eGuideEnd, sGuideEventType } = await import('./guide_event');
  const { localModel } = sGGame;
  const battle = localModel.getModule(LocalBattle);
  const battles = sGViewModel.getModule(VMBattle);
  const cards = localModel.getModule(LocalCardPackage);
  const stages = localModel.getModule(LocalStage);
  const ends: [guide: number, end: number][] = [];
  sGGame.on(sGuideEventType.finishGuide, (guide, _step, end) => ends.push([guide, end]), ends);
  /** Does what the lesson shows. Its last touch makes `result` visible. */
  const learn = async (guide: number, result: string) => {
    // If the result were already visible, finding it afterwards would prove nothing.
    expect(game.find(result)).toBeNull();
    const { length } = ends;
    // Stops at the next `finishGuide` event, whatever its guide. The check below then demands this
    // guide and a completed end, not a skipped one.
    for (let i = 0; i < 300 && ends.length === length; i++) {
      await player.follow();
      await game.run(0.1);
    }
    expect(ends.at(-1)).toEqual([guide, eGuideEnd.completed]);
    await game.waitFor(result, 2);
  };
  const fight = async () => {
    battles.enterBattleStage();
    // Waits until the battle's clock runs, because a loading screen comes before the start of the
    // battle.
    await game.until(() => battle.inBattle && battle.battlePassTime > 0);
  };

  // From here the situations that open the guides are created one after another. The order follows
  // the course of play, not the numbers: 18, 21, 22, 23, 17, 19, 20, 27.
  await game.waitFor('main');
  Object.assign(stages, { currentPassStageID: 9, currentBattleStageID: 10 });
  await fight();
  battles.battleManager!.enemyBuildingBase.unitHealth.hp = 0;
  await learn(18, 'battle_buff_status/buff_bottom3');
  await game.until(() => {
    // Runs again on each check, so enemies that appear later are also defeated.
    for (const { unitHealth } of battles.battleManager!.enemySoldierDic.values()) unitHealth.hp = 0;
    return battle.battleFinish;
  });
  await learn(21, 'settlement_win/taken');
  await game.run(1);
  await game.tap('settlement_win/button_determine');
  await leaveCheckIn(game);
  await learn(22, 'blessing');
  await fight();
  await learn(23, 'button_speedx1');
  battles.exitBattleStage();
  await game.waitFor('main');

  stages.currentPassStageID = 11;
  stages.activeSweep();
  stages.effectSweep();
  battles.sweep(() => {});
  await game.tap('card3/button_flop');
  await learn(17, 'card1/received');
  await game.run(0.5);
  await game.tap('settlement_win_sd/button_determine');
  // Fragments for card 31 and upgrade points prepare guide 19. The five further cards below
  // prepare guide 20.
  cards.getCard(31)!.record.fragment = 30;
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.cardUpgradePoint, 200);
  await learn(19, 'card_hero_info_pop');
  await game.tap('card_hero_info_pop/close');
  for (const id of [32, 33, 34, 35, 36]) cards.addCard(id);
  await learn(20, 'battle_select_card_pop');
  await game.tap('battle_select_card_pop/close');
  await game.tap('main/toggle1');
  stages.currentPassStageID = 15;
  await learn(27, 'fb_bottom');
}, 60_000);

test('no guide opens or is saved when guides are switched off', async () => {
  const game = await openNewGame();
  await game.run(3);
  expect(game.find('guide_ui')).toBeNull();
  const { sGGame } = await import('../framework/g_game');
  expect(Object.keys(sGGame.localModel.tables!.guide)).toEqual([]);
});

test.each([1, 2])(
  'random taps, left battles and reloads never block the player (seed %i)',
  async (seed) => {
    // The seed goes to both the game and the disturbances below, so a failing run can be repeated.
    let player = await GuidedPlayer.play(await openNewGame({ guided: true, seed }));
    const chance = seededRandom(seed);
    const leaveBattle = async () => {
      const { sGViewModel } = await import('../framework/g_view_model');
      const { VMBattle } = await import('../battle/vm_battle');
      if (sGViewModel.getModule(VMBattle).battleManager) sGViewModel.getModule(VMBattle).exitBattleStage();
    };

    let lesson = '';
    let patience = 0;
    // One round of ordinary play. It reads the outer `player`, so it goes on with the new one
    // after a reload. `patience` counts rounds within the same step: the 251st without a change
    // throws an error with the tree of nodes, while rounds without a step don't count.
    const step = async () => {
      if (player.lesson !== lesson) patience = 0;
      lesson = player.lesson;
      if (lesson) await player.follow();
      else await player.wander();
      await player.game.run(0.2);
      if (lesson && ++patience > 250) throw new Error(`no way out of ${lesson}\n${player.game.tree()}`);
    };

    // On average, 900 rounds bring about 450 random touches, 9 reloads and 5 attempts to leave a
    // battle.
    for (let i = 0; i < 900; i++) {
      await step();
      if (chance() < 0.5) await player.touch({ x: chance() * 720, y: chance() * 1280 });
      if (chance() < 0.006) await leaveBattle();
      if (chance() < 0.01) player = await reload(player);
    }
    // The player can still win the next battle.
    const { stage } = player.state;
    // Plays without disturbances now. A player who is stuck either runs out of patience in a step
    // or fails the check below.
    for (let i = 0; i < 3000 && player.state.stage === stage; i++) await step();
    expect(player.state.stage).toBeGreaterThan(stage);
  },
  5 * minutes,
);
