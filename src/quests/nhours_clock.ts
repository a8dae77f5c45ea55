import { use } from '../engine/build';
import { Component } from '../engine/component';
import type { Label } from '../engine/components/label';
import { sGGame } from '../framework/g_game';
import { sGTime } from '../framework/g_time';
import { plainText, type TextProps } from '../ui/kit';
import { LocalQuestNhours } from './local_quest_nhours';

/** Counts down what is left of the first 72 hours. */
class NhoursClock extends Component {
  label!: Label;

  override onLoad(): void {
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    this.refresh();
  }

  private refresh(): void {
    const seconds = sGGame.localModel.getModule(LocalQuestNhours).getRemainTime();
    this.label.text = sGTime.toTimeSpanString(seconds);
  }
}

export function nhoursClock(props: TextProps): Label {
  const label = plainText('label_time', '', props);
  label.node.addComponent(use(NhoursClock, { label }));
  return label;
}
