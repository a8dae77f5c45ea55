export { default } from '../dungeon_bottom_pop';
