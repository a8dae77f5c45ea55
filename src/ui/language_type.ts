export enum enumLanguageType {
  default = 0,
  zh = 1,
  en = 2,
  zh_tw = 3,
}

/** The name of a language's table and folder. */
export const enumLanguageName: Record<number, string> = {
  [enumLanguageType.default]: 'default',
  [enumLanguageType.zh]: 'zh',
  [enumLanguageType.en]: 'en',
  [enumLanguageType.zh_tw]: 'zh_tw',
};
