import type { Pictures } from '../kit';
import { intro } from '../scenery/launch';

/** The story pictures of the beginning: intro/planet, fire and stars. */
export default Object.fromEntries(
  Object.entries(intro).map(([name, draw]) => [`intro/${name}`, draw()]),
) satisfies Pictures;
