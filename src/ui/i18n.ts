import * as zh from '../data/language_zh';
import { loadModule } from '../engine/assets';
import { director } from '../engine/director';
import { sGLog } from '../framework/g_log';

type Texts = Record<string, string>;

/** Emitted by the director after the language has changed. */
export const languageChanged = 'i18n_languageChanged';

const sources: Record<string, () => Promise<{ texts: Texts }>> = {
  // Part of the main bundle, so that error messages can be shown without a network.
  zh: async () => zh,
  zh_tw: () => import('../data/language_zh_tw'),
  en: () => import('../data/language_en'),
};

/** Texts by key in the language of the game. */
export const i18n = {
  /** The loaded tables, by language name. */
  languages: {} as Record<string, Texts | undefined>,
  /** Name of the current language. Empty before one was chosen. */
  curLang: '',

  /** Sets the current language. Its table must be loaded. */
  init(language: string): void {
    i18n.curLang = language;
    director.emit(languageChanged, language);
  },

  /** Returns the text of a key, with values for its placeholders "${name}". Returns the key itself if it has no text. */
  t(key: string, values?: Record<string, string | number>): string {
    const texts = i18n.languages[i18n.curLang];
    const text = texts && Object.hasOwn(texts, key) ? texts[key] : key;
    return values ? fill(text, values) : text;
  },

  /** Loads the table of a language. The callback gets false if that fails. */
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
