import { createLogger, createServer } from 'vite';

/** Serves the sources on a free port. Doesn't watch them, so that edits can't reload the page. */
export async function serveSources() {
  const server = await createServer({
    customLogger: briefLogger(),
    server: { port: 0, host: '127.0.0.1', strictPort: false, hmr: false, watch: null },
  });
  await server.listen();
  const { port } = server.httpServer.address();
  return { address: `http://127.0.0.1:${port}/`, close: () => server.close() };
}

/** Logs each error only once, and only its first line. */
function briefLogger() {
  const logger = createLogger('error');
  const logged = new Set();
  logger.error = (message) => {
    const line = message
      .replace(/^.*?(Pre-transform error|Internal server error): /s, '')
      .split('\n')[0]
      .trim();
    if (!logged.has(line)) console.log(`[source] ${line}`);
    logged.add(line);
  };
  return logger;
}
