import { existsSync, readFileSync } from 'node:fs';
import { need, root } from './steps.mjs';

/** Installs the packages when they are missing or not those of the lock file. */
export async function ensurePackages() {
  if (!canBuild(process.versions.node)) {
    console.error(`This needs Node.js 20 from 20.19 on, or 22.12 or newer; here is ${process.versions.node}`);
    process.exit(1);
  }
  if (!existsSync(`${root}node_modules`)) await need('Installing the packages', 'npm', ['ci']);
  else if (outOfDate()) await need('Bringing the packages up to date', 'npm', ['install']);
}

/** What `engines` in package.json says; npm itself only warns. */
function canBuild(version) {
  const [major, minor] = version.split('.').map(Number);
  return (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major > 22;
}

function outOfDate() {
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(readPackages('package-lock.json')).some(
    // Packages for other systems are in the lock file only.
    ([path, { version, optional }]) => path && !optional && installed[path]?.version !== version,
  );
}

function readPackages(file) {
  return existsSync(root + file) ? JSON.parse(readFileSync(root + file, 'utf8')).packages : {};
}
