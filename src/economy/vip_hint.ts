import { use } from '../engine/build';
import { Component } from '../engine/component';
import type { Label } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { type TextProps, text } from '../ui/kit';
import { VIPOwner } from './owners';

class VipHint extends Component {
  override onEnable(): void {
    this.node.active = !!sGGame.localModel.findModule(VIPOwner)?.getNextEntry();
  }
}

/** Text which says that a higher VIP level gives more. Hidden at the highest level. */
export function vipHint(key: string, props: TextProps): Label {
  const hint = text('hint', key, props);
  hint.node.addComponent(use(VipHint));
  return hint;
}
