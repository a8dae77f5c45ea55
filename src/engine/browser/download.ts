import { AbsentError } from '../retry';
import { lookForNewVersion } from './new_version';

/** Milliseconds without data after which a download is given up. A lost connection reports no error. */
const SILENCE = 10_000;

/**
 * Milliseconds without a request for a file after its first, second … refusal in a row. Some servers refuse everything for
 * longer, the more requests they get.
 */
const RESTS = [0, 0, 0, 0, 10_000, 20_000, 40_000, 60_000];

/** Milliseconds without a request for a file after which one of its refusals no longer counts. */
const MEMORY = 90_000;

/** For each refused URL, the number of refusals that count, and when it may be requested again. */
const refusals = new Map<string, { count: number; restsUntil: number }>();

/** The server answers 403: it got too many requests, or the file doesn't exist. */
export class RefusedError extends Error {
  constructor(url: string) {
    super(`the server refuses "${url}"`);
  }
}

/** Downloads a file. Fails if no data arrives for `SILENCE` milliseconds. */
export async function download(url: string): Promise<Response> {
  const last = refusals.get(url) ?? { count: 0, restsUntil: 0 };
  const sinceRest = performance.now() - last.restsUntil;
  if (sinceRest < 0) throw new RefusedError(url);
  const count = Math.max(0, last.count - Math.floor(sinceRest / MEMORY));
  const connection = new AbortController();
  let silence: ReturnType<typeof setTimeout> | undefined;
  const listen = (): void => {
    clearTimeout(silence);
    silence = setTimeout(() => connection.abort(new Error(`no data arrives from "${url}"`)), SILENCE);
  };
  listen();
  const response = await fetch(url, { signal: connection.signal });
  if (response.status === 403) {
    refusals.set(url, {
      count: Math.min(count + 1, RESTS.length - 1),
      restsUntil: performance.now() + RESTS[count],
    });
    lookForNewVersion();
    throw new RefusedError(url);
  }
  refusals.delete(url);
  if (response.status === 404 || response.status === 410) throw absent(url);
  if (!response.ok || !response.body) throw new Error(`"${url}" answered ${response.status}`);
  const heard = new TransformStream<Uint8Array, Uint8Array>({
    transform(bytes, out) {
      listen();
      out.enqueue(bytes);
    },
    flush: () => clearTimeout(silence),
  });
  return new Response(response.body.pipeThrough(heard), { headers: response.headers });
}

/** The error for a file that doesn't exist. */
export function absent(url: string): AbsentError {
  lookForNewVersion();
  return new AbsentError(`there is no "${url}"`);
}

/** Safari remembers failed preloads of code, also after a reload. This request makes it load the file again. */
export function forgetFailedPreloads(): void {
  const forget = ({ target }: Event): void => {
    if (target instanceof HTMLLinkElement) fetch(target.href, { cache: 'reload' }).catch(() => {});
  };
  document.head.addEventListener('error', forget, true);
}
