import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { cacheFolder } from './folders';

const file = join(cacheFolder, 'running');

/** Waits until no other build of the art runs. Two at once would draw everything twice. */
export async function acquireLock(): Promise<void> {
  for (let waited = 0; !tryLock(); waited++) {
    if (waited === 0) console.log('Waiting for another art build to end');
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
  process.on('exit', () => rmSync(file, { force: true }));
}

function tryLock(): boolean {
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
