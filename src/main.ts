import { resources } from './bundles/resources';
import { loadFont } from './engine/browser/fonts';
import { startInBrowser } from './engine/browser/start';
import { startGame } from './game';

const face = resources.fonts?.['display'];
const [picture] = await Promise.all([
  startInBrowser(document.getElementById('game')!),
  // Texts are measured with it, so the first scene waits.
  face && loadFont('display', face),
]);
startGame();
await picture.settled();
document.getElementById('waiting')?.remove();
Object.assign(globalThis, { pictureReady: true });
