import { sGGame } from '../framework/g_game';
import { sGGameEvent } from '../framework/g_game_event';
import { GModule } from '../framework/g_module';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';

/** Names of the top view over which the music plays at full volume. */
const fullVolumeViews = ['main', 'sword'];

/** Turns the music down wherever the player is busy with something. */
export class VMAduio extends GModule {
  /** Whether the top view was one of the above at the last look. */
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
