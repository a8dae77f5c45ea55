/*
 * Fills five labels with the days played, online time, age, stage and number of active cards, read
 * from the save's modules. The labels are computed when the view is enabled and again on
 * `dailyClear`, so the other values stand still while it is open.
 */
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGTime } from '../framework/g_time';
import { LocalBuildingPackage } from '../home/local_building_package';
import { i18n } from '../ui/i18n';
import { LocalInfo } from './local_info';

/** Shows statistics of the player's progress. */
export class StatisticsUI extends Component {
  daysLabel!: Label;
  timeLabel!: Label;
  ageLabel!: Label;
  stageLabel!: Label;
  cardsLabel!: Label;

  override onEnable(): void {
    sGGame.on(sGLocalModelEvent.dailyClear, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
  }

  private refresh(): void {
    const { localModel } = sGGame;
    const info = localModel.getModule(LocalInfo);
    // The count starts at 0, so a player with a count of 0 reads day 1.
    this.daysLabel.text = i18n.t('statistics.dayCount', { value: info.getPlayDayCount() + 1 });
    this.timeLabel.text = sGTime.toTimeSpanString(info.getOnlineSeconds(), true);
    // The age number becomes part of the text key: age 2 looks up 'age.name2'.
    this.ageLabel.text = i18n.t(`age.name${localModel.getModule(LocalBuildingPackage).getCurrentAge()}`);
    // Without an entry for the passed stage, the label is empty.
    this.stageLabel.text = localModel.getModule(LocalStage).currentPassStageEntry?.name ?? '';
    this.cardsLabel.text = String(
      localModel
        .getModule(LocalCardPackage)
        .getCardArray()
        .filter((card) => card.isActive()).length,
    );
  }
}
