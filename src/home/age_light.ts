/** The light behind an age's emblem. It has two clips: "animation" glows in a loop, "open" flashes once. */
export const ageLight = 'spine/effect/age_light';
