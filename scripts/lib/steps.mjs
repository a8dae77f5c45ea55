import { spawn } from 'node:child_process';
import { rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** Prints the title of a step. */
export function say(text) {
  console.log(`\n› ${text}`);
}

/** npm's own JavaScript file. If this program wasn't started with npm, only the command. */
export const npm = process.env.npm_execpath?.endsWith('npm-cli.js') ? process.env.npm_execpath : 'npm';

/** npm writes this list of the installed packages last. */
export const installedList = 'node_modules/.package-lock.json';

/**
 * Runs a JavaScript file or the command `npm` in the project's folder, and prints its output. Returns true if it succeeds.
 */
export function run(program, args, env = {}) {
  const isCommand = program === 'npm';
  return new Promise((done) => {
    const child = spawn(isCommand ? program : process.execPath, isCommand ? args : [program, ...args], {
      cwd: root,
      stdio: ['ignore', 'inherit', 'inherit'],
      env: { ...process.env, ...env },
      // On Windows, the command needs a shell. Files don't get one, because it would split paths with spaces.
      shell: isCommand && process.platform === 'win32',
    });
    child.on('error', (error) => {
      console.error(`Cannot start ${program}: ${error.message}`);
      done(false);
    });
    child.on('close', (code) => done(code === 0));
    if (program === npm) killOnInterrupt(child);
  });
}

/** If this program is interrupted, kills npm. It would go on otherwise, and delete what the next start installs. */
function killOnInterrupt(child) {
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) {
    const interrupted = () => {
      child.kill('SIGKILL');
      // The next start installs everything again, because a package may be incomplete.
      rmSync(root + installedList, { force: true });
      // Nothing listens any more, so this ends the program.
      process.kill(process.pid, signal);
    };
    process.once(signal, interrupted);
    child.on('close', () => process.off(signal, interrupted));
  }
}

/** Prints the title of a step and runs it. Ends the program if it fails. */
export async function runOrExit(text, program, args) {
  say(text);
  if (await run(program, args)) return;
  console.error(`\nFailed: ${text}`);
  process.exit(1);
}

const tools = {
  biome: '@biomejs/biome/bin/biome',
  tsc: 'typescript/bin/tsc',
  tsx: 'tsx/dist/cli.mjs',
  vite: 'vite/bin/vite.js',
  vitest: 'vitest/vitest.mjs',
};

/** The JavaScript file of an installed tool. */
export const tool = (name) => `${root}node_modules/${tools[name]}`;

/** Makes the pictures and sounds that have changed. */
export const makeArt = () =>
  runOrExit('Making the pictures and sounds: the first time this takes a minute or two', tool('tsx'), [
    'art/build.ts',
  ]);
