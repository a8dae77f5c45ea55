/*
 * Checks the triangles of `spriteShape` by measuring them instead of comparing vertices. `covered`
 * adds up the triangle areas, once in the box and once in the texture, and the table compares both
 * sums with the share that each kind of sprite should fill. A second test looks at the exact grid
 * lines of a nine-patch.
 */
import { expect, test } from 'vitest';
import { type SpriteLook, spriteShape } from './sprite_shape';

const look: SpriteLook = {
  type: 'simple',
  fillType: 'horizontal',
  fillStart: 0,
  fillRange: 1,
  fillCenterX: 0.5,
  fillCenterY: 0.5,
  width: 100,
  height: 50,
};
const box = { x: -100, y: 0, width: 200, height: 100 };

/** Area of all triangles, and the part of the texture that they show (0 to 1). */
function covered(change: Partial<SpriteLook>): { area: number; texture: number } {
  // The corners span the whole texture, so the area of the uvs is directly the share of the
  // picture.
  const { positions, uvs, indices } = spriteShape({ ...look, ...change }, box, [0, 0, 1, 1]);
  const sum = (points: Float32Array): number => {
    let total = 0;
    for (let i = 0; i < indices.length; i += 3) {
      const [a, b, c] = [indices[i] * 2, indices[i + 1] * 2, indices[i + 2] * 2];
      // The cross product of two sides is twice the area. Its sign is dropped, so the winding of
      // the triangles is not tested.
      const turn =
        (points[b] - points[a]) * (points[c + 1] - points[a + 1]) -
        (points[c] - points[a]) * (points[b + 1] - points[a + 1]);
      total += Math.abs(turn) / 2;
    }
    return Math.round(total * 1000) / 1000;
  };
  return { area: sum(positions), texture: sum(uvs) };
}

// The box has an area of 20000. Tiles 150 wide fit once in its width of 200, and the remaining 50
// show a third of the picture, which makes 4/3.
test.each<[string, Partial<SpriteLook>, number, number]>([
  ['a whole picture', {}, 20000, 1],
  ['a nine-patch', { type: 'sliced', border: [20, 10, 20, 10] }, 20000, 1],
  ['tiles, the last ones cut', { type: 'tiled', width: 150, height: 100 }, 20000, 4 / 3],
  ['a bar that is a quarter full', { type: 'filled', fillRange: 0.25 }, 5000, 0.25],
  [
    'a bar that fills from above',
    { type: 'filled', fillType: 'vertical', fillStart: 1, fillRange: -0.3 },
    6000,
    0.3,
  ],
  ['a half turn', { type: 'filled', fillType: 'radial', fillStart: 0.25, fillRange: -0.5 }, 10000, 0.5],
  ['a full turn', { type: 'filled', fillType: 'radial', fillStart: 0.9 }, 20000, 1],
  ['an empty turn', { type: 'filled', fillType: 'radial', fillRange: 0 }, 0, 0],
])('%s covers its share', (_name, change, area, texture) => {
  const found = covered(change);
  expect(found.area).toBeCloseTo(area, 0);
  expect(found.texture).toBeCloseTo(texture, 2);
});

test('the corners of a nine-patch keep their size', () => {
  const { positions } = spriteShape({ ...look, type: 'sliced', border: [20, 10, 30, 5] }, box, [0, 0, 1, 1]);
  // Not sorted, so this also checks that the grid lines come in rising order.
  const places = (axis: number) => [...new Set(positions.filter((_, i) => i % 2 === axis))];
  expect(places(0)).toEqual([-100, -80, 70, 100]);
  expect(places(1)).toEqual([0, 5, 90, 100]);
});
