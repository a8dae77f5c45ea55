export { default } from '../card_js_root';
