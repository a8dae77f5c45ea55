import type { Pictures } from '../kit';
import { intro } from '../scenery/launch';

/** The pictures of the story at the start of the game: intro/planet, fire and stars. */
export default Object.fromEntries(
  Object.entries(intro).map(([name, draw]) => [`intro/${name}`, draw()]),
) satisfies Pictures;
