/** Colour of an active or an inactive text. */
export const getValidColor = (valid: boolean): number => (valid ? 0xffffff : 0x9c9c9c);

/** Colour of a condition that is met or not met. */
export const getCondtionValidColor = (valid: boolean): number => (valid ? 0x00ff0f : 0xff0f00);
