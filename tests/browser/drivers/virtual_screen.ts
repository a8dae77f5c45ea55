import { type ChildProcess, spawn } from 'node:child_process';

export interface Size {
  width: number;
  height: number;
}

/** Starts a virtual screen, for browsers that draw nothing without one. */
export async function openScreen(): Promise<{ name: string; close: () => void }> {
  const program = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', '1920x1200x24', '-nolisten', 'tcp'], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  });
  const number = await said(program, 3, /\d+/);
  return { name: `:${number}`, close: () => program.kill() };
}

/** Waits until the output of a program matches `words`. */
export function said(program: ChildProcess, channel: number, words: RegExp): Promise<string> {
  return new Promise((found, failed) => {
    let text = '';
    program.stdio[channel]!.on('data', (piece) => {
      text += piece;
      const [all, part = all] = words.exec(text) ?? [];
      if (part) found(part);
    });
    program.on('error', failed);
    program.on('exit', () => failed(new Error(`${program.spawnfile} has ended: ${text}`)));
  });
}
