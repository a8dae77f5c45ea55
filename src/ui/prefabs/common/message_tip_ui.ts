/*
 * Builds a tip with the default height and text size.
 */
import type { Node } from '../../../engine/node';
import { tip } from '../../kit/tip';

export default (): Node => tip('message_tip_ui');
