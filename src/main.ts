import { startInBrowser } from './engine/browser/start';
import { startGame } from './game';

await startInBrowser(document.getElementById('game')!);
startGame();
