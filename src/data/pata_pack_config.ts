import { table } from './table';

/** A pack of fragments for one random card of these ages and qualities. */
export interface PataPackRow {
  id: number;
  name: string;
  icon: string;
  ages: number[];
  qualitys: number[];
}

const row = (id: number, icon: number, ages: number[], qualitys: number[]): PataPackRow => ({
  id,
  name: `pata.name${id}`,
  icon: `images/main/buff_icon/buff_icon${icon}`,
  ages,
  qualitys,
});

export const sPataPackConfig = table<PataPackRow>([
  // Six tiers with a blue, a purple and an orange pack each. The seventh tier has no blue cards.
  ...[1, 2, 3, 4, 5, 6].flatMap((tier) => {
    const ages = [tier, tier + 1];
    return [
      row(tier * 3 - 2, 18 + tier, ages, [3]),
      row(tier * 3 - 1, 24 + tier, ages, [3, 4]),
      row(tier * 3, 30 + tier, ages, [3, 4, 5]),
    ];
  }),
  row(19, 37, [7, 8], [4]),
  row(20, 38, [7, 8], [4, 5]),
  row(21, 39, [7, 8], [5]),
]);
