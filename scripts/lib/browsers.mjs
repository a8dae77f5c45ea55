import { execFileSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/**
 * The names that a browser's program goes by, what else must be there to steer it unseen, and the packages of Debian
 * that bring it.
 */
const BROWSERS = {
  Chromium: {
    names: ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome', 'msedge'],
    places: [
      '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
      '/Applications/Chromium.app/Contents/MacOS/Chromium',
      'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
    ],
    packages: ['chromium', 'fonts-noto-cjk'],
  },
  Firefox: { names: ['firefox-esr', 'firefox'], screen: 'Xvfb', packages: ['firefox-esr', 'xvfb'] },
  WebKit: { names: ['WebKitWebDriver'], screen: 'Xvfb', packages: ['webkit2gtk-driver', 'xvfb'] },
};

/** The three families to which all browsers belong. */
export const browserNames = Object.keys(BROWSERS);

/** The path of a browser: a setting such as CHROMIUM, then the PATH, then the usual places; null when there is none. */
export function findBrowser(name) {
  const { names, places = [], screen } = BROWSERS[name];
  const chosen = process.env[name.toUpperCase()];
  if (chosen) return chosen;
  if (screen && !findOnPath([screen])) return null;
  return findOnPath(names) ?? places.find(isProgram) ?? null;
}

/** Finds a browser, or installs it where that is allowed; ends the program otherwise. */
export function needBrowser(name) {
  const found = findBrowser(name);
  if (found) return found;
  if (process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
    console.log(`› Installing ${name} from the packages of this system`);
    const run = (...args) =>
      execFileSync('apt-get', args, {
        stdio: ['ignore', 'ignore', 'inherit'],
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    run('update', '-q');
    run('install', '-qy', '--no-install-recommends', ...BROWSERS[name].packages);
    const installed = findBrowser(name);
    if (installed) return installed;
  }
  console.error(`This needs ${name}: install it, or name its program in ${name.toUpperCase()}=/path/to/it`);
  process.exit(1);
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
