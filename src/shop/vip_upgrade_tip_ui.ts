import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Animation } from '../engine/components/animation';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { LocalVIP } from './local_vip';

/** The joy of a new VIP level. */
export class VIPUpgradeTipUI extends Component {
  vipLevelLabel!: Label;
  anim!: Animation;

  override onEnable(): void {
    this.vipLevelLabel.text = String(sGGame.localModel.getModule(LocalVIP).getCurrentLevel());
    this.anim.play();
    sGAudio.playEffect(sAudioConfig.config.reward);
  }
}
