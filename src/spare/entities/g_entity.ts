/*
 * Stores the components of one object and tells listeners when that set changes. Adding and
 * removing both look up the class with `findComponent`, so they agree on which instance belongs to
 * it. Only a real change reaches `notify`, which is how cached collectors learn that an entity may
 * have begun or ceased to match.
 */
import { GEventTarget } from '../../framework/g_event_target';
import type { GComponent, GComponentClass } from './g_component';
import type { GWorld } from './g_world';

export interface EntityChangeListener {
  /** A component was added or removed. */
  onEntityChanged(entity: GEntity): void;
}

/** An object in a world. Its components hold its data. It has at most one component of each class. */
export class GEntity extends GEventTarget {
  uniqueName?: string;
  world!: GWorld;
  private readonly _components: GComponent[] = [];
  private readonly _listeners = new Set<EntityChangeListener>();

  constructor(readonly id: number) {
    super();
  }

  findComponent<T extends GComponent>(type: GComponentClass<T>): T | undefined {
    // Also finds instances of subclasses, so adding a base class while a subclass instance is
    // present returns that instance.
    return this._components.find((component) => component instanceof type) as T | undefined;
  }

  getComponent<T extends GComponent>(type: GComponentClass<T>): T | undefined {
    return this.findComponent(type);
  }

  /** Returns the existing component if there is one. */
  addComponent<T extends GComponent>(type: GComponentClass<T>): T {
    const present = this.findComponent(type);
    if (present) return present;
    const component = new type();
    component.entity = this;
    this._components.push(component);
    // Comes last, so that listeners already find the component and its `entity`.
    this.notify();
    return component;
  }

  removeComponent(type: GComponentClass): void {
    const component = this.findComponent(type);
    if (!component) return;
    this._components.splice(this._components.indexOf(component), 1);
    this.notify();
  }

  cast<T extends GComponent>(object: unknown, type: GComponentClass<T>): object is T {
    return object instanceof type;
  }

  __addListener(listener: EntityChangeListener): this {
    this._listeners.add(listener);
    return this;
  }

  __removeListener(listener: EntityChangeListener): this {
    this._listeners.delete(listener);
    return this;
  }

  private notify(): void {
    // Uses a copy, so a listener added during the loop is first called at the next change.
    for (const listener of [...this._listeners]) listener.onEntityChanged(this);
  }
}
