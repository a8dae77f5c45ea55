/**
 * Texts break between the words of Chinese, which browsers know from a dictionary. Opening it stops a phone for a tenth
 * of a second, in the middle of the game; all threads of a page share it, so another one opens it beforehand.
 */
export function openDictionary(): void {
  const code = "if (Intl.Segmenter) new Intl.Segmenter('zh', { granularity: 'word' }); close()";
  try {
    new Worker(`data:text/javascript,${encodeURIComponent(code)}`);
  } catch {
    // The game's own thread does it then.
  }
}
