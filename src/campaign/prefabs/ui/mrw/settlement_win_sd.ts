export { default } from '../settlement_win_sd';
