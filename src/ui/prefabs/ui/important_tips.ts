/*
 * Builds a notice with a fixed Chinese text about holding to upgrade continuously.
 */
import type { Node } from '../../../engine/node';
import { notice } from '../../kit/notice';

export default (): Node => notice('important_tips', '按住不放连续升级！！');
