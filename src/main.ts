import { resources } from './bundles/resources';
import { startInBrowser } from './engine/browser/start';
import { director } from './engine/director';
import { startGame } from './game';
import { firstPictureReady } from './shell/launch_loading_ui';

/** Defined in the page's own script. Tells the player that his browser can't show the game. */
declare const cannotDraw: () => void;

const picture = await startInBrowser(document.getElementById('game')!).catch((error) => {
  if (!document.createElement('canvas').getContext('webgl2')) cannotDraw();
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
startGame();
