/*
 * Checks that the data tables fit together and that the texts and assets they name exist. Most
 * tests gather values from rows, keep the offending ones and expect an empty list, so a failure
 * prints the names to correct. The asset test also needs the `game` bundle, which is loaded once
 * before the tests.
 */
import { beforeAll, expect, test } from 'vitest';
import { registerBundles } from '../bundles';
import { assets, type Bundle } from '../engine/assets';
import { frames } from '../engine/frames';
import { HeadlessHost } from '../engine/headless_host';
import { setHost } from '../engine/host';
import { sAudioConfig } from './audio_config';
import { sAvatarConfig } from './avatar_config';
import { sBattleStartBuffConfig } from './battle_start_buff_config';
import { sCardConfig } from './card_config';
import { sHomeManConfig } from './home_man_config';
import { texts } from './language_zh';
import { sPlayerAttributeConfig } from './player_attribute_config';
import { achievementQuests } from './quest_achievement_config';
import { dailyQuests } from './quest_daily_config';
import { mainQuests } from './quest_main_config';
import { milestoneQuests } from './quest_stage_config';
import { sSkillConfig } from './skill_config';
import { sSoldierAttributeConfig } from './soldier_attribute_config';
import { type SoldierBufferRow, sSoldierBufferConfig } from './soldier_buffer_config';
import { sSoldierConfig } from './soldier_config';
import { sSoldierEquipConfig } from './soldier_equip_config';
import { type EffectLists, sSoldierSkillConfig } from './soldier_skill_config';
import { sSoldierSkinConfig } from './soldier_skin_config';
import type { Table } from './table';

let bundle: Bundle;

beforeAll(async () => {
  setHost(new HeadlessHost());
  registerBundles();
  // The promise wraps the callback of `loadBundle`, so the tests wait until `bundle` is set.
  bundle = await new Promise<Bundle>((done) => assets.loadBundle('game', (_error, b) => done(b!)));
});

const rowsOf = <Row>(table: Table<Row, any>): Row[] => Object.values(table.config);

/** Returns the names for which `has` finds nothing. */
const missing = (names: (string | number | undefined)[], has: (name: any) => unknown) =>
  names.filter((name) => name !== undefined && !has(name));

test('every id in a table refers to an existing row', () => {
  const soldiers = rowsOf(sSoldierConfig);
  const skins = rowsOf(sSoldierSkinConfig);
  const equips = rowsOf(sSoldierEquipConfig);
  const skills = rowsOf(sSoldierSkillConfig);
  const buffs: SoldierBufferRow[] = rowsOf(sSoldierBufferConfig);
  // Types and parameters are parallel arrays, and a parameter is a buff id only where the type is
  // `buff`. Buff 7 has the type `buff` and the parameter 1007, so 1007 is looked up. Other
  // parameters, such as a damage percentage, are skipped.
  const given = [...skills, ...buffs].flatMap(
    ({ triggerSkillEffectType: types, triggerSkillEffectParam: params }: EffectLists) =>
      (types ?? []).flatMap((type, i) => (type === 'buff' ? params![i] : [])),
  );
  const unitSkills = [...soldiers.map((row) => row.skillID), ...skins.flatMap((row) => row.skillID ?? [])];
  // A `cardID` of 0 becomes undefined, which `missing` ignores, so a soldier without a card
  // passes.
  const cards = [
    ...soldiers.map((row) => row.cardID || undefined),
    ...rowsOf(sSkillConfig).map((row) => row.cardID),
  ];
  // Buff rows declare attribute names as plain strings, so the compiler doesn't catch a misspelled
  // one.
  const attributes = [
    ...buffs.flatMap((row) => row.attributeTypeArray ?? []),
    ...equips.map((row) => row.attributeType),
  ];
  const playerAttributes = [...rowsOf(sBattleStartBuffConfig), ...rowsOf(sHomeManConfig)].map(
    (row) => row.attributeType,
  );
  const sounds = rowsOf(sAvatarConfig).flatMap((row) => [row.hitSound, row.rangeHitSound, row.dieSound]);
  // One comparison of all groups shows every broken kind of reference in a single run. The
  // `getEntry` functions are passed without their tables, so they must work without `this`.
  expect({
    looks: missing(
      [...soldiers, ...skins].map((row) => row.avatar),
      sAvatarConfig.getEntry,
    ),
    sounds: missing(sounds, sAudioConfig.getEntry),
    cards: missing(cards, sCardConfig.getEntry),
    unitSkills: missing(unitSkills, sSoldierSkillConfig.getEntry),
    buffs: missing(given, sSoldierBufferConfig.getEntry),
    soldiers: missing(
      skins.map((row) => row.soliderID),
      sSoldierConfig.getEntry,
    ),
    equips: missing(
      skins.flatMap((row) => row.equipArray ?? []),
      sSoldierEquipConfig.getEntry,
    ),
    attributes: missing(attributes, sSoldierAttributeConfig.getEntry),
    playerAttributes: missing(playerAttributes, sPlayerAttributeConfig.getEntry),
  }).toEqual({
    looks: [],
    sounds: [],
    cards: [],
    unitSkills: [],
    buffs: [],
    soldiers: [],
    equips: [],
    attributes: [],
    playerAttributes: [],
  });
});

test('each soldier and his card refer to each other', () => {
  const soldiers = rowsOf(sSoldierConfig).filter((row) => row.cardID);
  const cards = rowsOf(sCardConfig).filter((row) => row.attributeObjectType1 === 'soldier');
  // Both sides become "soldier/card" pairs. Sorting removes the row order but keeps duplicates, so
  // a second card for the same soldier fails too.
  expect(soldiers.map((row) => `${row.id}/${row.cardID}`).sort()).toEqual(
    cards.map((row) => `${row.attributeObjectID1}/${row.id}`).sort(),
  );
});

// Quest 20001 has no `desc`, for example, so the text `quest.unlockBuilding` must exist and not be
// empty.
test('every quest has a description, its own or the one of its condition type', () => {
  // Quests of activities are left out, because the lists of activities have their own texts.
  const silent = [...dailyQuests, ...mainQuests, ...milestoneQuests, ...achievementQuests].filter(
    ({ desc, conditions: [{ conditionType }] }) => !texts[desc ?? `quest.${conditionType}`],
  );
  expect(silent).toEqual([]);
});

/**
 * The glob picks up new config files by their name, without a list to maintain. An export counts
 * as a table if it has a `config`, so tables that aren't exported are not checked.
 */
const tables = Object.values(import.meta.glob<Record<string, unknown>>('./*_config.ts', { eager: true }))
  .flatMap((module) => Object.values(module))
  .filter((value): value is Table<object, any> => !!(value as Table<object, any>)?.config);

/** Texts and pictures that no screen shows and that don't exist. Remove a line when a screen shows them. */
const unseen = [
  /^age\.(name|desc)[1-9]\d\d$/,
  /^(building|equip|soldierSkill)\.desc/,
  /^soldierSkill\.name/,
  /^(currency|soldierAttribute)\.\w+Desc$/,
  /^monster\./,
  /^slotMachine\.desc/,
  /^images\/warning\//,
  /^images\/images_hw\//,
  /^quest\.quest(Name|Desc)/,
  /^activity\./,
  /^pataBuff\.name/,
];

test('every text, picture, layout, figure and sound in a table exists', () => {
  const [figures, prefabs, sounds] = (['figures', 'prefabs', 'sounds'] as const).map(
    (kind) => new Set(bundle.paths(kind)),
  );
  // The form of a string decides where it is looked up. Strings of another form, such as the
  // reward `pullCardPoint/50`, count as present.
  const isThere = (name: string): unknown => {
    if (/^[a-zA-Z]+\.[a-zA-Z]+\d*$/.test(name)) return texts[name];
    if (name.startsWith('images/')) return frames.find(name);
    if (name.startsWith('prefabs/')) return prefabs.has(name);
    if (name.startsWith('spine/')) return figures.has(name);
    if (name.startsWith('audio/')) return sounds.has(name);
    return true;
  };
  // `flat` opens nested arrays but not objects, so strings inside the `conditions` of a quest are
  // not collected.
  const names = tables
    .flatMap(rowsOf)
    .flatMap((row) => Object.values(row).flat(9))
    .filter((value): value is string => typeof value === 'string');
  const lost = names.filter((name) => !isThere(name) && !unseen.some((known) => known.test(name)));
  expect([...new Set(lost)]).toEqual([]);
});

test('every card and every skin has its own picture', () => {
  const icons = [...rowsOf(sCardConfig), ...rowsOf(sSoldierSkinConfig)].map((row) => row.icon);
  // An icon is listed if the same one occurs earlier, so the first use is left out and only the
  // repeats are shown.
  expect(icons.filter((icon, i) => icons.indexOf(icon) < i)).toEqual([]);
});

test('soldiers cost 40 to 130 gold, and the average price rises with each age', () => {
  // The thousands of a soldier's id are his age: 3005 belongs to age 3.
  const prices = [1, 2, 3, 4, 5, 6, 7, 8].map((age) =>
    Object.values(sSoldierConfig.config).flatMap(({ id, price }) =>
      Math.floor(id / 1000) === age ? price : [],
    ),
  );
  // The limits must be reached exactly, so changing the cheapest or the dearest soldier can
  // require new numbers here.
  expect([Math.min(...prices.flat()), Math.max(...prices.flat())]).toEqual([40, 130]);
  const means = prices.map((ofAge) => ofAge.reduce((sum, price) => sum + price, 0) / ofAge.length);
  // Sorts a copy, because `sort` works in place and would otherwise compare the array with itself.
  // Equal averages in neighbouring ages pass.
  expect(means).toEqual([...means].sort((a, b) => a - b));
});
