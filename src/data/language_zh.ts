type Texts = Record<string, string>;

/** All Chinese texts of the game by key, written as one file a subject. */
const tables = import.meta.glob<Texts>('./texts/*.ts', { eager: true, import: 'default' });

export const texts: Texts = Object.assign({}, ...Object.values(tables));
