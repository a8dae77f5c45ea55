import { sAudioConfig } from '../data/audio_config';
import { sGAudio } from '../ui/g_audio';
import { PVPBattleResultUI } from './pvp_battle_result_ui';
import type { VMArena } from './vm_arena';

export class PVPBattleVictoryUI extends PVPBattleResultUI {
  override onEnable(): void {
    super.onEnable();
    sGAudio.playEffect(sAudioConfig.config.victory);
  }

  /** The rank after the victory, or the old rank if the server has refused the victory. */
  protected getRank(vm: VMArena): number {
    return vm.lastChallengeRank;
  }

  protected describe(deltaScore: number): string {
    return `+${deltaScore}`;
  }

  protected close(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    this.leave();
  }
}
