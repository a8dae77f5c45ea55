/*
 * Builds the action point offer from the shared layout `actionPointOffer`.
 */
import type { Node } from '../../../../engine/node';
import { actionPointOffer } from '../../../action_point_offer';

export default function tlAddTipsBottom(): Node {
  return actionPointOffer(true);
}
