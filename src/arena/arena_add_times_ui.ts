import { sAudioConfig } from '../data/audio_config';
import { sConstConfig } from '../data/const_config';
import { Component } from '../engine/component';
import type { Button, Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import type { EncourageIconUI } from '../platform/encourage_icon_ui';
import { EncourageOffer } from '../platform/encourage_offer';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { LocalArena, sLocalArenaEvent } from './local_arena';

/** More challenges today for a video. */
export class ArenaAddTimesUI extends Component {
  tipLabel!: Label;
  timesLabel!: Label;
  adConfirmButton!: Button;
  closeButton?: Button;
  encourageIconUI!: EncourageIconUI;
  private readonly offer = new EncourageOffer();

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  override onLoad(): void {
    this.adConfirmButton.node.on('click', () => this.offer.run(() => this.add()), this);
    this.closeButton?.node.on('click', () => sGNode.destoryNode(this.node), this);
  }

  override onEnable(): void {
    sGGame.on(sLocalArenaEvent.addRemainChallengeTimesChanged, this.refresh, this);
    sGGame.on(sLocalArenaEvent.remainChallengeTimesChanged, this.refresh, this);
    this.refresh();
    this.offer.entry = 'addArenaChallengeTimes';
    this.offer.refresh(this.encourageIconUI);
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** A video may end when the dialog has long been closed. */
  private add(): void {
    sGAudio.playEffect(sAudioConfig.config.reward);
    if (this.isValid) sGNode.destoryNode(this.node);
    this.arena.addRemainChallengeTimes();
  }

  private refresh(): void {
    const { arena } = this;
    const left = arena.getRemainAddRemainChallengeTimes();
    this.timesLabel.text = `${left}/${arena.getMaxAddRemainChallengeTimes()}`;
    this.tipLabel.text = i18n.t('arenaTip.addRemainChallengeTimes', {
      value: sConstConfig.config.addArenaChallengeTimesOnce,
      value2: left,
    });
  }
}
