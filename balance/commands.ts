import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { sStageConfig } from '../src/data/stage_config';
import { stageWaves } from '../src/data/stage_waves';
import { drawCurve } from './curve';
import { type PlayerName, players } from './habits';
import type { Task } from './main';
import type { StageReport } from './play';
import { correct } from './polish';
import { proposeWaves } from './propose';
import { shape } from './shape';
import { table, tellFate } from './story';
import type { Limit } from './trim';
import { writeScores, writeWaves } from './wave_file';

type Run = <Found>(task: Task) => Promise<Found[]>;

/** The limit of a stage is what players of so many kinds of luck can beat. */
const lucks = [1, 2, 3];
/** Stages whose waves are told in full. */
const given = [1, 2, 3, 10, 35];
/** By how much a round of trimming changes stages. */
const steps = [0.1, 0.08, 0.08, 0.06, 0.06, 0.05, 0.04, 0.04, 0.03, 0.03];
const folder = '.cache/balance';

const say = (text: string): boolean => process.stdout.write(`${text}\n`);

export async function command(run: Run, name = 'play'): Promise<void> {
  if (name === 'play') await play(run);
  else if (name === 'shape') await shapeAll(run);
  else if (name === 'trim') await trim(run);
  else if (name === 'soldiers') chooseSoldiers();
  else say('npm run campaign [-- trim | shape | soldiers]');
}

/** Everybody plays the campaign as it stands. */
async function play(run: Run): Promise<void> {
  const names = Object.keys(players) as PlayerName[];
  const results = await Promise.all(
    names.map(async (name) => [name, await run<StageReport>({ play: name, luck: 1 })] as const),
  );
  const campaigns = Object.fromEntries(results) as Record<PlayerName, StageReport[]>;
  say(table(campaigns));
  mkdirSync(folder, { recursive: true });
  const svg = drawCurve(campaigns);
  writeFileSync(`${folder}/curve.svg`, svg);
  writeFileSync(`${folder}/curve.png`, new Resvg(svg).render().asPng());
  say(`The curve: ${folder}/curve.png`);
}

/** Lets plain players go through the campaign, and makes stages stronger or weaker until they keep to the calendar. */
async function trim(run: Run): Promise<void> {
  for (const [round, step] of steps.entries()) {
    const campaigns = await Promise.all(
      lucks.map((luck) => run<StageReport>({ play: 'plain', luck: round * lucks.length + luck })),
    );
    say(campaigns.map((stages) => tellFate(stages)).join('\n'));
    for (const [id, factor] of correct(campaigns, step)) {
      if (given.includes(id)) continue;
      const [level, percent, soldiers] = stageWaves[id];
      stageWaves[id] = [level, Math.max(0, Math.round((100 + percent) * factor - 100)), soldiers];
    }
    writeWaves(stageWaves);
  }
}

/** Makes each stage as strong as the calendar wants it, from nothing, and recommends what the player has then. */
async function shapeAll(run: Run): Promise<void> {
  const found = (await Promise.all(lucks.map((luck) => run<Limit>({ findLimits: true, luck })))).flat();
  const shaped = shape(found);
  for (const [id, { level, percent }] of shaped) {
    if (!given.includes(id)) stageWaves[id] = [level, percent, stageWaves[id][2]];
  }
  writeWaves(stageWaves);
  writeScores(shaped);
}

/** New soldiers for every stage; they have to be trimmed afterwards. */
function chooseSoldiers(): void {
  for (const { id } of Object.values(sStageConfig.config)) {
    if (!given.includes(id)) stageWaves[id] = [stageWaves[id][0], stageWaves[id][1], proposeWaves(id)];
  }
  writeWaves(stageWaves);
}
