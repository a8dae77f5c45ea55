import { GDatabasePackerV3 } from './g_database_packer_v3';
import type { Tables } from './g_game_data';
import { sGLog } from './g_log';

/** Converts tables to the text of a save and back. Each version of the format has its own packer. */
export interface DatabasePacker {
  /** Names of the tables that the last `unpack` couldn't read. They are returned empty. */
  readonly brokenTables: string[];
  /** Packs only the dirty tables again, or all if `force` is true. */
  pack(data: Tables, dirty?: Record<string, boolean>, force?: boolean): string;
  /** Undefined if the text is no save. */
  unpack(text: string): Tables | undefined;
  /** Clears the cache of packed tables. */
  clear(): void;
}

const packers: Record<string, new () => DatabasePacker> = { v3: GDatabasePackerV3 };

export class GDatabasePackerFactory {
  createPacker(version: string): DatabasePacker | undefined {
    if (Object.hasOwn(packers, version)) return new packers[version]();
    sGLog.error('create packer failed! packer version:', version);
    return undefined;
  }
}

export const sGDatabasePackerFactory = new GDatabasePackerFactory();
