import { EnumHelper } from '../framework/enum_helper';

export enum enumLanguageType {
  default = 0,
  zh = 1,
  en = 2,
  zh_tw = 3,
}

/** The name of a language's table and folder. */
export const enumLanguageName = EnumHelper.value2Name(enumLanguageType);
