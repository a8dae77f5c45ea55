/** Matches one packed table in the text of a save, which is JSON within JSON: \"name\":\"content\". */
const table = /\\"(\w+)\\":\\"((?:[^\\"]|\\\\(?:[bfnrtu/]|\\\\|\\"))*)\\"(?=[,}])/g;
const end = '\\"}"}';

/**
 * Finds the packed tables that can still be read in a save with a wrong character. Returns them as a text for the packer's
 * `unpack`. Undefined if the end of the save is missing, because then several tables may be lost.
 */
export function readDamagedSave(text: string): string | undefined {
  const last = text.slice(-end.length);
  if ([...end].filter((character, i) => character !== last[i]).length > 1) return undefined;
  const tables: Record<string, string> = {};
  for (const [, name, packed] of text.matchAll(table)) {
    try {
      tables[name] = JSON.parse(JSON.parse(`"\\"${packed}\\""`));
    } catch {}
  }
  return Object.keys(tables).length ? JSON.stringify(tables) : undefined;
}
