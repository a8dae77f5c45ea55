/**
 * The eight campaign maps. They are drawn around the road from src/campaign/map/road.ts, on which the game places the
 * stages. The road goes up. The horizon at the top shows the land of the next age.
 */
import { type MapRoad, mapRoad } from '../../src/campaign/map/road';
import { building } from '../buildings/building';
import { fortress } from '../buildings/fort';
import {
  at,
  circle,
  dark,
  ellipse,
  light,
  line,
  linear,
  mix,
  n,
  type Picture,
  path,
  radial,
  rect,
  repeat,
  svg,
} from '../kit';
import { marsGlobe } from './launch';
import { type MapPlan, mapPlans } from './map_places';
import { farScenery, seededRandom, stand } from './scenery';

const width = 960;
/**
 * The x of the picture that belongs to x 0 of the road.
 */
const middle = width / 2;
/** Height of the picture above the last stage, and below the first one. */
export const above = 880;
/**
 * Both margins are part of the conversion between road and picture: a stage at height h is drawn
 * at y `above` + height of the road - h. Code that lays something over the map has to use the same
 * values.
 */
export const below = 780;
/** Distance from the last stage up to the horizon. */
const toHorizon = 236;

/** A dashed line. The ends of the dashes are straight. */
const dashes = (d: string, color: string, size: number, pattern: string) =>
  path(d, 'none', `stroke="${color}" stroke-width="${size}" stroke-dasharray="${pattern}"`);

/** A drawing, and the part of the map that it covers. */
interface Piece {
  /**
   * `top` and `bottom` decide in which strips the drawing appears. They may be too generous, but
   * if they are too tight, the drawing is cut off at the edge of a strip.
   */
  top: number;
  bottom: number;
  drawn: string;
}

/** By age. The ages 1 to 4 have wooden bridges. */
const bridgeColors: Record<number, string> = { 5: '#b98a6a', 6: '#8797b8', 7: '#7485c4', 8: '#c07a56' };

interface RoadLayer {
  /** A function gets the colour of the land. */
  color: string | ((ground: string) => string);
  size: number;
  /**
   * Moves the layer down. The lowest layers use 6 to 8, so that they show below the road like its
   * side.
   */
  dy?: number;
  /**
   * Lengths of dashes and gaps. Without it the line is solid.
   */
  pattern?: string;
}

/** The lowest layer is the first one. */
const roadLayers: Record<MapPlan['road'], RoadLayer[]> = {
  earth: [
    { color: (ground) => dark(mix(ground, '#c99a5a', 0.6), 0.3), size: 80, dy: 6 },
    { color: (ground) => mix(ground, '#f3d9a0', 0.78), size: 76 },
    { color: (ground) => light(mix(ground, '#f6dfae', 0.8), 0.45), size: 46, dy: -2 },
  ],
  snow: [
    { color: '#7f9cc4', size: 80, dy: 7 },
    { color: '#b9d0ea', size: 76 },
    { color: '#dcebf9', size: 48, dy: -2 },
  ],
  stone: [
    { color: '#7a5c50', size: 82, dy: 7 },
    { color: '#b79d86', size: 78 },
    { color: '#e3d3bf', size: 64, dy: -1, pattern: '20 3' },
  ],
  asphalt: [
    { color: '#5a6076', size: 84, dy: 7 },
    { color: '#f4f6fb', size: 80 },
    { color: '#8a91a6', size: 68 },
    { color: '#ffffff', size: 5, pattern: '22 20' },
  ],
  light: [
    { color: '#7a2c3a', size: 82, dy: 8 },
    { color: '#ffd9b0', size: 78 },
    { color: '#f6ab78', size: 68 },
    { color: '#fbc49a', size: 34, dy: -1 },
  ],
};

/**
 * Paints one whole map as a list of pieces. The constructor does all the work, so a finished
 * object is only read: `pieces` and `height` are what the strips are cut from.
 */
class MapPainter {
  readonly road: MapRoad;
  readonly height: number;
  /**
   * In the order of painting: a later piece covers an earlier one, so the list must not be sorted.
   */
  readonly pieces: Piece[] = [];
  private readonly plan: MapPlan;
  /**
   * One sequence for the whole map. Hills take their numbers first, so one call more or less there
   * also moves the trees.
   */
  private readonly random: () => number;
  /** The road, in coordinates of the picture. */
  private readonly roadPoints: { x: number; y: number }[];
  private readonly horizon: number;

  /**
   * `age` runs from 1 to 8, since it picks the plan. The fields have to be filled before the first
   * drawing method, and `road` before the others, because the height and `pictureY` depend on it.
   */
  constructor(private readonly age: number) {
    this.road = mapRoad(age);
    this.plan = mapPlans[age - 1]!;
    this.random = seededRandom(age * 71);
    // Rounded, so that the strips end on whole units. `pictureY` uses the exact height of the
    // road, so the two may differ by up to half a unit.
    this.height = Math.round(this.road.height) + above + below;
    this.horizon = above - toHorizon;
    // The road counts upwards and the picture downwards. A point at the full height of the road
    // lands on y 880, and one at height 0 on 880 plus that height.
    this.roadPoints = this.road.line.map(({ x, y }) => ({ x: middle + x, y: this.pictureY(y) }));
    // From back to front. The hills cover the lower edge of the sky, the road runs over the
    // streams, the bridges hide both where they cross, and the things stand on top.
    this.sky();
    this.hills();
    this.streams();
    this.roadway();
    this.bridges();
    this.things();
  }

  /** Converts a height above the first stage to y in the picture. */
  private readonly pictureY = (y: number) => above + this.road.height - y;

  private add(top: number, bottom: number, drawn: string): void {
    this.pieces.push({ top, bottom, drawn });
  }

  /**
   * The colour of the land at y. `part` is 1 at the horizon and falls to 0 at 546 above the lower
   * edge, and below that it stays 0. The first colour of the plan thus belongs to the start of the
   * road and the last one to the horizon.
   */
  private color(y: number): string {
    const { ground } = this.plan;
    const part = Math.min(
      1,
      Math.max(0, 1 - (y - this.horizon) / (this.height - this.horizon - below * 0.7)),
    );
    // With three colours and a `part` of 0.75, `place` is 1.5: halfway between the second and the
    // third colour.
    const place = part * (ground.length - 1);
    // At the horizon `place` is the last index itself. The limit keeps `i + 1` inside the list
    // there, and the amount for `mix` becomes 1. It takes at least two colours.
    const i = Math.min(ground.length - 2, Math.floor(place));
    return mix(ground[i]!, ground[i + 1]!, place - i);
  }

  /** The land of the next age at the horizon. */
  private sky(): void {
    // Age 8 has no next one and shows its own land. The scenery goes 40 below the horizon, so that
    // nothing stays empty under the first wave.
    const next = Math.min(8, this.age + 1);
    const far = farScenery(next, width, this.horizon + 40, this.horizon, 0.3);
    const goal = this.age === 7 ? marsGlobe(middle + 130, this.horizon - 330, 92) : '';
    this.add(0, this.horizon + 40, far + goal);
  }

  /** The ground in waves, with a light upper edge each. */
  private hills(): void {
    const step = this.road.rise / 2;
    // The update still sees the old `i`, so only the first step is 46 and the others are half the
    // `rise` of the road. The waves start at y 644 and 690.
    for (let y = this.horizon, i = 0; y < this.height; y += i ? step : 46, i++) {
      const [amplitude, phase] = [i ? 17 : 7, this.random() * 6];
      // 25 points, 40 apart, from one edge to the other. The weights 0.7 and 0.3 add up to 1, so a
      // crest departs from y by at most 17, and the 20 spare units of the piece are enough.
      const crest = Array.from({ length: 25 }, (_, k) => {
        const x = k * 40;
        const up = Math.sin((x / width) * 5 + phase) * 0.7 + Math.sin((x / width) * 11 + phase * 2) * 0.3;
        return `${x} ${n(y + up * amplitude)}`;
      }).join('L');
      const color = this.color(y);
      // Each wave goes on below the crest of the next one, which is painted over it, so there are
      // no gaps between them.
      const bottom = Math.min(this.height, y + step * 1.5) + 20;
      const fill = linear([light(color, 0.3), [0.12, light(color, 0.12)], [0.6, color], dark(color, 0.05)]);
      this.add(y - 20, bottom, path(`M${crest}V${n(bottom)}H0Z`, fill));
      for (let k = 0; k < 7; k++) {
        // The marks start 30 below the wave's line, clear of its crest. Those far down may vanish
        // under the next wave, which is added after them.
        const [px, py] = [this.random() * width, y + 30 + this.random() * (step - 30)];
        const size = 5 + this.random() * 6;
        // About two of three marks are tufts of three strokes that meet at (px, py), the others
        // flat light patches. The largest reaches about 18 up, within the 20 of the piece.
        const drawn =
          this.random() > 0.35
            ? line(
                `M${n(px - size)} ${n(py - size)}Q${n(px - size * 0.3)} ${n(py - size * 0.4)} ${n(px)} ${n(py)}M${n(px)} ${n(py - size * 1.5)}V${n(py)}M${n(px + size)} ${n(py - size)}Q${n(px + size * 0.3)} ${n(py - size * 0.4)} ${n(px)} ${n(py)}`,
                dark(color, 0.22),
                3,
                'opacity=".6"',
              )
            : ellipse(n(px), n(py), n(size * 3.4), n(size), light(color, 0.28), 'opacity=".7"');
        this.add(py - 20, py + 20, drawn);
      }
    }
  }

  // --- rivers, rails and other obstacles ----------------------------------------------------------------------

  /** The middle of a river or other obstacle that crosses a bend of the road, and half its height. */
  private streamAt(row: number): { y: number; half: number } {
    // Row r lies halfway between the heights r and r + 1 times `rise`: with a rise of 300, row 2
    // is at height 750. Banks, bridges and the search for free places all use this, so they agree.
    return { y: this.pictureY((row + 0.5) * this.road.rise), half: 44 };
  }

  private streams(): void {
    for (const [row, kind] of Object.entries(this.plan.streams)) {
      const { y, half } = this.streamAt(Number(row));
      // The bend depends on the row and takes nothing from `random`.
      const phase = Number(row) * 1.7;
      // One line along the stream, `shift` below its middle: 33 points, 30 apart, over about one
      // full wave.
      const bank = (shift: number, size = 1) =>
        Array.from(
          { length: 33 },
          (_, k) => `${k * 30} ${n(y + shift + Math.sin((k / 32) * 6.3 + phase) * 13 * size)}`,
        );
      // The area between two such lines. The second one is reversed so that the outline runs back
      // along it. Otherwise the edges would cross.
      const band = (from: number, to: number, fill: string) =>
        path(`M${bank(from).join('L')}L${bank(to).reverse().join('L')}Z`, fill);
      const ground = this.color(y);
      // The widest band reaches 56 from the middle and the wave adds 13, so 80 is enough.
      this.add(y - 80, y + 80, this.stream(kind, band, bank, half, ground));
    }
  }

  /**
   * Stacks bands from wide to narrow, so that the wider ones stay visible as banks. A kind without
   * a case of its own becomes blue water.
   */
  private stream(
    kind: string,
    band: (from: number, to: number, fill: string) => string,
    bank: (shift: number) => string[],
    half: number,
    ground: string,
  ): string {
    const along = (shift: number, color: string, size: number, extra = '') =>
      line(`M${bank(shift).join('L')}`, color, size, extra);
    // The three glints have different dash patterns, so that their gaps don't line up.
    const liquid = (deep: string, shallow: string, glint: string) =>
      band(-half - 9, half + 9, dark(ground, 0.2)) +
      band(-half - 4, half + 6, light(ground, 0.45)) +
      band(-half, half, linear([deep, shallow])) +
      along(-half + 16, glint, 4, 'stroke-dasharray="60 90 24 120" opacity=".75"') +
      along(2, glint, 4, 'stroke-dasharray="30 130 70 80" opacity=".6"') +
      along(half - 16, glint, 4, 'stroke-dasharray="50 150 20 60" opacity=".7"');
    switch (kind) {
      case 'ice':
        return liquid('#9ed8f5', '#d6f2ff', '#ffffff');
      case 'lava':
        return (
          band(-half - 12, half + 12, dark(ground, 0.45)) +
          band(-half, half, linear(['#ff6a2a', '#ffb838', '#ff7a2e'])) +
          along(-10, '#fff0a0', 6, 'stroke-dasharray="70 60 20 90" opacity=".9"') +
          along(16, '#ffe27a', 5, 'stroke-dasharray="30 100 60 70" opacity=".8"')
        );
      case 'canyon':
        return (
          band(-half - 8, half + 8, light(ground, 0.35)) +
          band(-half, half, linear([dark(ground, 0.72), dark(ground, 0.5)])) +
          along(-half + 10, dark(ground, 0.36), 12, 'opacity=".8"') +
          along(half - 4, dark(ground, 0.3), 6)
        );
      case 'rails':
        return (
          band(-26, 30, dark(ground, 0.22)) +
          band(-26, 24, mix(ground, '#cbb9a0', 0.7)) +
          dashes(`M${bank(0).join('L')}`, '#8a5a3c', 44, '9 17') +
          along(-13, '#5d5670', 6) +
          along(-14.5, '#cfd3e2', 2.5) +
          along(13, '#5d5670', 6) +
          along(11.5, '#cfd3e2', 2.5)
        );
      case 'highway':
        // The grey band is 6 narrower on each side than the white one, which leaves the white edge
        // lines.
        return (
          band(-half, half + 5, dark(ground, 0.26)) +
          band(-half, half, '#e9edf4') +
          band(-half + 6, half - 6, linear(['#7b8296', '#8f96aa'])) +
          along(0, '#ffd84a', 4) +
          along(-20, '#ffffff', 3, 'stroke-dasharray="26 24"') +
          along(20, '#ffffff', 3, 'stroke-dasharray="26 24"')
        );
      default:
        return liquid('#3f9fe0', '#7fd8f8', '#ffffff');
    }
  }

  /** Bridges over rivers and gaps. Rails and highways need none. */
  private bridges(): void {
    for (const [row, kind] of Object.entries(this.plan.streams)) {
      if (kind === 'rails' || kind === 'highway') continue;
      const { y, half } = this.streamAt(Number(row));
      // Takes the point of the road that is nearest to the stream in height, the earlier one if
      // two are equal. The bridge is drawn upright around its x and doesn't follow the slant of
      // the road.
      const x = this.roadPoints.reduce((best, point) =>
        Math.abs(point.y - y) < Math.abs(best.y - y) ? point : best,
      ).x;
      const wood = bridgeColors[this.age] ?? '#c98f56';
      // The bridge goes 26 past the stream on both sides: it starts 70 above the middle and is 140
      // tall.
      const [top, tall] = [y - half - 26, half * 2 + 52];
      // 140 / 15 gives 9 boards of 13 with gaps of 2. The last one ends 136 below the top, so none
      // sticks out.
      const boards = repeat(Math.floor(tall / 15), (i) =>
        rect(n(x - 39), n(top + 3 + i * 15), 78, 13, 3, i % 2 ? wood : light(wood, 0.14)),
      );
      // `side` is -1 for the left and 1 for the right. The three knobs sit at the upper end, in
      // the middle and at the lower end.
      const rail = (side: number) =>
        rect(
          n(x + side * 40 - 6),
          n(top - 8),
          12,
          tall + 8,
          6,
          linear([light(wood, 0.4), dark(wood, 0.12)]),
        ) +
        [0, 1, 2]
          .map((i) =>
            circle(
              n(x + side * 40),
              n(top - 2 + (i * (tall - 4)) / 2),
              8.5,
              radial([light(wood, 0.6), dark(wood, 0.2)]),
            ),
          )
          .join('');
      this.add(
        top - 20,
        top + tall + 20,
        rect(n(x - 44), n(top + 6), 88, tall + 6, 8, dark(wood, 0.55), 'opacity=".55"') +
          rect(n(x - 40), n(top), 80, tall, 4, dark(wood, 0.35)) +
          boards +
          rail(-1) +
          rail(1),
      );
    }
  }

  // --- the road -----------------------------------------------------------------------------------------------

  private roadway(): void {
    const step = 18;
    const last = this.roadPoints.length - 1;
    const layers = roadLayers[this.plan.road];
    // Drawn in short pieces that overlap, so that each strip of the map holds only its own part of the road.
    for (const layer of layers) {
      // The loop over the layers is the outer one, so a lower layer is complete before the next
      // begins. The other way round, the dark edge of one piece would be painted over the surface
      // of the piece before it.
      for (let from = 0; from < last; from += step) {
        // The end of `slice` is exclusive, so the + 1 makes a piece share its last point with the
        // next one. With 40 points the pieces are 0 to 18, 18 to 36 and 36 to 39.
        const points = this.roadPoints.slice(from, Math.min(last, from + step) + 1);
        const ys = points.map(({ y }) => y);
        const { color, size, dy = 0, pattern } = layer;
        const d = `M${points.map(({ x, y }) => `${n(x)} ${n(y + dy)}`).join('L')}`;
        // The colour comes from the first point of the piece, so an earth road changes with the
        // land in small steps.
        const paint = typeof color === 'string' ? color : color(this.color(ys[0]!));
        // Half the widest line is 42 and the largest `dy` 8, which fits into the 60.
        this.add(
          Math.min(...ys) - 60,
          Math.max(...ys) + 60,
          pattern ? dashes(d, paint, size, pattern) : line(d, paint, size),
        );
      }
    }
  }

  /** Distance of a point from the road. */
  private fromRoad(x: number, y: number): number {
    // Measures to the points of the road and not to the lines between them, so it relies on points
    // that are close together.
    return Math.min(...this.roadPoints.map((point) => Math.hypot(point.x - x, point.y - y)));
  }

  // --- things on the land -------------------------------------------------------------------------------------

  private things(): void {
    // Things are collected first, because the order of painting has to follow y and not the order
    // in which they are found. `put` makes the drawing at once and keeps y and size for the
    // sorting and the span.
    const things: { y: number; size: number; drawn: string }[] = [];
    const put = (name: string, x: number, y: number, size: number, flip = false) =>
      things.push({ y, size, drawn: this.thing(name, x, y, size, flip) });
    const streams = Object.keys(this.plan.streams).map((row) => this.streamAt(Number(row)).y);

    // The places of the plan, one inside each bend.
    const rows = Math.ceil(this.road.height / this.road.rise);
    // Areas without trees, each `half` wide to both sides of x.
    const occupied: { x: number; y: number; half: number }[] = [];
    for (let row = 0; row < rows; row++) {
      // The places start again from the first one when the road has more rows than the plan.
      const place = this.plan.places[row % this.plan.places.length];
      // Even rows go to the left of the middle, odd ones to the right.
      const side = row % 2 ? 1 : -1;
      const [x, y] = [middle + side * 66, this.pictureY(row * this.road.rise) - 92];
      // Leaves out places above the end of the road, where the last fort stands, and rows for
      // which the plan has no place.
      if (y < this.roadPoints.at(-1)!.y - 20 || !place) continue;
      occupied.push({ x, y, half: 250 });
      // Moves the place up, away from the stream that crosses this row.
      const raise = this.plan.streams[row] ? 30 : 0;
      for (const each of place.split(', ')) {
        // A place is a list such as "b2 -40 10 90": name, offset from the middle of the place, and
        // size. Here that gives x - 50, y + 10 and a size of 104.4, with 30 less for y if a stream
        // crosses the row.
        const [name, dx, dy, size] = each.split(' ');
        put(
          name!,
          x + Number(dx) * 1.25,
          y + Number(dy) - raise,
          Number(size) * 1.16,
          side > 0 && name !== 'fort',
        );
      }
    }
    // A base of the enemy at the end of the road, and a building of the player at its start.
    const end = this.roadPoints.at(-1)!;
    const isLeft = end.x < middle;
    // The fort goes to the side with more room: to the right if the road ends in the left half,
    // otherwise to the left.
    const last = { x: end.x + (isLeft ? 170 : -170), y: end.y - 74 };
    put('fort', last.x, last.y, 270, isLeft);
    occupied.push({ ...last, half: 165 });
    put('b1', this.roadPoints[0]!.x + 240, this.roadPoints[0]!.y + 172, 150);

    // Trees, more of them near the edges.
    const trees: { x: number; y: number }[] = [];
    // Counts attempts and not trees. Many spots are refused below, so a crowded map gets fewer
    // trees without the loop running on.
    for (let i = 0; i < this.height / 3; i++) {
      // The power pushes the number towards 1, which means the edge: 0.5 becomes 0.68, and on the
      // left that gives an x of about 146. Values run from 420 at 0 to 19 at 1, mirrored on the
      // right, so the strip from 420 to 540 gets no trees.
      const edge = this.random() ** 0.55;
      const x =
        this.random() > 0.5
          ? width - edge * 0.02 * width - (1 - edge) * 420
          : edge * 0.02 * width + (1 - edge) * 420;
      const y = this.horizon + 24 + this.random() * (this.height - this.horizon);
      const size = 74 + this.random() * 40;
      // The spot is checked at the foot and again 0.6 of the size higher, so that the crown
      // doesn't hang over the road. Below a stream the distance grows with the size for the same
      // reason: a tree of 100 needs 106. Two trees need 65 between them sideways, but only about
      // 35 in depth.
      const isFree =
        this.fromRoad(x, y) > 64 &&
        this.fromRoad(x, y - size * 0.6) > 60 &&
        occupied.every(
          (place) => Math.abs(place.x - x) > place.half || y < place.y - 70 || y > place.y + 84,
        ) &&
        streams.every((stream) => y < stream - 58 || y > stream + 66 + size * 0.4) &&
        trees.every((tree) => Math.hypot((tree.x - x) * 0.8, (tree.y - y) * 1.5) > 52);
      if (!isFree) continue;
      trees.push({ x, y });
      const { woods, litter } = this.plan;
      // One attempt in seven leaves a small thing instead of a tree. It takes one more random
      // number, so the trees after it depend on whether the spot was free.
      if (i % 7 === 3) put(litter[i % litter.length]!, x, y, 36 + this.random() * 14);
      else put(woods[i % woods.length]!, x, y, size, i % 2 === 0);
    }
    // What is lower in the picture is nearer and has to cover what is behind it.
    things.sort((a, b) => a.y - b.y);
    for (const { y, size, drawn } of things) this.add(y - size * 1.3, y + 30, drawn);
  }

  private thing(name: string, x: number, y: number, size: number, flip: boolean): string {
    // "b" and a single digit is a building, and the digit is its number. Names that match nothing
    // here are taken as icons.
    if (/^b\d$/.test(name)) {
      const house = building(Number(name[1]), this.age, 3);
      // The ground is 32 above the lower edge of the building's picture.
      return at(house, n(x), n(y - size * 0.4), { width: size });
    }
    if (name === 'pyramid') return pyramid(x, y, size);
    // Age 8 asks for fortress 11, the other ages for the one with their own number.
    if (name === 'fort') return fortress(this.age === 8 ? 11 : this.age, x, y, size, flip);
    // The plan separates its values by spaces, so a name that contains one is written with a
    // colon: "herb:260" becomes "herb 260".
    return stand(name.replace(':', ' '), x, y, size, flip);
  }
}

function pyramid(x: number, y: number, size: number): string {
  // (x, y) is the middle of the base. A size of 100 gives a base of 100 and a height of 72.
  const [half, tall] = [size / 2, size * 0.72];
  const steps = repeat(6, (i) => {
    // The share of the height, counted from the tip. The width of the line shrinks by the same
    // share, so its ends lie exactly on the two sides.
    const part = (i + 1) / 7;
    return `M${n(x - half * part)} ${n(y - tall * (1 - part))}H${n(x + half * part)}`;
  });
  return (
    ellipse(n(x), n(y), n(half * 1.08), n(size * 0.07), '#2a1440', 'opacity=".22"') +
    path(
      `M${n(x - half)} ${n(y)}L${n(x)} ${n(y - tall)}L${n(x + half)} ${n(y)}Z`,
      linear(['#ffe6a6', '#f0bd68']),
    ) +
    path(
      `M${n(x + half * 0.16)} ${n(y)}L${n(x)} ${n(y - tall)}L${n(x + half)} ${n(y)}Z`,
      '#a8662c',
      'opacity=".42"',
    ) +
    line(steps, '#a8662c', 2.5, 'opacity=".35"')
  );
}

/** The map in strips, from top to bottom. */
export function worldMap(age: number): Picture[] {
  const { pieces, height } = new MapPainter(age);
  // As many strips as it takes to keep each one at 1060 or less: a height of 4000 gives 4 strips
  // of 1000.
  const count = Math.ceil(height / 1060);
  const tall = height / count;
  return Array.from({ length: count }, (_, i) => {
    // Both edges are rounded by the same rule, so a strip ends exactly where the next one starts,
    // and the last one ends at `height`.
    const [top, bottom] = [Math.round(i * tall), Math.round((i + 1) * tall)];
    // A piece that crosses an edge is drawn in both strips, and each picture cuts off the part
    // outside it. `filter` keeps the order, which the layers depend on.
    const visible = pieces.filter((piece) => piece.bottom > top && piece.top < bottom);
    return svg(
      width,
      bottom - top,
      `<g transform="translate(0 ${-top})">${visible.map(({ drawn }) => drawn).join('')}</g>`,
      { alone: true, scale: 1.1, quality: 80 },
    );
  });
}
