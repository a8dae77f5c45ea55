import type { Table } from './table';

/** One attribute of an owner: the player, a soldier or a skill. */
export interface AttributeRow<Id extends string = string> {
  id: Id;
  /** The key of its display name. */
  name: string;
  desc?: string;
  icon?: string;
  /** The key of the unit shown after a value. */
  unitName?: string;
  /** The value without any bonus. */
  init: number;
  /** True if the value is shown with the opposite sign. */
  isNegative?: boolean;
}

export type AttributeTable<Id extends string = string> = Table<AttributeRow<Id>>;
