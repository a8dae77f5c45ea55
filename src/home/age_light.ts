/** The light behind an age's emblem: "animation" shines on, "open" flares up. */
export const ageLight = 'spine/effect/age_light';
