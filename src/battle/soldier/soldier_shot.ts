import { enumTeam } from '../battle_type';
import type { Fighter } from '../unit/fighter';
import type { Unit } from '../unit/unit';

/** Height at which bullets are aimed at a base. */
const baseHeight = 50;

/** Shoots the soldier's bullets at a target. */
export function shoot(shooter: Fighter, target: Unit, damage: number, isFaceRight: boolean): void {
  const { soldier, avatarEntry, unit, unitAttribute, node } = shooter;
  const [hitX, hitY] = target.fighter?.avatarEntry.hitOffset ?? [0, baseHeight];
  const aimX = target.node.x + (isFaceRight ? -hitX : hitX);
  const aimY = target.node.y + hitY;
  // The weapon is on the side of the enemy.
  const [shootX, shootY] = avatarEntry.shootOffset;
  const x = node.x + (unit.teamID === enumTeam.player ? shootX : -shootX);
  const y = node.y + shootY;
  const angle = (Math.atan2(aimY - y, aimX - x) * 180) / Math.PI;
  const count = unitAttribute.attributeSystem.getValue('shootCount');
  for (let i = 0; i < count; i++) {
    unit.battleManager?.createBullet(unit, soldier.entry.bullet!, x, y, angle, 1, damage, unit.teamID);
  }
}
