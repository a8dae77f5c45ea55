/*
 * Builds a tip placed 240 higher, with text size 42 instead of 34.
 */
import type { Node } from '../../../engine/node';
import { tip } from '../../kit/tip';

export default (): Node => tip('stage_tip_ui', { y: 240, size: 42 });
