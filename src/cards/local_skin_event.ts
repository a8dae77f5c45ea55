export const sLocalSkinEvent = {
  /** (skin that its soldier wears from now on) */
  active: 'sLocalSkinEvent.active',
} as const;
