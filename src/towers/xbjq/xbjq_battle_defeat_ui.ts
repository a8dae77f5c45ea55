/*
 * Lets the player leave a lost battle by clicking the close button.
 */
import { BattleResultUI } from '../../battle/battle_result_ui';
import type { Button } from '../../engine/components';

export class XbjqBattleDefeatUI extends BattleResultUI {
  closeButton!: Button;

  override onLoad(): void {
    this.closeButton.node.on('click', () => this.leave(), this);
  }
}
