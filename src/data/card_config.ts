/*
 * Builds the full row of each card from two short lists: cards that change a skill or the player,
 * and cards that carry a soldier's values. `skillCard` and `soldierCard` each start from `common`,
 * which adds the text keys, the values shared by the card's quality and the score of each level.
 * They then add pictures and attributes, and a field that is spread later replaces an earlier one.
 * All of this runs once, when the module loads, and readers use the result through `sCardConfig`.
 * A card is balanced by editing its line in the list, not the builders.
 */
import { table } from './table';

/**
 * Arrays that go by level start at level 1, so the value for a level is at index level - 1. Their
 * lengths differ: eight attribute values, seven scores and six upgrade prices.
 */
export interface CardRow {
  id: number;
  /**
   * Text key made from the id, as is `desc`: card 31 has 'card.name31' and 'card.desc31'. A new
   * card needs both texts.
   */
  name: string;
  /** Text key. "${value}" in the text is replaced by the first value at the card's level. */
  desc: string;
  /** A member of `eCardType`. */
  type: CardTypeName;
  /** 3 blue, 4 purple, 5 orange. */
  quality: number;
  /** Fragments that the player gets instead of a card that he already has. */
  cardToFragments: number;
  buyPrice: number;
  /** Weight in a card pull. Cards with 0 are never drawn. */
  pullWeight: number;
  icon: string;
  /**
   * Has the same picture number as `icon`, but in the folder without `_sm`. A new picture is
   * needed in both folders.
   */
  bigIcon: string;
  /** Owner of the attribute that the first value changes. */
  attributeObjectType1: 'skill' | 'player' | 'soldier';
  /**
   * Number of the skill or soldier. It is 0 when the owner is the player.
   */
  attributeObjectID1: number;
  /**
   * For soldier cards this is 'maxHP'. For the others it comes from the list, such as 'attr1' for
   * a skill or 'battleInitGold' for the player.
   */
  attributeType1: string;
  /**
   * 'percentAdd' occurs only on cards from the skill list; soldier cards have 'add' for both
   * attributes.
   */
  attributePos1: 'add' | 'percentAdd';
  /** Values for levels 1 to 8. The player's cards end at level 7. */
  attributeValues1: number[];
  /**
   * This and the next four fields come together: `soldierCard` sets all of them, and `skillCard`
   * sets none. Test for them before using a second attribute.
   */
  attributeObjectType2?: 'soldier';
  attributeObjectID2?: number;
  attributeType2?: string;
  attributePos2?: 'add';
  attributeValues2?: number[];
  /** Fragments for each upgrade, from level 1 on. */
  upgradeFragements: number[];
  /** Cards with 100 are not unlocked by an age. */
  unlockAge: number;
  /**
   * Ends at level 7, one level before the attribute values, so there is no score to read for level
   * 8.
   */
  scoreByLevel: number[];
  /** Fragments that can be exchanged for the card. */
  mergeCount: number;
}

/**
 * The first four types occur in the skill list and the last four in the soldier list. The type
 * itself doesn't choose how a row is built; the list that holds the card does.
 */
export type CardTypeName = 'disaster' | 'tech' | 'summon' | 'totem' | 'melee' | 'range' | 'air' | 'magic';

/**
 * What each card must state for itself, whichever list it is in. `common` works out the shared
 * part of the row from these fields alone.
 */
interface Own {
  id: number;
  type: CardTypeName;
  /**
   * Must be a key of `qualities`, so 3, 4 or 5. For another number the spread in `common` would
   * add nothing, and the row would lack its price, weight and fragments without a compile error.
   */
  quality: number;
  /**
   * An age from 1 to 8, or 100 for a card that no age unlocks. The 100 also sets the pull weight
   * to 0.
   */
  unlockAge: number;
  /** Battle score at level 1. */
  score: number;
}

interface SkillCard extends Own {
  /** The skill whose attribute changes. 0 changes an attribute of the player. */
  skill: number;
  /**
   * Goes into `attributeType1` as it stands. Its type is a plain string, so a misspelt name isn't
   * found by the compiler.
   */
  attribute: string;
  pos: 'add' | 'percentAdd';
  /** Value at level 1, and the increase for each further level. */
  values: [first: number, step: number];
}

/** Value at level 1, increase for each level (twice for level 7), and value at level 8; or all eight values. */
type SoldierValues = [first: number, step: number, above: number] | number[];

/**
 * Carries two attributes, with hit points as the first and attack as the second. The text of a
 * card shows the first value, so for a soldier that is the hit points.
 */
interface SoldierCard extends Own {
  soldier: number;
  /**
   * Either three numbers or all eight. The two forms are told apart by length alone, so a list of
   * another length would be taken for the wrong form or give a row with missing levels.
   */
  maxHP: SoldierValues;
  attack: SoldierValues;
}

// biome-ignore format: one line for each card, so that they can be compared
const skillCards: SkillCard[] = [
  { id: 1, type: 'tech', quality: 4, unlockAge: 2, skill: 5, score: 200, attribute: 'attr1', pos: 'add', values: [60, 40] },
  { id: 2, type: 'totem', quality: 3, unlockAge: 2, skill: 5, score: 100, attribute: 'attr1', pos: 'percentAdd', values: [30, 5] },
  { id: 3, type: 'totem', quality: 4, unlockAge: 2, skill: 5, score: 120, attribute: 'attr4', pos: 'add', values: [22, 2] },
  { id: 4, type: 'disaster', quality: 5, unlockAge: 2, skill: 1, score: 400, attribute: 'attr1', pos: 'add', values: [10, 2] },
  { id: 5, type: 'summon', quality: 4, unlockAge: 2, skill: 8, score: 200, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 6, type: 'totem', quality: 5, unlockAge: 2, skill: 0, score: 150, attribute: 'battleInitGold', pos: 'add', values: [30, 30] },
  { id: 7, type: 'totem', quality: 5, unlockAge: 2, skill: 0, score: 150, attribute: 'techPointExtRewardPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 8, type: 'summon', quality: 4, unlockAge: 3, skill: 9, score: 240, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 9, type: 'disaster', quality: 5, unlockAge: 3, skill: 2, score: 400, attribute: 'attr2', pos: 'add', values: [30, 10] },
  { id: 10, type: 'totem', quality: 5, unlockAge: 3, skill: 0, score: 150, attribute: 'techPointExtRewardPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 11, type: 'totem', quality: 5, unlockAge: 3, skill: 0, score: 150, attribute: 'battleCardIntervalSubPercent', pos: 'add', values: [5, 1] },
  { id: 12, type: 'totem', quality: 5, unlockAge: 3, skill: 0, score: 120, attribute: 'allSoldierMaxHPPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 13, type: 'tech', quality: 4, unlockAge: 4, skill: 6, score: 300, attribute: 'attr1', pos: 'add', values: [400, 100] },
  { id: 14, type: 'totem', quality: 3, unlockAge: 4, skill: 6, score: 100, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 15, type: 'totem', quality: 4, unlockAge: 4, skill: 6, score: 120, attribute: 'attr4', pos: 'add', values: [5, 1] },
  { id: 16, type: 'disaster', quality: 5, unlockAge: 4, skill: 3, score: 400, attribute: 'attr1', pos: 'add', values: [80, 50] },
  { id: 17, type: 'summon', quality: 4, unlockAge: 4, skill: 10, score: 280, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 18, type: 'totem', quality: 5, unlockAge: 4, skill: 0, score: 150, attribute: 'techPointExtRewardPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 19, type: 'totem', quality: 5, unlockAge: 4, skill: 0, score: 120, attribute: 'allSoldierAttackIntervalPercent', pos: 'percentAdd', values: [10, 5] },
  { id: 20, type: 'summon', quality: 4, unlockAge: 5, skill: 11, score: 320, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 21, type: 'disaster', quality: 5, unlockAge: 5, skill: 4, score: 400, attribute: 'attr2', pos: 'add', values: [30, 10] },
  { id: 22, type: 'totem', quality: 5, unlockAge: 6, skill: 0, score: 150, attribute: 'techPointExtRewardPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 23, type: 'tech', quality: 4, unlockAge: 6, skill: 7, score: 400, attribute: 'attr1', pos: 'add', values: [120, 60] },
  { id: 24, type: 'totem', quality: 3, unlockAge: 6, skill: 7, score: 100, attribute: 'attr1', pos: 'percentAdd', values: [20, 5] },
  { id: 25, type: 'totem', quality: 4, unlockAge: 6, skill: 7, score: 120, attribute: 'attr2', pos: 'add', values: [5, 1] },
  { id: 26, type: 'summon', quality: 4, unlockAge: 6, skill: 12, score: 360, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 27, type: 'totem', quality: 5, unlockAge: 6, skill: 0, score: 150, attribute: 'techPointExtRewardPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 28, type: 'totem', quality: 5, unlockAge: 6, skill: 0, score: 150, attribute: 'allSoldierAttackPercent', pos: 'percentAdd', values: [5, 1] },
  { id: 29, type: 'summon', quality: 4, unlockAge: 7, skill: 13, score: 400, attribute: 'attr3', pos: 'add', values: [50, 10] },
  { id: 30, type: 'totem', quality: 5, unlockAge: 7, skill: 0, score: 150, attribute: 'techPointExtRewardPercent', pos: 'percentAdd', values: [5, 1] },
];

// biome-ignore format: one line for each card, so that they can be compared
const soldierCards: SoldierCard[] = [
  { id: 31, type: 'melee', quality: 3, unlockAge: 1, soldier: 1001, score: 100, maxHP: [180, 40, 660], attack: [30, 5, 105] },
  { id: 32, type: 'range', quality: 3, unlockAge: 1, soldier: 1002, score: 100, maxHP: [100, 20, 320], attack: [35, 5, 90] },
  { id: 33, type: 'air', quality: 4, unlockAge: 1, soldier: 1003, score: 120, maxHP: [135, 25, 410], attack: [35, 5, 90] },
  { id: 34, type: 'melee', quality: 4, unlockAge: 2, soldier: 2001, score: 160, maxHP: [300, 80, 1140], attack: [32, 10, 126] },
  { id: 35, type: 'range', quality: 4, unlockAge: 2, soldier: 2002, score: 160, maxHP: [150, 195, 230, 265, 300, 335, 425, 585], attack: [40, 55, 60, 65, 70, 75, 105, 165] },
  { id: 36, type: 'range', quality: 4, unlockAge: 2, soldier: 2003, score: 160, maxHP: [170, 35, 555], attack: [50, 10, 160] },
  { id: 37, type: 'magic', quality: 5, unlockAge: 2, soldier: 2004, score: 180, maxHP: [210, 40, 650], attack: [110, 20, 330] },
  { id: 38, type: 'melee', quality: 5, unlockAge: 2, soldier: 2005, score: 180, maxHP: [390, 80, 1270], attack: [35, 5, 90] },
  { id: 39, type: 'melee', quality: 5, unlockAge: 2, soldier: 2006, score: 180, maxHP: [425, 85, 1360], attack: [60, 10, 170] },
  { id: 40, type: 'air', quality: 5, unlockAge: 2, soldier: 2007, score: 180, maxHP: [255, 50, 805], attack: [45, 10, 155] },
  { id: 41, type: 'melee', quality: 4, unlockAge: 3, soldier: 3001, score: 200, maxHP: [415, 85, 1350], attack: [50, 10, 160] },
  { id: 42, type: 'range', quality: 4, unlockAge: 3, soldier: 3002, score: 200, maxHP: [230, 45, 725], attack: [55, 10, 165] },
  { id: 43, type: 'melee', quality: 5, unlockAge: 3, soldier: 3003, score: 220, maxHP: [520, 105, 1675], attack: [75, 15, 240] },
  { id: 44, type: 'air', quality: 5, unlockAge: 3, soldier: 3004, score: 220, maxHP: [360, 65, 1275], attack: [80, 25, 315] },
  { id: 45, type: 'range', quality: 5, unlockAge: 3, soldier: 3005, score: 220, maxHP: [285, 55, 890], attack: [70, 15, 235] },
  { id: 46, type: 'magic', quality: 4, unlockAge: 3, soldier: 3006, score: 200, maxHP: [250, 50, 800], attack: [140, 30, 470] },
  { id: 47, type: 'melee', quality: 3, unlockAge: 4, soldier: 4001, score: 220, maxHP: [530, 105, 1685], attack: [60, 10, 170] },
  { id: 48, type: 'range', quality: 3, unlockAge: 4, soldier: 4002, score: 220, maxHP: [290, 60, 950], attack: [70, 15, 235] },
  { id: 49, type: 'melee', quality: 4, unlockAge: 4, soldier: 4003, score: 240, maxHP: [610, 120, 1930], attack: [80, 15, 245] },
  { id: 50, type: 'magic', quality: 5, unlockAge: 4, soldier: 4004, score: 260, maxHP: [375, 75, 1200], attack: [210, 40, 650] },
  { id: 51, type: 'melee', quality: 5, unlockAge: 4, soldier: 4005, score: 260, maxHP: [630, 125, 2005], attack: [80, 15, 245] },
  { id: 52, type: 'air', quality: 5, unlockAge: 4, soldier: 4006, score: 260, maxHP: [495, 100, 1595], attack: [90, 20, 310] },
  { id: 53, type: 'range', quality: 4, unlockAge: 5, soldier: 5001, score: 300, maxHP: [400, 80, 1280], attack: [145, 30, 475] },
  { id: 54, type: 'melee', quality: 3, unlockAge: 5, soldier: 5002, score: 280, maxHP: [700, 140, 2240], attack: [75, 15, 240] },
  { id: 55, type: 'range', quality: 5, unlockAge: 5, soldier: 5003, score: 320, maxHP: [455, 90, 1445], attack: [195, 40, 635] },
  { id: 56, type: 'air', quality: 4, unlockAge: 5, soldier: 5004, score: 300, maxHP: [575, 115, 1840], attack: [90, 20, 310] },
  { id: 57, type: 'magic', quality: 5, unlockAge: 5, soldier: 5005, score: 320, maxHP: [495, 100, 1595], attack: [280, 55, 885] },
  { id: 58, type: 'air', quality: 5, unlockAge: 5, soldier: 5006, score: 320, maxHP: [700, 140, 2240], attack: [175, 35, 560] },
  { id: 59, type: 'melee', quality: 3, unlockAge: 6, soldier: 6001, score: 340, maxHP: [920, 185, 2955], attack: [80, 15, 245] },
  { id: 60, type: 'range', quality: 3, unlockAge: 6, soldier: 6002, score: 340, maxHP: [505, 100, 1605], attack: [95, 20, 315] },
  { id: 61, type: 'range', quality: 4, unlockAge: 6, soldier: 6003, score: 360, maxHP: [525, 105, 1680], attack: [245, 50, 795] },
  { id: 62, type: 'melee', quality: 5, unlockAge: 6, soldier: 6004, score: 380, maxHP: [1300, 260, 4160], attack: [145, 30, 475] },
  { id: 63, type: 'air', quality: 4, unlockAge: 6, soldier: 6005, score: 360, maxHP: [690, 140, 2230], attack: [105, 20, 325] },
  { id: 64, type: 'magic', quality: 5, unlockAge: 6, soldier: 6006, score: 380, maxHP: [650, 130, 2080], attack: [365, 75, 1190] },
  { id: 65, type: 'melee', quality: 4, unlockAge: 7, soldier: 7001, score: 420, maxHP: [1250, 250, 4000], attack: [125, 25, 400] },
  { id: 66, type: 'range', quality: 4, unlockAge: 7, soldier: 7002, score: 420, maxHP: [860, 170, 2730], attack: [260, 50, 810] },
  { id: 67, type: 'melee', quality: 5, unlockAge: 7, soldier: 7003, score: 440, maxHP: [1560, 310, 4970], attack: [180, 35, 565] },
  { id: 68, type: 'range', quality: 5, unlockAge: 7, soldier: 7004, score: 440, maxHP: [860, 170, 2730], attack: [185, 35, 570] },
  { id: 69, type: 'magic', quality: 5, unlockAge: 7, soldier: 7005, score: 440, maxHP: [850, 170, 2720], attack: [480, 95, 1525] },
  { id: 70, type: 'air', quality: 5, unlockAge: 7, soldier: 7006, score: 440, maxHP: [1270, 255, 4075], attack: [235, 45, 730] },
  { id: 71, type: 'magic', quality: 5, unlockAge: 100, soldier: 100001, score: 440, maxHP: [990, 200, 3190], attack: [575, 115, 1840] },
  { id: 72, type: 'melee', quality: 4, unlockAge: 8, soldier: 8001, score: 420, maxHP: [1610, 320, 5130], attack: [175, 35, 560] },
  { id: 73, type: 'air', quality: 4, unlockAge: 8, soldier: 8002, score: 420, maxHP: [1160, 230, 3690], attack: [225, 45, 720] },
  { id: 74, type: 'melee', quality: 5, unlockAge: 8, soldier: 8003, score: 440, maxHP: [2000, 400, 6400], attack: [230, 45, 725] },
  { id: 75, type: 'air', quality: 5, unlockAge: 8, soldier: 8004, score: 440, maxHP: [1450, 290, 4640], attack: [230, 45, 725] },
  { id: 76, type: 'range', quality: 5, unlockAge: 8, soldier: 8005, score: 440, maxHP: [1010, 200, 3210], attack: [240, 50, 790] },
  { id: 77, type: 'magic', quality: 5, unlockAge: 8, soldier: 8006, score: 440, maxHP: [1100, 220, 3520], attack: [620, 125, 1995] },
  { id: 78, type: 'magic', quality: 5, unlockAge: 100, soldier: 100002, score: 440, maxHP: [990, 200, 3190], attack: [575, 115, 1840] },
  { id: 79, type: 'range', quality: 5, unlockAge: 100, soldier: 100003, score: 440, maxHP: [750, 50, 2400], attack: [300, 35, 1005] },
  { id: 80, type: 'range', quality: 5, unlockAge: 100, soldier: 100004, score: 440, maxHP: [1000, 300, 3900], attack: [450, 100, 1650] },
  { id: 81, type: 'melee', quality: 5, unlockAge: 100, soldier: 100005, score: 440, maxHP: [2800, 700, 10500], attack: [240, 40, 840] },
  { id: 82, type: 'melee', quality: 5, unlockAge: 100, soldier: 100006, score: 440, maxHP: [1650, 330, 5280], attack: [185, 35, 570] },
];

/** Values that all cards of a quality share. */
const qualities: Record<
  number,
  Pick<CardRow, 'cardToFragments' | 'buyPrice' | 'pullWeight' | 'upgradeFragements'>
> = {
  3: { cardToFragments: 30, buyPrice: 2, pullWeight: 77, upgradeFragements: [30, 45, 60, 75, 90, 180] },
  4: { cardToFragments: 45, buyPrice: 5, pullWeight: 20, upgradeFragements: [45, 70, 90, 110, 135, 270] },
  5: { cardToFragments: 60, buyPrice: 10, pullWeight: 7, upgradeFragements: [60, 90, 120, 150, 180, 360] },
};

/**
 * Cards 71 and 78 to 82 have this value. It must stay above the last age, which is 8 in the lists.
 */
const neverUnlocked = 100;
/** Battle score by level, as a multiple of the score at level 1. */
const scoreFactors = [1, 1.3, 1.6, 1.9, 2.2, 2.5, 3.52];

/** Picture numbers by card id. All other soldier cards have the number `id - 30`. */
const portraits: Record<number, number> = { 79: 50, 80: 51, 81: 52, 82: 59 };

/**
 * Makes the part of a row that both kinds of card share. For card 33 with score 120 the scores are
 * 120, 156, 192, 228, 264, 300 and 422.4. `toFixed(2)` removes the tails of floating-point
 * products, and `Number` turns the text back into a number. `mergeCount` is 60 for cards 79 to 82
 * and 100 for the rest.
 */
function common({ id, type, quality, unlockAge, score }: Own) {
  // The pull weight must follow the spread of the quality. Card 71 first gets 7 for quality 5 and
  // then 0; in the opposite order it could be drawn. For other cards the condition is false, and
  // spreading false adds nothing. The `upgradeFragements` array isn't copied, so rows of one
  // quality are built with the same array and must not change it in place.
  return {
    id,
    name: `card.name${id}`,
    desc: `card.desc${id}`,
    type,
    quality,
    ...qualities[quality],
    ...(unlockAge === neverUnlocked && { pullWeight: 0 }),
    unlockAge,
    scoreByLevel: scoreFactors.map((factor) => Number((score * factor).toFixed(2))),
    mergeCount: id > 78 ? 60 : 100,
  };
}

/**
 * Builds a card with one attribute. Skill 0 stands for the player, so the test on `skill` picks
 * the owner, while the number itself is still stored as the id.
 */
function skillCard(own: SkillCard): CardRow {
  const { id, skill, attribute, pos, values } = own;
  // The value grows by `step` up to level 7 and then stays, because the last two entries of the
  // step list are both 6. Card 4 with [10, 2] gets 10, 12, 14, 16, 18, 20, 22 and 22.
  const [first, step] = values;
  // The exception for card 6 has to come after `common` to replace the fragments of its quality.
  // Its six upgrades then cost 45 + 70 + 90 + 110 + 135 + 270 = 720 fragments, where quality 5
  // would ask for 960.
  return {
    ...common(own),
    // This orange card needs only as many fragments as a purple one.
    ...(id === 6 && { upgradeFragements: qualities[4].upgradeFragements }),
    icon: `images/big_icon/skill_icon_sm/skill${id}`,
    bigIcon: `images/big_icon/skill_icon/skill${id}`,
    attributeObjectType1: skill ? 'skill' : 'player',
    attributeObjectID1: skill,
    attributeType1: attribute,
    attributePos1: pos,
    attributeValues1: [0, 1, 2, 3, 4, 5, 6, 6].map((steps) => first + step * steps),
  };
}

/**
 * Builds a card with two attributes of the same soldier, so both object ids are equal. Both are of
 * the kind 'add' and have a value for each of the eight levels.
 */
function soldierCard(own: SoldierCard): CardRow {
  const { id, soldier, maxHP, attack } = own;
  // Card 31 shows picture 1 and card 78 picture 48. From 79 on the pictures leave that sequence:
  // the rule would give 49, but the table says 50. A new card whose picture number isn't `id - 30`
  // needs an entry there.
  const picture = portraits[id] ?? id - 30;
  return {
    ...common(own),
    icon: `images/big_icon/hero_icon_sm/hero_icon${picture}`,
    bigIcon: `images/big_icon/hero_icon/hero_icon${picture}`,
    attributeObjectType1: 'soldier',
    attributeObjectID1: soldier,
    attributeType1: 'maxHP',
    attributePos1: 'add',
    attributeValues1: soldierValues(maxHP),
    attributeObjectType2: 'soldier',
    attributeObjectID2: soldier,
    attributeType2: 'attack',
    attributePos2: 'add',
    attributeValues2: soldierValues(attack),
  };
}

/**
 * Expands the short form of a soldier's values to eight levels. It serves hit points and attack
 * alike.
 */
function soldierValues(values: SoldierValues): number[] {
  // More than three numbers means that the levels are already written out, as for card 35, whose
  // growth isn't even. The array of the list is returned itself, not a copy.
  if (values.length > 3) return values;
  const [first, step, above] = values;
  // Level 7 counts seven steps instead of six, which makes the last upgrade worth double, and
  // level 8 is taken as given. Card 31 has hit points [180, 40, 660]: 180, 220, 260, 300, 340,
  // 380, then 180 + 40 × 7 = 460, and 660.
  return [...[0, 1, 2, 3, 4, 5, 7].map((steps) => first + step * steps), above];
}

/**
 * Skill cards come first with ids 1 to 30, then soldier cards with 31 to 82. Ids must stay unique
 * across both lists, because names, texts and most pictures are derived from them.
 */
export const sCardConfig = table<CardRow>([...skillCards.map(skillCard), ...soldierCards.map(soldierCard)]);
