/** Milliseconds between two requests for the page, because many files may be missing. */
const INTERVAL = 60_000;
/** Key in the session storage for the code of the new version that this window has found last. */
const FOUND = 'newVersion';

let lastLook = -INTERVAL;
let isFound = false;

/** True if the server has a new version of the game, and a reload may load it. */
export const hasNewVersion = (): boolean => isFound;

/** Whether a text is the game's page. Some servers send it in place of a missing file. */
export const isGamePage = (text: string): boolean => !!codeOf(parse(text));

/** Call this when a file is missing. A new version of the game may have replaced it. */
export function lookForNewVersion(): void {
  if (isFound || performance.now() - lastLook < INTERVAL) return;
  lastLook = performance.now();
  // After an error, a later missing file starts another request.
  look().catch(() => {});
}

async function look(): Promise<void> {
  // Caches and proxies answer this request like a reload.
  const answer = await fetch(location.href, { cache: 'no-cache' });
  const code = answer.ok && codeOf(parse(await answer.text()));
  if (!code || code === codeOf(document)) return;
  // If this version was found before, a reload didn't load it, and another one wouldn't either.
  isFound = sessionStorage.getItem(FOUND) !== code;
  sessionStorage.setItem(FOUND, code);
}

const parse = (text: string): Document => new DOMParser().parseFromString(text, 'text/html');

/** The file that starts the game's code. Each version has another one. Other pages have none. */
const codeOf = (page: Document): string | null | undefined =>
  page.getElementById('game') && page.querySelector('script[type=module][src]')?.getAttribute('src');
