type Enumeration = Readonly<Record<string, string | number>>;

/** Name tables of enumerations. An enumeration of numbers also leads back from them; those entries are no members. */
export class EnumHelper {
  static value2Name(enumeration: Enumeration): Record<string | number, string> {
    return Object.fromEntries(members(enumeration).map((name) => [enumeration[name], name]));
  }

  static name2Name(enumeration: Enumeration): Record<string, string> {
    return Object.fromEntries(members(enumeration).map((name) => [name, name]));
  }
}

const members = (enumeration: Enumeration) =>
  Object.keys(enumeration).filter((key) => Number.isNaN(Number(key)));
