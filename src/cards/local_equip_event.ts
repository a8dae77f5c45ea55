export const sLocalEquipEvent = {
  /** (piece of equipment, one level higher) */
  upgrade: 'sLocalEquipEvent.upgrade',
} as const;
