import { host } from './host';

/** The requested thing doesn't exist, so trying again is useless. All other errors may be temporary. */
export class AbsentError extends Error {}

/** Tries again after 0.3 and 0.9 seconds, because mobile networks fail now and then. */
export async function severalTimes<T>(
  work: () => Promise<T>,
  worthTrying: (error: unknown) => boolean = (error) => !(error instanceof AbsentError),
): Promise<T> {
  for (const pause of [300, 900]) {
    try {
      return await work();
    } catch (error) {
      if (!worthTrying(error)) throw error;
      await new Promise<void>((resume) => host.setTimer(resume, pause));
    }
  }
  return work();
}

/** Loads a module with retries. `load` is for example `() => import('./part')`. */
export const loadModule = <T>(load: () => Promise<T>): Promise<T> => severalTimes(load, isDownloadError);

/** True if the download of a module failed. A module whose own code throws would throw again. */
const isDownloadError = (error: unknown): boolean =>
  error instanceof TypeError && /module/i.test(error.message);
