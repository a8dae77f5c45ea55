/*
 * Builds the season's rules dialog from a title key and a text key, with the layout left to
 * rulesDialog.
 */
import type { Node } from '../../../engine/node';
import { rulesDialog } from '../../../ui/rules_dialog';

export default function activityPataBottomTips(): Node {
  return rulesDialog('activity_pata_bottom_tips', {
    title: 'ui.labelActivityPataTipsBtName',
    rules: 'ui.labelui.label72hoursActivityTips17',
    h: 680,
  });
}
