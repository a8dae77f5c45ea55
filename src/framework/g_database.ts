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

/** One save: tables in memory, written to the key-value storage and, if the platform has files, to a file as well. */
export class GDatabase {
  /** Value of `host.ticks()` when the storage began to refuse the save. Undefined while it accepts it. */
  refusedSince?: number;
  private data?: Tables;
  private dirtyTables: Record<string, boolean> = {};
  private dirty = false;
  private name = '';
  private slot!: SaveSlot;
  private readonly version = currentVersion;
  private readonly packer = sGDatabasePackerFactory.createPacker(currentVersion);

  /** `events` emits `sGDatabaseEvent.update` for each changed table. */
  constructor(private readonly events: GEventTarget) {
    if (!this.packer) {
      sGLog.error('cannot save anymore! please check current database packer version right?', this.version);
    }
  }

  /** Reads the save from the storage. Later calls return the tables in memory. */
  load(name = 'noname'): Tables {
    if (this.data) return this.data;
    this.name = name;
    this.slot = new SaveSlot(saveKey(name));
    this.data = this.read() ?? {};
    return this.data;
  }

  /** Marks a table as changed. Keeps the object itself, so changes until the next save are written too. */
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

  /** Returns true if another window has written the save. Then the next `load` reads it again. */
  forgetIfOutdated(): boolean {
    const text = this.data && this.slot.unknownText;
    if (!text) return false;
    if (this.parse(text)) {
      this.data = undefined;
      return true;
    }
    // The other window's text can't be read. This window's tables are better than a new game.
    this.slot.putAside(text);
    this.slot.read();
    return false;
  }

  /** Replaces all tables and writes them immediately. */
  reset(data: Tables): void {
    this.data = data;
    this.slot.claim();
    this.save(true);
  }

  /**
   * Writes the save if a table has changed since the last write, or if `force` is true. Never overwrites what another
   * window has written.
   */
  save(force = false): void {
    if (!this.data || !(force || this.dirty)) return;
    // Stays true until a write succeeds, so that the next save tries again.
    this.dirty = true;
    const isWritten = this.slot.isOurs() && this.write(this.data, force);
    // If another window has written the save, the storage still works.
    if (isWritten || this.slot.unknownText) this.refusedSince = undefined;
    else this.refusedSince ??= host.ticks();
    if (!isWritten) return;
    this.dirtyTables = {};
    this.dirty = false;
  }

  /** Copies the last written save to another storage key. */
  putAside(): void {
    this.slot.putAside();
  }

  /** Empties the save. */
  clear(): void {
    this.packer?.clear();
    this.dirtyTables = {};
    this.reset({});
  }

  /** Writes the save and returns its packed tables, for a copy in the cloud. Undefined if another window has a newer save. */
  toString(version: string = this.version): string | undefined {
    if (!this.data || !this.slot.isOurs()) return undefined;
    this.save(true);
    const packer = version === this.version ? this.packer : sGDatabasePackerFactory.createPacker(version);
    return packer?.pack(this.data);
  }

  /** Unpacks a text that `toString` has returned. */
  fromString(version: string, text: string): Tables | undefined {
    return sGDatabasePackerFactory.createPacker(version)?.unpack(text);
  }

  getVersion(): string {
    return this.version;
  }

  /** Returns false if the storage refuses the save. */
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

    // The next write replaces the damaged save. So keep a copy, and take the missing tables from the file.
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
