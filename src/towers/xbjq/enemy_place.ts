import type { Vec2 } from '../../engine/math';
import type { GRandom } from '../../framework/g_random';

/** Where the next enemy of a group stands, measured from their spawn point: on his floor as in the view of it. */
export function drawEnemyPlace(random: GRandom): Vec2 {
  const x = 15 * Math.floor(10 * random.randomf());
  return { x, y: 10 * Math.floor(5 * random.randomf()) - 25 };
}
