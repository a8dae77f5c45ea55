import { type EventName, event } from '../engine/event';

/** Creates the events of one battle mode. They are emitted only for battles of that mode. */
export const battleModeEvent = <Level extends unknown[] = [id: number], Victory extends unknown[] = Level>(
  name: string,
) => ({
  start: event<Level>(`${name}.start`),
  pause: event<Level>(`${name}.pause`),
  resume: event<Level>(`${name}.resume`),
  victory: event<Victory>(`${name}.victory`),
  defeat: event<Level>(`${name}.defeat`),
});

export type BattleModeEvents = Record<
  'start' | 'pause' | 'resume' | 'victory' | 'defeat',
  EventName<[id?: number]>
>;
