/*
 * Builds battle prefabs in code, grouped into families: a family lists the paths it answers for,
 * and its `make` turns one such path into a new node tree. The paths of bullets, bases and
 * backgrounds come from the config tables, so a new row there gets a prefab without a change here,
 * as long as its assets exist under the derived names. `nameOf` gives the node name and, in the
 * first two families and the backgrounds, the asset name too. The exported list joins these
 * families with those of the skills.
 */
import { sAgeConfig } from '../data/age_config';
import { sSoldierConfig } from '../data/soldier_config';
import type { PrefabFamily } from '../engine/assets';
import { node, use } from '../engine/build';
import { clips, figure, sprite, track } from '../engine/components';
import type { Clip } from '../engine/components/clip';
import { Figure } from '../engine/figure/figure';
import { look, plainText, text } from '../ui/kit';
import { AnimPlayer } from '../ui/widgets/anim_player';
import { BaseLook, figureOfBase } from './base/base_look';
import { BattleBulletLinear } from './bullet/battle_bullet_linear';
import { BattleParticle } from './bullet/battle_particle';
import { moving, nameOf } from './moving_figure';
import { skillPrefabs } from './skill/skill_prefabs';
import { eUnitHurtType } from './unit/unit_event';

/** Bullets of the soldiers. Their figures point to the right, and are rotated to the direction of flight. */
const bullets: PrefabFamily = {
  paths: Object.values(sSoldierConfig.config).flatMap(({ bullet }) => bullet ?? []),
  // Soldiers without a `bullet` add no path above, because `flatMap` drops the empty array that
  // stands in for the missing value.
  make: (path) =>
    node(nameOf(path), {}, use(BattleBulletLinear), moving(`spine/bullet/${nameOf(path)}`, 'fly')),
};

/**
 * These names are listed by hand, so a new effect has no prefab in this family until its name is
 * added.
 */
const particles: PrefabFamily = {
  paths: [
    'battle_stone_fire',
    'battle_stone_bomb',
    'battle_stonecastn_bomb_fire',
    'battle_stonecastn_bomb',
    'battle_missile_bomb',
    'battle_beam_hit',
    'battle_base_bomb',
  ].map((name) => `prefabs/particle/${name}`),
  make: (path) => {
    // One figure goes both into the component and into the tree, so `BattleParticle` controls the
    // figure that is on the screen.
    const spine = figure('spine');
    return node(
      nameOf(path),
      {},
      use(BattleParticle, { figure: spine, spine: `spine/particle/${nameOf(path)}` }),
      spine,
    );
  },
};

/**
 * Read once, when the module loads, and used by both families below.
 */
const ages = Object.values(sAgeConfig.config);

/** The bases of all ages. Soldiers attack a base at the origin of its node. */
const bases: PrefabFamily = {
  paths: ages.map(({ prefab }) => prefab),
  make: (path) => {
    // The figure sits on the root itself and not on a child, so its origin is the point that the
    // soldiers attack.
    const shown = use(Figure);
    return node(nameOf(path), {}, shown, use(BaseLook, { figure: shown, spine: figureOfBase(path) }));
  },
};

/** The backgrounds of all ages. */
const backgrounds: PrefabFamily = {
  paths: ages.map(({ battleBackground }) => battleBackground),
  make: (path) => {
    const pictures = `images/battle_map/${nameOf(path)}`;
    // Three copies with centres 1440 apart: pictures 1440 wide cover x from -2160 to 2160 without
    // a gap.
    const tiles = [-1440, 0, 1440];
    return node(
      nameOf(path),
      {},
      tiles.map((x) => sprite('far', `${pictures}/far`, { x, y: 460 })),
      tiles.map((x) => sprite('ground', `${pictures}/ground`, { x, y: -212 })),
    );
  },
};

/**
 * A key holds time, value and easing. The scale starts at `from`, reaches `top` after 0.1 s and
 * settles at 1 after 0.24 s.
 */
const bounce = (name: string, from: number, top: number): Clip => ({
  name,
  duration: 0.24,
  tracks: [track('', 'scale', [0, from, 'quadOut'], [0.1, top, 'quadIn'], [0.24, 1])],
});
/**
 * Grows from half size past full size to 1.3, whereas `slam` shrinks from 2.2 to 0.9 before both
 * settle at 1.
 */
const jump = bounce('jump', 0.5, 1.3);
/** For critical hits and for hits that kill at once. */
const slam = bounce('slam', 2.2, 0.9);

/** The damage numbers. */
const numbers: PrefabFamily = {
  paths: [
    'battle_hurt_root',
    ...Object.values(eUnitHurtType).flatMap((name) =>
      typeof name === 'string' && name !== 'invalid' ? `battle_number_${name}` : [],
    ),
  ].map((name) => `prefabs/ui/${name}`),
  // `Object.values` of a numeric enum gives its numbers as well as its names, hence the `typeof`
  // check in the list above.
  make: (path) => {
    const big = /critical|oneHitKill/.test(path);
    // Shows a word instead of "-0".
    const isImmune = path.endsWith('immuneDamage');
    // For immune hits the number label stays in the tree at scale 0, so code that looks up
    // `label_hurt` still finds it.
    return node(
      nameOf(path),
      {},
      node(
        'anim_root',
        { y: 70 },
        use(AnimPlayer),
        clips(big ? slam : jump),
        plainText('label_hurt', '', { size: big ? 44 : 32, outline: look.white, scale: isImmune ? 0 : 1 }),
        isImmune && text('label_immune', 'ui.labelImmune', { size: 30, color: look.gold }),
      ),
    );
  },
};

export default [bullets, particles, bases, backgrounds, numbers, ...skillPrefabs];
