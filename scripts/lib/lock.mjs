import { mkdirSync, readFileSync, rmSync, statSync, utimes, writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { root } from './steps.mjs';

/** Milliseconds. A running command touches its lock so often, or later while it is busy. */
const touchInterval = 5_000;
/**
 * A lock that wasn't touched for so many milliseconds is left over. Its process id may belong to another program by now,
 * for example in a container that was killed and started again.
 */
const leftOverAfter = 30_000;

/** Waits until no other command holds the lock with this name. Returns a function that releases it. */
export async function acquireLock(name) {
  const file = `${root}.cache/${name}.lock`;
  for (let waited = 0; !(await tryLock(file)); waited++) {
    if (waited === 0) console.log(`Waiting for another command to finish its ${name}`);
    await wait(300);
  }
  const touching = setInterval(() => utimes(file, new Date(), new Date(), () => {}), touchInterval).unref();
  const release = () => {
    clearInterval(touching);
    if (readOwner(file) === process.pid) rmSync(file, { force: true });
  };
  process.on('exit', release);
  return release;
}

async function tryLock(file) {
  // The folder may be deleted at any time. If it can't be created, waiting is useless, so the error isn't caught.
  mkdirSync(`${root}.cache`, { recursive: true });
  try {
    writeFileSync(file, String(process.pid), { flag: 'wx' });
  } catch (error) {
    // Windows answers EPERM while the file is being deleted.
    if (!['EEXIST', 'EPERM'].includes(error.code)) throw error;
    if (!isAlive(readOwner(file)) || isLeftOver(file)) rmSync(file, { force: true });
    return false;
  }
  // Another process may have read the file before it had its number, and deleted it.
  await wait(50);
  return readOwner(file) === process.pid;
}

function readOwner(file) {
  try {
    return Number(readFileSync(file, 'utf8'));
  } catch {
    return 0;
  }
}

function isAlive(pid) {
  try {
    return pid > 0 && pid !== process.pid && process.kill(pid, 0);
  } catch {
    return false;
  }
}

function isLeftOver(file) {
  const touched = statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;
  return Date.now() - touched > leftOverAfter;
}
