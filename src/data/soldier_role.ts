/*
 * Derives a soldier's role from its row. The first matching test wins, so an attack interval of 5
 * gives 'M' regardless of height or targets.
 */
import { sAvatarConfig } from './avatar_config';
import type { SoldierRow } from './soldier_config';

/** Fighter, heavy fighter, shooter, flyer or mage. */
export type Role = 'F' | 'H' | 'S' | 'A' | 'M';

export function roleOf({ avatar, attackInterval, targetType, bodyWidth }: SoldierRow): Role {
  if (attackInterval >= 5) return 'M';
  if ((sAvatarConfig.getEntry(avatar)?.height ?? 0) > 0) return 'A';
  if (targetType !== 'land') return 'S';
  return bodyWidth >= 100 ? 'H' : 'F';
}
