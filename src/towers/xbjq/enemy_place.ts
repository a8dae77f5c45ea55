import type { Vec2 } from '../../engine/math';
import type { GRandom } from '../../framework/g_random';

/**
 * Draws an enemy's offset from the spawn point. The battle and the tower's screen use the same seed, so the enemies have
 * the same positions in both.
 */
export function drawEnemyPlace(random: GRandom): Vec2 {
  const x = 15 * Math.floor(10 * random.randomf());
  return { x, y: 10 * Math.floor(5 * random.randomf()) - 25 };
}
