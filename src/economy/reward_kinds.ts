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

/** How a type of reward looks. `id` is the reward's id. */
interface RewardKind {
  getName(id: number): string;
  /** Empty for rewards that come only once. */
  getCount?(count: number): string;
  getIcon?(id: number, icon: eIconType): string;
  /** 1 to 7; 1 if left out. */
  getQuality?(id: number): number;
  /** Layout of the dialog that shows it. Without one, no dialog opens. */
  dialog?: string;
}

const { prefabCurrencyReward, prefabNormalCardFragmentReward, prefabNormalCardReward } = GameDefine;

/** Shown for cards that are not drawn yet. */
const cardBack = 'kit/card_back';

const times = (count: number): string => `x${sGNumber.toHuman(count)}`;

const textOf = (key: string | undefined): string => (key ? i18n.t(key) : '');

const fragmentName = (key: string | undefined): string =>
  key ? i18n.t('reward.cardFragment', { cardName: i18n.t(key) }) : '';

const getCard = (id: number): OwnedCard | undefined => sGGame.localModel.findModule(CardOwner)?.getCard(id);

const currency = (id: string): RewardKind => {
  const row = sCurrencyConfig.getEntry(id)!;
  return {
    getName: () => i18n.t(row.name),
    getCount: times,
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

const fragment: RewardKind = { ...card, getName: (id) => fragmentName(getCard(id)?.entry.name) };

/** A card that is not drawn yet. Its id is the lowest quality that it may have. */
const drawn = (textKey: string): RewardKind => ({
  getName: () => i18n.t(textKey),
  getIcon: () => cardBack,
  getQuality: (id) => id || 1,
});

/** Every type of reward has a row, or the project doesn't compile. */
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
    getCount: (seconds) =>
      seconds % 60 === 0
        ? i18n.t('reward.buildingUpgradePointOverMins', { mins: seconds / 60 })
        : i18n.t('reward.buildingUpgradePointOverSecs', { secs: seconds }),
    dialog: undefined,
  },
  [eRewardType.card]: card,
  [eRewardType.card2Fragment]: fragment,
  [eRewardType.cardFragment]: { ...fragment, dialog: prefabNormalCardFragmentReward },
  [eRewardType.randomCard]: { ...drawn('randomCard'), getCount: times, dialog: prefabNormalCardReward },
  [eRewardType.randomCardFragment]: {
    ...drawn('randomCardFragment'),
    getCount: times,
    dialog: prefabNormalCardFragmentReward,
  },
  [eRewardType.randomMaxAgeCard]: drawn('randomMaxAgeCard'),
  [eRewardType.cardFragmentPack]: {
    getName: () => i18n.t('cardFragmentPack'),
    getIcon: (id) => sPataPackConfig.getEntry(id)?.icon ?? '',
  },
  [eRewardType.activeDoubleSpeed]: {
    getName: () => i18n.t('activeDoubleSpeed'),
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
    getName: (id) => fragmentName(sSoldierEquipConfig.getEntry(id)?.name),
    getCount: times,
    getIcon: (id) => sSoldierEquipConfig.getEntry(id)?.icon ?? '',
    dialog: prefabNormalCardFragmentReward,
  },
};
