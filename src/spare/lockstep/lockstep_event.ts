import { event } from '../../engine/event';
export const sLockstepSimulatorEvent = {
  /** On the simulator, with the seconds of a frame. */
  simulateUpdate: event<[dt: number]>('sLockstepSimulatorEvent_simulateUpdate'),
  /** On the director, with the result. */
  completed: event<[result: unknown]>('sLockstepSimulatorEvent_completed'),
} as const;
