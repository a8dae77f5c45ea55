import { EnumHelper } from '../framework/enum_helper';

export enum enumLanguageType {
  default = 0,
  zh = 1,
  en = 2,
  zh_tw = 3,
}

/** Names of the languages' tables and folders. */
export const enumLanguageName = EnumHelper.value2Name(enumLanguageType);
