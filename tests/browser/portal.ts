import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { inject } from 'vitest';

export interface Portal {
  address: string;
  /** Requests for matching files get the status 503. */
  refused?: RegExp;
  /** A new version renames the code and the pictures. Requests for the old names fail. */
  version: number;
  close(): void;
}

/** Serves the built game like a game portal, with a security policy that forbids `eval`. */
export async function openPortal(): Promise<Portal> {
  const server = createServer(async ({ url = '' }, response) => {
    if (portal.refused?.test(url)) return response.writeHead(503).end();
    const mark = `.v${portal.version}.`;
    const path = url.replace(mark, '.');
    if (/\.v\d+\./.test(path)) return response.writeHead(404).end();
    const file = await fetch(new URL(path, inject('address')));
    const type = file.headers.get('content-type') ?? '';
    const content = /html|javascript/.test(type)
      ? (await file.text()).replace(/(-[\w-]{8}|\.\w{12})\.(?=js|webp)/g, `$1${mark}`)
      : Buffer.from(await file.arrayBuffer());
    response.writeHead(file.status, {
      'content-type': type,
      'content-security-policy': "default-src 'self' 'unsafe-inline'",
    });
    response.end(content);
  });
  await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
  const portal: Portal = {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    version: 1,
    close: () => server.close(),
  };
  return portal;
}
