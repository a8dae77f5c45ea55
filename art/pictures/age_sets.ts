/**
 * The interface of the ages from the third on, images/main/age/age<3 to 8>/…: the pictures of the kit ("ui/…") made of
 * what the age builds with, one small sheet each. Beside them
 *
 *   ornament_top      stands behind a panel's ribbon: both have the same middle
 *   ornament_corner   its middle lies on the panel's lower left corner; the other side shows it mirrored
 */

import { all, cut, round, scoop } from '../dress/outline';
import { ageSet, type Cloth } from '../dress/set';
import type { Pictures } from '../kit';

const paper = '#fff6e0';
const cloths: Record<number, Cloth> = {
  3: {
    corners: all(scoop, 0.5),
    buttons: all(scoop, 0.55),
    radius: 46,
    buttonRadius: 30,
    ink: '#4a1420',
    frame: ['#f0644a', '#c8342c', '#98202a'],
    inlay: '#ffd35a',
    paper,
    ribbon: '#1f9c84',
    tabOn: '#f2a52c',
    tabOff: '#b3453a',
    bar: ['#7d1f2c', '#b5352f', '#ffcf4a'],
  },
  4: {
    corners: [
      [round, 0.25],
      [round, 0.25],
      [round, 1],
      [round, 1],
    ],
    buttons: [
      [round, 0.3],
      [round, 0.3],
      [round, 1],
      [round, 1],
    ],
    radius: 46,
    buttonRadius: 32,
    ink: '#39415c',
    frame: ['#eef1f7', '#bcc4d4', '#8e98ae'],
    inlay: '#ffffff',
    paper,
    ribbon: '#d9403a',
    tabOn: '#f2a52c',
    tabOff: '#6f7d9c',
    bar: ['#4c5878', '#7f8baa', '#dfe6f4'],
  },
  5: {
    corners: all(cut, 0.7),
    buttons: all(cut, 0.7),
    radius: 46,
    buttonRadius: 30,
    ink: '#47261e',
    frame: ['#f4c878', '#c9853c', '#8f5526'],
    inlay: '#ffe6a6',
    paper,
    ribbon: '#2f8f88',
    tabOn: '#f2a52c',
    tabOff: '#557088',
    bar: ['#3d2a2c', '#6d4a3e', '#e0a04a'],
  },
  6: {
    corners: all(round, 1.15),
    buttons: all(round, 1.25),
    radius: 46,
    buttonRadius: 32,
    ink: '#2c4666',
    frame: ['#ffffff', '#a9c4dc', '#e6f2fb', '#7f9fbd'],
    inlay: '#39d4ff',
    paper,
    ribbon: '#ff7a2a',
    tabOn: '#ff9a2a',
    tabOff: '#4a8fc8',
    bar: ['#24507c', '#3f86c0', '#9fe6ff'],
  },
  7: {
    corners: [
      [cut, 0.9],
      [round, 0.3],
      [cut, 0.9],
      [round, 0.3],
    ],
    buttons: [
      [cut, 0.9],
      [round, 0.3],
      [cut, 0.9],
      [round, 0.3],
    ],
    radius: 46,
    buttonRadius: 30,
    ink: '#2a2468',
    frame: ['#8f86ff', '#5c4ee0', '#3f35a8'],
    inlay: '#5ff5ea',
    paper,
    ribbon: '#6b5cf0',
    tabOn: '#f5a83a',
    tabOff: '#5a58b8',
    bar: ['#221d5c', '#413aa0', '#5ff5ea'],
  },
  8: {
    corners: all(round, 0.8),
    buttons: all(round, 0.8),
    radius: 46,
    buttonRadius: 32,
    ink: '#5c2436',
    frame: ['#ffffff', '#f2e2d8', '#d4b8ae'],
    inlay: '#ff9a3c',
    paper,
    ribbon: '#2fae86',
    tabOn: '#ff9a2a',
    tabOff: '#a8586a',
    bar: ['#6a2a3c', '#b0503f', '#ffb27a'],
  },
};

const pictures: Pictures = {};
for (const [age, cloth] of Object.entries(cloths))
  for (const [file, picture] of Object.entries(ageSet(cloth)))
    pictures[`images/main/age/age${age}/${file}`] = { ...picture, group: `age${age}` };
export default pictures;
