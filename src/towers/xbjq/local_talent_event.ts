/** What the hero's talents tell the game. */
export const sLocalTalentEvent = {
  /** (talent) */
  upgrade: 'sLocalTalentEvent.upgrade',
  resetByDebug: 'sLocalTalentEvent.resetByDebug',
} as const;
