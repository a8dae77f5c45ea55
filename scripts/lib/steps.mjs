import { spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** Says what is being done. */
export function say(text) {
  console.log(`\n› ${text}`);
}

/** Runs a program in the project's folder and shows what it prints; answers whether it went well. */
export function run(program, args, env = {}) {
  return new Promise((done) => {
    const child = spawn(program, args, {
      cwd: root,
      stdio: ['ignore', 'inherit', 'inherit'],
      env: { ...process.env, ...env },
      // On Windows npm is a script that only a shell can start; all arguments here are our own.
      shell: process.platform === 'win32',
    });
    child.on('error', (error) => {
      console.error(`${program} cannot be started: ${error.message}`);
      done(false);
    });
    child.on('close', (code) => done(code === 0));
  });
}

/** Runs a step that all others need; ends the program when it fails. */
export async function need(text, program, args) {
  say(text);
  if (await run(program, args)) return;
  console.error(`\nThat did not work: ${text}`);
  process.exit(1);
}

/** Runs a program of an installed package. */
export const tool = (name) => `${root}node_modules/.bin/${name}`;

/** Draws the pictures and makes the sounds that have changed. */
export const makeArt = () =>
  need('Drawing the pictures and making the sounds: the first time this takes a minute or two', tool('tsx'), [
    'art/build.ts',
  ]);
