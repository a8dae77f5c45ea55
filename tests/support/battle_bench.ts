/** Prints how many times faster than real time a battle of sixty soldiers runs in Node, and the MB that it keeps. */
import { enumTeam } from '../../src/battle/battle_type';
import { registerBundles } from '../../src/bundles';
import { HeadlessHost } from '../../src/engine/headless_host';
import { setHost } from '../../src/engine/host';
import { sGGame } from '../../src/framework/g_game';
import { sGLog } from '../../src/framework/g_log';
import { sGRes } from '../../src/ui/g_res';
import { BattlePlayer } from './battle_player';

const minutes = 10;
const fps = 30;
/** On each side. */
const soldiers = 30;
/** Clubs, stones, spears, riders and flyers: every second one shoots. */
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

/** Whoever falls is replaced close to the fight. */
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

fight(60 * minutes);
const memory = getMemory();
// Time of this program alone: the machine may have other work.
const start = process.cpuUsage();
fight(60 * minutes);
const seconds = process.cpuUsage(start).user / 1e6;
process.stdout.write(JSON.stringify({ speed: (60 * minutes) / seconds, kept: getMemory() - memory }));
process.exit(0);
