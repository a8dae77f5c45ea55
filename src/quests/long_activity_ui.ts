import type { LocalRewardResult } from '../economy/local_reward_result';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { Component } from '../engine/component';
import type { ProgressBar } from '../engine/components/progress_bar';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { EncourageButtonUI } from '../platform/encourage_button_ui';
import { sGNode } from '../ui/g_node';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import type { LongActivity } from './long_activity';
import { sQuestEvent } from './quest_event';

const offer = 'nhoursQuestAge';

/** The dialog of an activity of many days: a place for each age with its reward, and the list of quests. */
export abstract class LongActivityUI extends Component {
  ageQuestProgressBar!: ProgressBar;
  /**
   * Holds, for each reward by its id: the dot "progressBar/dian1/dian", and the place "bottom1" with "root" until the
   * age is reached and "root2" from then on.
   */
  ageRewardRoot!: Node;
  fastScrollView!: FastScrollView;

  protected abstract get model(): LongActivity;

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
    const events = [...Object.values(this.model.plan.events), sQuestEvent.commit];
    for (const event of events) sGGame.on(event, this.showReward, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private get ages() {
    return Object.values(this.model.plan.ages.config);
  }

  private find(path: string): Node {
    return this.ageRewardRoot.find(path)!;
  }

  private refresh(): void {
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
    this.fillList();
  }

  /** 0 to 1: the ages of the rewards one after the other, the present one as far as its buildings have grown. */
  private getAgeProgress(age: number): number {
    const before = this.ages[0].age - 1;
    const buildings = sGGame.localModel.getModule(LocalBuildingPackage).getAgeBuildings(age);
    const levels = buildings.reduce((sum, building) => sum + building.getLevel(), 0);
    const most = buildings.reduce((sum, building) => sum + building.getMaxLevel(), 0);
    const reached = age < before ? 0 : age - before + levels / most;
    return Math.min(1, reached / this.ages.length);
  }

  /** What can be taken first; what was taken twice last. */
  private fillList(): void {
    const { model, fastScrollView } = this;
    const placeOf = (id: number) =>
      model.checkCommitQuest(id) * 2 + (model.getQuestRecord(id).isAdCollected ? 1 : 0);
    const ids = model.getActiveQuests().map(({ id }) => id);
    ids.sort((a, b) => placeOf(a) - placeOf(b) || a - b);
    fastScrollView.clear(true);
    for (const id of ids) fastScrollView.pushCell(id, 0, id);
    fastScrollView.initPosition();
  }

  private collect(id: number, reward: string): void {
    sGViewModel
      .getModule(VMReward)
      .openDoubleEncourageMessageBox(RewardList.createFromString(reward), offer, (doubled) =>
        this.model.commitAgeQuest(id, doubled),
      );
  }

  private showReward({ rewardList }: LocalRewardResult): void {
    this.refresh();
    sGViewModel.getModule(VMReward).openRewardResult(rewardList);
  }
}
