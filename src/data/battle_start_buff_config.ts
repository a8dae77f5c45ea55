import type { PlayerAttributeId } from './player_attribute_config';
import { table } from './table';

export interface BattleStartBuffRow {
  id: number;
  name: string;
  /** Text key. "${value}" in the text is replaced by the value at the offered quality. */
  desc: string;
  icon: string;
  attributeType: PlayerAttributeId;
  attributePos: 'add';
  /** Values at quality 3, 4 and 5. */
  attributeValues: [number, number, number];
}

/** The bonuses that the player can choose from before the last waves of a battle. */
export const sBattleStartBuffConfig = table<BattleStartBuffRow>([
  {
    id: 1,
    name: 'battleStartBuff.maxHP',
    desc: 'battleStartBuff.maxHPDesc',
    icon: 'images/main/buff_icon/buff_icon4',
    attributeType: 'battleMaxHPAddPercent',
    attributePos: 'add',
    attributeValues: [15, 30, 50],
  },
  {
    id: 2,
    name: 'battleStartBuff.attack',
    desc: 'battleStartBuff.attackDesc',
    icon: 'images/main/buff_icon/buff_icon2',
    attributeType: 'battleAttackAddPercent',
    attributePos: 'add',
    attributeValues: [15, 30, 50],
  },
  {
    id: 3,
    name: 'battleStartBuff.card',
    desc: 'battleStartBuff.cardDesc',
    icon: 'images/main/buff_icon/buff_icon3',
    attributeType: 'battleCardIntervalSubPercent',
    attributePos: 'add',
    attributeValues: [10, 20, 30],
  },
]);
