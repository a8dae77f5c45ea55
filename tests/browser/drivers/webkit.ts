/*
 * Starts a WebDriver program on a virtual screen and controls a page through HTTP requests to it.
 * The driver needs the screen's name and a free port at its start, and answers only some time
 * later. Then a session is created, whose path begins the addresses of the later requests that the
 * DrivenPage makes.
 */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { DrivenPage } from './driven_page';
import { openScreen, type Size } from './virtual_screen';

/** Opens the system's WebKit and controls it with its WebDriver. */
export async function openWebKit(program: string, size: Size): Promise<DrivenPage> {
  const screen = await openScreen();
  const port = await freePort();
  const driver = spawn(program, [`--port=${port}`], {
    stdio: 'ignore',
    env: {
      ...process.env,
      DISPLAY: screen.name,
      LIBGL_ALWAYS_SOFTWARE: '1',
      // Turns off the accessibility bus, which isn't available here.
      NO_AT_BRIDGE: '1',
    },
  });
  const ask = async (method: string, path: string, body?: object): Promise<any> => {
    const address = `http://127.0.0.1:${port}${path}`;
    // Without a body, JSON.stringify returns undefined, so GET and DELETE requests are sent
    // without one.
    const { value } = await (await fetch(address, { method, body: JSON.stringify(body) })).json();
    if (value?.error) throw new Error(`${path}: ${value.message}`);
    return value;
  };
  // Until the driver listens, fetch fails. The failure counts as "not ready", and the next attempt
  // follows after 50 ms.
  while (!(await ask('GET', '/status').catch(() => null)))
    await new Promise((later) => setTimeout(later, 50));
  const { sessionId } = await ask('POST', '/session', { capabilities: {} });
  const session = `/session/${sessionId}`;
  await ask('POST', `${session}/timeouts`, { script: 120_000, pageLoad: 120_000 });
  await ask('POST', `${session}/window/rect`, { x: 0, y: 0, ...size });
  return new DrivenPage({
    go: (url) => ask('POST', `${session}/url`, { url }),
    run: async (code) => {
      // With empty `args`, arguments[0] is the callback that ends the script. Arrow functions have
      // no `arguments` of their own, so they reach it too. The code runs inside then(), so that an
      // error thrown at once is also passed on as `thrown`.
      const { value, thrown } = await ask('POST', `${session}/execute/async`, {
        script: `Promise.resolve().then(() => ${code}).then(
          (value) => arguments[0]({ value }),
          (error) => arguments[0]({ thrown: String(error) }),
        )`,
        args: [],
      });
      if (thrown) throw new Error(thrown);
      return value;
    },
    act: (actions) => ask('POST', `${session}/actions`, { actions: [actions] }),
    shoot: () => ask('GET', `${session}/screenshot`),
    close: async () => {
      await ask('DELETE', session);
      driver.kill();
      screen.close();
    },
  });
}

const freePort = (): Promise<number> =>
  new Promise((found) => {
    // Port 0 makes the system pick a free port. It is passed on after the server has closed, so
    // that the driver can take it.
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as { port: number };
      server.close(() => found(port));
    });
  });
