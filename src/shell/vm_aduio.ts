import { sGGame } from '../framework/g_game';
import { sGGameEvent } from '../framework/g_game_event';
import { GModule } from '../framework/g_module';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';

/** Names of top views with music at full volume. */
const fullVolumeViews = ['main', 'sword'];

/** Makes the music quieter while a view is on top that is not in `fullVolumeViews`. */
export class VMAduio extends GModule {
  /** Despite its name: whether the top view was one of `fullVolumeViews` at the last check. */
  isInBattle = true;

  override start(): void {
    sGGame.on(sGGameEvent.beforeUpdate, this.check, this);
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  private check(): void {
    const isFull = fullVolumeViews.includes(sGUI.getTopName());
    if (isFull === this.isInBattle) return;
    this.isInBattle = isFull;
    if (isFull) sGAudio.stopEffectEnv();
    else sGAudio.playEffectEnv();
  }
}
