import type { GComponentClass } from './g_component';
import type { EntityChangeListener, GEntity } from './g_entity';
import type { EntityListener, GWorld } from './g_world';

/** Finds the entities of a world that have a component of each given class. */
export abstract class GAbstractCollector {
  protected readonly _includeClasses: readonly GComponentClass[];

  constructor(
    protected readonly _world: GWorld,
    types: GComponentClass[],
  ) {
    this._includeClasses = Object.freeze([...types]);
  }

  abstract get entities(): readonly GEntity[];

  includesEntity(entity: GEntity): boolean {
    return this._includeClasses.every((type) => entity.findComponent(type));
  }
}

/** Searches the whole world on each access. */
export class GNonCachedCollector extends GAbstractCollector {
  get entities(): readonly GEntity[] {
    return Object.freeze(this._world.entities.filter((entity) => this.includesEntity(entity)));
  }
}

/** Keeps an array of the entities, and checks their components only after a change. */
export class GCachedCollector extends GAbstractCollector implements EntityListener, EntityChangeListener {
  private _entities: GEntity[];
  private _needEntityRefresh = false;

  constructor(world: GWorld, types: GComponentClass[]) {
    super(world, types);
    this._entities = world.entities.filter((entity) => this.includesEntity(entity));
    world.__addEntityListener(this);
    for (const entity of world.entities) entity.__addListener(this);
  }

  get entities(): readonly GEntity[] {
    if (this._needEntityRefresh) {
      this._entities = this._entities.filter((entity) => this.includesEntity(entity));
      this._needEntityRefresh = false;
    }
    return Object.freeze([...this._entities]);
  }

  onEntityAdded(entity: GEntity): void {
    entity.__addListener(this);
    this.onEntityChanged(entity);
  }

  /** The next access to `entities` checks the components. */
  onEntityChanged(entity: GEntity): void {
    if (!this._entities.includes(entity)) this._entities.push(entity);
    this._needEntityRefresh = true;
  }

  onEntityRemoved(entity: GEntity): void {
    entity.__removeListener(this);
    this._entities = this._entities.filter((each) => each !== entity);
  }
}
