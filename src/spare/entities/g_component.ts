import type { GEntity } from './g_entity';

/** Base class of the data of an entity. */
export class GComponent {
  entity!: GEntity;
}

export type GComponentClass<T extends GComponent = GComponent> = new () => T;
