import { existsSync, readFileSync } from 'node:fs';
import { acquireLock } from './lock.mjs';
import { installedList, npm, root, runOrExit } from './steps.mjs';

/** Installs the packages if they are missing or differ from the lock file. Ends the program if Node.js is too old. */
export async function ensurePackages() {
  if (!canBuild(process.versions.node)) {
    console.error(
      `Node.js ${process.versions.node} is not supported: install 22.12 or newer, or 20.19 or a later 20`,
    );
    process.exit(1);
  }
  if (isComplete() && !outOfDate()) return;
  const release = await acquireLock('installation');
  // Another command may have installed them in the meantime.
  if (!isComplete()) await runOrExit('Installing the packages', npm, ['ci']);
  else if (outOfDate()) await runOrExit('Bringing the packages up to date', npm, ['install']);
  release();
}

/** The same condition as `engines` in package.json. npm only warns about it. */
function canBuild(version) {
  const [major, minor] = version.split('.').map(Number);
  return (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major > 22;
}

/** Returns false if nothing was installed, or an installation was interrupted. */
function isComplete() {
  try {
    const { packages } = JSON.parse(readFileSync(root + installedList, 'utf8'));
    return Object.entries(packages).every(
      ([path, { optional }]) => optional || existsSync(`${root}${path}/package.json`),
    );
  } catch {
    return false;
  }
}

function outOfDate() {
  const installed = readPackages(installedList);
  return Object.entries(readPackages('package-lock.json')).some(
    // Optional packages may be for other systems, and are only in the lock file then.
    ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
  );
}

function readPackages(file) {
  return existsSync(root + file) ? JSON.parse(readFileSync(root + file, 'utf8')).packages : {};
}
