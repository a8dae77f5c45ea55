import { host } from './host';

/** Returns a callback with a time limit. `done` is called once: with the first answer, or with `otherwise` after `seconds`. */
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
