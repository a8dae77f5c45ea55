import { BattleResultUI } from '../../battle/battle_result_ui';
import type { Button } from '../../engine/components';

/** The hero has lost; the same enemies wait for him. */
export class XbjqBattleDefeatUI extends BattleResultUI {
  closeButton!: Button;

  override onLoad(): void {
    this.closeButton.node.on('click', () => this.leave(), this);
  }
}
