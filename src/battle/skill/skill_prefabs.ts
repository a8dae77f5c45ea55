/*
 * Builds the battle nodes for the skills' bullets and for the figures that run along the lane.
 * Both families work alike: paths lists the prefab paths they serve, and make turns one of these
 * paths into a new node that joins a moving figure with the components for its behaviour. The last
 * part of the work is shared through nameOf, whose result names the node and also completes the
 * path of its animation.
 */
import { GameDefine } from '../../data/game_define';
import type { PrefabFamily } from '../../engine/assets';
import { node, use } from '../../engine/build';
import type { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { BattleBulletLinear } from '../bullet/battle_bullet_linear';
import { BattleBulletPoint } from '../bullet/battle_bullet_point';
import { moving, nameOf } from '../moving_figure';
import { BattleSkillConnon } from './battle_skill_sweep';
import {
  BattleSkillEarthquakeBullet,
  BattleSkillPlaneBullet,
  BattleSkillStoneBullet,
  BattleSkillTonecastnBullet,
} from './skill_bullet';

/** A falling bullet. Its radius must be large enough to hit a target that moves on while it falls. */
const falling = (radius: number, rotationSpeedRandom = 0) =>
  use(BattleBulletLinear, { moveSpeed: 1200, radius, rotationSpeedRandom });
const staying = () => use(BattleBulletPoint, { bombTime: 0.3 });

/** The components of each bullet. */
const parts: Record<string, () => Component[]> = {
  // Each entry is a function, so every bullet gets component objects of its own instead of sharing
  // them.
  [GameDefine.prefabBattleSkillStone]: () => [falling(30), use(BattleSkillStoneBullet)],
  [GameDefine.prefabBattleSkillArrow]: () => [falling(12)],
  [GameDefine.prefabBattleSkillStonecastn]: () => [falling(30), use(BattleSkillTonecastnBullet)],
  [GameDefine.prefabBattleSkillEarthquake]: () => [staying(), use(BattleSkillEarthquakeBullet)],
  [GameDefine.prefabBattleSkillTornado]: () => [staying(), use(BattleSkillTonecastnBullet)],
  // The second argument gives only this bullet a random rotation speed; the other falling ones
  // keep 0.
  [GameDefine.prefabBattleSkillMissile]: () => [falling(20, 60), use(BattleSkillPlaneBullet)],
};

const bullets: PrefabFamily = {
  paths: Object.keys(parts),
  // The lookup can't miss for a path from the list above, because that list is made from the keys
  // of parts.
  make: (path): Node => node(nameOf(path), {}, parts[path](), moving(`spine/bullet/${nameOf(path)}`, 'fly')),
};

/** The figures of the cannon and of the skills that move along the lane. */
const runners: PrefabFamily = {
  paths: [
    GameDefine.prefabBattleSkillTsunami,
    GameDefine.prefabBattleSkillTank,
    GameDefine.prefabBattleSkillCannon,
    GameDefine.prefabBattleSkillPlane,
  ],
  // For three of the four paths the && yields false, so node receives false in place of a
  // component.
  make: (path) =>
    node(
      nameOf(path),
      {},
      path === GameDefine.prefabBattleSkillCannon && use(BattleSkillConnon),
      moving(`spine/skill/${nameOf(path)}`, 'fly'),
    ),
};

export const skillPrefabs = [bullets, runners];
