import { clamp, type Vec2 } from '../../engine/math';

/** Possible positions of a chest, relative to a stage on the left half of the map. Mirrored on the right half. */
const chestPlaces: Vec2[] = [
  { x: 96, y: 92 },
  { x: 130, y: 20 },
  { x: 130, y: -20 },
  { x: 100, y: -84 },
];

/** Position of the chest beside the player's soldier, relative to his stage and as far from other stages as possible. */
export function chestPlace(stage: Vec2, stages: readonly Vec2[]): Vec2 {
  const inwards = stage.x > 0 ? -1 : 1;
  const distance = (place: Vec2, { x, y }: Vec2) =>
    Math.max(Math.abs(stage.x + place.x - x), Math.abs(stage.y + place.y - y));
  const others = stages.filter((other) => other !== stage);
  const room = (place: Vec2) => Math.min(...others.map((other) => distance(place, other)));
  return chestPlaces
    .map(({ x, y }) => ({ x: x * inwards, y }))
    .reduce((best, place) => (room(place) > room(best) ? place : best));
}

/** Maximum distance of the soldier from the map's middle. He is completely visible there on the narrowest screen. */
const maxX = 336;

/** Position of the player's soldier, relative to his stage. He covers neither its number nor the stage above it. */
export function soldierPlace(stage: Vec2, stages: readonly Vec2[]): Vec2 {
  const above = stages.find(({ x, y }) => Math.abs(x - stage.x) < 84 && y > stage.y && y < stage.y + 170);
  if (!above) return { x: 0, y: 30 };
  const aside = stage.x - above.x;
  const side = Math.sign(Math.abs(aside) > 20 ? aside : stage.x);
  return { x: clamp(stage.x + side * 64, -maxX, maxX) - stage.x, y: -8 };
}

/** True if the arrow above the soldier's head covers no other stage. */
export const hasRoomAbove = (stage: Vec2, stages: readonly Vec2[]): boolean =>
  !stages.some(({ x, y }) => Math.abs(x - stage.x) < 72 && y > stage.y && y < stage.y + 250);
