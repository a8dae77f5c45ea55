/** Milliseconds. A second "back" within this time leaves the page. */
const leaveTime = 3000;
/** The state of the history entry that the first "back" removes. */
const playing = 'playing';

/**
 * Keeps a single "back" from closing the game. A phone's browser sends no key event for it, but opens the previous history
 * entry. So a touch adds an entry for the same page. Browsers skip entries that were added without a touch.
 */
export function catchFirstBack(): void {
  // A frame shares the history of the page around it.
  if (window.parent !== window) return;
  let lastBack = -leaveTime;
  const addEntry = (): void => {
    if (history.state !== playing) history.pushState(playing, '');
  };
  window.addEventListener('popstate', () => {
    if (history.state !== playing) lastBack = performance.now();
  });
  window.addEventListener('pointerup', ({ button }) => {
    // The "back" button of a mouse sends this event too.
    if (button === 0) setTimeout(addEntry, lastBack + leaveTime - performance.now());
  });
}
