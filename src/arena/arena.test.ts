import { expect, test } from 'vitest';
import { useNewGames } from '../../tests/support/models';
import { LocalStage } from '../campaign/local_stage';
import { sGGame } from '../framework/g_game';
import { eLocalArenaError, LocalArena } from './local_arena';
import { LocalPVP } from './local_pvp';

const { localModel } = sGGame;
useNewGames();

const arena = () => localModel.getModule(LocalArena);
const teams = () => localModel.getModule(LocalPVP);

const passStage = (id: number) => {
  localModel.getModule(LocalStage).currentPassStageID = id;
};

test('the arena opens with the thirtieth stage: a name, five challenges, and a team to choose', () => {
  passStage(29);
  expect(arena().isSystemOpen()).toBe(false);
  passStage(30);
  expect(arena().isSystemOpen()).toBe(true);
  expect(arena().getName()).toMatch(/[0-9A-F]{8}$/);
  expect(arena().getRemainChallengeTimes()).toBe(5);
  expect(arena().startChallenge()).toBe(eLocalArenaError.challenge_noSoldierArray);
  teams().confirmSoldierArray([1001]);
  expect(Array.from({ length: 6 }, () => arena().startChallenge())).toEqual([0, 0, 0, 0, 0, 11]);
});

test('who only wins rises after 10, 23, 39, 59 and 93 victories; no division is ever lost', () => {
  const risen: number[] = [];
  for (let victory = 1; victory <= 100; victory++) {
    const division = arena().getDivision();
    arena().challengeComplete(true);
    if (arena().getDivision() > division) risen.push(victory);
  }
  expect(risen).toEqual([10, 23, 39, 59, 93]);
  expect([arena().getScore(), arena().challengeComplete(false)]).toEqual([5000, false]);
});

test.each([
  [1, 300, 300],
  [3, 2010, 2000],
  [5, 4100, 4075],
])('a defeat in division %i leaves %i points at %i', (division, before, after) => {
  while (arena().getDivision() < division) arena().challengeComplete(true);
  arena().debugAddScore(before - arena().getScore());
  arena().challengeComplete(false);
  expect([arena().getDivision(), arena().getScore()]).toEqual([division, after]);
});
