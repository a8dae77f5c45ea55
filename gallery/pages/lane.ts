/*
 * Builds a battle that stands still, from the land and the base up to soldiers, explosions and
 * projectiles. The age selects the land, the base and the soldiers, while the other query values
 * add effects or change the view. One inner function makes the animated figures: it loads the
 * data, moves the animation to a chosen time and pauses it. The same query therefore shows the
 * same moment again.
 */
import { sAgeConfig } from '../../src/data/age_config';
import { sAvatarConfig } from '../../src/data/avatar_config';
import { assets, FigureAsset } from '../../src/engine/assets';
import { node } from '../../src/engine/build';
import { sprite } from '../../src/engine/components';
import { Figure } from '../../src/engine/figure/figure';
import type { FigureData } from '../../src/engine/figure/figure_data';
import type { Node } from '../../src/engine/node';
import type { Page } from '../page';

/**
 * A still picture of a battle, which shows soldiers and effects about as large as in the game:
 *
 *   lane?age=4                  both sides in front of the enemy's base. "base=player" shows the player's base.
 *   &state=ruined               animation of the base
 *   &effect=spine/effect/wudi   an effect on all soldiers. Several, separated by commas, are used in turn.
 *   &bomb=battle_stone_bomb     an explosion. "skill=skill_tank" and "bullet=…" show a skill and a projectile.
 *   &time=0.2                   seconds since the start of the animations
 */
const lane: Page = (query) => {
  const age = Number(query.get('age') ?? 1);
  const time = Number(query.get('time') ?? 0.25);
  const own = query.get('base') === 'player';
  // Ages count from 1 and the array from 0, so age=4 reads the entry at index 3. An age without an
  // entry makes the page fail here.
  const { prefab, battleBackground } = Object.values(sAgeConfig.config)[age - 1]!;
  const land = `images/${battleBackground.replace('prefabs/', '')}`;
  const still = (path: string, animation: string, place: Parameters<typeof node>[1], track = time): Node => {
    const figure = new Figure();
    // The lines below use the figure at once, so they count on the callback having run before
    // load() returns.
    assets.getBundle('game')!.load(path, FigureAsset, (_error, asset) => {
      figure.setData(asset!.data as FigureData);
    });
    if (path.includes('/base/')) figure.setSkin(own ? 'player' : 'enemy');
    // An empty name stands for the last animation in the figure's data, which serves effects whose
    // animation names are not known here.
    figure.setAnimation(0, animation || Object.keys(figure.data!.animations).at(-1)!, true);
    // The time must pass before the pause, so that the figure stops in the middle of its
    // animation.
    figure.advance(track);
    figure.paused = true;
    return node(path, place, figure);
  };

  // The thousands of an id are the age: 4002 belongs to age 4. Ages above 8 use the soldiers of
  // age 8.
  const looks = Object.values(sAvatarConfig.config).filter(
    ({ id }) => Math.floor(id / 1000) === Math.min(age, 8),
  );
  const effects = query.get('effect')?.split(',') ?? [];
  const soldiers = [1, -1].flatMap((direction) =>
    looks.map(({ spine, height }, i) => {
      // Both sides stand back from a shared middle, which is x = -60 in front of the enemy's base.
      // Soldier 0 without a height stands at -90 for the player and at -30 for the enemy.
      const x = -direction * (30 + i * 34 + (height ? 40 : 0)) + (own ? 60 : -60);
      // Ground soldiers are spread over y = -30 to 29, and the node's z is -y, so a lower one gets
      // the higher z.
      const y = height ? height - 40 : ((i * 23) % 60) - 30;
      // Without effects the index is NaN, which finds nothing, and the soldier gets no effect.
      const effect = effects[i % effects.length];
      const side = direction > 0 ? 'player' : 'enemy';
      // The shadow of a soldier with a height is moved down by the same amount, back to y = 0.
      // Each further soldier is 0.13 seconds ahead, so that they do not move in step.
      return node(
        'soldier',
        { x, y, z: -y },
        sprite('shadow', `images/battle/shadow_${side}`, { y: height ? -height + 40 : 0, w: 84, h: 28 }),
        still(spine, i < 2 ? 'attack' : 'move', { scale: [-direction, 1] }, time + i * 0.13),
        effect ? still(effect, '', {}) : null,
      );
    }),
  );
  const bombs = (query.get('bomb')?.split(',') ?? []).map((name, i) =>
    still(`spine/particle/${name}`, 'play', { x: -90 + i * 170, y: 0, z: 50 }),
  );
  // Names with "quake" or "tornado" stay upright at y = 0. Other projectiles start at 220 and are
  // turned by 270 degrees.
  const shots = (query.get('bullet')?.split(',') ?? []).map((name, i) =>
    still(`spine/bullet/${name}`, 'fly', {
      x: -140 + i * 130,
      y: /quake|tornado/.test(name) ? 0 : 220,
      angle: /quake|tornado/.test(name) ? 0 : 270,
      scale: /stone|tonecastn/.test(name) ? 1.5 : 1,
      z: 60,
    }),
  );
  const skill = query.get('skill');
  // The digits at the end of the prefab's path choose the base, so the path must end with a
  // number.
  const number = /\d+$/.exec(prefab)![0];
  const base = query.get('state') ?? 'idle';
  return node(
    'lane',
    { scale: Number(query.get('scale') ?? 1.3), y: Number(query.get('y') ?? -60) },
    [-1440, 0].map((x) => sprite('far', `${land}/far`, { x: x + 500, y: 460 })),
    [-1440, 0].map((x) => sprite('ground', `${land}/ground`, { x: x + 500, y: -212 })),
    still(`spine/base/base${number}`, base, { x: own ? -100 : 110, y: 10, scale: [own ? 1 : -1, 1] }),
    node(
      'units',
      {},
      soldiers,
      bombs,
      shots,
      skill ? still(`spine/skill/${skill}`, 'fly', { x: -60, z: 60 }) : null,
    ),
  );
};

export default lane;
