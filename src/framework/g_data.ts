import { copyDeep, isDictionary, type Tables } from './g_game_data';

type RecordOf = Record<string, any>;

/** Changes of the player's tables on the game server. */
export interface PlayerSync {
  /** New and changed records, by table: one record, or an array of records with a `cid`. */
  update?: RecordOf | null;
  /** The `cid`s of removed records, by table. */
  delete?: Record<string, (string | number)[]> | null;
}

/** Merges stored or received tables into live ones. */
export class GData {
  /**
   * Merges a stored save. In full mode, each record of a dictionary first gets the fields of the template, and then the
   * template is removed. Tables that no module has registered are copied unchanged.
   */
  syncDatabaseToData(stored: Tables, data: Tables, full = false): Tables {
    for (const [name, source] of filledTables(stored)) {
      if (!data[name]) data[name] = source;
      else if (holdsRecords(data[name], source)) mergeDictionary(source, data[name], full);
      else copyFields(source, data[name]);
    }
    if (full) emptyDictionariesWithout(stored, data);
    return data;
  }

  /** Replaces the data with the server's: records that the message doesn't contain are removed. */
  fullSyncProtobufToData(message: PlayerSync, data: Tables): Tables {
    const update = message.update ?? {};
    for (const [name, source] of filledTables(update)) {
      data[name] ??= {};
      if (holdsRecords(data[name], source)) {
        const sent = mergeDictionary(source, data[name], true);
        for (const cid of Object.keys(data[name])) if (!sent.has(cid)) delete data[name][cid];
      } else {
        copyFields(source, data[name]);
      }
    }
    emptyDictionariesWithout(update, data);
    return data;
  }

  /** Applies only the changes in the message. */
  dirtySyncProtobufToData(message: PlayerSync, data: Tables): Tables {
    for (const [name, source] of filledTables(message.update ?? {})) {
      data[name] ??= {};
      if (holdsRecords(data[name], source)) mergeDictionary(source, data[name], false);
      else copyFields(source, data[name]);
    }
    for (const [name, cids] of Object.entries(message.delete ?? {})) {
      if (!Object.hasOwn(data, name) || !isDictionary(data[name])) continue;
      for (const cid of cids) delete data[name][cid];
    }
    return data;
  }

  /** Returns the data as the `update` of a message. */
  createProtobufFromData(data: Tables): RecordOf {
    return Object.fromEntries(
      filledTables(data).map(([name, table]) => [
        name,
        isDictionary(table)
          ? Object.values(table).map((record) => ({ ...(record as object) }))
          : { ...table },
      ]),
    );
  }
}

export const sGData = new GData();

/** Names such as "__proto__" in outside data would change every object of the game. */
const isSafeName = (name: string) => !(name in Object.prototype);

function filledTables(tables: RecordOf): [string, RecordOf][] {
  return Object.entries(tables).filter(
    ([name, table]) =>
      isSafeName(name) && typeof table === 'object' && table && Object.keys(table).length > 0,
  );
}

/** True if the table is a dictionary of records. An empty live table doesn't show it, so the source decides. */
function holdsRecords(table: RecordOf, source: RecordOf): boolean {
  return isDictionary(Object.keys(table).length ? table : source);
}

/** Copies the fields whose value has the right type. All others keep the target's value. */
function copyFields(source: RecordOf, target: RecordOf): void {
  for (const [name, value] of Object.entries(source)) {
    const taken = fitting(value, target[name]);
    if (taken != null && isSafeName(name)) target[name] = taken;
  }
}

/** Converts a value to a number or text if the field's current value is one. Returns undefined if the value doesn't fit. */
function fitting(value: unknown, former: unknown): unknown {
  if (former == null) return value;
  if (kindOf(value) !== kindOf(former)) return undefined;
  if (typeof former === 'number') return readNumber(value);
  return typeof former === 'string' ? String(value) : value;
}

const kindOf = (value: unknown): string =>
  Array.isArray(value) ? 'list' : typeof value === 'object' ? 'record' : 'plain';

const readNumber = (value: unknown): number | undefined =>
  `${value}`.trim() && Number.isFinite(Number(value)) ? Number(value) : undefined;

/**
 * Stores each record under its `cid`. In template mode, the table's first record is the template: it is removed, and the
 * stored records get its values for the fields that they lack. Returns the `cid`s.
 */
function mergeDictionary(source: RecordOf, table: RecordOf, templateMode: boolean): Set<string> {
  const template = templateMode ? takeFirst(table) : undefined;
  const cids = new Set<string>();
  for (const record of Object.values(source)) {
    const cid = keyOf(record);
    if (cid === undefined) continue;
    cids.add(cid);
    table[cid] ??= {};
    if (template) copyFields(copyDeep(template), table[cid]);
    copyFields(record, table[cid]);
    // `copyFields` drops a text `cid` if the template has a number.
    table[cid].cid = readNumber(cid) ?? cid;
  }
  return cids;
}

/** The `cid` of a record. Undefined if it has no valid one. */
function keyOf(record: unknown): string | undefined {
  const cid = (record as RecordOf | null)?.cid;
  return ['string', 'number'].includes(typeof cid) && isSafeName(`${cid}`) ? `${cid}` : undefined;
}

function takeFirst(table: RecordOf): RecordOf | undefined {
  const [key] = Object.keys(table);
  const first = table[key];
  delete table[key];
  return first;
}

function emptyDictionariesWithout(source: RecordOf, data: Tables): void {
  const present = new Set(filledTables(source).map(([name]) => name));
  for (const [name, table] of Object.entries(data)) {
    const [first] = Object.values(table);
    if (!present.has(name) && (first == null || isDictionary(table))) data[name] = {};
  }
}
