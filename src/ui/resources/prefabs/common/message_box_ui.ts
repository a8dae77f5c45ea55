// The launch screens ask questions before the game's own layouts are loaded.
export { default } from '../../../prefabs/common/message_box_ui';
