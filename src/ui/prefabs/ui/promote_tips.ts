/*
 * Builds a notice with a fixed Chinese text about increased combat power.
 */
import type { Node } from '../../../engine/node';
import { notice } from '../../kit/notice';

export default (): Node => notice('promote_tips', '战斗力提升！');
