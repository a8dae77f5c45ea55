import { resources } from './bundles/resources';
import { startInBrowser } from './engine/browser/start';
import { director } from './engine/director';
import { startGame } from './game';
import { firstPictureReady } from './shell/launch_loading_ui';

/** The page's own script tells the player. */
declare const cannotDraw: () => void;

const picture = await startInBrowser(document.getElementById('game')!).catch((error) => {
  if (!document.createElement('canvas').getContext('webgl2')) cannotDraw();
  throw error;
});
const face = resources.fonts?.['display'];
if (face) void picture.loadFont('display', face);

director.once(firstPictureReady, () =>
  // It is drawn with the next frame, and seen with the one after.
  requestAnimationFrame(() =>
    requestAnimationFrame(() => {
      document.getElementById('waiting')?.remove();
      Object.assign(globalThis, { pictureReady: true });
      performance.mark('first picture');
    }),
  ),
);
startGame();
