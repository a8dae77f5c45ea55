// The launch screens are busy before the game's own layouts are loaded.
export { default } from '../../../prefabs/common/loading_ui';
