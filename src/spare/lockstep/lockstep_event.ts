export const sLockstepSimulatorEvent = {
  /** On the simulator, with the seconds of a frame. */
  simulateUpdate: 'sLockstepSimulatorEvent_simulateUpdate',
  /** On the director, with the result. */
  completed: 'sLockstepSimulatorEvent_completed',
} as const;
