import { Change } from '../change';
import { Component } from '../component';

/** A component that is drawn. See `drawn`. */
export abstract class DrawnComponent extends Component {
  /** Called after one of the listed fields has changed. */
  protected fieldChanged(_name: string): void {
    this.node?.changed(Change.content);
  }
}

/**
 * Creates a base class with these fields and defaults. Setting one of the fields draws the node again.
 *
 *     class Dot extends drawn({ radius: 10 }) {}
 */
export function drawn<T extends object>(defaults: T): abstract new () => DrawnComponent & T {
  abstract class Drawn extends DrawnComponent {
    private readonly values = { ...defaults } as Record<string, unknown>;

    static {
      for (const name of Object.keys(defaults)) {
        Object.defineProperty(Drawn.prototype, name, {
          enumerable: true,
          get(this: Drawn) {
            return this.values[name];
          },
          set(this: Drawn, value: unknown) {
            if (this.values[name] === value) return;
            this.values[name] = value;
            this.fieldChanged(name);
          },
        });
      }
    }
  }
  return Drawn as unknown as abstract new () => DrawnComponent & T;
}
