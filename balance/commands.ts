import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { Resvg } from '@resvg/resvg-js';
import { fubenWaves } from '../src/data/fuben_waves';
import { sStageConfig } from '../src/data/stage_config';
import { stageWaves } from '../src/data/stage_waves';
import type { Beat } from './beat';
import { tellGroups, tellStages } from './beat_table';
import { drawCurve } from './curve';
import type { Fit } from './fit';
import { careful, type PlayerName, players } from './habits';
import type { Task } from './main';
import { lastByLevel, type Measure } from './measure';
import type { Life, StageReport } from './play';
import { polish, recommend } from './polish';
import { proposeWaves } from './propose';
import { shape, shapeDungeons } from './shape';
import { table, tellDefeats, tellFate } from './story';
import { writeDungeons, writeScores, writeWaves } from './wave_file';

type Run = <Found>(task: Task) => Promise<Found[]>;

/** Players with other cards and other battles. */
const lucks = [1, 2, 3, 4, 5, 6, 7, 8];
/** The careful player stops after this stage, the last one of the second age. */
const lastCarefulStage = 35;
/** Stages whose waves stay as they are: the tutorial leads through the first. */
const given = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 35];
const givenDungeons = [1001, 1002, 1008, 2001, 2035];
/** Of `polish`: in the first ones stages may also become harder. */
const [hardeningRounds, rounds] = [2, 6];
/** In each round, all of them new: what suits a few players holds up others. */
const polishers = 16;
/** What `beat` measures: one stage of each later age, and two of the last. */
const samples = [62, 103, 152, 203, 254, 305, 343];
/** So much less is asked for than what he can do. */
const ease = 0.07;
const folder = '.cache/balance';
/** How a good player stood on his way, to fight from there again. */
const livesFile = `${folder}/lives.json`;

const say = (text: string): boolean => process.stdout.write(`${text}\n`);

export async function command(run: Run, name = 'play', ...stages: string[]): Promise<void> {
  if (name === 'play') await play(run);
  else if (name === 'many') await playMany(run);
  else if (name === 'beat' && stages[0] === 'all') await showGroups(run);
  else if (name === 'beat') await showBeat(run, stages.length ? stages.map(Number) : samples);
  else if (name === 'shape') await shapeAll(run);
  else if (name === 'polish') await polishAll(run);
  else if (name === 'soldiers') chooseSoldiers();
  else if (name === 'fit') await fitAll(run, stages.map(Number));
  else
    say('npm run campaign [-- many | beat [all | stage ...] | shape | polish | soldiers | fit [stage ...]]');
}

/** Everybody plays the campaign as it stands. */
async function play(run: Run): Promise<void> {
  const names = Object.keys(players) as PlayerName[];
  const results = await Promise.all(
    names.map(
      async (name) =>
        [
          name,
          await run<StageReport>({ play: players[name], luck: 1, keepsLives: name === 'plain' }),
        ] as const,
    ),
  );
  const campaigns = Object.fromEntries(results) as Record<PlayerName, StageReport[]>;
  const carefulLives = await Promise.all(
    lucks.map((luck) => run<StageReport>({ play: careful, luck, lastStage: lastCarefulStage })),
  );
  say(table(campaigns));
  say(`careful: ${tellDefeats(carefulLives, lastCarefulStage)}`);
  keepLives(campaigns.plain);
  await showGroups(run);
  mkdirSync(folder, { recursive: true });
  const svg = drawCurve(campaigns);
  writeFileSync(`${folder}/curve.svg`, svg);
  writeFileSync(`${folder}/curve.png`, new Resvg(svg).render().asPng());
  say(`The curve: ${folder}/curve.png`);
}

/** How busy some stages keep those who have come that far. */
async function showBeat(run: Run, stages: number[]): Promise<void> {
  const lives = (await readLives(run)).filter(({ id }) => stages.includes(id));
  say(tellStages(await runInShares<Beat>(run, lives, (beat) => ({ beat, fights: 5 }))));
}

/** The same for all later stages together. */
async function showGroups(run: Run): Promise<void> {
  const lives = (await readLives(run)).filter(({ id }) => id > lastByLevel);
  say(tellGroups(await runInShares<Beat>(run, lives, (beat) => ({ beat, fights: 1 }))));
}

/** Deals lives out to as many threads as the machine runs at once. The answers come in the order of the stages. */
async function runInShares<Found extends { id: number }>(
  run: Run,
  lives: Life[],
  task: (share: Life[]) => Task,
): Promise<Found[]> {
  const threads = Math.min(lives.length, availableParallelism());
  const shares = Array.from({ length: threads }, (_, i) => lives.filter((_life, n) => n % threads === i));
  const found = await Promise.all(shares.map((share) => run<Found>(task(share))));
  return found.flat().sort((a, b) => a.id - b.id);
}

async function readLives(run: Run): Promise<Life[]> {
  if (!existsSync(livesFile)) {
    say('First a good player goes through the whole campaign, which takes a minute or two.');
    keepLives(await run<StageReport>({ play: players.plain, luck: 1, keepsLives: true }));
  }
  return JSON.parse(readFileSync(livesFile, 'utf8'));
}

function keepLives(stages: StageReport[]): void {
  mkdirSync(folder, { recursive: true });
  writeFileSync(livesFile, JSON.stringify(stages.flatMap(({ life }) => life ?? [])));
}

/** What players of different luck go through. */
async function playMany(run: Run): Promise<void> {
  for (const name of ['plain', 'hasty'] as const) {
    const campaigns = await Promise.all(
      lucks.map((luck) =>
        run<StageReport>({ play: players[name], luck, keepsLives: name === 'plain' && luck === 1 }),
      ),
    );
    say([name, ...campaigns.map((stages) => tellFate(stages)), ''].join('\n'));
    if (name === 'plain') keepLives(campaigns[0]);
  }
  await showGroups(run);
}

/** Makes each stage as strong as players can beat on its day, and recommends what they have then. */
async function shapeAll(run: Run): Promise<void> {
  const measured = await Promise.all(lucks.map((luck) => run<Measure>({ measure: true, luck })));
  const shaped = shape(measured);
  for (const [id, { level = stageWaves[id][0], percent = stageWaves[id][1] }] of shaped) {
    if (!given.includes(id)) stageWaves[id] = [level, percent, stageWaves[id][2]];
  }
  writeWaves(stageWaves);
  writeScores(shaped);
  for (const [id, level] of shapeDungeons(measured)) {
    if (!givenDungeons.includes(id)) fubenWaves[id][0] = level;
  }
  writeDungeons(fubenWaves);
}

/** Good players go through the campaign, each time with other luck, and stages that hold them up yield. */
async function polishAll(run: Run): Promise<void> {
  for (let round = 1; round <= rounds; round++) {
    const lives = await Promise.all(
      Array.from({ length: polishers }, (_, i) =>
        run<StageReport>({ play: players.plain, luck: round * polishers + i, yields: true }),
      ),
    );
    say([`Round ${round}`, ...lives.map((stages) => tellFate(stages)), ''].join('\n'));
    polish(lives, round <= hardeningRounds);
    writeWaves(stageWaves);
    writeScores(recommend(lives));
  }
}

/** After a new rhythm: each stage, or those that are named, as strong as one good player can beat. */
async function fitAll(run: Run, stages: number[]): Promise<void> {
  const lives = (await readLives(run)).filter(
    ({ id }) => id > lastByLevel && (!stages.length || stages.includes(id)),
  );
  for (const { id, strength } of await runInShares<Fit>(run, lives, (fit) => ({ fit }))) {
    stageWaves[id] = [
      stageWaves[id][0],
      Math.max(0, Math.round(strength * (1 - ease) - 100)),
      stageWaves[id][2],
    ];
  }
  writeWaves(stageWaves);
}

/** New soldiers for every stage; they have to be shaped afterwards. */
function chooseSoldiers(): void {
  for (const { id } of Object.values(sStageConfig.config)) {
    if (!given.includes(id)) stageWaves[id] = [stageWaves[id][0], stageWaves[id][1], proposeWaves(id)];
  }
  writeWaves(stageWaves);
}
