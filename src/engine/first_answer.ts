import { host } from './host';

/**
 * Makes a callback for somebody who may never answer: `done` is called once, with the first answer or, when none
 * has come after so many seconds, with `otherwise`.
 */
export function firstAnswer<T>(
  seconds: number,
  otherwise: T,
  done: (answer: T) => void,
): (answer: T) => void {
  let open = true;
  const answer = (value: T): void => {
    if (!open) return;
    open = false;
    stopWaiting();
    done(value);
  };
  const stopWaiting = host.setTimer(() => answer(otherwise), seconds * 1000);
  return answer;
}
