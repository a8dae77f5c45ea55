export const sCardEquipTopIconUIEvent = {
  /** (card of the place that was chosen) */
  selectChanged: 'sCardEquipTopIconUIEvent.select',
} as const;
