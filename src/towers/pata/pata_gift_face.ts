import { LocalSoldierPackage } from '../../army/local_soldier';
import { sCardConfig } from '../../data/card_config';
import { sPataBuffConfig } from '../../data/pata_buff_config';
import { sGGame } from '../../framework/g_game';
import { i18n } from '../../ui/i18n';
import type { GiftFace } from '../gift_panel';

/** Icon and text of a gift. If the gift is for one soldier, they include his icon and name. */
export function pataGiftFace(id: number): GiftFace {
  const { icon, desc, quality, attributeObjectType, attributeObjectID } = sPataBuffConfig.getEntry(id)!;
  if (attributeObjectType !== 'soldier') return { icon, quality, words: inTwoLines(i18n.t(desc)) };
  const soldier = sGGame.localModel.getModule(LocalSoldierPackage).getSoldier(attributeObjectID);
  const name = i18n.t(sCardConfig.getEntry(id)!.name);
  return { icon, quality, words: inTwoLines(`${name}${i18n.t(desc)}`), soldierIcon: soldier?.icon };
}

/** Breaks the line before the "+", or in the middle if there is none. */
function inTwoLines(words: string): string {
  const amount = words.indexOf('+');
  const end = amount < 0 ? Math.ceil(words.length / 2) : amount;
  return `${words.slice(0, end)}\n${words.slice(end)}`;
}
