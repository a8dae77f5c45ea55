/*
 * Builds the message box layout with the node name "message_box_ui".
 */
import type { Node } from '../../../engine/node';
import { messageBox } from '../../kit/message_box';

export default (): Node => messageBox('message_box_ui');
