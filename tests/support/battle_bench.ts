/** Prints how many times faster than real time a battle of sixty soldiers runs in Node. */
import { enumTeam } from '../../src/battle/battle_type';
import { registerBundles } from '../../src/bundles';
import { HeadlessHost } from '../../src/engine/headless_host';
import { setHost } from '../../src/engine/host';
import { sGGame } from '../../src/framework/g_game';
import { sGLog } from '../../src/framework/g_log';
import { sGRes } from '../../src/ui/g_res';
import { BattlePlayer } from './battle_player';

const seconds = 600;
/** Clubs, stones, spears and riders: every second one shoots. */
const kinds = [1001, 1002, 2001, 2002, 2003, 2006, 3001, 3002, 1003, 2007];

setHost(new HeadlessHost());
for (const name of ['log', 'debug', 'info', 'warn', 'error'] as const) console[name] = () => {};
await import('../../src/shell/launch_init');
await import('../../src/shell/game_init');
registerBundles();
await sGRes.preloadGameBundle('game', true);
sGGame.localModel.init();
sGLog.init(false);

const battle = new BattlePlayer();
const { field } = battle;
let next = 0;
function refill(team: enumTeam): void {
  const x = team === enumTeam.player ? -150 : 150;
  while (field.soldiers.of(team).size < 30) {
    field.addSoldierByLevel(kinds[next++ % kinds.length], team, 5, 0);
    const soldier = [...field.soldiers.of(team).values()].at(-1)!;
    soldier.node.x = x + (next % 7) * 12;
  }
}
function run(time: number): number {
  const start = process.cpuUsage();
  for (let i = 0; i < time * 30; i++) {
    refill(enumTeam.player);
    refill(enumTeam.enemy);
    field.playerBuildingBase.unitHealth.hp = 1e9;
    field.enemyBuildingBase.unitHealth.hp = 1e9;
    battle.step();
  }
  // Time of this program alone: the machine may have other work.
  return process.cpuUsage(start).user / 1000;
}
run(300);
const taken = run(seconds);
process.stdout.write(
  `${((seconds * 1000) / taken).toFixed(0)} times, ${((taken * 1000) / seconds / 30).toFixed(1)} us a step, ${next} soldiers\n`,
);
process.exit(0);
