import { firstAnswer } from '../engine/first_answer';
import { host } from '../engine/host';

/** Maximum number of seconds to wait for pictures. */
const picturePatience = 8;

/** Resolves when all pictures of the scene are visible, or after `picturePatience`. */
export function picturesShown(): Promise<void> {
  return new Promise((goOn) => {
    if (host.picturesShown) host.picturesShown().then(firstAnswer<void>(picturePatience, undefined, goOn));
    else goOn();
  });
}
