/**
 * Measures a battle of sixty soldiers in Node. Prints its duration divided by that of a simple loop over a thousand objects,
 * the seconds for ten battle minutes, and the growth of the used memory in MB.
 */

import { partsMovedByHand } from '../../gallery/move_by_hand';
import { enumTeam } from '../../src/battle/battle_type';
import { registerBundles } from '../../src/bundles';
import { HeadlessHost } from '../../src/engine/headless_host';
import { setHost } from '../../src/engine/host';
import { sGGame } from '../../src/framework/g_game';
import { sGLog } from '../../src/framework/g_log';
import { sGRes } from '../../src/ui/g_res';
import { BattlePlayer } from './battle_player';

const minutes = 10;
/** As many as sixty soldiers have. */
const parts = 1000;
const fps = 30;
/** Number on each side. */
const soldiers = 30;
/** Melee, ranged and flying soldiers. */
const kinds = [1001, 1002, 2001, 2002, 2003, 2006, 3001, 3002, 1003, 2007];

setHost(new HeadlessHost());
for (const level of ['debug', 'info', 'warn', 'error'] as const) console[level] = () => {};
await import('../../src/shell/launch_init');
await import('../../src/shell/game_init');
registerBundles();
await sGRes.preloadGameBundle('game', true);
sGGame.localModel.init();
sGLog.init(false);

const battle = new BattlePlayer();
const { field } = battle;
let sent = 0;

/** Replaces dead soldiers near the fight. */
function refill(team: enumTeam): void {
  while (field.soldiers.of(team).size < soldiers) {
    field.addSoldierByLevel(kinds[sent++ % kinds.length], team, 5, 0);
    const soldier = field.getTeamSoldierArray(team).at(-1)!;
    soldier.node.x = (team === enumTeam.player ? -150 : 150) + (sent % 7) * 12;
  }
}

function fight(seconds: number): void {
  for (let step = 0; step < seconds * fps; step++) {
    refill(enumTeam.player);
    refill(enumTeam.enemy);
    field.playerBuildingBase.unitHealth.hp = 1e9;
    field.enemyBuildingBase.unitHealth.hp = 1e9;
    battle.step();
  }
}

function getMemory(): number {
  globalThis.gc?.();
  return process.memoryUsage().heapUsed / 2 ** 20;
}

/** Uses the CPU time of this process, because the machine may be busy. */
function secondsOf(work: () => void): number {
  const start = process.cpuUsage();
  work();
  return process.cpuUsage(start).user / 1e6;
}

const moveByHand = partsMovedByHand(parts);
function moveParts(seconds: number): void {
  for (let frame = 0; frame < seconds * fps; frame++) moveByHand(frame);
}

fight(60 * minutes);
moveParts(60);
const memory = getMemory();
const rounds = Array.from({ length: minutes }, () => [
  secondsOf(() => fight(60)),
  secondsOf(() => moveParts(60)),
]);
const kept = getMemory() - memory;
// Uses the fastest minute, which was disturbed least by other programs.
const [battleTime, plainTime] = [0, 1].map((i) => Math.min(...rounds.map((round) => round[i])));
process.stdout.write(JSON.stringify({ effort: battleTime / plainTime, seconds: minutes * battleTime, kept }));
process.exit(0);
