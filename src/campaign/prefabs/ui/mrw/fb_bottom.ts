export { default } from '../fb_bottom';
