import { use } from '../engine/build';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { plainText, type TextProps } from '../ui/kit';
import { LocalQuestNhours } from './local_quest_nhours';

/** Shows how much of the first 72 hours is left. Empty after that, even if there are still rewards to take. */
class NhoursClock extends Component {
  label!: Label;
  /** Text before the time. Hidden together with it. */
  caption?: Label;

  override onLoad(): void {
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    const seconds = sGGame.localModel.getModule(LocalQuestNhours).getRemainTime();
    this.label.text = seconds > 0 ? sGTime.toTimeSpanString(seconds) : '';
    if (this.caption) this.caption.node.active = seconds > 0;
  }
}

export function nhoursClock(props: TextProps, caption?: Label): Label {
  const label = plainText('label_time', '', props);
  label.node.addComponent(use(NhoursClock, { label, caption }));
  return label;
}
