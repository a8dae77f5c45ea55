import { CardOwner, type OwnedCard } from '../army/owners';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { sHomeManConfig } from '../data/home_man_config';
import { sPataPackConfig } from '../data/pata_pack_config';
import { sSoldierEquipConfig } from '../data/soldier_equip_config';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { i18n } from '../ui/i18n';
import { eIconType } from './icon_type';
import { eRewardType } from './reward_type';

/** For cards that are not drawn yet. */
const cardBack = 'kit/card_back';

const qualityColors = [0x000000, 0xffffff, 0x3fff20, 0x20cdff, 0xcc41ff, 0xff8b24, 0xfef507, 0xff2495];

const getCard = (id: number): OwnedCard | undefined => sGGame.localModel.findModule(CardOwner)?.getCard(id);

/** The currency of a reward type, if it is one. */
function getCurrency(type: eRewardType) {
  const id = type === eRewardType.buildingUpgradePointOverTime ? 'buildingUpgradePoint' : eRewardType[type];
  return sCurrencyConfig.getEntry(id);
}

export function getName(type: eRewardType, id: number): string {
  const currency = getCurrency(type);
  if (currency) return i18n.t(currency.name);
  switch (type) {
    case eRewardType.card:
      return textOf(getCard(id)?.entry.name);
    case eRewardType.cardFragment:
    case eRewardType.card2Fragment:
      return fragmentName(getCard(id)?.entry.name);
    case eRewardType.homeMan:
      return textOf(sHomeManConfig.getEntry(id)?.name);
    case eRewardType.equipFragment:
      return fragmentName(sSoldierEquipConfig.getEntry(id)?.name);
    default:
      return i18n.t(eRewardType[type]);
  }
}

export function getCount(type: eRewardType, count: number | undefined): string {
  if (count === undefined) return '';
  switch (type) {
    case eRewardType.buildingUpgradePointOverTime:
      return count % 60 === 0
        ? i18n.t('reward.buildingUpgradePointOverMins', { mins: count / 60 })
        : i18n.t('reward.buildingUpgradePointOverSecs', { secs: count });
    case eRewardType.cardFragment:
    case eRewardType.card:
    case eRewardType.card2Fragment:
    case eRewardType.randomCard:
    case eRewardType.randomCardFragment:
    case eRewardType.equipFragment:
      return `x${sGNumber.toHuman(count)}`;
    default:
      return getCurrency(type) ? `x${sGNumber.toHuman(count)}` : '';
  }
}

export function getIcon(type: eRewardType, id: number, kind = eIconType.bigIcon): string {
  const currency = getCurrency(type);
  if (currency) return currency[eIconType[kind] as keyof typeof eIconType];
  switch (type) {
    case eRewardType.cardFragment:
    case eRewardType.card:
    case eRewardType.card2Fragment:
      return getCard(id)?.icon ?? '';
    case eRewardType.randomCard:
    case eRewardType.randomCardFragment:
    case eRewardType.randomMaxAgeCard:
      return cardBack;
    case eRewardType.activeDoubleSpeed:
      return sConstConfig.config.doubleSpeedIcon;
    case eRewardType.activeSweep:
      return sConstConfig.config.sweepIcon;
    case eRewardType.homeMan:
      return sHomeManConfig.getEntry(id)?.icon ?? '';
    case eRewardType.equipFragment:
      return sSoldierEquipConfig.getEntry(id)?.icon ?? '';
    case eRewardType.cardFragmentPack:
      return sPataPackConfig.getEntry(id)?.icon ?? '';
    default:
      return '';
  }
}

export function isFragment(type: eRewardType): boolean {
  return (
    type === eRewardType.cardFragment ||
    type === eRewardType.card2Fragment ||
    type === eRewardType.randomCardFragment
  );
}

/** 1 for everything that has none. */
export function getQuality(type: eRewardType, id: number): number {
  switch (type) {
    case eRewardType.cardFragment:
    case eRewardType.card:
    case eRewardType.card2Fragment:
      return getCard(id)?.entry.quality ?? 1;
    case eRewardType.randomCard:
    case eRewardType.randomCardFragment:
    case eRewardType.randomMaxAgeCard:
      return id || 1;
    default:
      return 1;
  }
}

/** Number of the frame "ui/quality…" around it: cards have their colour, all else is green. */
export const getFrame = (type: eRewardType, id: number): number => Math.max(1, getQuality(type, id) - 1);

export function getQualityColor(quality: number): number {
  return qualityColors[quality] ?? qualityColors[0];
}

const textOf = (key: string | undefined): string => (key ? i18n.t(key) : '');

const fragmentName = (key: string | undefined): string =>
  key ? i18n.t('reward.cardFragment', { cardName: i18n.t(key) }) : '';
