/*
 * Shows the bonuses that `LocalXbjq` has drawn and hands the player's choice back to it. The tower
 * owns the offer and empties it once a bonus is collected.
 */
import { sSoldierAttributeConfig } from '../../data/soldier_attribute_config';
import { sGGame } from '../../framework/g_game';
import { i18n } from '../../ui/i18n';
import { GiftChoiceUI } from '../gift_choice_ui';
import type { GiftFace } from '../gift_panel';
import { LocalXbjq, type XbjqBuff } from './local_xbjq';

/** The choice of one of three bonuses after a victory. */
export class XbjqBattleVictoryUI extends GiftChoiceUI<XbjqBuff> {
  protected get tower(): LocalXbjq {
    return sGGame.localModel.getModule(LocalXbjq);
  }

  protected getOffer(): readonly XbjqBuff[] {
    return this.tower.getXbjqWaitCollectBuffArray();
  }

  protected getFace({ buffType, buffValue }: XbjqBuff): GiftFace {
    // Each `buffType` needs a row in this config, or the destructuring throws.
    const { name, icon } = sSoldierAttributeConfig.getEntry(buffType)!;
    return { icon: icon ?? '', words: `${i18n.t(name)} +${buffValue}`, quality: 3 };
  }

  protected take(place: number): void {
    // `place` is an index into the array from `getOffer`, so its order must not change in between.
    this.tower.collectXbjqBuff(place);
  }
}
