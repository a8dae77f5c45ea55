import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** Prints the title of a step. */
export function say(text) {
  console.log(`\n› ${text}`);
}

/** Runs a program in the project's folder and prints its output. Returns true if it succeeds. */
export function run(program, args, env = {}) {
  return new Promise((done) => {
    const child = spawn(program, args, {
      cwd: root,
      stdio: ['ignore', 'inherit', 'inherit'],
      env: { ...process.env, ...env },
      // On Windows, npm is a script that needs a shell. That is safe, because no argument comes from outside.
      shell: process.platform === 'win32',
    });
    child.on('error', (error) => {
      console.error(`Cannot start ${program}: ${error.message}`);
      done(false);
    });
    child.on('close', (code) => done(code === 0));
  });
}

/** Prints the title of a step and runs it. Ends the program if it fails. */
export async function runOrExit(text, program, args) {
  say(text);
  if (await run(program, args)) return;
  console.error(`\nFailed: ${text}`);
  process.exit(1);
}

/** Path of an installed package's program. */
export const tool = (name) => `${root}node_modules/.bin/${name}`;

/** Makes the pictures and sounds that have changed. */
export const makeArt = () =>
  runOrExit('Making the pictures and sounds: the first time this takes a minute or two', tool('tsx'), [
    'art/build.ts',
  ]);
