import { director } from '../director';
import { setHost } from '../host';
import { screen } from '../screen';
import { nodeAt } from '../touch';
import { catchFirstBack } from './back_button';
import { BrowserHost } from './browser_host';
import { openDictionary } from './dictionary';
import { forgetFailedPreloads } from './download';
import { GameFrame } from './game_frame';
import { startLoop } from './loop';
import { Picture } from './picture';
import { listenToPointer } from './pointer';
import { keepStorage } from './storage';

/**
 * Starts the engine in an element of the page. Scenes can run when the promise has resolved.
 */
export async function startInBrowser(element: HTMLElement): Promise<Picture> {
  openDictionary();
  const frame = new GameFrame(element);
  const host = new BrowserHost(frame);
  setHost(host);
  const picture = await Picture.create(frame.canvas);
  host.loadSheet = (url) => picture.sheets.load(url);
  host.hasSheet = (url) => picture.sheets.has(url);
  host.prefetchSheet = (url) => picture.sheets.prefetch(url);
  host.keepSheet = (url) => picture.sheets.keep(url);
  host.picturesShown = () => picture.settled();
  director.on('screen-resized', () => picture.resize(frame.width, frame.height));
  frame.onResize(() => fitDesign(frame));
  fitDesign(frame);

  listenToPointer(frame.canvas);
  // iPhones differ in which of these events allow sound.
  for (const name of ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown']) {
    window.addEventListener(name, () => host.audio.unlock(), true);
  }
  catchFirstBack();
  startLoop();
  keepStorage();
  forgetFailedPreloads();
  // After its end the game leaves the page, which would still show the last picture. "Back" starts the game again.
  director.onEnd = () => {
    window.addEventListener('pageshow', () => location.reload());
    location.assign('about:blank');
  };
  // For tests in a browser.
  Object.assign(globalThis, { engine: { director, screen, nodeAt } });
  return picture;
}

/** Shows the whole design in the window. The game then sets its own fit. */
function fitDesign({ width, height }: GameFrame): void {
  const tall = height / width > 1280 / 720;
  director.fitScreen({ width: 720, height: 1280, fitWidth: tall, fitHeight: !tall });
}
