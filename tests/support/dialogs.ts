import type { Bench } from './bench';

/** Closes all dialogs with rewards and new levels. */
export async function takeRewards(game: Bench): Promise<void> {
  await game.waitFor('button_determine', 10);
  while (game.find('button_determine')) {
    await game.run(0.5);
    await game.tap('button_determine');
    await game.run(0.5);
  }
}

/** Closes the check-in, which opens automatically once per start from stage 10 on. */
export async function leaveCheckIn(game: Bench): Promise<void> {
  await game.waitFor('sign_bottom2');
  await game.run(0.5);
  await game.tap('sign_bottom2/close');
  await game.run(0.1);
}
