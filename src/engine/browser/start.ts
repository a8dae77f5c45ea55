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
 * Makes an element of the page the game's screen and starts the engine in it. Scenes can run once the answer
 * is there.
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
  // Not every iPhone lets sound begin with the same ones.
  for (const name of ['pointerdown', 'pointerup', 'touchend', 'click', 'keydown']) {
    window.addEventListener(name, () => host.audio.unlock(), true);
  }
  catchFirstBack();
  startLoop();
  keepStorage();
  forgetFailedPreloads();
  // A game that has ended itself must not stay behind as a still picture with music. "Back" starts it again.
  director.onEnd = () => {
    window.addEventListener('pageshow', () => location.reload());
    location.assign('about:blank');
  };
  // Tests in a browser read the scene through this.
  Object.assign(globalThis, { engine: { director, screen, nodeAt } });
  return picture;
}

/** Until the game says how its design meets the window: all of the design is seen, and no bare edge. */
function fitDesign({ width, height }: GameFrame): void {
  const tall = height / width > 1280 / 720;
  director.fitScreen({ width: 720, height: 1280, fitWidth: tall, fitHeight: !tall });
}
