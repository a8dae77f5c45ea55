import { host } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { i18n } from './i18n';
import { enumLanguageName, enumLanguageType } from './language_type';

export { enumLanguageName, enumLanguageType };

type Done = (ok: boolean) => void;

const storageKey = 'language';

const systemLanguages: Record<string, enumLanguageType> = {
  'zh-cn': enumLanguageType.zh,
  zh_cn: enumLanguageType.zh,
  zh: enumLanguageType.zh,
  'zh-sg': enumLanguageType.zh,
  zh_sg: enumLanguageType.zh,
  'zh-tw': enumLanguageType.zh_tw,
  zh_tw: enumLanguageType.zh_tw,
  'zh-hk': enumLanguageType.zh_tw,
  zh_hk: enumLanguageType.zh_tw,
};

/** Chooses the language when the game starts, and changes it on request. */
export class GLanguage {
  private selectable = false;
  private type = enumLanguageType.default;
  /** The language that was requested last. Its table may still be loading. */
  private wanted = this.type;

  /** Whether the player can change the language. False when `init` was called with a fixed one. */
  get canSelect(): boolean {
    return this.selectable;
  }

  get languageType(): enumLanguageType {
    return this.type;
  }

  get languageName(): string {
    return enumLanguageName[this.type];
  }

  /** With `default`, uses the language that was used last or, at the first start, the system's language. */
  init(type: enumLanguageType, callback?: Done): void {
    if (type === enumLanguageType.default) {
      this.selectable = true;
      type = this.storedType() ?? this.systemType();
    }
    this.apply(type, callback);
  }

  setLanguageType(type: enumLanguageType, callback?: Done): void {
    if (!this.selectable) {
      sGLog.error('cannot set language type, please make sure your app support multi-language!');
      callback?.(false);
      return;
    }
    this.apply(type, callback);
  }

  private storedType(): enumLanguageType | undefined {
    const stored = Number(host.storage.getItem(storageKey));
    return stored && stored in enumLanguageName ? stored : undefined;
  }

  private systemType(): enumLanguageType {
    const code = host.language.toLowerCase();
    const name = code.split(/[-_]/)[0];
    sGLog.info(host.language, name);
    return systemLanguages[code.slice(0, 5)] ?? systemLanguages[name] ?? enumLanguageType.en;
  }

  private apply(type: enumLanguageType, callback?: Done): void {
    const name = enumLanguageName[type];
    if (!name) {
      sGLog.error('languageType is not exist! ', type);
      callback?.(false);
      return;
    }
    this.wanted = type;
    if (type === this.type) {
      callback?.(true);
      return;
    }
    i18n.dynamicLoad(name, (ok) => {
      if (ok && this.wanted === type) {
        this.type = type;
        host.storage.setItem(storageKey, String(type));
        i18n.init(name);
      } else if (!ok) {
        sGLog.error('language load fail!', name);
      }
      callback?.(ok);
    });
  }
}

export const sGLanguage = new GLanguage();
