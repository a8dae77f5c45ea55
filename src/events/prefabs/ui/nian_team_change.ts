/*
 * Builds the team editor of the event from the shared layout and `NianSoldierSettingUI`.
 */
import { lineupEditor } from '../../../cards/lineup/lineup_editor';
import type { Node } from '../../../engine/node';
import { NianSoldierSettingUI } from '../../nian_lineup';

export default function nianTeamChange(): Node {
  return lineupEditor('nian_team_change', NianSoldierSettingUI);
}
