import { table } from './table';

export type CurrencyId =
  | 'buildingUpgradePoint'
  | 'cardUpgradePoint'
  | 'pullCardPoint'
  | 'actionPoint'
  | 'vipExp'
  | 'questToken'
  | 'talentPoint';

export interface CurrencyRow {
  /** Also the keyword of the currency in reward strings. */
  id: CurrencyId;
  name: string;
  desc: string;
  /** Amount of a new player. */
  defaultValue: number;
  /** Shown in the counters. */
  smallIcon: string;
  frameIcon: string;
  bigIcon: string;
  /** Flies to the counter. */
  flyIcon: string;
  superIcon: string;
  min: number;
  max?: number;
  /** True if a change is saved some seconds later, together with others. */
  delaySave: boolean;
}

const row = (id: CurrencyId, small: string, big: string, defaultValue = 0): CurrencyRow => ({
  id,
  name: `currency.${id}`,
  desc: `currency.${id}Desc`,
  defaultValue,
  smallIcon: `images/main/${small}`,
  frameIcon: `images/main/${big}`,
  bigIcon: `images/main/${big}`,
  flyIcon: `images/main/${small}`,
  superIcon: `images/main/${big}`,
  min: 0,
  delaySave: false,
});

export const sCurrencyConfig = table<CurrencyRow>([
  row('buildingUpgradePoint', 'main27', 'main70'),
  row('cardUpgradePoint', 'ui135', 'ui136'),
  row('pullCardPoint', 'main64', 'main75'),
  row('actionPoint', 'main72', 'main76', 50),
  row('vipExp', 'main8', 'main73'),
  row('questToken', 'ui141', 'ui140'),
  row('talentPoint', 'ui228', 'ui229'),
]);
