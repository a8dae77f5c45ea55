/*
 * Lets the player switch music and sound, opens pages about privacy, other games, terms and the
 * player's data, and records the choice about personalized ads. The dialog holds no audio state of
 * its own: a click flips a flag in `sGAudio`, and `refresh` then redraws the sprites from it.
 * Opening the dialog reads the flags and the saved ad choice again, so changes made elsewhere in
 * the meantime show up.
 */
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Toggle } from '../engine/components/toggle';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { ADManager } from '../platform/ad_manager';
import { sClientConfig } from '../platform/client_config';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { LocalConfig } from './local_config';

/** The settings dialog: music, sound, and pages about the game and the player's data. */
export class SettingUI extends Component {
  musicSwitchButton!: Button;
  musicOpenedSprite!: Node;
  musicClosedSprite!: Node;
  soundSwitchButton!: Button;
  soundOpenedSprite!: Node;
  soundClosedSprite!: Node;
  buttonPrivate!: Button;
  buttonMoreGame!: Button;
  adPersonalizedToggle?: Toggle;

  override onLoad(): void {
    this.musicSwitchButton.node.on('click', this.switchMusic, this);
    this.soundSwitchButton.node.on('click', this.switchSound, this);
    this.buttonPrivate.node.on('click', this.onClickButtonPrivate, this);
    this.buttonMoreGame.node.on('click', this.onClickButtonMoreGame, this);
    this.adPersonalizedToggle?.node.on('toggle', this.onToggleAdPersonalized, this);
  }

  override onEnable(): void {
    this.refresh();
    this.buttonPrivate.node.active = true;
    // The toggle is optional, so a dialog without one skips this step. The saved choice flows into
    // the toggle here, and back into the save in `onToggleAdPersonalized`.
    this.adPersonalizedToggle?.setCheckedSilently(sGGame.localModel.getModule(LocalConfig).adPersonalized);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  onClickButtonPrivate(): void {
    ADManager.ShowPrivacy();
  }

  onClickButtonMoreGame(): void {
    ADManager.ShowMoreGame();
  }

  onClickButtonAgreement(): void {
    sThirdPlatformUtil.openURL(sClientConfig.config.termsURL);
  }

  onClickButtonInfo(): void {
    sGUI.openDialogUI('prefabs/ui/user_info', this);
  }

  onToggleAdPersonalized(toggle: Toggle): void {
    // The choice goes to two places: the save, from which `onEnable` reads it at the next opening,
    // and the platform.
    sGGame.localModel.getModule(LocalConfig).adPersonalized = toggle.isChecked;
    sThirdPlatformUtil.setIsAdPersonalized(toggle.isChecked);
  }

  private switchMusic(): void {
    sGAudio.musicEnable = !sGAudio.musicEnable;
    this.refresh();
  }

  private switchSound(): void {
    sGAudio.soundEnable = !sGAudio.soundEnable;
    this.refresh();
  }

  /**
   * Both sprites of a pair get opposite values from one flag, so exactly one of them is active.
   * With music on, opened is true and closed is false.
   */
  private refresh(): void {
    this.musicOpenedSprite.active = sGAudio.musicEnable;
    this.musicClosedSprite.active = !sGAudio.musicEnable;
    this.soundOpenedSprite.active = sGAudio.soundEnable;
    this.soundClosedSprite.active = !sGAudio.soundEnable;
  }
}
