import { readFileSync, rmSync, statSync, utimes, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { cacheFolder } from './folders';

const file = join(cacheFolder, 'running');
/** Milliseconds. A running build touches its lock so often, or later while it is busy. */
const touchInterval = 5_000;
/**
 * A lock that wasn't touched for so many milliseconds is left over. Its process id may belong to another program by now,
 * for example in a container that was killed and started again.
 */
const leftOverAfter = 30_000;

/** Waits until no other build of the art runs. Two at once would draw everything twice. */
export async function acquireLock(): Promise<void> {
  for (let waited = 0; !tryLock(); waited++) {
    if (waited === 0) console.log('Waiting for another art build to end');
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
  setInterval(() => utimes(file, new Date(), new Date(), () => {}), touchInterval).unref();
  process.on('exit', () => {
    if (readOwner() === process.pid) rmSync(file, { force: true });
  });
}

function tryLock(): boolean {
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
    return true;
  } catch (error) {
    // Windows answers EPERM while the file is being deleted.
    if (!['EEXIST', 'EPERM'].includes((error as NodeJS.ErrnoException).code!)) throw error;
    if (!isAlive(readOwner()) || isLeftOver()) rmSync(file, { force: true });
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
    return pid > 0 && pid !== process.pid && process.kill(pid, 0);
  } catch {
    return false;
  }
}

function isLeftOver(): boolean {
  const touched = statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  return Date.now() - touched > leftOverAfter;
}
