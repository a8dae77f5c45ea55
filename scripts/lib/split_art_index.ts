import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const mark = '\0art:';

/** Makes a module of each part of the art's indexes, so that they need not lie in one large file of the build. */
export function splitArtIndex(): Plugin {
  return {
    name: 'split-art-index',
    apply: 'build',
    enforce: 'pre',
    resolveId(id) {
      const name = /\.cache\/art\/(\w+)\.json$/.exec(id)?.[1];
      return name ? mark + name : id.startsWith(mark) ? id : null;
    },
    load(id) {
      if (!id.startsWith(mark)) return null;
      const [name, part] = id.slice(mark.length).split(':');
      const index = JSON.parse(readFileSync(`.cache/art/${name}.json`, 'utf8'));
      if (part) return `export default JSON.parse(${JSON.stringify(JSON.stringify(index[part]))})`;
      const parts = Object.keys(index);
      const imports = parts.map((each) => `import ${each} from ${JSON.stringify(`${id}:${each}`)};`);
      return `${imports.join('\n')}\nexport default { ${parts.join(', ')} };`;
    },
  };
}
