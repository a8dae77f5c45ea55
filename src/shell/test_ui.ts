/*
 * A panel with handlers for trying out the game: moving the clock, pulling cards and logging the
 * player's attributes. Its two labels are rewritten at each update, so a change of stage or clock
 * is visible at once.
 */
import { LocalAttribute } from '../army/local_attribute';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { sPlayerAttributeConfig } from '../data/player_attribute_config';
import { eReasonType } from '../economy/reason_type';
import { Component } from '../engine/component';
import type { Button } from '../engine/components/button';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGLog } from '../framework/g_log';
import { sGTime } from '../framework/g_time';
import { sGNode } from '../ui/g_node';
import { showGranted } from './test_resources';

/**
 * One day in milliseconds: 24 × 60 × 60 × 1000.
 */
const day = 86400000;

/** The developers' panel. Changes the clock, pulls cards and lists attributes. */
export class TestUI extends Component {
  closeButton!: Button;
  stageLabel!: Label;
  timeLabel!: Label;

  override onLoad(): void {
    // The state of the button at load time decides: if its node is inactive then, no click
    // listener is attached, even if it is activated later.
    if (this.closeButton.node.active) {
      this.closeButton.node.on('click', () => sGNode.destoryNode(this.node), this);
    }
  }

  override update(): void {
    this.stageLabel.text = sGGame.localModel.getModule(LocalStage).currentBattleStageEntry?.name ?? '';
    this.timeLabel.text = sGTime.format(sGTime.timestamp());
  }

  onResetTime(): void {
    // Despite the name, this moves the clock one day ahead of its current time. Calls add up, so
    // two of them give two days.
    sGTime.resetStartTime(sGTime.timestamp() + day);
  }

  onPull10(): void {
    // Goes through the normal reward path and shows the result, with the reason of a free multiple
    // pull instead of the default test reason.
    showGranted('randomCard/0/10', eReasonType.freeMultiPullCard);
  }

  onPull1000(): void {
    sGGame.localModel.getModule(LocalCardPackage).pullTest();
  }

  onShowPlayerAttr(): void {
    const { attributeSystem } = sGGame.localModel.getModule(LocalAttribute);
    // Writes one log line for each configured attribute, with the value the attribute system
    // currently gives for it.
    for (const row of Object.values(sPlayerAttributeConfig.getAll())) {
      sGLog.info(`${row.name} = ${attributeSystem.getValue(row.id)}`);
    }
  }

  onAddStage10(): void {}
}
