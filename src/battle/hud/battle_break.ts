import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { LocalBattle } from '../local_battle';

/** Pauses the battle while its node is visible. */
export class BattleBreak extends Component {
  override onEnable(): void {
    sGGame.localModel.getModule(LocalBattle).pause();
  }

  override onDisable(): void {
    sGGame.localModel.getModule(LocalBattle).resume();
  }
}
