import { sSoldierConfig } from './soldier_config';
import { table } from './table';

/** A bonus that the player can choose in the dungeon of time. It lasts until he resets the dungeon. */
export interface PataBuffRow {
  id: number;
  /** Text key. No screen shows it, and the language tables have no text for it. */
  name: string;
  desc: string;
  icon: string;
  /** 3 to 5. */
  quality: number;
  attributeObjectType: 'player' | 'soldier';
  /** Id of the soldier. 0 for the player. */
  attributeObjectID: number;
  attributeType: string;
  attributePos: 'add';
  attributeValue: number;
  /** Weight in the random choice of the offered bonuses. Slots and stars have their own rules in `pata_offer.ts`. */
  weight: number;
}

/** The bonus of one more slot in the team. */
export const slotBuffID = 1;
/** Ids of the bonuses for all soldiers, or for all soldiers of a type. */
export const attributeBuffIDs = { first: 101, last: 136 };

const nameOf = (id: number): string => `pataBuff.name${id}`;
const icon = (number: number): string => `images/main/buff_icon/buff_icon${number}`;
const player = { attributeObjectType: 'player', attributeObjectID: 0, attributePos: 'add' } as const;

/** Soldier types, each with its icons for hit points, attack and attack speed. */
const kinds: [kind: string, icons: number[]][] = [
  ['All', [5, 6, 7]],
  ['Melee', [9, 11, 15]],
  ['Range', [8, 12, 16]],
  ['Air', [10, 13, 14]],
];
const attributes = ['MaxHPAddPercent', 'AttackAddPercent', 'AttackIntervalAddPercent'];
/** Percent for each of `attributes`, by quality 3 to 5. For all soldiers. */
const valuesForAll = [
  [1.5, 1.5, 0.2],
  [2, 2, 0.3],
  [3, 3, 0.4],
];
/** Percent for each of `attributes`, by quality 3 to 5. For soldiers of one type. */
const values = [
  [3, 3, 0.5],
  [5, 5, 0.7],
  [7, 7, 0.9],
];

const attributeBuffs = kinds.flatMap(([kind, icons]) =>
  (kind === 'All' ? valuesForAll : values).flatMap((percents, level) =>
    percents.map((attributeValue, i) => ({
      ...player,
      icon: icon(icons[i]),
      quality: 3 + level,
      attributeType: `pata${kind}Soldier${attributes[i]}`,
      attributeValue,
      weight: level ? 2 : 1,
    })),
  ),
);

/** Cards of the soldiers for which a star is offered. The bonus has the same id as the card. */
const starCards = { first: 31, last: 71 };
const starBuffs = Object.values(sSoldierConfig.config)
  .filter(({ cardID }) => cardID >= starCards.first && cardID <= starCards.last)
  .map(({ id, cardID }) => ({ soldier: id, cardID }));

export const sPataBuffConfig = table<PataBuffRow>([
  {
    ...player,
    id: slotBuffID,
    name: nameOf(slotBuffID),
    desc: 'pataBuff.desc1',
    icon: icon(17),
    quality: 5,
    attributeType: 'pataSlotCount',
    attributeValue: 1,
    weight: 2,
  },
  ...starBuffs.map(
    ({ soldier, cardID }): PataBuffRow => ({
      id: cardID,
      name: nameOf(cardID),
      desc: 'pataBuff.desc31',
      icon: icon(18),
      quality: 5,
      attributeObjectType: 'soldier',
      attributeObjectID: soldier,
      attributeType: 'pataAddStar',
      attributePos: 'add',
      attributeValue: 1,
      weight: 2,
    }),
  ),
  ...attributeBuffs.map((buff, i) => {
    const id = attributeBuffIDs.first + i;
    return { ...buff, id, name: nameOf(id), desc: `pataBuff.desc${id}` };
  }),
]);
