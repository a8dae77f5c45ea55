import type { PrefabFamily } from '../../src/engine/assets';
import type { Node } from '../../src/engine/node';
import { i18n } from '../../src/ui/i18n';
import type { Page } from '../page';

const layouts = import.meta.glob<(path: string) => Node>(['/src/**/prefabs/**/*.ts', '!**/*.test.ts'], {
  import: 'default',
});
const families = import.meta.glob<PrefabFamily[]>('/src/**/prefab_families.ts', { import: 'default' });

/** One layout alone: "prefab?path=prefabs/ui/set_up2". Its components run, but nobody has called their `init`. */
const prefab: Page = async (query) => {
  await new Promise<void>((done) => i18n.dynamicLoad('zh', () => done()));
  i18n.init('zh');
  const path = query.get('path') ?? '';
  const file = Object.keys(layouts).find((name) => name.endsWith(`/${path}.ts`));
  if (file) return (await layouts[file]())(path);
  for (const load of Object.values(families)) {
    const family = (await load()).find(({ paths }) => paths.includes(path));
    if (family) return family.make(path);
  }
  throw new Error(`there is no layout "${path}"`);
};

export default prefab;
