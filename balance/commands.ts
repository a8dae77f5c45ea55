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

/** Seeds. Each gives a player with other cards and other battles. */
const lucks = [1, 2, 3, 4, 5, 6, 7, 8];
/** The careful player stops after this stage, the last one of the second age. */
const lastCarefulStage = 35;
/** Stages with fixed waves. The tutorial needs the first ones. */
const given = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 35];
const givenDungeons = [1001, 1002, 1008, 2001, 2035];
/** Rounds of `polish`. Stages can become harder only in the first ones. */
const [hardeningRounds, rounds] = [2, 6];
/** Number of players in each round. Each round has new players, because stages that suit some are too hard for others. */
const polishers = 16;
/** The stages that `beat` measures by default: one of each later age, and two of the last age. */
const samples = [62, 103, 152, 203, 254, 305, 343];
/** `fit` makes a stage weaker by this part than the strength that the player can beat. */
const ease = 0.07;
const folder = '.cache/balance';
/** Saves of a good player before each stage. */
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

/** Lets all kinds of players play the current campaign. */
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

/** Shows how much there is to do in some stages. */
async function showBeat(run: Run, stages: number[]): Promise<void> {
  const lives = (await readLives(run)).filter(({ id }) => stages.includes(id));
  say(tellStages(await runInShares<Beat>(run, lives, (beat) => ({ beat, fights: 5 }))));
}

/** Shows how much there is to do in the stages after `lastByLevel`, by age and by rhythm. */
async function showGroups(run: Run): Promise<void> {
  const lives = (await readLives(run)).filter(({ id }) => id > lastByLevel);
  say(tellGroups(await runInShares<Beat>(run, lives, (beat) => ({ beat, fights: 1 }))));
}

/** Distributes the saves over the machine's threads. The results are sorted by stage. */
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

/** Shows the campaigns of several players with different seeds. */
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

/** Sets each stage's strength to what players can beat on its day, and recommends the score that they have then. */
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

/** Lets good players play the campaign in several rounds, and makes stages weaker that stop them for too long. */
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

/**
 * Sets the strength of the given stages, or of all after `lastByLevel`, to what one good player can beat. Use it after a
 * change of rhythm.
 */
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

/** Chooses new soldiers for all stages that aren't in `given`. Run `shape` afterwards. */
function chooseSoldiers(): void {
  for (const { id } of Object.values(sStageConfig.config)) {
    if (!given.includes(id)) stageWaves[id] = [stageWaves[id][0], stageWaves[id][1], proposeWaves(id)];
  }
  writeWaves(stageWaves);
}
