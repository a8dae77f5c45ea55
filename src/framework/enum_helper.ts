type Enumeration = Readonly<Record<string, string | number>>;

/** Makes tables of an enumeration's names. Leaves out the reverse entries (number to name) that TypeScript adds. */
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
