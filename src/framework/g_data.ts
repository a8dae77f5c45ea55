import { copyDeep, isDictionary, type Tables } from './g_game_data';

type RecordOf = Record<string, any>;

/** What the game server tells of its tables: records that are new or changed, and the `cid`s of removed ones. */
export interface PlayerSync {
  /** By table: one record, or a list of records that each carry their `cid`. */
  update?: RecordOf | null;
  delete?: Record<string, (string | number)[]> | null;
}

/** How stored or received tables are merged into live ones. */
export class GData {
  /**
   * Merges a stored save. In full mode dictionary records are filled up from their template first, and the
   * templates go; a table that nobody has registered is carried over as it is.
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

  /** Makes the data equal to what the server holds. */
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

  /** Applies what has changed on the server. */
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

  /** The data in the form of a message's `update`. */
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

/** Tables come from outside as well; one of these names would reach into every object of the game. */
const isSafeName = (name: string) => !(name in Object.prototype);

function filledTables(tables: RecordOf): [string, RecordOf][] {
  return Object.entries(tables).filter(
    ([name, table]) =>
      isSafeName(name) && typeof table === 'object' && table && Object.keys(table).length > 0,
  );
}

/** The live table decides, as its shape is registered; an empty one takes the shape of what comes in. */
function holdsRecords(table: RecordOf, source: RecordOf): boolean {
  return isDictionary(Object.keys(table).length ? table : source);
}

/** Fields without a value keep what the target has. */
function copyFields(source: RecordOf, target: RecordOf): void {
  for (const [name, value] of Object.entries(source)) {
    const taken = fitting(value, target[name]);
    if (taken != null && isSafeName(name)) target[name] = taken;
  }
}

/** Nothing for a value of the wrong kind: numbers and texts stay such, and lists and records what they are. */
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

/** Stores each record under its `cid`, over a copy of the template if there is one. Answers the `cid`s. */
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
    // Where the template's is a number, a name is none the less the record's own.
    table[cid].cid = readNumber(cid) ?? cid;
  }
  return cids;
}

/** Nothing for what is no record. */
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
