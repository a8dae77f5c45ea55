/*
 * Holds entities and runs systems over them on a scaled clock. `update` advances the clock, calls
 * the systems in the order they were added and then emits `lateUpdate`; the systems wait for
 * `start`, the event doesn't. Registered listeners hear of each entity created or removed, which
 * keeps cached collectors current. Loops over systems and listeners use copies, so callbacks may
 * add or remove some meanwhile.
 */
import { event } from '../../engine/event';
import { GEventTarget } from '../../framework/g_event_target';
import { GCachedCollector } from './g_collector';
import type { GComponentClass } from './g_component';
import { GEntity } from './g_entity';

/** The world emits only `lateUpdate`. The other events are for its systems. */
export const sECSWorldEvent = {
  lateUpdate: event<[dt: number]>('sECSWorldEvent_lateUpdate'),
  shake: event('sECSWorldEvent_shake'),
  renderSystemUpdate: event('renderSystemUpdate'),
} as const;

/** Updates the entities of a world. */
export interface GSystem {
  onAttach(world: GWorld): void;
  onDetach(world: GWorld): void;
  update(world: GWorld, dt: number): void;
}

export interface EntityListener {
  onEntityAdded(entity: GEntity): void;
  onEntityRemoved(entity: GEntity): void;
}

/** Entities, the systems that update them, and a clock with its own speed. */
export class GWorld extends GEventTarget {
  timeScale = 1;
  readonly rootEntity: GEntity;
  private readonly _entities: GEntity[] = [];
  private readonly _entityListeners = new Set<EntityListener>();
  private readonly _systems: GSystem[] = [];
  private readonly _uniqueEntityDic = new Map<string, GEntity>();
  private _entityAIID = 0;
  private _running = false;
  private _currentTickSeconds = 0;

  constructor() {
    super();
    this.rootEntity = this.createEntity();
  }

  get running(): boolean {
    return this._running;
  }

  /** Seconds since the start, multiplied by `timeScale`. */
  get currentTime(): number {
    return this._currentTickSeconds;
  }

  get entities(): readonly GEntity[] {
    // A copy, so a loop over it isn't disturbed when entities are created or removed.
    return Object.freeze([...this._entities]);
  }

  /** The first two arguments are ignored. */
  start(_first?: unknown, _second?: unknown, callback?: () => void): void {
    if (this._running) return;
    // Runs while `running` is still false and the old time is still readable. It isn't called if
    // the world already runs.
    callback?.();
    this._currentTickSeconds = 0;
    this._running = true;
  }

  stop(): void {
    this._running = false;
  }

  update(frameTime: number): void {
    // With a `timeScale` of 0.5, a frame of 1 second gives 0.5 to the clock, the systems and
    // `lateUpdate`.
    const dt = frameTime * this.timeScale;
    if (this._running) {
      this._currentTickSeconds += dt;
      // A system removed by an earlier one still gets this update, and one added here starts with
      // the next.
      for (const system of [...this._systems]) system.update(this, dt);
    }
    this.emit(sECSWorldEvent.lateUpdate, dt);
  }

  createEntity(): GEntity {
    const entity = new GEntity(++this._entityAIID);
    entity.world = this;
    this._entities.push(entity);
    // Listeners can already use `world` and find the entity by id, but `createUniqueEntity` sets
    // the name only after they have run.
    for (const listener of [...this._entityListeners]) listener.onEntityAdded(entity);
    return entity;
  }

  removeEntity(entity: GEntity): void {
    const index = this._entities.indexOf(entity);
    if (index < 0) return;
    this._entities.splice(index, 1);
    for (const listener of [...this._entityListeners]) listener.onEntityRemoved(entity);
    // Frees the name, so that `createUniqueEntity` makes a new entity with a new id instead of
    // returning the removed one.
    if (entity.uniqueName) this._uniqueEntityDic.delete(entity.uniqueName);
  }

  getEntity(id: number): GEntity | undefined {
    return this._entities.find((entity) => entity.id === id);
  }

  /** Returns the existing entity with this name if there is one. */
  createUniqueEntity(name: string): GEntity {
    const present = this._uniqueEntityDic.get(name);
    if (present) return present;
    const entity = this.createEntity();
    entity.uniqueName = name;
    this._uniqueEntityDic.set(name, entity);
    return entity;
  }

  getUniqueEntity(name: string): GEntity | undefined {
    return this._uniqueEntityDic.get(name);
  }

  addSystem(system: GSystem): this {
    if (this._systems.includes(system)) return this;
    // The system isn't in the list yet, so it gets no update before it is attached.
    system.onAttach(this);
    this._systems.push(system);
    return this;
  }

  removeSystem(system: GSystem): this {
    const index = this._systems.indexOf(system);
    if (index < 0) return this;
    system.onDetach(this);
    this._systems.splice(index, 1);
    return this;
  }

  /**
   * Each call registers another collector with the world and its entities, so create one and keep
   * it.
   */
  createCollector(types: GComponentClass[]): GCachedCollector {
    return new GCachedCollector(this, types);
  }

  __addEntityListener(listener: EntityListener): void {
    this._entityListeners.add(listener);
  }

  __removeEntityListener(listener: EntityListener): void {
    this._entityListeners.delete(listener);
  }
}
