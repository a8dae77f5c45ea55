/** Where a table is kept: in the device's save, in the player's save, or on the game server. */
export const sGGameDataType = {
  device: 'sGGameDataType_device',
  local: 'sGGameDataType_local',
  remote: 'sGGameDataType_remote',
} as const;

export type GameDataType = (typeof sGGameDataType)[keyof typeof sGGameDataType];
