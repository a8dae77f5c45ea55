import { existsSync, readFileSync } from 'node:fs';
import { need, root } from './steps.mjs';

const OLDEST_NODE = 20;

/** Installs the packages when they are missing or not those of the lock file. */
export async function ensurePackages() {
  if (Number(process.versions.node.split('.')[0]) < OLDEST_NODE) {
    console.error(`This needs Node.js ${OLDEST_NODE} or newer; here is ${process.versions.node}`);
    process.exit(1);
  }
  if (!existsSync(`${root}node_modules`)) await need('Installing the packages', 'npm', ['ci']);
  else if (outOfDate()) await need('Bringing the packages up to date', 'npm', ['install']);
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
