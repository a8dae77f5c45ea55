import { resources } from './bundles/resources';
import { startInBrowser } from './engine/browser/start';
import { director } from './engine/director';
import { startGame } from './game';
import { firstPictureReady } from './shell/launch_loading_ui';

/** Defined in the page's own script. Tells the player that his browser can't show the game. */
declare const cannotDraw: () => void;

/** Visible seconds without a picture after which the player is told. Usually a lost graphics context returns sooner. */
const PATIENCE = 10;

/** True if the browser has no WebGL 2, or has lost the graphics context. */
const isLost = (): boolean => document.querySelector('canvas')?.getContext('webgl2')?.isContextLost() ?? true;

const picture = await startInBrowser(document.getElementById('game')!).catch((error) => {
  if (isLost()) cannotDraw();
  throw error;
});
const face = resources.fonts?.['display'];
if (face) void picture.loadFont('display', face);

director.once(firstPictureReady, () =>
  // The picture is drawn in the next frame and visible in the frame after it.
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      document.getElementById('waiting')?.remove();
      Object.assign(globalThis, { pictureReady: true });
      performance.mark('first picture');
    }),
  ),
);

let lostSeconds = 0;
setInterval(() => {
  const waiting = document.getElementById('waiting');
  if (!isLost()) {
    if (lostSeconds >= PATIENCE) waiting?.remove();
    lostSeconds = 0;
  } else if (!document.hidden && ++lostSeconds >= PATIENCE) {
    if (!waiting)
      document.querySelector('main')!.prepend(Object.assign(document.createElement('p'), { id: 'waiting' }));
    cannotDraw();
  }
}, 1000);
startGame();
