import { host } from './host';

/** There is no such thing and never will be. Whatever else goes wrong may go right when it is tried again. */
export class AbsentError extends Error {}

/** Mobile networks fail now and then: tries again after 0.3 and 0.9 seconds. */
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

/** Fetches a part of the program, such as `() => import('./part')`. */
export const loadModule = <T>(load: () => Promise<T>): Promise<T> => severalTimes(load, isDownloadError);

/** What browsers throw when a module does not arrive; a module that throws by itself would do so again. */
const isDownloadError = (error: unknown): boolean =>
  error instanceof TypeError && /module/i.test(error.message);
