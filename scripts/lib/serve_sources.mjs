import { createServer } from 'vite';

/** Serves the sources as they stand on a free port, without watching them: edits meanwhile do not disturb. */
export async function serveSources() {
  const server = await createServer({
    logLevel: 'error',
    server: { port: 0, host: '127.0.0.1', strictPort: false, hmr: false, watch: null },
  });
  await server.listen();
  const { port } = server.httpServer.address();
  return { address: `http://127.0.0.1:${port}/`, close: () => server.close() };
}
