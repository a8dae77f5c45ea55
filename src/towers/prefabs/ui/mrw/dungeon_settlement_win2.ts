export { default } from '../dungeon_settlement_win2';
