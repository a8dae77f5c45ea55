import { Emitter, type Listener } from '../engine/emitter';
import type { Carried, ListenerOf } from '../engine/event';

/** Emits events to its listeners: synchronously, in the order of subscription. */
export class GEventTarget {
  private readonly emitter = new Emitter();

  /** `target` is the callback's `this`, and the owner for `targetOff`. */
  on<Name extends string>(event: Name, callback: ListenerOf<Name>, target?: unknown): ListenerOf<Name> {
    this.emitter.on(event, callback, target);
    return callback;
  }

  once<Name extends string>(event: Name, callback: ListenerOf<Name>, target?: unknown): ListenerOf<Name> {
    this.emitter.once(event, callback, target);
    return callback;
  }

  off(event: string, callback: Listener, target?: unknown): void {
    this.emitter.off(event, callback, target);
  }

  /** Removes every subscription made with this target. */
  targetOff(target: unknown): void {
    this.emitter.targetOff(target);
  }

  emit<Name extends string>(event: Name, ...args: Carried<Name>): void {
    this.emitter.emit(event, ...args);
  }
}
