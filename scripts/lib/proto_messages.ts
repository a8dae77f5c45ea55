/*
 * A Vite plugin whose module has no file of its own: resolving claims the virtual name, and
 * loading answers it with code that protobufjs generates from the .proto files in one folder.
 * Other ids get undefined, which leaves them to other plugins.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';

const name = 'virtual:proto-messages';
const folder = 'src/proto';

/** Compiles the game server's schemas when `virtual:proto-messages` is imported. */
export function protoMessages(): Plugin {
  return {
    name: 'proto-messages',
    resolveId: (id) => (id === name ? id : undefined),
    load: (id) => (id === name ? compile() : undefined),
  };
}

async function compile(): Promise<string> {
  const { default: pbjs } = await import('protobufjs-cli/pbjs.js');
  // With `--keep-case`, a field such as `user_id` keeps that name instead of becoming `userId`.
  const form = ['--target', 'static-module', '--wrap', 'esm', '--keep-case', '--no-comments'];
  const unused = ['verify', 'convert', 'delimited', 'typeurl', 'service', 'create'].map(
    (part) => `--no-${part}`,
  );
  const files = readdirSync(folder).filter((file) => file.endsWith('.proto'));
  return new Promise((done, fail) => {
    pbjs.main([...form, ...unused, ...files.map((file) => join(folder, file))], (error, code) =>
      error ? fail(error) : done(code!),
    );
  });
}
