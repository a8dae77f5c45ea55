/*
 * Builds the result of a battle from the shared victory dialog and adds the damage and the new
 * sign. The damage is empty at first, and `NianBattleVictoryUI` fills it in when the dialog is
 * enabled.
 */
import { rewardVictory } from '../../../battle/result/reward_victory';
import { node } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { fitRow, look, plainText, text } from '../../../ui/kit';
import { fuTotal } from '../../local_nian';
import { NianBattleVictoryUI } from '../../nian_battle_victory_ui';
import { nianLineup } from '../../nian_lineup';

export default function nianSettlementWin(): Node {
  const damage = plainText('label_damage', '', { size: 46, color: look.gold });
  // All signs lie on the same spot and start hidden. After the third victory, for example, the
  // view shows only `fu3`.
  const signs = Array.from({ length: fuTotal }, (_, i) =>
    sprite(`fu${i + 1}`, `images/new_year/fu${i + 1}`, { w: 180, h: 180, active: false }),
  );
  const fuRoot = node('fu_root', { w: 180, h: 180 }, signs);
  return rewardVictory('nian_settlement_win', {
    view: NianBattleVictoryUI,
    fields: { damageLabel: damage, fuSprites: signs, fuRoot },
    headline: fitRow(
      'damage',
      { room: 600 },
      text('caption', 'ui.labeDpsName', { size: 36, color: look.white }),
      damage,
    ),
    beside: fuRoot,
    lineup: nianLineup,
  });
}
