/*
 * Listens on the director for the end of a recording and decides by its length between a short
 * notice and the offer to share. The battle is paused only for the offer.
 */
import { LocalBattle } from '../battle/local_battle';
import { sConstConfig } from '../data/const_config';
import { director } from '../engine/director';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { gameRecordEvent } from '../platform/game_record_event';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';

/** Offers to share each recording that is long enough. The battle is paused until the player answers. */
export class VMGameRecorder extends GModule {
  override start(): void {
    director.on(gameRecordEvent.stop, this.recorded, this);
  }

  override stop(): void {
    director.targetOff(this);
  }

  private recorded(videoPath: string, seconds: number): void {
    // A recording of exactly the minimum length is still offered.
    if (seconds < sConstConfig.config.minGameRecordDuration) {
      sGUI.openMessageBoxOKUI(i18n.t('gameRecorder.gameRecordTooShort'), undefined, true);
      return;
    }
    const battle = sGGame.localModel.getModule(LocalBattle);
    battle.pause();
    // Runs for both buttons, so the battle also resumes when the player declines. Without that it
    // would stay paused.
    const answer = (share: boolean) => {
      battle.resume();
      if (share) sThirdPlatformUtil.share('', '', videoPath, () => {});
    };
    sGUI.openMessageBoxOKCancelUI(i18n.t('gameRecorder.shareRecord'), answer, true);
  }
}
