/*
 * Builds the soldier table in two steps when the module loads. `rows` holds the columns that
 * differ freely between soldiers. The mapping at the end adds the remaining six to each row, as
 * constants or as values derived from `id` and `price`, and hands the complete rows to `table`.
 * Skills, cards and avatars are linked by number only, so the compiler doesn't notice a number
 * without a matching row. `roleOf` reads `avatar`, `attackInterval`, `targetType` and `bodyWidth`
 * from the finished rows, so tuning one of these can also move a soldier to another role.
 */
import { table } from './table';

/**
 * A complete row, as readers of `sSoldierConfig` get it. Optional fields are simply absent where a
 * row in `rows` doesn't set them, because the mapping gives them no default. Code that reads
 * `skillID`, `bullet`, `icon` or `endures` must therefore cope with undefined: soldier 1001 has
 * none of the four. For a soldier without a card, `cardID` is 0 rather than undefined, so test it
 * by value and not by presence.
 */
export interface SoldierRow {
  /**
   * Also becomes `avatar`, because the mapping copies it: soldier 2003 gets avatar 2003. A new
   * soldier therefore needs a row with the same id in `sAvatarConfig`. Without one, `roleOf` finds
   * no height and can't classify the soldier as a flyer. Rows in `sSoldierSkinConfig` refer to
   * this id too, for example 1001 and 100004, so a changed id must be changed there as well.
   */
  id: number;
  /** Prefab of the projectile of a ranged attack. Without it, the attack hits immediately. */
  bullet?: string;
  /**
   * False for all soldiers, since the mapping sets it after spreading the row. Setting it for a
   * single soldier takes two changes: `Own` must stop omitting the field, and the mapping must no
   * longer overwrite the row's value.
   */
  defaultActive: boolean;
  /** Id of the row in `sAvatarConfig`. */
  avatar: number;
  /** Which soldiers it can attack: those on the ground, those in the air, or all. */
  targetType: 'land' | 'air' | 'all';
  /** Price in battle gold. */
  price: number;
  /** Battle gold that the player gets for killing it. */
  dropGold: number;
  /** Units per second. */
  moveSpeed: number;
  /** Seconds from the start of one attack to the next. */
  attackInterval: number;
  /**
   * Besides being a size, this separates heavy fighters from fighters in `roleOf`, where exactly
   * 100 already counts as heavy. Soldiers 2001 and 2005 both attack only land targets at intervals
   * below 5 seconds. If their avatars have no height above 0, 2001 with width 50 becomes 'F' and
   * 2005 with width 100 becomes 'H'. For a soldier with `targetType` 'all', such as 3005, the
   * width has no influence on the role, because an earlier test has already decided it.
   */
  bodyWidth: number;
  /**
   * The same 100 for all soldiers, even for 900001 with its width of 300. It doesn't say whether a
   * soldier flies: `roleOf` takes the `height` of the avatar row for that, so changing this value
   * makes nobody a flyer.
   */
  bodyHeight: number;
  /**
   * The same 20 for all soldiers, including ranged ones, which thus carry both distances. To tell
   * the two kinds apart, check whether `rangeAttackDistance` is above 0. `targetType` isn't
   * enough: 100005 attacks only land targets but has a range of 120.
   */
  meleeAttackDistance: number;
  /** Above 0 for a ranged soldier. */
  rangeAttackDistance: number;
  /** Seconds until the player can buy this soldier again. */
  employSeconds: number;
  /** Id of the row in `sSoldierSkillConfig`. */
  skillID?: number;
  /** 0 for a soldier without a card. */
  cardID: number;
  /** Only for a soldier without a skin and a card. */
  icon?: string;
  /** True for a soldier that never attacks and never loses hit points: the beast of the new-year event. */
  endures?: true;
}

/**
 * The columns written by hand. The omitted ones are filled in by the mapping, and leaving them out
 * here makes the compiler reject a row that lists one, whose value would otherwise be silently
 * overwritten. `dropGold` follows from `price`: a soldier for 40 drops 48, one for 55 drops 66. So
 * a higher price also pays the player more for each kill of that soldier. Rounding keeps the
 * amount whole, also for prices that aren't multiples of 5: 42 would give 50.4 and thus 50.
 */
type Own = Omit<
  SoldierRow,
  'avatar' | 'defaultActive' | 'dropGold' | 'moveSpeed' | 'bodyHeight' | 'meleeAttackDistance'
>;

/**
 * From the third age on, each age has cheap soldiers that the player can buy immediately, and expensive ones that he
 * must save for. So he always has a choice. A mixed army beats one of only cheap or only expensive soldiers.
 */
// biome-ignore format: one line for each soldier, so that they can be compared
const rows: Own[] = [
  { id: 1001, cardID: 31, targetType: 'land', price: 40, attackInterval: 1.4, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5 },
  { id: 1002, cardID: 32, targetType: 'all', price: 40, attackInterval: 1.2, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, bullet: 'prefabs/bullet/soldier_stone' },
  { id: 1003, cardID: 33, targetType: 'all', price: 50, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 100, employSeconds: 10, bullet: 'prefabs/bullet/soldier_spear' },
  { id: 2001, cardID: 34, targetType: 'land', price: 50, attackInterval: 1.4, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 7 },
  { id: 2002, cardID: 35, targetType: 'all', price: 50, attackInterval: 1.2, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 8, bullet: 'prefabs/bullet/soldier_axe' },
  { id: 2003, cardID: 36, targetType: 'all', price: 55, attackInterval: 1.3, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 9, bullet: 'prefabs/bullet/soldier_spear2' },
  { id: 2004, cardID: 37, targetType: 'all', price: 70, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 15, skillID: 1 },
  { id: 2005, cardID: 38, targetType: 'land', price: 65, attackInterval: 1.2, bodyWidth: 100, rangeAttackDistance: 0, employSeconds: 15, skillID: 10 },
  { id: 2006, cardID: 39, targetType: 'land', price: 70, attackInterval: 2, bodyWidth: 150, rangeAttackDistance: 0, employSeconds: 15, skillID: 11 },
  { id: 2007, cardID: 40, targetType: 'all', price: 60, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 100, employSeconds: 10, skillID: 12, bullet: 'prefabs/bullet/soldier_light_ball' },
  { id: 3001, cardID: 41, targetType: 'land', price: 40, attackInterval: 1.4, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 13 },
  { id: 3002, cardID: 42, targetType: 'all', price: 50, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 14, bullet: 'prefabs/bullet/soldier_nu' },
  { id: 3003, cardID: 43, targetType: 'land', price: 65, attackInterval: 1.8, bodyWidth: 100, rangeAttackDistance: 0, employSeconds: 10, skillID: 15 },
  { id: 3004, cardID: 44, targetType: 'all', price: 90, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 100, employSeconds: 10, skillID: 16, bullet: 'prefabs/bullet/soldier_light_ball2' },
  { id: 3005, cardID: 45, targetType: 'all', price: 70, attackInterval: 1.1, bodyWidth: 100, rangeAttackDistance: 120, employSeconds: 10, skillID: 17, bullet: 'prefabs/bullet/soldier_hulang' },
  { id: 3006, cardID: 46, targetType: 'land', price: 60, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 15, skillID: 2 },
  { id: 4001, cardID: 47, targetType: 'land', price: 40, attackInterval: 1.3, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 18 },
  { id: 4002, cardID: 48, targetType: 'all', price: 50, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 19, bullet: 'prefabs/bullet/soldier_lingbiannushou' },
  { id: 4003, cardID: 49, targetType: 'land', price: 70, attackInterval: 1.6, bodyWidth: 100, rangeAttackDistance: 0, employSeconds: 10, skillID: 20 },
  { id: 4004, cardID: 50, targetType: 'all', price: 75, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 15, skillID: 3, bullet: 'prefabs/bullet/soldier_dafashi' },
  { id: 4005, cardID: 51, targetType: 'land', price: 60, attackInterval: 1.4, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 21 },
  { id: 4006, cardID: 52, targetType: 'all', price: 95, attackInterval: 1, bodyWidth: 100, rangeAttackDistance: 100, employSeconds: 10, skillID: 22, bullet: 'prefabs/bullet/soldier_shijiuqishi' },
  { id: 5001, cardID: 53, targetType: 'all', price: 55, attackInterval: 1.5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 23, bullet: 'prefabs/bullet/soldier_tuhuoqiangshou' },
  { id: 5002, cardID: 54, targetType: 'land', price: 45, attackInterval: 1.2, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 24 },
  { id: 5003, cardID: 55, targetType: 'all', price: 75, attackInterval: 1.8, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 25, bullet: 'prefabs/bullet/soldier_tongtouzhadanren' },
  { id: 5004, cardID: 56, targetType: 'all', price: 65, attackInterval: 0.9, bodyWidth: 100, rangeAttackDistance: 100, employSeconds: 10, skillID: 26, bullet: 'prefabs/bullet/soldier_airenzhishengji' },
  { id: 5005, cardID: 57, targetType: 'land', price: 75, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 15, skillID: 4 },
  { id: 5006, cardID: 58, targetType: 'all', price: 105, attackInterval: 1.5, bodyWidth: 140, rangeAttackDistance: 100, employSeconds: 10, skillID: 27, bullet: 'prefabs/bullet/soldier_minifeiting' },
  { id: 6001, cardID: 59, targetType: 'land', price: 45, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 28 },
  { id: 6002, cardID: 60, targetType: 'all', price: 55, attackInterval: 0.8, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 29, bullet: 'prefabs/bullet/soldier_jiqiangshou' },
  { id: 6003, cardID: 61, targetType: 'all', price: 75, attackInterval: 2, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 10, skillID: 30, bullet: 'prefabs/bullet/soldier_jujishou' },
  { id: 6004, cardID: 62, targetType: 'land', price: 115, attackInterval: 1.5, bodyWidth: 150, rangeAttackDistance: 0, employSeconds: 15, skillID: 31 },
  { id: 6005, cardID: 63, targetType: 'all', price: 70, attackInterval: 0.8, bodyWidth: 50, rangeAttackDistance: 100, employSeconds: 10, skillID: 32, bullet: 'prefabs/bullet/soldier_wurenji' },
  { id: 6006, cardID: 64, targetType: 'all', price: 80, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 15, skillID: 5 },
  { id: 7001, cardID: 65, targetType: 'land', price: 50, attackInterval: 1.1, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 33 },
  { id: 7002, cardID: 66, targetType: 'all', price: 75, attackInterval: 1.6, bodyWidth: 175, rangeAttackDistance: 120, employSeconds: 10, skillID: 34 },
  { id: 7003, cardID: 67, targetType: 'land', price: 90, attackInterval: 1.4, bodyWidth: 100, rangeAttackDistance: 0, employSeconds: 10, skillID: 35 },
  { id: 7004, cardID: 68, targetType: 'all', price: 65, attackInterval: 1, bodyWidth: 100, rangeAttackDistance: 100, employSeconds: 5, skillID: 36 },
  { id: 7005, cardID: 69, targetType: 'all', price: 80, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 15, skillID: 6 },
  { id: 7006, cardID: 70, targetType: 'all', price: 120, attackInterval: 1.2, bodyWidth: 175, rangeAttackDistance: 100, employSeconds: 10, skillID: 37 },
  { id: 8001, cardID: 72, targetType: 'land', price: 50, attackInterval: 1.2, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 5, skillID: 39 },
  { id: 8002, cardID: 73, targetType: 'all', price: 75, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 10, skillID: 40 },
  { id: 8003, cardID: 74, targetType: 'land', price: 105, attackInterval: 1.4, bodyWidth: 100, rangeAttackDistance: 0, employSeconds: 10, skillID: 41 },
  { id: 8004, cardID: 75, targetType: 'all', price: 130, attackInterval: 0.9, bodyWidth: 100, rangeAttackDistance: 100, employSeconds: 15, skillID: 42 },
  { id: 8005, cardID: 76, targetType: 'all', price: 65, attackInterval: 1, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 5, skillID: 43 },
  { id: 8006, cardID: 77, targetType: 'all', price: 85, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 100, employSeconds: 15, skillID: 44 },
  { id: 100001, cardID: 71, targetType: 'all', price: 85, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 15, skillID: 38 },
  { id: 100002, cardID: 78, targetType: 'all', price: 90, attackInterval: 5, bodyWidth: 50, rangeAttackDistance: 120, employSeconds: 15, skillID: 45 },
  { id: 100003, cardID: 79, targetType: 'all', price: 90, attackInterval: 2, bodyWidth: 100, rangeAttackDistance: 200, employSeconds: 10, skillID: 46 },
  { id: 100004, cardID: 80, targetType: 'all', price: 110, attackInterval: 1.1, bodyWidth: 100, rangeAttackDistance: 120, employSeconds: 15, skillID: 47 },
  { id: 100005, cardID: 81, targetType: 'land', price: 120, attackInterval: 1.5, bodyWidth: 140, rangeAttackDistance: 120, employSeconds: 15, skillID: 11 },
  { id: 100006, cardID: 82, targetType: 'land', price: 90, attackInterval: 1.2, bodyWidth: 50, rangeAttackDistance: 0, employSeconds: 10, skillID: 54 },
  { id: 900001, endures: true, cardID: 0, targetType: 'land', price: 70, attackInterval: 2, bodyWidth: 300, rangeAttackDistance: 120, employSeconds: 15, skillID: 11, icon: 'images/big_icon/hero_icon_sm/nian_icon' },
];

/** All soldiers. Their hit points and attack depend on the level of the card, see `sCardConfig`. */
export const sSoldierConfig = table<SoldierRow>(
  rows.map((row) => ({
    ...row,
    avatar: row.id,
    defaultActive: false,
    dropGold: Math.round(row.price * 1.2),
    moveSpeed: 50,
    bodyHeight: 100,
    meleeAttackDistance: 20,
  })),
);
