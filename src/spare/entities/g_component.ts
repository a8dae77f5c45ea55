import type { GEntity } from './g_entity';

/** The data of one concern of an entity. */
export class GComponent {
  /** Who carries it. */
  entity!: GEntity;
}

export type GComponentClass<T extends GComponent = GComponent> = new () => T;
