import type { Vec2 } from '../../engine/math';

/** On the side of the map's middle. */
const places: Vec2[] = [
  { x: 96, y: 92 },
  { x: 130, y: 20 },
  { x: 130, y: -20 },
  { x: 100, y: -84 },
];

/** Where the chest of the stage on which the player's soldier stands hides no other stage; measured from that stage. */
export function placeBeside(stage: Vec2, stages: readonly Vec2[]): Vec2 {
  const inwards = stage.x > 0 ? -1 : 1;
  const distance = (place: Vec2, { x, y }: Vec2) =>
    Math.max(Math.abs(stage.x + place.x - x), Math.abs(stage.y + place.y - y));
  const others = stages.filter((other) => other !== stage);
  const room = (place: Vec2) => Math.min(...others.map((other) => distance(place, other)));
  return places
    .map(({ x, y }) => ({ x: x * inwards, y }))
    .reduce((best, place) => (room(place) > room(best) ? place : best));
}
