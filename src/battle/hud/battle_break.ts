import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { LocalBattle } from '../local_battle';

/** The battle waits for as long as this is to be seen. */
export class BattleBreak extends Component {
  override onEnable(): void {
    sGGame.localModel.getModule(LocalBattle).pause();
  }

  override onDisable(): void {
    sGGame.localModel.getModule(LocalBattle).resume();
  }
}
