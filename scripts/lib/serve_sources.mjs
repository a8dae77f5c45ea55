import { createLogger, createServer } from 'vite';

/** Serves the sources as they stand on a free port, without watching them: edits meanwhile do not disturb. */
export async function serveSources() {
  const server = await createServer({
    customLogger: briefLogger(),
    server: { port: 0, host: '127.0.0.1', strictPort: false, hmr: false, watch: null },
  });
  await server.listen();
  const { port } = server.httpServer.address();
  return { address: `http://127.0.0.1:${port}/`, close: () => server.close() };
}

/** Says each fault once, in one line. */
function briefLogger() {
  const logger = createLogger('error');
  const said = new Set();
  logger.error = (message) => {
    const line = message
      .replace(/^.*?(Pre-transform error|Internal server error): /s, '')
      .split('\n')[0]
      .trim();
    if (!said.has(line)) console.log(`[source] ${line}`);
    said.add(line);
  };
  return logger;
}
