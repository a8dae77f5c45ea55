import { table } from './table';

export interface SoldierSkinRow {
  id: number;
  /** The soldier that wears the skin. */
  soliderID: number;
  avatar: number;
  icon: string;
  bigIcon: string;
  /** Equipment ids: head, hands, chest, weapon, arrow, legs. The player needs all of them to use the skin. */
  equipArray?: number[];
  /** Ids in `sSoldierSkillConfig`. The soldier has these skills besides his own one. */
  skillID?: number[];
}

const row = (id: number, soliderID: number, avatar: number, icon: number): SoldierSkinRow => ({
  id,
  soliderID,
  avatar,
  icon: `images/big_icon/hero_icon_sm/hero_icon${icon}`,
  bigIcon: `images/big_icon/hero_icon/hero_icon${icon}`,
});

/** Skins of soldiers. */
export const sSoldierSkinConfig = table<SoldierSkinRow>([
  { ...row(1, 100004, 1000041, 49), equipArray: [1, 2, 3, 4, 5, 6] },
  { ...row(2, 1001, 10011, 53), skillID: [48] },
  { ...row(3, 1001, 10012, 54), skillID: [48, 49] },
  { ...row(4, 1001, 10013, 55), skillID: [48, 50] },
  { ...row(5, 1001, 10014, 56), skillID: [51, 50] },
  { ...row(6, 1001, 10015, 57), skillID: [52, 50] },
  { ...row(7, 1001, 10016, 58), skillID: [52, 53] },
]);
