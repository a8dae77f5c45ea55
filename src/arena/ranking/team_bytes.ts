import type { SoldierAttributes } from '../../battle/delay_soldier';
import { maxLineupSlots } from '../../cards/lineup/lineup';
import { sSoldierConfig } from '../../data/soldier_config';
import { sGLog } from '../../framework/g_log';
import { sNetworkProtocol } from '../../net/network_protocol';
import type { SoldierConfig } from './arena_service';

const message = 'PlayerArena.SoldierConfig';

/** Encodes a team for the server, which gives it to other players. */
export function packTeam({ id, level, skin, attr }: SoldierConfig): Uint8Array {
  return sNetworkProtocol.pack(message, { id, level, skin, attr });
}

/** Returns undefined if the bytes are no valid team. They come from other players, so they can contain anything. */
export function unpackTeam(bytes: Uint8Array | undefined): SoldierConfig | undefined {
  if (!bytes) return undefined;
  try {
    const { id, level, skin, attr } = sNetworkProtocol.unpack(message, bytes) as SoldierConfig;
    const team = { id, level, skin, attr };
    return isValidTeam(team) ? team : undefined;
  } catch (error) {
    sGLog.error('soldier config unpack failed!', error);
    return undefined;
  }
}

/**
 * Allowed ranges of the attributes that could freeze the device. All others can have any finite value. The game's own
 * bonuses stay far inside.
 */
const limits: Record<string, [min: number, max: number]> = {
  shootCount: [0, 5],
  attackInterval: [0.1, 1000],
  moveSpeed: [-5000, 5000],
  spineScale: [1, 5000],
};

function isInRange({ key, value }: { key: string; value: number }): boolean {
  const [min, max] = limits[key] ?? [-Infinity, Infinity];
  return Number.isFinite(value) && value >= min && value <= max;
}

/**
 * Without `attackInterval` a soldier would attack in every frame. Soldiers of level 0 aren't checked, because they don't
 * fight.
 */
const areValidAttributes = (array: SoldierAttributes['array'], level: number): boolean =>
  !level || (array.every(isInRange) && array.some(({ key }) => key === 'attackInterval'));

/** An empty team is valid, and loses at once. */
const isValidTeam = ({ id, level, attr }: SoldierConfig): boolean =>
  id.length <= maxLineupSlots &&
  id.every((soldier) => sSoldierConfig.getEntry(soldier)) &&
  attr.every(({ array }, i) => areValidAttributes(array, level[i]));
