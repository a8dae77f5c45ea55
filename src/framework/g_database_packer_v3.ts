import { gunzipSync, gzipSync, strFromU8, strToU8 } from 'fflate';
import type { DatabasePacker } from './g_database_packer';
import { sGEncrypt } from './g_encrypt';
import type { Tables } from './g_game_data';
import { sGLog } from './g_log';

const keySize = 256;

/**
 * Packs each table separately, so that a save compresses only the changed ones. Format: JSON, escaped to ASCII, gzip, one
 * character per byte.
 */
export class GDatabasePackerV3 implements DatabasePacker {
  brokenTables: string[] = [];
  /** Key for `sGEncrypt`. A build can set its own. */
  private readonly secretKey: string = import.meta.env?.VITE_SAVE_KEY || 'qorx';
  /** Packed text of each table, by its name. */
  private cache?: Record<string, string>;

  pack(data: Tables, dirty: Record<string, boolean> = {}, force = false): string {
    const keep = force ? undefined : this.cache;
    const cache = keep ?? {};
    for (const name of Object.keys(data)) {
      if (keep && !dirty[name]) continue;
      const packed = this.packOne(name, data[name]) ?? this.cache?.[name];
      if (packed !== undefined) cache[name] = packed;
    }
    this.cache = cache;
    return JSON.stringify(cache);
  }

  unpack(text: string): Tables | undefined {
    const cache = parseRecord(text);
    if (!cache) return undefined;
    this.cache = cache;
    this.brokenTables = [];
    return Object.fromEntries(Object.keys(cache).map((name) => [name, this.unpackOne(name, cache[name])]));
  }

  clear(): void {
    this.cache = undefined;
  }

  private packOne(name: string, table: unknown): string | undefined {
    try {
      const bytes = gzipSync(strToU8(escape(JSON.stringify(table)), true), { mtime: 0 });
      return sGEncrypt.encrypt(strFromU8(bytes, true), this.secretKey, keySize);
    } catch (error) {
      // The other tables must still be saved. This one keeps its last packed text.
      sGLog.error('GGDatabaseEncryptV3 _packOne fail!', name, error);
      return undefined;
    }
  }

  private unpackOne(name: string, packed: string): object {
    try {
      const text = sGEncrypt.decrypt(packed, this.secretKey, keySize);
      if (text === '') return {};
      const table = JSON.parse(unescape(strFromU8(gunzipSync(strToU8(text, true)), true)));
      if (typeof table !== 'object' || table === null) throw new Error('no table');
      return table;
    } catch {
      // The text may contain login tokens, so only its length is logged.
      sGLog.error('GGDatabaseEncryptV3 _unpackOne fail!', name, String(packed).length);
      this.brokenTables.push(name);
      return {};
    }
  }
}

/** Undefined if the text is no record. An empty record for the JSON null. */
function parseRecord(text: string): Record<string, string> | undefined {
  try {
    const value = JSON.parse(text) ?? {};
    return typeof value === 'object' && !Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
