import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const prefix = '\0art:';

/** Makes a module of each part of the art's indexes, so that the build can put them into different files. */
export function splitArtIndex(): Plugin {
  return {
    name: 'split-art-index',
    apply: 'build',
    enforce: 'pre',
    resolveId(id) {
      const name = /\.cache\/art\/(\w+)\.json$/.exec(id)?.[1];
      return name ? prefix + name : id.startsWith(prefix) ? id : null;
    },
    load(id) {
      if (!id.startsWith(prefix)) return null;
      const [name, part] = id.slice(prefix.length).split(':');
      const index = JSON.parse(readFileSync(`.cache/art/${name}.json`, 'utf8'));
      if (part) return `export default JSON.parse(${JSON.stringify(JSON.stringify(index[part]))})`;
      const parts = Object.keys(index);
      const imports = parts.map((each) => `import ${each} from ${JSON.stringify(`${id}:${each}`)};`);
      return `${imports.join('\n')}\nexport default { ${parts.join(', ')} };`;
    },
  };
}
