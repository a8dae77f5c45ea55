/**
 * A table as it stands in the text of a save, which is JSON within JSON: \"name\":\"…\", followed by the next one or by
 * the end. Each piece of its content is a character, or one that is written with backslashes.
 */
const table = /\\"(\w+)\\":\\"((?:[^\\"]|\\\\(?:[bfnrtu/]|\\\\|\\"))*)\\"(?=[,}])/g;
const end = '\\"}"}';

/**
 * The packed tables that can still be read out of a text with a wrong character, written as a packer takes them. Nothing
 * for a text that was cut off: it has lost more than a table.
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
