/** All jointed figures of the game by path, and the pictures that they are made of. */
import type { FigureData } from '../../src/engine/figure/figure_data';
import type { Pictures } from '../kit';
import rewards from './rewards';
import { assemble, type Rig } from './rig';
import age1 from './soldiers/age1';
import age2 from './soldiers/age2';
import age3 from './soldiers/age3';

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
add('spine/effect', 'rewards', rewards);
