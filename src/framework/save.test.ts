/*
 * Plays a whole game on a storage in memory and checks what is saved and what comes back. A launch
 * builds a new game over the same storage and clock, so two launches in a test act as two sessions
 * of one player. A frame advances the clock and sends the update event, after which changed tables
 * should be stored. The stored text is unpacked here by separate code, so a mistake that the game
 * makes both in writing and in reading still shows.
 */
import { gunzipSync } from 'node:zlib';
import { beforeEach, expect, test, vi } from 'vitest';
import { director } from '../engine/director';
import { HeadlessHost, MemoryStorage } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sGAppEvent } from './g_app_event';
import { GGame } from './g_game';
import type { GLocalModel } from './g_local_model';
import { sGLocalModelEvent } from './g_local_model_event';
import { GModule } from './g_module';
import { sGTime } from './g_time';
import { LocalBaseInfo } from './local_base_info';
import { SaveDictionary, SaveTable } from './save_table';
import { provideServices, services } from './services';

const key = 'user_data_with_version_zelk_local';
/**
 * Local time and far from midnight, so the few seconds of a test don't reach a new day.
 */
const noon = new Date(2023, 4, 10, 12).getTime();

/**
 * The numbers in the tests follow from these defaults: gold starts at 5, so earn(20) gives 25, and
 * the first earn creates card 7 at level 1 and raises it to 2.
 */
class Wallet extends GModule {
  private readonly table = new SaveTable(this, 'wallet', () => ({
    oid: 0,
    gold: 5,
    name: '',
    log: [] as string[],
  }));
  private readonly cards = new SaveDictionary(this, 'cards', () => ({
    cid: 0,
    level: 1,
    skills: [] as number[],
  }));
  clears = 0;

  override dailyClear(): void {
    this.clears++;
  }

  get gold(): number {
    return this.table.data.gold;
  }

  get card(): { level: number } | undefined {
    return this.cards.get(7);
  }

  earn(gold: number): void {
    this.table.data.gold += gold;
    // Has a Latin-1 letter, characters above that range and a surrogate pair, which the packed
    // format must all keep.
    this.table.data.name = '石器 ä 🗿';
    this.table.changed();
    (this.cards.get(7) ?? this.cards.create(7)).level++;
    this.cards.changed();
  }
}

/** Throws in each of its operations. */
class Broken extends GModule {
  override load = fail;
  override start = fail;
  override update = fail;
  override update1 = fail;
  override save = fail;
}

function fail(): never {
  throw new Error('broken module');
}

class FailingStorage extends MemoryStorage {
  full = false;
  unreadable = false;
  /**
   * Undefined stands for a failed read, null for a key without a text.
   */
  override readItem(name: string): string | null | undefined {
    return this.unreadable ? undefined : super.readItem(name);
  }
  /**
   * When full, returns false and leaves the old text in place.
   */
  override setItem(name: string, text: string): boolean {
    return !this.full && super.setItem(name, text);
  }
}

let storage: FailingStorage;
let host: HeadlessHost;

beforeEach(() => {
  vi.restoreAllMocks();
  // Storage and host are made once per test and not in launch, so that a later launch finds the
  // earlier save and the advanced clock.
  storage = new FailingStorage();
  host = new HeadlessHost(noon);
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

/** Starts the game again with the same storage. */
function launch(...modules: (new () => GModule)[]) {
  // The previous game must stop hearing the director, or it would run along with the new one on
  // the same storage.
  director.targetOff(game);
  host.storage = storage;
  setHost(host);
  sGTime.resetStartTime();
  game = new GGame();
  game.localModel.addModule(LocalBaseInfo);
  // Added before Wallet, so a module that throws has its turn first and could keep Wallet from
  // running.
  for (const module of modules) game.localModel.addModule(module);
  game.localModel.addModule(Wallet);
  game.init();
  game.localModel.enterGame();
  return game.localModel.getModule(Wallet);
}
let game: GGame | undefined;

function frame(seconds = 1): void {
  // The host counts in milliseconds, the event in seconds.
  host.advance(seconds * 1000);
  director.emit(sGAppEvent.beforeUpdate, seconds);
}

/** Reads the stored save without the game's code. */
function readSave(): { document: Record<string, string>; packed: Record<string, string>; tables: any } {
  const document = JSON.parse(storage.getItem(key)!);
  // The data field is itself JSON text, with one packed text for each table name.
  const packed = JSON.parse(document.data);
  const tables = Object.fromEntries(
    Object.entries(packed).map(([name, text]) => {
      // Each character of the packed text is one byte of gzip data. Unpacked, it is ASCII in the
      // form of JavaScript's escape: ä is %E4, and characters above 255 are %u with four digits.
      const escaped = gunzipSync(Buffer.from(text as string, 'latin1')).toString('latin1');
      expect(escaped).toMatch(/^[\w@*+./%-]+$/);
      const json = escaped.replace(/%u([\dA-F]{4})|%([\dA-F]{2})/g, (_, wide, narrow) =>
        String.fromCharCode(Number.parseInt(wide ?? narrow, 16)),
      );
      return [name, JSON.parse(json)];
    }),
  );
  return { document, packed, tables };
}

function breakTable(name: string): void {
  const { packed } = readSave();
  // Only this table gets a text that isn't gzip data. The document around it stays valid.
  storage.setItem(key, JSON.stringify({ version: 'v3', data: JSON.stringify({ ...packed, [name]: 'xx' }) }));
}

const errors = () => vi.mocked(console.error).mock.calls.map((call) => call.join(' '));

test('progress is stored within a second, in the documented format, and loaded at the next start', () => {
  launch().earn(20);
  frame();
  const { document, tables } = readSave();
  expect(Object.keys(document)).toEqual(['version', 'data']);
  expect(document.version).toBe('v3');
  expect(tables.wallet).toEqual({ oid: 0, gold: 25, name: '石器 ä 🗿', log: [] });
  expect(tables.cards).toEqual({ 7: { cid: 7, level: 2, skills: [] } });

  const wallet = launch();
  expect(wallet.gold).toBe(25);
  expect(wallet.card).toEqual({ cid: 7, level: 2, skills: [] });
});

test('a broken table is reset, the others are kept, and its text is not logged', () => {
  launch().earn(20);
  frame();
  breakTable('wallet');
  const broken = storage.getItem(key);
  const wallet = launch();
  expect([wallet.gold, wallet.card?.level]).toEqual([5, 2]);
  // No frame has run since the launch, so the launch itself must have stored the reset table.
  expect(readSave().tables.wallet.gold).toBe(5);
  expect(storage.getItem(`${key}_broken`)).toBe(broken);
  expect(errors().some((line) => /wallet 2$/.test(line))).toBe(true);
  expect(errors().join()).not.toContain('xx');
});

test('one wrong character costs at most one table', () => {
  launch().earn(20);
  frame();
  const text = storage.getItem(key)!;
  // Puts an x at each position in turn, or a y where an x already stands, so the text differs each
  // time. Each launch then counts the lost tables, from 0 to 2.
  const lost = [...text].map((_, i) => {
    storage.setItem(key, `${text.slice(0, i)}${text[i] === 'x' ? 'y' : 'x'}${text.slice(i + 1)}`);
    const wallet = launch();
    return Number(wallet.gold !== 25) + Number(wallet.card?.level !== 2);
  });
  expect(lost.filter((tables) => tables > 1)).toEqual([]);
  // The outer JSON now has no end, so no table can be read and gold is back at 5.
  storage.setItem(key, text.slice(0, -20));
  expect(launch().gold).toBe(5);
});

test.each(['{oops', 'null', '5', '[]', '{"version":"v4","data":"{}"}', '{"version":"v3","data":"[]"}'])(
  'an unreadable save (%s) is put aside before a new game begins',
  (text) => {
    storage.setItem(key, text);
    expect(launch().gold).toBe(5);
    expect(storage.getItem(`${key}_broken`)).toBe(text);
    expect(readSave().tables.wallet.gold).toBe(5);
    // A second fault must leave the copy of the first one under its key.
    storage.setItem(key, 'the next fault');
    launch();
    expect(storage.getItem(`${key}_broken`)).toBe(text);
  },
);

test('of two windows, the one that was used last saves, and the other one loads its save', () => {
  // The second launch takes the first game off the director, so play updates each model directly
  // instead of using frame.
  const windows = [launch(), launch()].map((wallet) => ({ wallet, model: wallet.model as GLocalModel }));
  const play = ({ wallet, model }: (typeof windows)[0], gold: number) => {
    wallet.earn(gold);
    model.update(1);
    return readSave().tables.wallet.gold;
  };
  const [first, second] = windows;
  // The first window's gold isn't stored, because the second one has written since: the save stays
  // at 25, and then becomes 25 + 20 = 45.
  expect([play(second, 20), play(first, 1), play(second, 20)]).toEqual([25, 25, 45]);
  // The storage works, so the player needs no warning.
  expect(first.model.database.refusedSince).toBeUndefined();
  // The second window wrote last and has nothing to load. The first one drops its own gold and
  // takes over 45.
  expect([second.model.catchUp(), first.model.catchUp(), first.wallet.gold]).toEqual([false, true, 45]);
  // The roles are now exchanged: the first window stores 46 and 47, and the second one's 20 are
  // refused.
  expect([play(first, 1), play(second, 20), play(first, 1)]).toEqual([46, 46, 47]);
  expect([second.model.catchUp(), second.wallet.gold]).toEqual([true, 47]);
});

test('a save that cannot be read for a while is not overwritten, and is loaded later', () => {
  launch().earn(20);
  frame();
  const stored = storage.getItem(key);
  storage.unreadable = true;
  const wallet = launch();
  expect(game!.localModel.isReadable()).toBe(false);
  // Even when reading works again, this window hasn't loaded the stored save yet, so it may not
  // write. The later catchUp replaces its gold with the stored 25.
  for (const unreadable of [true, false]) {
    storage.unreadable = unreadable;
    wallet.earn(1);
    frame();
    expect(storage.getItem(key)).toBe(stored);
  }
  expect([game!.localModel.catchUp(), wallet.gold]).toEqual([true, 25]);
});

test('the copy in a file repairs a broken save', () => {
  const files = new Map<string, string>();
  const usual = services.sThirdPlatformUtil;
  provideServices({
    sThirdPlatformUtil: {
      ...usual,
      hasFileSystem: () => true,
      readFileSync: (name) => files.get(name),
      writeFile: (name, text, _encoding, done) => {
        files.set(name, text);
        done(true);
      },
    },
  });
  try {
    launch().earn(20);
    frame();
    // Three losses follow, each repaired from the file: one table, the whole text, and the key
    // itself.
    breakTable('wallet');
    expect(launch().gold).toBe(25);
    storage.setItem(key, '{oops');
    expect(launch().gold).toBe(25);
    storage.clear();
    expect(launch().gold).toBe(25);
  } finally {
    // The services are shared by the tests of this file, so the usual one must come back even if
    // an expectation fails.
    provideServices({ sThirdPlatformUtil: usual });
  }
});

test('the game continues with a full storage, and saves as soon as there is room', () => {
  const wallet = launch();
  storage.full = true;
  wallet.earn(20);
  frame();
  frame();
  expect(readSave().tables.wallet.gold).toBe(5);
  storage.full = false;
  // Nothing has changed since the failed writes, so the table must still be waiting to be stored.
  frame();
  expect(readSave().tables.wallet.gold).toBe(25);
});

test('the other modules and the save still run when a module throws', () => {
  launch(Broken).earn(20);
  frame();
  expect(readSave().tables.wallet.gold).toBe(25);
});

test('nothing is written while no table has changed', () => {
  launch();
  frame();
  // With the key gone, any write in the next frame would show.
  storage.removeItem(key);
  frame();
  expect(storage.getItem(key)).toBeNull();
});

test('a new game starts with the defaults', () => {
  const wallet = launch();
  wallet.earn(20);
  game!.localModel.clear();
  // Clearing stores a save without tables. The defaults appear with the reload.
  expect(storage.getItem(key)).toBe('{"version":"v3","data":"{}"}');
  game!.localModel.reload();
  expect([wallet.gold, wallet.card]).toEqual([5, undefined]);
});

test('a copy of the save restores the progress', () => {
  const wallet = launch();
  wallet.earn(20);
  frame();
  const { database } = game!.localModel;
  const copy = database.toString()!;
  // The copy holds the tables without the version, which is why fromString takes the version
  // separately.
  expect(copy).toBe(readSave().document.data);
  wallet.earn(1000);
  frame();
  expect(database.fromString('v4', copy)).toBeUndefined();
  database.reset(database.fromString('v3', copy)!);
  game!.localModel.reload();
  expect(wallet.gold).toBe(25);
});

test('daily values are reset once on a new day, also after several days', () => {
  let wallet = launch();
  const heard = vi.fn();
  frame();
  expect(wallet.clears).toBe(0);

  // Three midnights pass, but the two frames below may clear the daily values only once.
  host.advance(3 * 86400000);
  wallet = launch();
  // Registered after the launch, so the event has to come from a frame.
  game!.on(sGLocalModelEvent.dailyClear, heard);
  frame();
  frame();
  expect([wallet.clears, heard.mock.calls.length]).toEqual([1, 1]);

  // Still the same day. If the time of the reset had not been saved, this launch would clear
  // again.
  wallet = launch();
  frame();
  expect(wallet.clears).toBe(0);
});
