import { node, use } from '../../../engine/build';
import { figure } from '../../../engine/components';
import { director } from '../../../engine/director';
import type { Node } from '../../../engine/node';
import { showSoldier } from '../../feel/soldier_look';
import { Soldier } from '../../soldier/soldier';

/** A soldier on the lane. In a battle without a screen, the purely visual parts are omitted. */
export default function battleSoldier(): Node {
  const unitSpine = figure('figure');
  const soldier = use(Soldier, { unitSpine });
  const body = node('mirrored', {}, unitSpine);
  const look = node('look', {}, body);
  const root = node('battle_soldier', {}, soldier, look);
  if (director.isWatched) showSoldier(soldier, look, body);
  return root;
}
