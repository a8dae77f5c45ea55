import { sAudioConfig } from '../data/audio_config';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { EncourageButtonUI } from '../platform/encourage_button_ui';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import type { LongActivity } from './long_activity';
import { QuestClaimsUI } from './quest_claims_ui';

const offer = 'nhoursQuestAge';

/** The dialog of a long activity: a panel with the reward for each age, and the list of quests. */
export abstract class LongActivityUI extends QuestClaimsUI {
  ageQuestProgressBar!: ProgressBar;
  /**
   * Parent of the panels. The reward with id 1 has the dot "progressBar/dian1/dian" and the panel "bottom1". The panel
   * shows "root" until the player reaches the age, and then "root2".
   */
  ageRewardRoot!: Node;

  protected abstract override get model(): LongActivity;

  override onLoad(): void {
    for (const { id, reward } of this.ages) {
      const place = `bottom${id}/root2`;
      this.find(`${place}/button_receive`).on('click', () => this.collect(id, reward), this);
      this.find(`${place}/button_receive_again`)
        .addComponent(EncourageButtonUI)
        .init(offer, () => this.model.adCollectAgeQuest(id));
    }
  }

  override onEnable(): void {
    super.onEnable();
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  private get ages() {
    return Object.values(this.model.plan.ages.config);
  }

  private find(path: string): Node {
    return this.ageRewardRoot.find(path)!;
  }

  protected override refresh(): void {
    const age = sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge();
    this.ageQuestProgressBar.progress = this.getAgeProgress(age);
    for (const row of this.ages) {
      const isReached = age >= row.age;
      const place = this.find(`bottom${row.id}`);
      this.find(`progressBar/dian${row.id}/dian`).active = isReached;
      sGNode.setActive(place, isReached, 'icon_root/light');
      sGNode.setActive(place, !isReached, 'root');
      sGNode.setActive(place, isReached, 'root2');
      sGNode.setActive(place, !this.model.checkCommitAgeQuest(row.id), 'root2/button_receive');
      sGNode.setActive(place, !this.model.checkAdCollectAgeQuest(row.id), 'root2/button_receive_again');
    }
    super.refresh();
  }

  /** 0 to 1. Every reward has an equal part of the bar. It fills with the building levels of the age before. */
  private getAgeProgress(age: number): number {
    const before = this.ages[0].age - 1;
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage).getAgeBuildings(age);
    const levels = buildings.reduce((sum, building) => sum + building.getLevel(), 0);
    const most = buildings.reduce((sum, building) => sum + building.getMaxLevel(), 0);
    const reached = age < before ? 0 : age - before + levels / most;
    return Math.min(1, reached / this.ages.length);
  }

  private collect(id: number, reward: string): void {
    sGViewModel
      .getModule(VMReward)
      .openDoubleEncourageMessageBox(RewardList.createFromString(reward), offer, (doubled) =>
        this.model.commitAgeQuest(id, doubled),
      );
  }
}
