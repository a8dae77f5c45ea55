import { resources } from './bundles/resources';
import { loadFont } from './engine/browser/fonts';
import { startInBrowser } from './engine/browser/start';
import { director, directorEvent } from './engine/director';
import { startGame } from './game';

const face = resources.fonts?.['display'];
const [picture] = await Promise.all([
  startInBrowser(document.getElementById('game')!),
  // Texts are measured with it, so the first scene waits.
  face && loadFont('display', face),
]);
const launched = new Promise<void>((goOn) => {
  // The scene before it only starts the application.
  director.on(directorEvent.afterSceneLaunch, (scene: string) => scene === 'scenes/launch' && goOn());
});
startGame();
await launched;
await picture.settled();
document.getElementById('waiting')?.remove();
Object.assign(globalThis, { pictureReady: true });
