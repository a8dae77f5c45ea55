import { event } from '../../engine/event';
export const sLockstepSimulatorEvent = {
  /** Emitted on the simulator for each frame, with its seconds. */
  simulateUpdate: event<[dt: number]>('sLockstepSimulatorEvent_simulateUpdate'),
  /** Emitted on the director when the simulation is complete. */
  completed: event<[result: unknown]>('sLockstepSimulatorEvent_completed'),
} as const;
