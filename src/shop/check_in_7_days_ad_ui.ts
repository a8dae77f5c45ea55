import { sAudioConfig } from '../data/audio_config';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { LocalCheckinBeginner } from './local_checkin_beginner';

import { showNextPage } from './next_page';
import { VMCheckIn } from './vm_check_in';

/** The dialog that announces the reward of the next special day. */
export class CheckIn7DaysAdUI extends Component {
  buttonGoto!: Button;
  /** Closes the dialog. */
  buttonConfirm!: Button;
  /** One entry for each day, from day 1. Only special days have a page. */
  nodeNearestRewardAd: (Node | undefined)[] = [];

  override onLoad(): void {
    this.buttonGoto.node.on('click', this.openCheckIn, this);
    this.buttonConfirm.node.on('click', this.close, this);
  }

  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    showNextPage(
      this.nodeNearestRewardAd,
      sGGame.localModel.getModule(LocalCheckinBeginner).getDayForChecked(),
    );
  }

  private openCheckIn(): void {
    sGViewModel.getModule(VMCheckIn).openCheckInUI();
    this.close();
  }

  private close(): void {
    sGNode.destoryNode(this.node);
  }
}
