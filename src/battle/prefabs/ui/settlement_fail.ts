/*
 * Builds the defeat dialog with the default advice and without an additional hint.
 */
import type { Node } from '../../../engine/node';
import { defeatDialog } from '../../result/defeat_dialog';

export default function settlementFail(): Node {
  return defeatDialog('settlement_fail');
}
