// Used before the bundle "game" is loaded.
export { default } from '../../../prefabs/common/message_box_ui';
