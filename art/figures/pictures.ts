/** What the atlases get of the figures. */
export { figurePictures as default } from './index';
