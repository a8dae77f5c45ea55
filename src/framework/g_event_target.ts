import { Emitter, type Listener } from '../engine/emitter';

/** Something that others can listen to by event name. Delivery is synchronous, in the order of subscription. */
export class GEventTarget {
  private readonly emitter = new Emitter();

  /** `target` is what the callback is called on, and the owner for `targetOff`. */
  on(event: string, callback: Listener, target?: unknown): Listener {
    this.emitter.on(event, callback, target);
    return callback;
  }

  once(event: string, callback: Listener, target?: unknown): Listener {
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

  emit(event: string, ...args: any[]): void {
    this.emitter.emit(event, ...args);
  }
}
