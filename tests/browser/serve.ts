import { preview } from 'vite';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    /** Address of the built game, with a slash at the end. */
    address: string;
  }
}

/** Serves the built game while the tests run. */
export default async function serve(project: TestProject): Promise<() => Promise<void>> {
  const server = await preview({ logLevel: 'error', preview: { port: 0, host: '127.0.0.1' } });
  project.provide('address', server.resolvedUrls!.local[0]);
  return () => server.close();
}
