/*
 * Runs Firefox on a virtual screen with a temporary profile and steers one page of it through a
 * WebSocket. The settings must be in the profile before the program starts. The program then
 * prints the address of its control socket, and a session has to be opened there before the page
 * can be found and sized. The commands end up in a DrivenPage, and connect matches their answers
 * to them by number.
 */
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import WebSocket from 'ws';
import { DrivenPage } from './driven_page';
import { openScreen, type Size, said } from './virtual_screen';

const SETTINGS = {
  'webgl.force-enabled': true,
  'browser.shell.checkDefaultBrowser': false,
  'datareporting.policy.dataSubmissionEnabled': false,
  'toolkit.telemetry.enabled': false,
  'network.captive-portal-service.enabled': false,
  'network.connectivity-service.enabled': false,
};

/** Opens Firefox and controls it with WebDriver BiDi. It needs a screen, because otherwise it has no WebGL. */
export async function openFirefox(program: string, viewport: Size): Promise<DrivenPage> {
  const profile = mkdtempSync(`${tmpdir()}/firefox-`);
  // Values are inserted without quotes, which suits true and false:
  // `user_pref("webgl.force-enabled", true);`. A text would need quotes of its own.
  const settings = Object.entries(SETTINGS).map(([name, value]) => `user_pref("${name}", ${value});`);
  writeFileSync(`${profile}/user.js`, settings.join('\n'));
  const screen = await openScreen();
  // Port 0 lets the system choose a free port, so the real one must be read from the error output,
  // which is therefore a pipe.
  const browser = spawn(program, ['--no-remote', '--profile', profile, '--remote-debugging-port=0'], {
    stdio: ['ignore', 'ignore', 'pipe'],
    env: { ...process.env, DISPLAY: screen.name, LIBGL_ALWAYS_SOFTWARE: '1', MOZ_X11_EGL: '1' },
  });
  // Listens from the start, because close would wait forever for an exit that happened before.
  const ended = new Promise((end) => browser.once('exit', end));
  const address = await said(browser, 2, /WebDriver BiDi listening on (ws:\S+)/);
  const { send, close } = await connect(`${address}/session`);
  await send('session.new', { capabilities: {} });
  const { contexts } = await send('browsingContext.getTree');
  const { context } = contexts[0];
  await send('browsingContext.setViewport', { context, viewport });
  return new DrivenPage({
    go: (url) => send('browsingContext.navigate', { context, url, wait: 'complete' }),
    run: async (code) => {
      // The result travels as JSON text. A result of undefined has no JSON, so it arrives with
      // another type than "string" and becomes undefined again.
      const { type, result, exceptionDetails } = await send('script.evaluate', {
        expression: `Promise.resolve(${code}).then((value) => JSON.stringify(value))`,
        target: { context },
        awaitPromise: true,
      });
      if (type === 'exception') throw new Error(exceptionDetails.text);
      return result.type === 'string' ? JSON.parse(result.value) : undefined;
    },
    act: (actions) => send('input.performActions', { context, actions: [actions] }),
    shoot: async () => (await send('browsingContext.captureScreenshot', { context })).data,
    close: async () => {
      close();
      browser.kill();
      // Firefox may write to its profile until it has ended, so the folder is deleted after that.
      await ended;
      screen.close();
      rmSync(profile, { recursive: true, force: true });
    },
  });
}

type Send = (method: string, params?: object) => Promise<any>;

async function connect(address: string): Promise<{ send: Send; close: () => void }> {
  const socket = new WebSocket(address);
  await new Promise((open, failed) => socket.once('open', open).once('error', failed));
  const waiting = new Map<number, (answer: any) => void>();
  socket.on('message', (message) => {
    const answer = JSON.parse(String(message));
    // Messages without the number of a waiting request, such as events, are ignored.
    waiting.get(answer.id)?.(answer);
  });
  let last = 0;
  const send: Send = async (method, params = {}) => {
    const id = ++last;
    const { result, error, message } = await new Promise<any>((answered) => {
      waiting.set(id, answered);
      socket.send(JSON.stringify({ id, method, params }));
    });
    waiting.delete(id);
    if (error) throw new Error(`${method}: ${message}`);
    return result;
  };
  return { send, close: () => socket.close() };
}
