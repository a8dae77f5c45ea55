import { sAudioConfig } from '../data/audio_config';
import { sPlayerAttributeConfig } from '../data/player_attribute_config';
import { sVipConfig } from '../data/vip_config';
import { Component } from '../engine/component';
import { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sClientConfig } from '../platform/client_config';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { i18n } from '../ui/i18n';
import { ScrollProgressBar } from '../ui/widgets/scroll_progress_bar';
import { LocalVIP, privileges } from './local_vip';
import { sLocalVIPEvent } from './local_vip_event';
import { VipButtonUI } from './vip_button_ui';

export type Privilege = (typeof privileges)[number][0];

/** The VIP dialog. It shows the player's level and experience, and the privileges of each level. */
export class VipUI extends Component {
  /** The level whose privileges are shown. */
  currentLevel = 1;
  /** The buttons of the levels, from level 1. */
  vipButtonUIArray: (VipButtonUI | undefined)[] = [];
  /** Parent of the buttons "vip1_button" and so on. */
  vipButtonRoot!: Node;
  expTitleLabel!: Label;
  expProgressBar!: ProgressBar;
  expLabel!: Label;
  expHintNode!: Node;
  contentTitleLabel!: Label;
  /** The labels with the values of the privileges. The layout may leave some out. */
  privilegeLabels: Partial<Record<Privilege, Label>> = {};

  private get vip(): LocalVIP {
    return sGGame.localModel.getModule(LocalVIP);
  }

  override onLoad(): void {
    this.vipButtonUIArray = Object.values(sVipConfig.config).map(({ id }) => {
      const button = this.vipButtonRoot.getChildByName(`vip${id}_button`);
      const selectCallback = () => this.onSelect(id);
      return button ? sGNode.addUniqueComponent(button, VipButtonUI).init({ selectCallback }) : undefined;
    });
    if (!sClientConfig.config.devMode) return;
    sGNode.addUniqueComponent(this.expLabel.node, Button);
    this.expLabel.node.on('click', () => this.vip.addExp(10), this);
  }

  override onEnable(): void {
    sGGame.on(sLocalVIPEvent.expChanged, this.refreshExp, this);
    sGGame.on(sLocalVIPEvent.levelChanged, this.refreshExp, this);
    this.refreshExp();
    this.currentLevel = this.vip.getCurrentLevel() || 1;
    this.refreshLevel();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** The player can also select a level that he has not reached. */
  private onSelect(level: number): void {
    this.currentLevel = level;
    this.refreshLevel();
  }

  private refreshExp(): void {
    const next = this.vip.getNextEntry();
    const row = next ?? this.vip.getCurrentEntry()!;
    // Players of the highest level have no experience, but they have earned that of the shown level.
    const exp = next ? this.vip.getCurrentExp() : row.exp;
    this.expTitleLabel.text = i18n.t('vip.labelExpTitle', { vip: row.id });
    sGNode.addUniqueComponent(this.expProgressBar.node, ScrollProgressBar).setProgress(exp / row.exp);
    this.expHintNode.active = !!next;
    this.expLabel.text = `${exp}/${row.exp}`;
    this.vipButtonUIArray.forEach((button, i) => {
      button?.setUnlocked(i + 1 <= this.vip.getCurrentLevel());
    });
  }

  private refreshLevel(): void {
    this.vipButtonUIArray.forEach((button, i) => {
      button?.setSelected(i + 1 === this.currentLevel);
    });
    this.contentTitleLabel.text = i18n.t('vip.labelContentTitle', { vip: this.currentLevel });
    const row = sVipConfig.getEntry(this.currentLevel)!;
    for (const [attribute, column] of privileges) {
      const label = this.privilegeLabels[attribute];
      if (label) label.text = String((sPlayerAttributeConfig.getEntry(attribute)?.init ?? 0) + row[column]);
    }
  }
}
