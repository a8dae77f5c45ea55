type Texts = Record<string, string>;

/** The files with the Chinese texts. Most features have their own. */
const tables = import.meta.glob<Texts>('./texts/*.ts', { eager: true, import: 'default' });

export const texts: Texts = Object.assign({}, ...Object.values(tables));
