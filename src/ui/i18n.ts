import * as zh from '../data/language_zh';
import { loadModule } from '../engine/assets';
import { director } from '../engine/director';
import { sGLog } from '../framework/g_log';

type Texts = Record<string, string>;

/** Told by the director when another table has come into force. */
export const languageChanged = 'i18n_languageChanged';

const sources: Record<string, () => Promise<{ texts: Texts }>> = {
  // Comes with the first code: without a network there must still be words to say so.
  zh: async () => zh,
  zh_tw: () => import('../data/language_zh_tw'),
  en: () => import('../data/language_en'),
};

/** Texts by key in the language of the game. */
export const i18n = {
  /** The tables loaded so far, by language name. */
  languages: {} as Record<string, Texts | undefined>,
  /** Name of the language in force; empty before start-up has chosen one. */
  curLang: '',

  /** Puts a loaded table in force. */
  init(language: string): void {
    i18n.curLang = language;
    director.emit(languageChanged, language);
  },

  /** The text of a key, its placeholders "${name}" filled with values; a key without a text answers itself. */
  t(key: string, values?: Record<string, string | number>): string {
    const texts = i18n.languages[i18n.curLang];
    const text = texts && Object.hasOwn(texts, key) ? texts[key] : key;
    return values ? fill(text, values) : text;
  },

  /** Loads a language's table, and tells whether there was one. */
  dynamicLoad(language: string, callback?: (ok: boolean) => void): void {
    const load = Object.hasOwn(sources, language)
      ? loadModule(sources[language])
      : Promise.reject(new Error('no table'));
    load.then(
      ({ texts }) => {
        i18n.languages[language] = texts;
        callback?.(true);
      },
      (error) => {
        sGLog.error(`language table "${language}"`, error);
        callback?.(false);
      },
    );
  },
};

function fill(text: string, values: Record<string, string | number>): string {
  return text.replace(/\$\{(\w+)\}/g, (whole, name) =>
    Object.hasOwn(values, name) ? String(values[name]) : whole,
  );
}
