/**
 * The maps of the campaign.
 *
 *   images/world_map/age<1 to 8>/strip<1 …>   a map in strips, from top to bottom, each 960 wide
 *   images/world_map/spot_passed, _present, _coming   a won, the current and a later stage, 96 x 88. The number is 3 above
 *                                             the middle.
 *   images/world_map/shade                    shadow at the upper and lower edge of the map, stretched to the screen's width
 *   images/world_map/ring, pointer            around and above the player's soldier
 */
import { dark, ellipse, light, line, linear, type Picture, type Pictures, path, rect, svg } from '../kit';
import { worldMap } from '../scenery/world_map';

function spot(color: string, face: string, mark = ''): Picture {
  return svg(
    96,
    88,
    ellipse(48, 50, 46, 37, dark(color, 0.62)) +
      ellipse(48, 47, 46, 37, dark(color, 0.3)) +
      ellipse(48, 40, 46, 37, linear([light(color, 0.55), color])) +
      ellipse(48, 41, 37, 29, dark(color, 0.22)) +
      ellipse(48, 42.5, 36, 28, linear([light(face, 0.16), face])) +
      line('M14 34Q18 18 36 11', '#ffffff', 4.5, 'opacity=".8"') +
      mark,
    { group: 'spots' },
  );
}

const pictures: Pictures = {
  'images/world_map/shade': svg(
    32,
    48,
    rect(0, 0, 32, 48, 0, linear(['#2a1440c0', [0.55, '#2a144060'], '#2a144000'])),
    {
      group: 'spots',
      scale: 1,
    },
  ),
  'images/world_map/spot_passed': spot('#ffb52e', '#ffc94a'),
  'images/world_map/spot_present': spot('#ff5a4d', '#ff8a5c'),
  'images/world_map/spot_coming': spot('#b9b4cc', '#a29cba'),
  'images/world_map/ring': svg(
    120,
    108,
    ellipse(60, 54, 54, 45, 'none', 'stroke="#ffffff" stroke-width="9"') +
      ellipse(60, 54, 54, 45, 'none', 'stroke="#ffe27a" stroke-width="4"'),
    { group: 'spots' },
  ),
  'images/world_map/pointer': svg(
    48,
    44,
    path(
      'M7 5H41Q46 5 44 10L28 38Q24 43 20 38L4 10Q2 5 7 5Z',
      linear(['#ff9a7a', '#f03a3a']),
      'stroke="#ffffff" stroke-width="5" stroke-linejoin="round"',
    ),
    { group: 'spots' },
  ),
};
for (let age = 1; age <= 8; age++) {
  for (const [i, strip] of worldMap(age).entries()) {
    pictures[`images/world_map/age${age}/strip${i + 1}`] = strip;
  }
}
export default pictures;
