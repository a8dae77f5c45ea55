/*
 * Plays the game from its first frame through the guided lessons and then through the chapters in
 * order, and fails if anything went wrong on the way. Each opening or reopening of the game is
 * followed by `enter`, which leads to the home page, before a new `CuriousPlayer` explores. The
 * players come and go, but they share `life`, and complaints gather in `errors`, so both outlast a
 * restart. At the end `report` turns the two into lists of problems, whose total must be 0.
 */
import { expect, test } from 'vitest';
import { type Bench, openGame } from '../../tests/support/bench';
import type { CuriousPlayer, Life } from '../../tests/support/curious_player';
import { type Chapter, chapters } from './chapters';
import { mayBeSilent, reasons } from './reasons';

const lastLesson = '14_6';
/** Its buttons can give rewards while others are still shown, which logs an error. */
const developersPanel = 'prefabs/ui/test: ';

const life: Life = { seen: new Set(), touched: new Map() };
/**
 * A set, so the same message after the same action counts as one problem.
 */
const errors = new Set<string>();
let player: CuriousPlayer | undefined;

const say = (text: string): boolean => process.stdout.write(`${text}\n`);

/**
 * Stands in for `console.error` during the test. The message is tied to the newest player's last
 * action, which is why `newPlayer` has to update `player`.
 */
function note(...what: unknown[]): void {
  const last = player?.last ?? 'at the start';
  if (!last.startsWith(developersPanel)) errors.add(`after "${last}": ${what.join(' ')}`);
}

/** Imported here, because every start of the game creates new modules. */
async function newPlayer(game: Bench): Promise<CuriousPlayer> {
  const { CuriousPlayer } = await import('../../tests/support/curious_player');
  player = new CuriousPlayer(game, life);
  return player;
}

/** Runs a game from its first frame to the home page. */
async function enter(game: Bench, edition = {}): Promise<void> {
  const { director } = await import('../../src/engine/director');
  const { sClientConfig } = await import('../../src/platform/client_config');
  Object.assign(sClientConfig.config, edition);
  game.frameTime = 1 / 20;
  // Makes the game visible: purely visual parts are only created then.
  director.changedNodes = [];
  director.render = () => {
    // Pages open when all their nodes are drawn.
    director.scene?.walk((node) => Object.assign(node, { view: {}, changes: 0 }));
    director.changedNodes = [];
  };
  // One tap per round with a new player, at most 200, until the home page's button exists.
  for (let left = 200; left > 0 && !game.find('building_bt1'); left--) {
    await (await newPlayer(game)).explore(1);
  }
}

async function takeFirstSteps(game: Bench): Promise<void> {
  const { GuidedPlayer } = await import('../../tests/support/guided_player');
  const guided = await GuidedPlayer.play(game);
  const eyes = await newPlayer(game);
  for (let left = 4000; left > 0 && guided.lesson !== lastLesson; left--) {
    await (guided.lesson ? guided.follow() : guided.wander());
    await eyes.pass(0.15);
  }
  // Running out of the 4000 steps doesn't throw. It's noted as an error, so the chapters are still
  // played.
  if (guided.lesson !== lastLesson) note('the guide ends at', guided.lesson);
}

async function liveThrough(game: Bench, before?: Chapter['before'], touches?: number): Promise<void> {
  if (before) {
    // `fate.ts` takes `localModel` from `sGGame` as soon as it's loaded, so it must be imported
    // after the game has started, or it would change the progress of another start.
    const { fate } = await import('./fate');
    const { sGViewModel } = await import('../../src/framework/g_view_model');
    const { VMGame } = await import('../../src/shell/vm_game');
    before(fate);
    sGViewModel.getModule(VMGame).enterMain();
    await game.run(1);
  }
  await (await newPlayer(game)).explore(touches);
}

/** Kinds of buttons that never changed anything when tapped. One working button of a kind is enough. */
async function findSilentButtons(): Promise<string[]> {
  const { kindOf } = await import('../../tests/support/curious_player');
  const answers = new Map<string, boolean>();
  for (const [name, hasAnswered] of life.touched) {
    const kind = kindOf(name);
    // One answer is enough and is never lost: false, true, false for three buttons of a kind gives
    // true.
    answers.set(kind, hasAnswered || !!answers.get(kind));
  }
  return [...answers].flatMap(([kind, hasAnswered]) => (hasAnswered || mayBeSilent.test(kind) ? [] : kind));
}

/** Prints the results. Returns the number of problems. */
async function report(): Promise<number> {
  const { LayoutReader } = await import('../../tests/support/layouts_seen');
  const { paths } = new LayoutReader();
  const unseen = paths.filter((path) => !life.seen.has(path));
  // Only unseen layouts without a reason are faults. With 100 layouts, 8 unseen and 6 of those
  // explained, it prints 92 of 100 and counts 2 problems.
  const explained = unseen.filter((path) => reasons[path]);
  say(`\n${paths.length - unseen.length} of ${paths.length} layouts were seen.`);
  list(
    'Never seen',
    explained.map((path) => `${path}: ${reasons[path]}`),
  );
  const faults = {
    'Never opened, for an unknown reason': unseen.filter((path) => !reasons[path]),
    'Seen, although reasons.ts says that they cannot be': Object.keys(reasons).filter((path) =>
      life.seen.has(path),
    ),
    'Buttons that do not answer': await findSilentButtons(),
    Errors: [...errors],
  };
  for (const [title, lines] of Object.entries(faults)) list(title, lines);
  return Object.values(faults).flat().length;
}

function list(title: string, lines: string[]): void {
  if (lines.length) say([`\n${title}`, ...lines.map((line) => `  ${line}`)].join('\n'));
}

test('a player can see the whole game without errors', async () => {
  console.error = note;
  // Other warnings are dropped without being printed.
  console.warn = (...what) => String(what[0]).includes('is missing') && note(...what);
  let game = await openGame({ tolerant: true, guided: true, date: '2022-11-05 10:00 GMT+0800' });
  await enter(game);
  await takeFirstSteps(game);
  say(`the first steps: ${life.seen.size} layouts`);

  for (const { name, opens, edition, before, touches } of chapters) {
    const known = life.seen.size;
    // `edition` is applied only here, so a chapter that sets it needs `opens` too. Without
    // `opens`, the chapter goes on in the running game.
    if (opens) {
      game = await game.reopen({ tolerant: true, date: `${opens} GMT+0800` });
      await enter(game, edition);
    }
    await liveThrough(game, before, touches);
    // `splice(0)` also empties the game's list, so the next chapter in the same game doesn't
    // report these errors again.
    for (const { message, cause } of game.errors.splice(0)) {
      errors.add(`in "${name}": ${message} ${(cause as Error)?.stack}`);
    }
    say(`${name}: ${life.seen.size - known} more`);
  }
  expect(await report()).toBe(0);
});
