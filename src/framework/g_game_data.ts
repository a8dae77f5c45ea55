import type { GameDataType } from './g_game_data_type';
import { sGLog } from './g_log';

/**
 * Tables by name. A table is either one record, or a dictionary of records by their `cid`. It contains only numbers,
 * texts, booleans, arrays and plain records.
 */
export type Tables = Record<string, any>;

/** The default content of every table. */
export class GGameData {
  private static instance?: GGameData;

  static getInstance(): GGameData {
    GGameData.instance ??= new GGameData();
    return GGameData.instance;
  }

  private readonly defaults: Partial<Record<GameDataType, Tables>> = {};

  /**
   * Registers a table with its default: a record whose first field is no object (`oid`), or a dictionary with one
   * template record under the key 0.
   */
  addTable(type: GameDataType, name: string, content: object): void {
    if (isDictionary(content) && Object.keys(content)[0] !== '0') {
      sGLog.error(`table "${name}" would be taken for a dictionary: begin its record with a plain field`);
    }
    this.defaults[type] ??= {};
    this.defaults[type][name] = content;
  }

  /** Returns new copies of all defaults. */
  createData(type: GameDataType): Tables {
    return copyDeep(this.defaults[type] ?? {});
  }
}

export const sGGameData = GGameData.getInstance();

/** True if the table's first value is an object. Then it is a dictionary of records. */
export function isDictionary(table: object): boolean {
  const [first] = Object.values(table);
  return typeof first === 'object' && first !== null;
}

export function copyDeep<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copyDeep) as T;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, copyDeep(member)])) as T;
}
