/** The pictures of the two dungeons in their dialog: images/dungeon/track1 and track2, 582 x 204. */
import { fortress } from '../buildings/fort';
import { clip, linear, type Picture, type Pictures, rect, svg } from '../kit';
import { arenas } from '../scenery/arenas';

const width = 582;
const height = 204;

/** A view of a dungeon's battlefield. `number` is the number of the battlefield. */
function view(number: number): Picture {
  const { far, floor } = arenas[number]!;
  const frame = clip(`<path d="M0 18Q0 0 18 0H${width - 18}Q${width} 0 ${width} 18V${height}H0Z"/>`);
  const land = `<g transform="translate(-120 -118) scale(.52)">${far}</g>${rect(0, 172, width, 32, 0, floor)}${fortress(number, 440, 186, 170)}`;
  return svg(
    width,
    height,
    `<g clip-path="${frame}">${land}${rect(0, 0, width, height, 0, linear(['#1c0d2600', [0.6, '#1c0d2622'], '#1c0d2688']))}</g>`,
    { scale: 1.5 },
  );
}

const pictures: Pictures = {
  'images/dungeon/track1': view(9),
  'images/dungeon/track2': view(10),
};
export default pictures;
