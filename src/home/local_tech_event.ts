/** What the air drop tells the game. */
export const sLocalTechEvent = {
  collectAirDrop: 'sLocalTechEvent.collectAirDrop',
  /** Nobody took it in time. */
  airDropDisapear: 'sLocalTechEvent.airDropDisapear',
} as const;
