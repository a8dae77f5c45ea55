// Used before the bundle "game" is loaded.
export { default } from '../../../prefabs/common/loading_ui';
