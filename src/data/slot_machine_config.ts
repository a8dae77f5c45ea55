/*
 * Builds the prize table of the turntable from short rows. The weights add up to 100, so each is
 * also a percentage as long as that sum is kept.
 */
import { table } from './table';

export interface SlotMachineRow {
  id: number;
  desc: string;
  icon: string;
  /** Weight in the random choice. */
  chance: number;
  reward: string;
  encourageID: string;
  /** Position on the turntable, in descending order. */
  sortID: number;
}

/**
 * The id also forms two keys: row 3 gets `slotMachine.desc3` and `moreSlotMachineReward3`, so
 * renumbering a prize changes both. `sortID` is separate from the id and uses 1 to 12 once each.
 */
const row = (id: number, sortID: number, chance: number, reward: string, icon: string): SlotMachineRow => ({
  id,
  desc: `slotMachine.desc${id}`,
  icon: `images/main/${icon}`,
  chance,
  reward,
  encourageID: `moreSlotMachineReward${id}`,
  sortID,
});

/** The prizes of the turntable. */
export const sSlotMachineConfig = table<SlotMachineRow>([
  row(1, 1, 5, 'vipExp/10', 'main73'),
  row(2, 2, 10, 'pullCardPoint/10', 'main75'),
  row(3, 6, 10, 'pullCardPoint/30', 'main75'),
  row(4, 10, 5, 'pullCardPoint/100', 'main75'),
  row(5, 3, 2, 'actionPoint/25', 'main76'),
  row(6, 7, 2, 'actionPoint/50', 'main76'),
  row(7, 4, 2, 'cardUpgradePoint/50', 'ui136'),
  row(8, 8, 2, 'cardUpgradePoint/100', 'ui136'),
  row(9, 11, 2, 'cardUpgradePoint/500', 'ui136'),
  row(10, 5, 20, 'randomCardFragment/3/10', 'main77'),
  row(11, 9, 20, 'randomCardFragment/4/10', 'main78'),
  row(12, 12, 20, 'randomCardFragment/5/10', 'main79'),
]);
