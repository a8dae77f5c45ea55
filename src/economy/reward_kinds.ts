/*
 * Describes how each type of reward is presented: name, amount, icon, quality and the layout of
 * its dialog. Cards, fragments, random cards and currencies share a base that entries extend by
 * spreading, and a field after the spread replaces the shared one. The table is built once on
 * import, while texts and card data are looked up at each call. A field that is left out has a
 * meaning, such as no amount or no dialog, and callers must handle it.
 */
import { CardOwner, type OwnedCard } from '../army/owners';
import { sConstConfig } from '../data/const_config';
import { sCurrencyConfig } from '../data/currency_config';
import { GameDefine } from '../data/game_define';
import { sHomeManConfig } from '../data/home_man_config';
import { sPataPackConfig } from '../data/pata_pack_config';
import { sSoldierEquipConfig } from '../data/soldier_equip_config';
import { sGGame } from '../framework/g_game';
import { sGNumber } from '../framework/g_number';
import { i18n } from '../ui/i18n';
import { eIconType } from './icon_type';
import { eRewardType } from './reward_type';

/** Name, icon and dialog of a type of reward. `id` is the reward's id. */
interface RewardKind {
  /**
   * Empty if the id isn't known to the table or module that holds the names.
   */
  getName(id: number): string;
  /** Text of the amount. Undefined for rewards without an amount. */
  getCount?(count: number): string;
  /**
   * Currencies choose a picture by `icon`. The other kinds have one picture and ignore it.
   */
  getIcon?(id: number, icon: eIconType): string;
  /** 3 to 5 for a card, otherwise 1. Undefined means 1. */
  getQuality?(id: number): number;
  /** Layout of the dialog that shows the reward. If undefined, no dialog opens. */
  dialog?: string;
}

const { prefabCurrencyReward, prefabNormalCardFragmentReward, prefabNormalCardReward } = GameDefine;

/** Icon of random cards. */
const cardBack = 'kit/card_back';

/**
 * A count of 60 becomes "x60".
 */
const times = (count: number): string => `x${sGNumber.toHuman(count)}`;

const textOf = (key: string | undefined): string => (key ? i18n.t(key) : '');

const fragmentName = (key: string | undefined): string =>
  key ? i18n.t('reward.cardFragment', { cardName: i18n.t(key) }) : '';

/**
 * Undefined if the card module isn't registered or doesn't know the id. Names and icons then
 * become empty and the quality 1.
 */
const getCard = (id: number): OwnedCard | undefined => sGGame.localModel.findModule(CardOwner)?.getCard(id);

const currency = (id: string): RewardKind => {
  // Read while the module loads, so the currency table must be available by then. The name is
  // translated later, at each call.
  const row = sCurrencyConfig.getEntry(id)!;
  return {
    getName: () => i18n.t(row.name),
    getCount: times,
    // The name of the enum member is also the name of the column, so the default `bigIcon` reads
    // `row.bigIcon`.
    getIcon: (_id, icon) => row[eIconType[icon] as keyof typeof eIconType],
    dialog: prefabCurrencyReward,
  };
};

const card: RewardKind = {
  getName: (id) => textOf(getCard(id)?.entry.name),
  getCount: times,
  getIcon: (id) => getCard(id)?.icon ?? '',
  getQuality: (id) => getCard(id)?.entry.quality ?? 1,
  dialog: prefabNormalCardReward,
};

/**
 * Same picture, quality and dialog as the card itself. Just the name differs, as it is wrapped in
 * the text for fragments.
 */
const fragment: RewardKind = { ...card, getName: (id) => fragmentName(getCard(id)?.entry.name) };

/** A random card, before it is drawn. The id is its quality, 0 means any quality. */
const randomCard = (textKey: string): RewardKind => ({
  getName: () => i18n.t(textKey),
  getIcon: () => cardBack,
  // Any quality, id 0, is shown like quality 1, while id 4 is shown as 4.
  getQuality: (id) => id || 1,
});

export const rewardKinds: Record<eRewardType, RewardKind> = {
  [eRewardType.invalid]: { getName: () => '' },
  [eRewardType.buildingUpgradePoint]: currency('buildingUpgradePoint'),
  [eRewardType.cardUpgradePoint]: currency('cardUpgradePoint'),
  [eRewardType.pullCardPoint]: currency('pullCardPoint'),
  [eRewardType.actionPoint]: currency('actionPoint'),
  [eRewardType.vipExp]: currency('vipExp'),
  [eRewardType.questToken]: currency('questToken'),
  [eRewardType.talentPoint]: currency('talentPoint'),
  [eRewardType.buildingUpgradePointOverTime]: {
    ...currency('buildingUpgradePoint'),
    // Whole minutes are written as minutes, the rest as seconds: 900 becomes 15 minutes, but 90
    // stays 90 seconds.
    getCount: (seconds) =>
      seconds % 60 === 0
        ? i18n.t('reward.buildingUpgradePointOverMins', { mins: seconds / 60 })
        : i18n.t('reward.buildingUpgradePointOverSecs', { secs: seconds }),
    dialog: undefined,
  },
  [eRewardType.card]: card,
  [eRewardType.card2Fragment]: fragment,
  [eRewardType.cardFragment]: { ...fragment, dialog: prefabNormalCardFragmentReward },
  [eRewardType.randomCard]: { ...randomCard('randomCard'), getCount: times, dialog: prefabNormalCardReward },
  [eRewardType.randomCardFragment]: {
    ...randomCard('randomCardFragment'),
    getCount: times,
    dialog: prefabNormalCardFragmentReward,
  },
  [eRewardType.randomMaxAgeCard]: randomCard('randomMaxAgeCard'),
  [eRewardType.cardFragmentPack]: {
    // Has neither amount nor dialog. When a pack is given, the result lists the drawn fragments
    // instead.
    getName: () => i18n.t('cardFragmentPack'),
    getIcon: (id) => sPataPackConfig.getEntry(id)?.icon ?? '',
  },
  [eRewardType.activeDoubleSpeed]: {
    getName: () => i18n.t('activeDoubleSpeed'),
    // Read from the config at each call, not when the table is built.
    getIcon: () => sConstConfig.config.doubleSpeedIcon,
    dialog: prefabCurrencyReward,
  },
  [eRewardType.activeSweep]: {
    getName: () => i18n.t('activeSweep'),
    getIcon: () => sConstConfig.config.sweepIcon,
    dialog: prefabCurrencyReward,
  },
  [eRewardType.homeMan]: {
    getName: (id) => textOf(sHomeManConfig.getEntry(id)?.name),
    getIcon: (id) => sHomeManConfig.getEntry(id)?.icon ?? '',
    dialog: prefabCurrencyReward,
  },
  [eRewardType.equipFragment]: {
    // Uses the same text as card fragments, with the equipment's name in the place of the card's.
    getName: (id) => fragmentName(sSoldierEquipConfig.getEntry(id)?.name),
    getCount: times,
    getIcon: (id) => sSoldierEquipConfig.getEntry(id)?.icon ?? '',
    dialog: prefabNormalCardFragmentReward,
  },
};
