/*
 * Shows the name and the emblem of the player's division, with a sound, each time the dialog is
 * enabled.
 */
import { sArenaDivisionConfig } from '../data/arena_division_config';
import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import type { Figure } from '../engine/figure/figure';
import { sGGame } from '../framework/g_game';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { showNewEmblem } from './arena_look';
import { LocalArena } from './local_arena';

/** Congratulates the player on a new division. */
export class ArenaRankDivisionUpgradeUI extends Component {
  divisionLabel!: Label;
  divisionSpine!: Figure;

  override onEnable(): void {
    // The division is read here and not passed in, so the promotion must be stored in `LocalArena`
    // before this dialog opens. It also needs an entry in the configuration, because the name is
    // read without a check.
    const division = sGGame.localModel.getModule(LocalArena).getDivision();
    this.divisionLabel.text = i18n.t(sArenaDivisionConfig.getEntry(division)!.name);
    showNewEmblem(this.divisionSpine, division, this);
    sGAudio.playEffect(sAudioConfig.config.victory);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}
