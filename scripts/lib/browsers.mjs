import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/**
 * Names and usual places of each browser's program, a virtual screen that it needs (`screen`), and the Debian packages that
 * install both.
 */
const BROWSERS = {
  Chromium: {
    names: ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome', 'msedge'],
    places: [
      '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
      '/Applications/Chromium.app/Contents/MacOS/Chromium',
      'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
      'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
    ],
    packages: ['chromium', 'fonts-noto-cjk'],
  },
  Firefox: { names: ['firefox-esr', 'firefox'], screen: 'Xvfb', packages: ['firefox-esr', 'xvfb'] },
  WebKit: { names: ['WebKitWebDriver'], screen: 'Xvfb', packages: ['webkit2gtk-driver', 'xvfb'] },
};

export const browserNames = Object.keys(BROWSERS);

/** Returns the path of a browser, or null. Looks in a variable such as CHROMIUM, then on the PATH, then in usual places. */
export function findBrowser(name) {
  const { names, places = [], screen } = BROWSERS[name];
  const chosen = process.env[name.toUpperCase()];
  if (chosen) return chosen;
  if (screen && !findOnPath([screen])) return null;
  return findOnPath(names) ?? places.find(isProgram) ?? null;
}

/** Returns the path of a browser. If it is missing, installs it (only as root on Debian) or ends the program with an error. */
export function requireBrowser(name) {
  const found = findBrowser(name);
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log(`› Installing ${name} with apt-get`);
    install(BROWSERS[name].packages);
    const installed = findBrowser(name);
    if (installed) return installed;
  }
  console.error(`${name} is missing: install it, or set ${name.toUpperCase()}=/path/to/it`);
  process.exit(1);
}

/** Waits up to five minutes while another program installs packages, which new machines often do. */
function install(packages) {
  const run = (...args) =>
    spawnSync('apt-get', args, {
      stdio: ['ignore', 'ignore', 'pipe'],
      encoding: 'utf8',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    }).stderr;
  let errors = run('update', '-q');
  // Unlike `install`, `update` has no option to wait for its lock.
  for (let tries = 1; tries < 100 && errors.includes('/lists/lock'); tries++) {
    spawnSync('sleep', ['3']);
    errors = run('update', '-q');
  }
  errors += run('install', '-qy', '--no-install-recommends', '-o', 'DPkg::Lock::Timeout=300', ...packages);
  if (errors) console.error(errors.trim());
}

function findOnPath(names) {
  const endings = process.platform === 'win32' ? ['.exe'] : [''];
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      for (const ending of endings)
        if (isProgram(join(folder, name + ending))) return join(folder, name + ending);
    }
  }
  return null;
}

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
