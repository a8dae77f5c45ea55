import type { Bench } from './bench';

/** Closes everything that shows rewards and new levels, one after another. */
export async function takeRewards(game: Bench): Promise<void> {
  await game.waitFor('button_determine', 10);
  while (game.find('button_determine')) {
    await game.run(0.5);
    await game.tap('button_determine');
    await game.run(0.5);
  }
}

/** From the tenth stage on the check-in opens by itself, once in a run of the game. */
export async function leaveCheckIn(game: Bench): Promise<void> {
  await game.waitFor('sign_bottom2');
  await game.run(0.5);
  await game.tap('sign_bottom2/close');
  await game.run(0.1);
}
