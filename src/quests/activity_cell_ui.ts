import type { EncourageId } from '../data/encourage_config';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { EncourageButtonUI } from '../platform/encourage_button_ui';
import { i18n } from '../ui/i18n';
import type { FaceButton } from '../ui/kit';
import type { Quest } from './quest';
import type { QuestClaims } from './quest_claims';
import { QuestStripUI } from './quest_strip_ui';

/** A quest in the list of an activity. A video doubles its reward, or gives it a second time later. */
export class ActivityCellUI extends QuestStripUI {
  /** Class of the model that owns the list. */
  owner!: abstract new () => QuestClaims;
  /** The offer of a second reward. */
  offer!: EncourageId;
  moreCollectButton!: FaceButton;
  /** Says how the quest is unlocked. Shown instead of the progress. */
  conditionLabel!: Label;

  override onLoad(): void {
    super.onLoad();
    this.moreCollectButton.node
      .addComponent(EncourageButtonUI)
      .init(this.offer, () => this.model.adCollectQuest(this.id));
  }

  private get model(): QuestClaims {
    return sGGame.localModel.getModule(this.owner);
  }

  protected get quest(): Quest | undefined {
    return this.model.getQuest(this.id);
  }

  protected showState(): void {
    const { model } = this;
    const row = model.getQuestEntry(this.id);
    const { isDone, isAdCollected } = model.getQuestRecord(this.id);
    const hint = model.isUnlocked(row) ? undefined : row.conditionDesc;
    this.questDescLabel.text = i18n.t(row.name);
    this.conditionLabel.text = hint ? i18n.t(hint) : '';
    this.questProgressBar.node.active = !hint;
    // The condition counts the stages of all ages, but a stage's name such as "4-30" counts only those of its age.
    this.questProgressLabel.node.active = this.quest?.getConditionEntry()?.conditionType !== 'statTopStage';
    this.commitButton.node.active = !isDone;
    this.commitButton.interactable = !model.checkCommitQuest(this.id);
    this.moreCollectButton.node.active = isDone && !isAdCollected;
    this.finishedNode.active = isAdCollected;
  }

  protected collect(): void {
    const reward = RewardList.createFromString(this.model.getQuestReward(this.id));
    const offer = this.model.getQuestEntry(this.id).doubleEnable ? this.offer : undefined;
    sGViewModel
      .getModule(VMReward)
      .openDoubleEncourageMessageBox(reward, offer, (doubled) => this.model.commitQuest(this.id, doubled));
  }
}
