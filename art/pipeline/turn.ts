import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { cacheFolder } from './folders';

const file = join(cacheFolder, 'running');

/** Two runs at once would draw everything twice: the second waits, and then finds most of its work done. */
export async function takeTurn(): Promise<void> {
  for (let waited = 0; !claim(); waited++) {
    if (waited === 0) console.log('Another run is drawing: waiting for it');
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
  process.on('exit', () => rmSync(file, { force: true }));
}

function claim(): boolean {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch {
    if (!isAlive(readOwner())) rmSync(file, { force: true });
    return false;
  }
}

function readOwner(): number {
  try {
    return Number(readFileSync(file, 'utf8'));
  } catch {
    return 0;
  }
}

function isAlive(pid: number): boolean {
  try {
    return pid > 0 && process.kill(pid, 0);
  } catch {
    return false;
  }
}
