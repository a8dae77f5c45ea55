/**
 * Loads the browser's dictionary of Chinese words, which breaks lines. Its first use stops a phone for a tenth of a second. All
 * threads share it, so a worker loads it before the game needs it.
 */
export function openDictionary(): void {
  const code = "if (Intl.Segmenter) new Intl.Segmenter('zh', { granularity: 'word' }); close()";
  try {
    new Worker(`data:text/javascript,${encodeURIComponent(code)}`);
  } catch {
    // Without the worker, the first line break loads it.
  }
}
