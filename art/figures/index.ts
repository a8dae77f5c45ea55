/** All jointed figures of the game by path, and the pictures that they are made of. */
import type { FigureData } from '../../src/engine/figure/figure_data';
import type { Pictures } from '../kit';
import { buildingEffects, soldierEffects } from './effects';
import { portraits } from './portraits';
import rewards from './rewards';
import { assemble, type Rig } from './rig';
import age1 from './soldiers/age1';
import age2 from './soldiers/age2';
import age3 from './soldiers/age3';
import age4 from './soldiers/age4';
import age5 from './soldiers/age5';
import age6 from './soldiers/age6';
import age7 from './soldiers/age7';
import age8 from './soldiers/age8';
import { outfits } from './soldiers/barbarians';
import { giants, heroes } from './soldiers/heroes';

export const figures: Record<string, FigureData> = {};
export const figurePictures: Pictures = {};

function add(folder: string, group: string, rigs: Record<string, Rig>): void {
  for (const [name, rig] of Object.entries(rigs)) {
    const { data, pictures } = assemble(name, group, rig);
    figures[`${folder}/${name}`] = data;
    Object.assign(figurePictures, pictures);
  }
}

add('spine/soldier', 'soldiers1', age1);
add('spine/soldier', 'soldiers2', age2);
add('spine/soldier', 'soldiers3', age3);
add('spine/soldier', 'soldiers4', age4);
add('spine/soldier', 'soldiers5', age5);
add('spine/soldier', 'soldiers6', age6);
add('spine/soldier', 'soldiers7', age7);
add('spine/soldier', 'soldiers8', age8);
add('spine/soldier', 'heroes', heroes);
add('spine/soldier', 'outfits', outfits);
add('spine/soldier', 'giants', giants);
add('spine/effect', 'effects', soldierEffects);
add('spine/effect', 'effects', buildingEffects);
add('spine/effect', 'rewards', rewards);

Object.assign(figurePictures, portraits(figures, figurePictures));
