/*
 * Fills a fixed row of slots from the battle's list of bonuses, once when enabled and again at
 * each `buffChanged`. A slot's index is the place in that list, so bonuses beyond the last slot
 * are not shown.
 */
import { showCardQuality } from '../../economy/card_look';
import { setPicture } from '../../economy/reward_faces';
import { Component } from '../../engine/component';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import { LocalBattle } from '../local_battle';
import { sLocalBattleEvent } from '../local_battle_event';

/** Shows the bonuses that the player has chosen in this battle. */
export class BattleStartBuffStatusUI extends Component {
  buffRootArray!: Node[];

  override onEnable(): void {
    sGGame.on(sLocalBattleEvent.buffChanged, this.refresh, this);
    this.refresh();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refresh(): void {
    const { battleBuffArray } = sGGame.localModel.getModule(LocalBattle);
    for (const [index, root] of this.buffRootArray.entries()) {
      const buff = battleBuffArray[index];
      // Must be worked out before `active` is set below. Only a slot that was hidden until now
      // plays its animation, so redrawing the others doesn't repeat it.
      const isNew = !!buff && !root.active;
      root.active = !!buff;
      if (!buff) continue;
      setPicture(root, 'icon', buff.entry.icon, this);
      showCardQuality(root.getChildByName('quality_root'), buff.quality);
      sGNode.setLabel(root, i18n.t(buff.entry.name), 'label_name');
      if (isNew) sGNode.playAnimation(root);
    }
  }
}
