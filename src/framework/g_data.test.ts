/*
 * Checks how `sGData` merges saves and server messages into live tables. The tables are registered
 * once for all tests, and `fresh` creates the data that each test changes, so registered defaults
 * must stay untouched by a merge.
 */
import { expect, test } from 'vitest';
import { sGData } from './g_data';
import { sGGameData } from './g_game_data';
import { sGGameDataType } from './g_game_data_type';

const remote = sGGameDataType.remote;
sGGameData.addTable(remote, 'player', { oid: 0, name: 'new', title: '', list: [1] });
// Record 0 is the template: a full merge removes it and uses its values for fields that a record
// lacks.
sGGameData.addTable(remote, 'cards', { 0: { cid: 0, level: 1, skills: [1] } });
sGGameData.addTable(remote, 'logs', { 0: { cid: 0 } });
const fresh = () => sGGameData.createData(remote);

test('a stored save replaces the defaults, and records share no objects', () => {
  const stored = {
    player: { oid: 3, name: null, title: 5, list: 7 },
    cards: {
      wrongKey: { cid: 5, level: '2' },
      6: { cid: 6, level: {} },
      7: { cid: 7, level: 'NaN', skills: {} },
      named: { cid: 'named' },
      odd: { cid: { toString: 1 } },
      none: 7,
    },
    logs: {},
    fromAnOlderGame: { 1: { id: 1 } },
  };
  // The `cid` decides the key, so `wrongKey` becomes 5. The text "2" turns into a number, while
  // "NaN" and values of another kind leave the default.
  const data = sGData.syncDatabaseToData(stored, fresh(), true);
  expect(data).toEqual({
    player: { oid: 3, name: 'new', title: '5', list: [1] },
    cards: {
      5: { cid: 5, level: 2, skills: [1] },
      6: { cid: 6, level: 1, skills: [1] },
      7: { cid: 7, level: 1, skills: [1] },
      named: { cid: 'named', level: 1, skills: [1] },
    },
    logs: {},
    fromAnOlderGame: { 1: { id: 1 } },
  });
  data.cards[5].skills.push(2);
  expect(data.cards[6].skills).toEqual([1]);
  expect(fresh().cards[0].skills).toEqual([1]);
});

test('a full message removes the records that it does not contain', () => {
  const data = fresh();
  sGData.fullSyncProtobufToData({ update: { cards: [{ cid: 1 }, { cid: 2 }] } }, data);
  sGData.fullSyncProtobufToData({ update: { cards: [{ cid: 2, level: 9 }] } }, data);
  expect(data.cards).toEqual({ 2: { cid: 2, level: 9, skills: [1] } });
  // Tables missing from the message differ: `player` keeps its fields, but the dictionary `logs`
  // loses even its template.
  expect([data.player.name, data.logs]).toEqual(['new', {}]);
  expect(sGData.createProtobufFromData(data).cards).toEqual([{ cid: 2, level: 9, skills: [1] }]);
});

test('names such as "__proto__" in outside data change no other objects', () => {
  // `JSON.parse` creates a real property named "__proto__"; an object literal would set the
  // prototype instead.
  const outside = JSON.parse(
    '{"__proto__":{"oid":1},"player":{"__proto__":{"admin":1}},"cards":[{"cid":"__proto__","admin":1},' +
      '{"cid":"constructor","admin":1}],"constructor":{"admin":1}}',
  );
  sGData.syncDatabaseToData(outside, fresh(), true);
  sGData.fullSyncProtobufToData({ update: outside }, fresh());
  sGData.dirtySyncProtobufToData({ update: outside }, fresh());
  expect(({} as any).oid ?? ({} as any).admin ?? (Object as any).admin).toBeUndefined();
});
