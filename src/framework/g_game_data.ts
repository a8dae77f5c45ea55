import type { GameDataType } from './g_game_data_type';
import { sGLog } from './g_log';

/**
 * Live tables by name. A table is either one record, or a dictionary of records stored under their `cid`. What is
 * in it is data only: numbers, texts, flags, lists and plain records.
 */
export type Tables = Record<string, any>;

/** Knows the default content of every table. */
export class GGameData {
  private static instance?: GGameData;

  static getInstance(): GGameData {
    GGameData.instance ??= new GGameData();
    return GGameData.instance;
  }

  private readonly defaults: Partial<Record<GameDataType, Tables>> = {};

  /**
   * Registers a table with its default: a record that begins with a plain value (`oid`), or a dictionary that holds
   * one template record under key 0.
   */
  addTable(type: GameDataType, name: string, content: object): void {
    if (isDictionary(content) && Object.keys(content)[0] !== '0') {
      sGLog.error(`table "${name}" would be taken for a dictionary: begin its record with a plain field`);
    }
    this.defaults[type] ??= {};
    this.defaults[type][name] = content;
  }

  /** A new copy of every default. */
  createData(type: GameDataType): Tables {
    return copyDeep(this.defaults[type] ?? {});
  }
}

export const sGGameData = GGameData.getInstance();

/** Whether a table holds records, as its first value tells. */
export function isDictionary(table: object): boolean {
  const [first] = Object.values(table);
  return typeof first === 'object' && first !== null;
}

/** Members one by one; a list stays a list. */
export function copyDeep<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copyDeep) as T;
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, copyDeep(member)])) as T;
}
