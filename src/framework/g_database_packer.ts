import { GDatabasePackerV3 } from './g_database_packer_v3';
import type { Tables } from './g_game_data';
import { sGLog } from './g_log';

/** Turns tables into the text of a save document and back. Each version of the document has its own. */
export interface DatabasePacker {
  /** Tables that the last `unpack` could not read and gave empty. */
  readonly brokenTables: string[];
  /** Without force only the tables marked dirty are packed anew. */
  pack(data: Tables, dirty?: Record<string, boolean>, force?: boolean): string;
  /** Nothing when the text is no document. */
  unpack(text: string): Tables | undefined;
  /** Forgets what was packed. */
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
