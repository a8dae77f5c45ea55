import { fetchBattleScreen } from '../battle/battle_pictures';
import { VMBattle } from '../battle/vm_battle';
import { sAgeConfig } from '../data/age_config';
import { sConstConfig } from '../data/const_config';
import { GameDefine } from '../data/game_define';
import { sStageConfig } from '../data/stage_config';
import { VMBenefit } from '../economy/vm_benefit';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { sGViewModel } from '../framework/g_view_model';
import { GuideState } from '../platform/owners';
import { afterCover } from '../ui/after_cover';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { LocalStage, sLocalStageEvent } from './local_stage';
import { WorldMapUI } from './map/world_map_ui';

/** The page with the world map: the map of an age, and the next stage. Also opens the daily gifts. */
export class WorldBattleUI extends Component {
  ageNameLabel!: Label;
  stageLabel!: Label;
  recommendBattleScoreLabel!: Label;
  lockSweepLabel!: Label;
  sweepButton!: Button;
  lockSweepNode!: Node;
  /** Parent of the shown map. */
  worldMapAgeRoot!: Node;
  leftButton!: Button;
  rightButton!: Button;
  /** Age of the shown map. 0 before the first one. */
  currentPageAge = 0;
  private map: Node | null = null;
  /** The next stage at the time when the map was created. */
  private nextStageID = 0;

  private get stages(): LocalStage {
    return sGGame.localModel.getModule(LocalStage);
  }

  override onLoad(): void {
    this.sweepButton.node.on('click', this.onSweep, this);
    this.leftButton.node.on('click', () => this.refreshBattlePage(this.currentPageAge - 1), this);
    this.rightButton.node.on('click', () => this.refreshBattlePage(this.currentPageAge + 1), this);
    this.schedule(this.refreshSweepButton, 1);
  }

  override onEnable(): void {
    const { name, recommendBattleScore, age } = this.stages.currentBattleStageEntry;
    this.stageLabel.text = name;
    this.recommendBattleScoreLabel.text = sGNumber.toHuman(recommendBattleScore ?? 0);
    this.refreshSweepButton();
    sGGame.on(sLocalStageEvent.activeSweep, this.refreshSweepButton, this);
    this.scheduleSoon(this.showNewestMap);
    this.announceNewAge();
    afterCover(this, () => fetchBattleScreen(GameDefine.prefabBattleStage, age));
  }

  override update(): void {
    sGViewModel.getModule(VMBenefit).tryCompleteBenefit();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  /** Shows the map of an age. Does nothing if that map is already shown and up to date. */
  refreshBattlePage(age: number): void {
    const row = sAgeConfig.getEntry(age);
    const { currentBattleStageID } = this.stages;
    const isUpToDate = this.map && age === this.currentPageAge && currentBattleStageID === this.nextStageID;
    if (!row || isUpToDate) return;
    this.currentPageAge = age;
    this.nextStageID = currentBattleStageID;
    this.ageNameLabel.text = i18n.t(row.name);
    this.clearMap();
    sGNode.createNode(
      row.worldPrefab,
      (map) => {
        if (!map) return;
        map.getComponent(WorldMapUI)!.age = age;
        this.map = map;
        this.worldMapAgeRoot.addChild(map);
      },
      this,
    );
    this.leftButton.node.active = age > 1;
    this.rightButton.node.active = age < this.stages.currentBattleStageEntry.age;
  }

  /** Sweeping needs a passed stage and then a main quest. The lock shows the next condition. */
  refreshSweepButton(): void {
    const { unlockSweep } = sConstConfig.config;
    const { sweepEnabled } = this.stages;
    const isStagePassed = this.stages.isSystemIsOpened(unlockSweep);
    this.sweepButton.node.active = sweepEnabled;
    this.lockSweepNode.active = !isStagePassed || !sweepEnabled;
    this.lockSweepLabel.text = isStagePassed
      ? i18n.t('tip.unlockSweepByQuest')
      : i18n.t('tip.unlockSweep', { value: sStageConfig.getEntry(unlockSweep)?.name ?? '' });
  }

  onSweep(): void {
    sGViewModel.getModule(VMBattle).openSweepUI();
  }

  private showNewestMap(): void {
    this.refreshBattlePage(this.stages.currentBattleStageEntry.age);
  }

  /** During a lesson, this waits until the page opens again. */
  private announceNewAge(): void {
    if (!this.stages.isEnterNewAgeWorldMap || sGViewModel.findModule(GuideState)?.isGuideOpened()) return;
    this.stages.isEnterNewAgeWorldMap = false;
    sGUI.openDialogUI('prefabs/ui/age_map_tips_pop');
  }

  /** Also cancels a map that is still loading. */
  private clearMap(): void {
    sGNode.targetOff(this);
    this.map?.destroy();
    this.map = null;
  }
}
