import { firstAnswer } from '../engine/first_answer';
import { host } from '../engine/host';

/** Seconds that a player waits for pictures at most: after that the game goes on, and they come when they can. */
const picturePatience = 8;

/** Ends when the player sees all pictures of the scene, or has waited long enough for them. */
export function picturesShown(): Promise<void> {
  return new Promise((goOn) => {
    if (host.picturesShown) host.picturesShown().then(firstAnswer<void>(picturePatience, undefined, goOn));
    else goOn();
  });
}
