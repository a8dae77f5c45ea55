/*
 * Checks the rules of the arena on the models, without a screen: divisions, daily challenges,
 * rewards, ranks, seasons and the save. Most tests drive the modules through the small helpers
 * below, while the climbing test calls the ranking functions on a plain player object. A restart
 * loads the save again, after an optional callback has altered it, so a check behind it shows what
 * the save kept. A new day has two separate steps: `time.pass` moves the clock and `midnight` runs
 * the daily reset. Tests that depend on the date need both, in that order.
 */
import { expect, test } from 'vitest';
import { restart, useNewGames } from '../../tests/support/models';
import type { PVPPlayerData } from '../battle/pvp_player_data';
import { LocalStage } from '../campaign/local_stage';
import { sPvpNameConfig } from '../data/pvp_name_config';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalVIP } from '../shop/local_vip';
import { type ArenaRewardAnswer, eLocalArenaError, LocalArena } from './local_arena';
import { LocalPVP } from './local_pvp';
import { beginDay, startChallenge, unranked, winChallenge } from './ranking/arena_ranking';
import { ClientArena } from './ranking/client_arena';
import { VMArena } from './vm_arena';

const { localModel } = sGGame;
const time = useNewGames();

const arena = () => localModel.getModule(LocalArena);
const vm = () => sGViewModel.getModule(VMArena);
const teams = () => localModel.getModule(LocalPVP);

const passStage = (id: number) => {
  localModel.getModule(LocalStage).currentPassStageID = id;
};

/**
 * Runs the daily reset of the modules but leaves the clock alone.
 */
const midnight = () => localModel.forEachModule('dailyClear');
/**
 * Wins without starting a challenge, so the five challenges per day don't limit the climb. It
 * stops at the first score that reaches the division; a division above 6 would never end the loop.
 */
const winUntil = (division: number) => {
  while (arena().getDivision() < division) arena().challengeComplete(true);
};
/**
 * Gives the reward as text, such as `pullCardPoint/0/200;buildingUpgradePoint/0/…`, or undefined
 * if the answer holds only an error code.
 */
const paid = ({ rewardResult }: ArenaRewardAnswer) => rewardResult?.rewardList.toString();

test('the arena opens after stage 30, with a name and five challenges, and needs a team', () => {
  passStage(29);
  expect(arena().isSystemOpen()).toBe(false);
  passStage(30);
  expect(arena().isSystemOpen()).toBe(true);
  expect(arena().getName()).toMatch(/[0-9A-F]{8}$/);
  expect(arena().getRemainChallengeTimes()).toBe(5);
  expect(arena().startChallenge()).toBe(eLocalArenaError.challenge_noSoldierArray);
  teams().confirmSoldierArray([1001]);
  // A single soldier is enough for a team. Five starts return 0, and the sixth returns 11,
  // `challenge_notEnoughTimes`.
  expect(Array.from({ length: 6 }, () => arena().startChallenge())).toEqual([0, 0, 0, 0, 0, 11]);
});

test('a player who always wins reaches the next division after 10, 23, 39, 59 and 93 victories', () => {
  const promotions: number[] = [];
  for (let victory = 1; victory <= 100; victory++) {
    const division = arena().getDivision();
    arena().challengeComplete(true);
    if (arena().getDivision() > division) promotions.push(victory);
  }
  expect(promotions).toEqual([10, 23, 39, 59, 93]);
  // The score is read before the defeat, because array items are evaluated in order. So 5000 is
  // the score after 100 victories, the last seven of them in division 6.
  expect([arena().getScore(), arena().challengeComplete(false)]).toEqual([5000, false]);
});

test.each([
  [1, 300, 300],
  [3, 2010, 2000],
  [5, 4100, 4075],
])(
  'a defeat in division %i changes the score from %i to %i, and never the division',
  (division, before, after) => {
    winUntil(division);
    // The climb ends at whatever score the last victory gave, so the difference is added to start
    // the defeat from exactly `before`.
    arena().debugAddScore(before - arena().getScore());
    arena().challengeComplete(false);
    expect([arena().getDivision(), arena().getScore()]).toEqual([division, after]);
  },
);

test("each midnight gives five challenges and one reward for yesterday's division", () => {
  passStage(30);
  expect([vm().hasAnythingToDo(), vm().getRewardCountArray()]).toEqual([false, []]);
  midnight();
  // The climb comes after the reset, so the reward must stay that of division 1, where the player
  // was at midnight.
  winUntil(2);
  restart();
  expect([vm().hasAnythingToDo(), vm().getRewardCountArray()]).toEqual([true, [100, 600, 0, 0, 0]]);
  const perSecond = localModel.getModule(LocalBuildingPackage).getTotalCollectPerSecond();
  // The argument `true` doubles the reward: 100 diamonds become 200, and 600 times the production
  // per second becomes 1200 times.
  expect(paid(vm().takeReward(true))).toBe(`pullCardPoint/0/200;buildingUpgradePoint/0/${1200 * perSecond}`);
  restart();
  expect(vm().takeReward()).toEqual({ errorCode: eLocalArenaError.takeReward_alreadyTakenReward });
});

test("a player who reaches the last division can still collect the reward for yesterday's division", () => {
  passStage(30);
  winUntil(5);
  midnight();
  winUntil(6);
  expect(vm().hasAnythingToDo()).toBe(true);
  // 180 is the amount for division 5. Being in division 6 by now, which pays by rank, must not
  // block it.
  expect(paid(vm().takeReward())).toMatch(/^pullCardPoint\/0\/180;/);
});

test.each([
  [5, 180],
  [6, 200],
])(
  "after a new season has begun overnight, the first reward is for yesterday's division %i",
  (division, diamonds) => {
    passStage(30);
    winUntil(division);
    time.pass(86400);
    // The saved season number is changed, so loading the save begins a new season before the daily
    // reset runs. The reset must then still find the division of the day before.
    restart(({ arenaPlayer }) => Object.assign(arenaPlayer, { arenaSeason: 1 }));
    midnight();
    expect(arena().getDivision()).toBe(1);
    expect(paid(vm().takeReward())).toMatch(new RegExp(`^pullCardPoint/0/${diamonds};`));
    // The second day was spent in division 1 of the new season, so its reward falls to 100
    // diamonds.
    time.pass(86400);
    midnight();
    expect(paid(vm().takeReward())).toMatch(/^pullCardPoint\/0\/100;/);
  },
);

test('a video gives more challenges, and the VIP level limits the videos per day', () => {
  passStage(30);
  const buy = () => arena().addRemainChallengeTimes();
  expect(buy()).toBe(eLocalArenaError.addRemainChallengeTimes_notEnoughTimes);
  localModel.getModule(LocalVIP).addExp(10);
  // With 10 VIP experience three requests succeed, and the fourth returns 21,
  // `addRemainChallengeTimes_notEnoughTimes`.
  expect([buy(), buy(), buy(), buy()]).toEqual([0, 0, 0, 21]);
  restart();
  // 5 daily challenges and 3 requests with 3 challenges each make 14. The reset brings this back
  // to 5 and allows requests again.
  expect(arena().getRemainChallengeTimes()).toBe(14);
  midnight();
  expect([arena().getRemainChallengeTimes(), buy()]).toEqual([5, 0]);
});

test.each([
  [500, 260, 7],
  [3, 310, 18],
  [9999, 200, 5],
  [10000, 200, 5],
])(
  'the reward for rank %i is %i diamonds and %i fragments of the second hero',
  (rank, diamonds, fragments2) => {
    winUntil(6);
    // The reset must come after division 6 is reached, because the rank reward is for a player who
    // was in that division the day before.
    midnight();
    expect(arena().getRankRewardCountArray(rank)).toEqual([diamonds, 2100, 10, fragments2, 0]);
    const fragments = `cardFragment/79/10;cardFragment/80/${fragments2}`;
    expect(paid(arena().takeRankReward(rank, 1))).toMatch(
      new RegExp(`^pullCardPoint/0/${diamonds};buildingUpgradePoint/0/\\d+;${fragments}$`),
    );
    // The code 31 is `takeRankReward_alreadyTakenReward`. Ranks 9999 and 10000 pay the same, so
    // ranks past the last one are accepted too.
    expect(arena().takeRankReward(rank, 1)).toEqual({ errorCode: 31 });
  },
);

test('without a server the save keeps the rank of the player', () => {
  const ranking = sGGame.clientModel.getModule(ClientArena);
  passStage(30);
  winUntil(6);
  teams().confirmSoldierArray([1001]);
  expect(ranking.rank).toBe(9999);
  let opponentRank: number | undefined;
  // Without a server the callback has run by the time the call returns, so `opponentRank` is set
  // for the lines below.
  ranking.requestStartChallenge((_code, rank) => {
    opponentRank = rank;
  });
  vm().completeChallenge(true, () => {});
  // The winner takes the place of the opponent. The view model keeps both ranks, the old one and
  // the one that was challenged.
  expect([vm().lastRank, vm().lastChallengeRank]).toEqual([9999, opponentRank]);
  restart();
  expect(ranking.rank).toBe(opponentRank);

  ranking.requestFetchRank((_code, players) => {
    // Only the player's own entry has a `playerID` other than 0, so the filter must leave exactly
    // one.
    const own = Object.values(players!).filter(({ playerID }) => playerID);
    expect(own).toMatchObject([{ name: arena().getName(), rank: opponentRank }]);
    // Integer-like keys of an object are listed in ascending order, so the first three keys are
    // the top places, which the list holds even for a player far below.
    expect(Object.keys(players!).slice(0, 3)).toEqual(['1', '2', '3']);
  });
  // The player entered division 6 today, so nothing is due until the next day.
  expect(vm().hasAnythingToDo()).toBe(false);
  time.pass(86400);
  midnight();
  expect([ranking.yesterdayRank, vm().hasAnythingToDo()]).toEqual([opponentRank, true]);
  expect([vm().takeReward().errorCode, vm().takeReward().errorCode]).toEqual([0, 31]);
});

test('a player who always wins climbs from the last rank to the first, and there fights rank 2', () => {
  const player = unranked();
  const days = (victories: number) => {
    let day = 0;
    for (; player.currentRank !== 1; day++) {
      // The inner loop may go on after rank 1 is reached. That does no harm, because a victory
      // there keeps the rank. `beginDay` is not called, so ranks lost overnight don't count in
      // this climb.
      for (let i = 0; i < victories; i++) {
        startChallenge(player, 0.5);
        winChallenge(player);
      }
    }
    return day;
  };
  expect(days(4)).toBeGreaterThan(14);
  expect([startChallenge(player, 0.5), winChallenge(player), player.currentRank]).toEqual([2, true, 1]);
  // A victory counts once for each started challenge; without a new start it returns false.
  expect(winChallenge(player)).toBe(false);
  // The rank is stored as yesterday's before the new day moves the player down, here from 1 to 3.
  beginDay(player, 86400, 0.99);
  expect(player).toMatchObject({ yesterdayRank: 1, yesterdayTimestamp: 86400, currentRank: 3 });
});

test('a new season moves the player to the first division, and its animation is due once', () => {
  passStage(30);
  restart();
  restart(({ arenaPlayer }) => Object.assign(arenaPlayer, { arenaSeason: 1, division: 5, score: 4200 }));
  expect([arena().getDivision(), arena().getScore(), arena().isNewSeasonShown()]).toEqual([1, 0, false]);
  // The old division and score are kept beside the new ones, because the season animation starts
  // from the old emblem.
  expect([arena().getLastSeasonDivision(), arena().getLastSeasonScore()]).toEqual([5, 4200]);
  arena().setNewSeasonShown();
  restart();
  expect(arena().isNewSeasonShown()).toBe(true);
});

test('the chosen portrait is saved', () => {
  arena().setHead(2);
  restart();
  expect(arena().getHead()).toBe(2);
});

test('a damaged save loads with valid soldiers and ranks only', () => {
  restart(({ pvpPlayer, arenaRanking }) => {
    pvpPlayer.soldierArray = [1002, 'x', null, 1002, 7, -1, 1001];
    Object.assign(arenaRanking, { currentRank: -5, yesterdayRank: 1e15, challengeRank: 0.5 });
  });
  // The text, null, the repeated 1002 and the unknown numbers 7 and -1 are dropped, and the rest
  // keeps its order.
  expect(teams().getSoldierArray()).toEqual([1002, 1001]);
  // -5 and 0.5 are no ranks and become 0, while 1e15 is cut to the last rank, 9999.
  expect(localModel.localData.arenaRanking).toMatchObject({
    currentRank: 0,
    yesterdayRank: 9999,
    challengeRank: 0,
  });
});

test('the strength of opponents depends on score and rank', () => {
  // Joins each soldier with its level, as in `1001@5`, and sorts the list, so the comparison
  // ignores the order of the team.
  const team = ({ id, level }: PVPPlayerData) => id.map((each, i) => `${each}@${level[i]}`).sort();
  expect(team(teams().getEnemyByScore(0))).toEqual(['1001@5', '1002@5', '1003@5', '2001@2', '2002@2']);
  expect([1000, 4950].map((score) => teams().getEnemyByScore(score).id.length)).toEqual([10, 15]);
  const best = teams().getHolder(1);
  expect([best.head, best.id[0], best.id[14]]).toEqual([101, 8002, 7004]);
  expect(team(teams().getHolder(300))).toContain('8001@3');
  // Rank 0 stands for a player without a rank and gets the same team as the last rank.
  expect(team(teams().getHolder(0))).toEqual(team(teams().getHolder(9999)));
  const names = Object.values(sPvpNameConfig.config).map(({ name }) => name);
  expect([names.length, sPvpNameConfig.getEntry(1000)]).toEqual([1159, undefined]);
  expect(names.filter((name) => !name || name.length > 14)).toEqual([]);
});
