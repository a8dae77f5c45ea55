import type { SoldierAttributes } from '../../battle/delay_soldier';
import { maxLineupSlots } from '../../cards/lineup/lineup';
import { sSoldierConfig } from '../../data/soldier_config';
import { sGLog } from '../../framework/g_log';
import { sNetworkProtocol } from '../../net/network_protocol';
import type { SoldierConfig } from './arena_service';

const message = 'PlayerArena.SoldierConfig';

/** A team as the server keeps it for other players. */
export function packTeam({ id, level, skin, attr }: SoldierConfig): Uint8Array {
  return sNetworkProtocol.pack(message, { id, level, skin, attr });
}

/** Nothing when these bytes are no team that can be fought: they come from other players. */
export function unpackTeam(bytes: Uint8Array | undefined): SoldierConfig | undefined {
  if (!bytes) return undefined;
  try {
    const { id, level, skin, attr } = sNetworkProtocol.unpack(message, bytes) as SoldierConfig;
    const team = { id, level, skin, attr };
    return canFight(team) ? team : undefined;
  } catch (error) {
    sGLog.error('soldier config unpack failed!', error);
    return undefined;
  }
}

/** Beyond these a soldier would keep the device busy rather than the opponent; all bonuses together stay far within. */
const limits: Record<string, [least: number, most: number]> = {
  shootCount: [0, 5],
  attackInterval: [0.1, 1000],
  moveSpeed: [-5000, 5000],
  spineScale: [1, 5000],
};

function isPossible({ key, value }: { key: string; value: number }): boolean {
  const [least, most] = limits[key] ?? [-Infinity, Infinity];
  return Number.isFinite(value) && value >= least && value <= most;
}

/** Who comes without a pause between his blows would strike in every frame. Places without a soldier have no values. */
const canStrike = (array: SoldierAttributes['array'], level: number): boolean =>
  !level || (array.every(isPossible) && array.some(({ key }) => key === 'attackInterval'));

/** An empty team is one too: it is beaten at once. */
const canFight = ({ id, level, attr }: SoldierConfig): boolean =>
  id.length <= maxLineupSlots &&
  id.every((soldier) => sSoldierConfig.getEntry(soldier)) &&
  attr.every(({ array }, i) => canStrike(array, level[i]));
