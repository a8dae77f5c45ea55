/*
 * Checks which language is chosen at the start, how overlapping changes end, and what happens when
 * a text or a table is absent. Promises wrap the callbacks, because tables may load
 * asynchronously.
 */
import { expect, it } from 'vitest';
import { Bench } from '../../tests/support/bench';
import { enumLanguageType, GLanguage } from './g_language';
import { i18n } from './i18n';

const { default: open, zh, en, zh_tw } = enumLanguageType;

// A valid stored number wins over the system's language, but a fixed language wins over both. 77
// is no language, so the system decides: "zh-ha", the first five characters, has no entry, but
// "zh" has one.
it.each([
  { asked: open, system: 'zh-HK', stored: '', chosen: zh_tw },
  { asked: open, system: 'fr-FR', stored: '', chosen: en },
  { asked: open, system: 'zh-CN', stored: '3', chosen: zh_tw },
  { asked: open, system: 'zh-Hans-CN', stored: '77', chosen: zh },
  { asked: zh, system: 'en-US', stored: '2', chosen: zh },
])(
  'starts in $chosen when $asked is requested, the system uses $system and "$stored" is stored',
  async (row) => {
    const bench = new Bench({ save: row.stored ? { language: row.stored } : {} });
    bench.host.language = row.system;
    const language = new GLanguage();
    expect(await new Promise((done) => language.init(row.asked, done))).toBe(true);
    // The choice is also written back, so an invalid stored number is replaced.
    expect([language.languageType, language.canSelect, bench.save.language]).toEqual([
      row.chosen,
      row.asked === open,
      String(row.chosen),
    ]);
    expect(i18n.curLang).toBe(language.languageName);
  },
);

it('returns the key if it has no text', async () => {
  await new Promise((done) => new GLanguage().init(zh, done));
  // "toString" exists on every plain object, so an inherited member must not pass for a text.
  expect([i18n.t('ui.labelDetermine'), i18n.t('0-1'), i18n.t('toString')]).toEqual([
    '确定',
    '0-1',
    'toString',
  ]);
});

it('uses the language that was requested last, even if its table is loaded first', async () => {
  const language = new GLanguage();
  // Only a start with `default` allows later changes.
  await new Promise((done) => language.init(open, done));
  const choose = (type: enumLanguageType) =>
    new Promise((done) => language.setLanguageType(type, () => done(null)));
  // Superseded requests call back too, otherwise this would never finish.
  await Promise.all([choose(en), choose(zh_tw), choose(zh)]);
  expect([language.languageType, i18n.curLang]).toEqual([zh, 'zh']);
});

it('reports a language without a table', async () => {
  expect(await new Promise((done) => i18n.dynamicLoad('ko', done))).toBe(false);
});
