import { sEventConfig } from '../data/event_config';
import { host } from '../engine/host';
import { readDamagedSave } from './damaged_save';
import { sGApp } from './g_app';
import { sGDatabaseEvent } from './g_database_event';
import { sGDatabasePackerFactory } from './g_database_packer';
import type { GEventTarget } from './g_event_target';
import type { Tables } from './g_game_data';
import { sGLog } from './g_log';
import { SaveSlot } from './save_slot';
import { services } from './services';

const currentVersion = 'v3';

/**
 * One save document: tables in memory, kept in the key-value storage and, where the platform has files, in a file
 * of the same name.
 */
export class GDatabase {
  /** The host's ticks when the storage began to refuse the save; undefined while it accepts it. */
  refusedSince?: number;
  private data?: Tables;
  private dirtyTables: Record<string, boolean> = {};
  private dirty = false;
  private name = '';
  private slot!: SaveSlot;
  private readonly version = currentVersion;
  private readonly packer = sGDatabasePackerFactory.createPacker(currentVersion);

  /** `events` is told of every table that is handed over. */
  constructor(private readonly events: GEventTarget) {
    if (!this.packer) {
      sGLog.error('cannot save anymore! please check current database packer version right?', this.version);
    }
  }

  /** Reads the save; storage is read once, later calls answer what is in memory. */
  load(name = 'noname'): Tables {
    if (this.data) return this.data;
    this.name = name;
    this.slot = new SaveSlot(saveKey(name));
    this.data = this.read() ?? {};
    return this.data;
  }

  /** Takes a changed table: the object itself, so later changes to it are saved with it. */
  update(name: string, table: unknown): void {
    if (!this.data || table == null) return;
    this.data[name] = table;
    this.dirtyTables[name] = true;
    this.dirty = true;
    this.events.emit(sGDatabaseEvent.update, name, table, this.name);
  }

  setAllDirty(): void {
    for (const name of Object.keys(this.data ?? {})) this.dirtyTables[name] = true;
    this.dirty = true;
  }

  /** When another window has written the save since this one did, the next `load` reads it anew. */
  forgetIfOutdated(): boolean {
    const text = this.data && this.slot.unknownText;
    if (!text) return false;
    if (this.parse(text)) {
      this.data = undefined;
      return true;
    }
    // What this window has is better than a new game.
    this.slot.putAside(text);
    this.slot.read();
    return false;
  }

  /** Replaces all tables and writes them at once. */
  reset(data: Tables): void {
    this.data = data;
    this.slot.claim();
    this.save(true);
  }

  /**
   * Writes the document when a table was handed over since the last write, or when forced; but never over what
   * another window has written.
   */
  save(force = false): void {
    if (!this.data || !(force || this.dirty)) return;
    // Stays set until the write has succeeded: the next save tries again.
    this.dirty = true;
    const isWritten = this.slot.isOurs() && this.write(this.data, force);
    // What another window has written is no refusal.
    if (isWritten || this.slot.unknownText) this.refusedSince = undefined;
    else this.refusedSince ??= host.ticks();
    if (!isWritten) return;
    this.dirtyTables = {};
    this.dirty = false;
  }

  /** Keeps a copy of what was written last. */
  putAside(): void {
    this.slot.putAside();
  }

  /** Empties the save. */
  clear(): void {
    this.packer?.clear();
    this.dirtyTables = {};
    this.reset({});
  }

  /** Writes the save and answers its packed tables, as a copy elsewhere keeps them; nothing when it is outdated. */
  toString(version: string = this.version): string | undefined {
    if (!this.data || !this.slot.isOurs()) return undefined;
    this.save(true);
    const packer = version === this.version ? this.packer : sGDatabasePackerFactory.createPacker(version);
    return packer?.pack(this.data);
  }

  /** The tables of a text that `toString` made. */
  fromString(version: string, text: string): Tables | undefined {
    return sGDatabasePackerFactory.createPacker(version)?.unpack(text);
  }

  getVersion(): string {
    return this.version;
  }

  /** Without a packer there is nothing to write. */
  private write(tables: Tables, force: boolean): boolean {
    if (!this.packer) return true;
    const data = this.packer.pack(tables, this.dirtyTables, force);
    const text = JSON.stringify({ version: this.version, data });
    if (!this.slot.write(text)) {
      if (this.refusedSince === undefined) {
        sGLog.error('the save cannot be written, trying again', this.slot.key, text.length);
      }
      return false;
    }
    const files = services.sThirdPlatformUtil;
    if (files.hasFileSystem()) {
      files.writeFile(this.slot.key, text, 'utf8', (ok) => {
        if (!ok) sGLog.error('write file fail, turn to save local storage!!!!!!');
      });
    }
    return true;
  }

  private read(): Tables | undefined {
    const stored = this.slot.read();
    if (!stored) {
      services.sGAnalytics.reportAnalytics(sEventConfig.config.databaseReadLocalStorageNotExists);
      const mirrored = this.readFile();
      return mirrored ? this.parse(mirrored)?.tables : undefined;
    }
    const document = this.parse(stored);
    if (document?.isWhole) return document.tables;

    // What cannot be read is about to be overwritten: keep it, and take what is missing from the file.
    this.slot.putAside(stored);
    const mirrored = this.readFile();
    const copy = mirrored && mirrored !== stored ? this.parse(mirrored) : undefined;
    if (!document) return copy?.tables;
    for (const name of document.broken) delete document.tables[name];
    return { ...copy?.tables, ...document.tables };
  }

  private readFile(): string | undefined {
    const files = services.sThirdPlatformUtil;
    if (!files.hasFileSystem()) return undefined;
    let text: string | null | undefined;
    try {
      text = files.readFileSync(this.slot.key, 'utf8');
    } catch (error) {
      sGLog.error('read file fail', this.slot.key, error);
    }
    if (!text) services.sGAnalytics.reportAnalytics(sEventConfig.config.databaseReadFileNotExists);
    return text || undefined;
  }

  private parse(text: string): { tables: Tables; broken: string[]; isWhole: boolean } | undefined {
    const document = parseDocument(text);
    if (document) {
      const known = document.version === this.version;
      const packer = known ? this.packer : sGDatabasePackerFactory.createPacker(document.version);
      const tables = packer?.unpack(document.data);
      if (packer && tables)
        return { tables, broken: packer.brokenTables, isWhole: !packer.brokenTables.length };
    }
    sGLog.error('file has been broken!', this.slot.key);
    const rest = readDamagedSave(text);
    const tables = rest && this.packer?.unpack(rest);
    return tables ? { tables, broken: this.packer!.brokenTables, isWhole: false } : undefined;
  }
}

export const saveKey = (name: string): string => `user_data_with_version_${sGApp.appID}_${name}`;

function parseDocument(text: string): { version: string; data: string } | undefined {
  try {
    const { version, data } = JSON.parse(text);
    return version && typeof version === 'string' && typeof data === 'string' ? { version, data } : undefined;
  } catch {
    return undefined;
  }
}
