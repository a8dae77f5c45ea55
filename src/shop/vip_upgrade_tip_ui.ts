import { sAudioConfig } from '../data/audio_config';
import { RewardRun } from '../economy/owners';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { isRevealing } from '../platform/quiet_moment';
import { sGAudio } from '../ui/g_audio';
import { LocalVIP } from './local_vip';

/**
 * The dialog for a new VIP level. It is invisible until the player has seen the rewards of the video that led to it.
 */
export class VIPUpgradeTipUI extends Component {
  vipLevelLabel!: Label;
  anim!: Animation;
  private isShown = false;

  override onEnable(): void {
    this.vipLevelLabel.text = String(sGGame.localModel.getModule(LocalVIP).getCurrentLevel());
    this.node.opacity = 0;
  }

  override update(): void {
    if (this.isShown || isRevealing() || sGViewModel.getModule(RewardRun).currentRewardList) return;
    this.isShown = true;
    this.node.opacity = 255;
    this.anim.play();
    sGAudio.playEffect(sAudioConfig.config.reward);
  }
}
