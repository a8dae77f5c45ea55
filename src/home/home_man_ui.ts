import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGNode } from '../ui/g_node';
import type { FastScrollView } from '../ui/widgets/fast_scroll_view';
import { LocalHomeManPackage } from './local_home_man_package';

/** Dialog with all guardians, and the sums of the bonuses from those that the player has. */
export class HomeManUI extends Component {
  /** Labels for the sums, by attribute. */
  attributeAddLabel: Record<string, Label> = {};
  fastScrollView!: FastScrollView;

  override onEnable(): void {
    const guardians = sGGame.localModel.getModule(LocalHomeManPackage);
    for (const [attribute, label] of Object.entries(this.attributeAddLabel)) {
      label.text = `+${guardians.getAttrTotal(attribute)}%`;
    }
    this.fastScrollView.clear(true);
    for (const record of guardians.getHomeMen()) this.fastScrollView.pushCell(record);
    this.fastScrollView.initPosition();
  }

  override onDisable(): void {
    // Only now, so that the player sees which guardians are new.
    sGGame.localModel.getModule(LocalHomeManPackage).clearReddot();
    sGNode.targetOff(this);
  }
}
