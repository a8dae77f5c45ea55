type Texts = Record<string, string>;

/** All Chinese texts by key. Each feature has its own file. */
const tables = import.meta.glob<Texts>('./texts/*.ts', { eager: true, import: 'default' });

export const texts: Texts = Object.assign({}, ...Object.values(tables));
