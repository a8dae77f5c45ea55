/*
 * Checks the visual side of battles by playing them step by step and measuring the drawn nodes.
 * One test compares a visible battle with an invisible one, and the others look at flashes, sizes,
 * spacing and the places of damage numbers. Setting director.changedNodes to an array makes a
 * battle visible, and each test starts with a new one.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { BattlePlayer } from '../../../tests/support/battle_player';
import { useBattles } from '../../../tests/support/models';
import { LocalStage } from '../../campaign/local_stage';
import { stageWaves } from '../../data/stage_waves';
import { director } from '../../engine/director';
import type { Vec2 } from '../../engine/math';
import { LocalNian } from '../../events/local_nian';
import { sGGame } from '../../framework/g_game';
import { enumBattleType, enumTeam } from '../battle_type';
import { eUnitHurtType } from '../unit/unit_event';
import { NumberPlaces } from './number_places';
import { SoldierFeel } from './soldier_feel';

/** Soldiers with the longest range, and the widest ones. */
const team = [100003, 7002, 7006, 100005, 5006, 2006, 6004, 8002, 8005, 7005, 6002, 6003, 5001, 4002, 1001];

useBattles();
beforeEach(() => {
  // Makes the battle visible: effects are only created then.
  director.changedNodes = [];
});
afterEach(() => {
  director.changedNodes = null;
});

test('a battle has the same course whether it is visible or not', () => {
  const course = (): unknown[] => {
    // Both runs use the same seed, so that chance can't make them differ.
    const battle = new BattlePlayer(enumBattleType.stage, { seed: 5 });
    const course: unknown[] = [];
    battle.playOut((player) => {
      // Tries to buy at each step, so that the course includes soldiers of the player too.
      player.buy(1001);
      const { playerSoldierDic, enemySoldierDic } = battle.field;
      for (const { node, unitHealth } of [...playerSoldierDic.values(), ...enemySoldierDic.values()]) {
        course.push(node.x, node.y, unitHealth.hp);
      }
    }, 40);
    return course;
  };
  // This run is visible. The second one, made inside the last expectation, is not, because
  // changedNodes is null by then.
  const watched = course();
  director.changedNodes = null;
  // Guards against two empty or very short courses, which would be equal as well.
  expect(watched.length).toBeGreaterThan(1000);
  expect(watched).toEqual(course());
});

test('the beast flashes at most twice a second when everyone attacks it, and all figures and its face are visible', () => {
  sGGame.localModel.getModule(LocalNian).confirmSoldierArray(team);
  const battle = new BattlePlayer(enumBattleType.nian);
  battle.pass(6);
  const [beast] = battle.field.getTeamSoldierArray(enumTeam.enemy);
  const { figure } = beast.getComponent(SoldierFeel)!;
  let flashes = 0;
  let bright = 0;
  let before = 0;
  for (let frame = 0; frame < 300; frame++) {
    // A critical hit in each frame is the hardest case, as it has the full weight whatever its
    // damage.
    beast.unit.onHurt(null, 500, eUnitHurtType.critical);
    battle.step();
    // Counts only a rise of the glow, so a flash that fades over several frames counts once.
    if (figure.glow > before) flashes++;
    if (figure.glow) bright++;
    before = figure.glow;
  }
  expect(flashes).toBeGreaterThan(5);
  expect(flashes).toBeLessThanOrEqual(20);
  // The beast may be bright in less than a quarter of the 300 frames.
  expect(bright).toBeLessThan(75);
  battle.pass(0.4);
  const { face } = beast.avatarEntry;
  const numbers = battle.field.numberRoot!.children.filter((number) => number.opacity);
  const overHisFace = numbers.filter((number) => {
    // Converted to the beast's own coordinates, in which the area of its face is given.
    const { x, y } = beast.node.toLocal(number.getChildByName('anim_root')!.toWorld());
    return Math.abs(x - face!.x) < face!.width / 2 && Math.abs(y - face!.y) < face!.height / 2;
  });
  expect(numbers.length).toBeGreaterThan(5);
  expect(overHisFace).toEqual([]);
  const { mapCamera } = battle.field.mapManager;
  const outside = [...battle.field.playerSoldierDic.values()].filter(({ node }) => {
    const { look } = node.getComponent(SoldierFeel)!;
    const { x } = mapCamera.camera.worldToScreen(look.toWorld());
    return x < 20 || x > 700;
  });
  // All 15 soldiers of the team must still be there, or an empty list of figures outside would
  // prove little.
  expect(battle.field.playerSoldierDic.size).toBe(15);
  // Compares ids, so that a failure names the soldiers that are outside.
  expect(outside.map(({ soldier }) => soldier.entry.id)).toEqual([]);
});

test('strong enemies are drawn larger than usual, and weak ones smaller', () => {
  sGGame.localModel.getModule(LocalStage).currentBattleStageID = 210;
  const usual = stageWaves[210][1];
  const { field } = new BattlePlayer();
  // The middle enemy has the stage's own percentage and is therefore the one expected at scale 1.
  for (const percent of [0, usual, 3 * usual + 200])
    field.addSoldierByLevel(6001, enumTeam.enemy, 6, percent);
  const sizes = field
    .getTeamSoldierArray(enumTeam.enemy)
    .map((one) => one.getComponent(SoldierFeel)!.look.scale);
  // Takes the last three, so that enemies which the stage itself may have added don't count.
  expect(sizes.slice(-3)).toEqual([expect.closeTo(0.8, 1), 1, expect.closeTo(1.6, 1)]);
});

test('flyers that attack from the same position are drawn side by side, and their shadows lie on the ground', () => {
  const battle = new BattlePlayer();
  const { field } = battle;
  // Gives the base enough hit points to outlast the five seconds of the attack.
  field.enemyBuildingBase.unitHealth.hp = 1e9;
  for (let i = 0; i < 5; i++) field.addSoldierByLevel(1003, enumTeam.player, 1, 0);
  field.addSoldierByLevel(1001, enumTeam.player, 1, 0);
  battle.pass(5);
  const team = field.getTeamSoldierArray(enumTeam.player);
  const heights = team.map(({ node }) => node.getComponent(SoldierFeel)!.shadow.node.toWorld().y);
  expect(Math.max(...heights) - Math.min(...heights)).toBeLessThan(100);
  const birds = team.filter(({ avatarEntry }) => avatarEntry.height);
  // All flyers share one real position, so the gaps measured below come from the drawing alone.
  expect(new Set(birds.map(({ node }) => `${Math.round(node.x)} ${node.y}`)).size).toBe(1);
  const places = birds.map(({ node }) => {
    const { look } = node.getComponent(SoldierFeel)!;
    return { x: node.x + look.x, y: node.y + look.y };
  });
  expect(overlaps(places, 58, 50)).toEqual([]);
});

test('thirty damage numbers at one place overlap neither each other nor an area that is kept free', () => {
  const places = new NumberPlaces<number>();
  const edges = { left: -250, right: 250, top: 200 };
  places.keep(-1, { x: 100, y: 100, width: 160, height: 48 });
  // The wanted places lie between 100 and 220 in x and between 0 and 24 in y, so numbers of 78 by
  // 30 would cover each other there.
  const numbers = Array.from({ length: 30 }, (_, i) =>
    places.take(i, { x: 100 + (i % 7) * 20, y: (i % 5) * 6, width: 78, height: 30 }, edges),
  );
  expect(overlaps(numbers, 78, 30)).toEqual([]);
  // 39 and 15 are half a number's width and height, so its edges must stay inside, not just its
  // centre.
  expect(numbers.filter(({ x, y }) => Math.abs(x) > 250 - 39 || y > 200 - 15)).toEqual([]);
  // Two areas touch at half the sum of their sizes, here (160 + 78) / 2 = 119 and (48 + 30) / 2 =
  // 39. The 0.1 less allows for rounding.
  expect(numbers.filter(({ x, y }) => Math.abs(x - 100) < 118.9 && Math.abs(y - 100) < 38.9)).toEqual([]);
});

/** The places that overlap another one. */
const overlaps = (places: Vec2[], width: number, height: number): Vec2[] =>
  places.filter((a) =>
    places.some((b) => a !== b && Math.abs(a.x - b.x) < width - 0.1 && Math.abs(a.y - b.y) < height - 0.1),
  );
