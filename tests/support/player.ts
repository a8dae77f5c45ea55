/** The common methods of `Bench` (in Node) and `BrowserBench` (in a browser). */
export interface Player {
  /** Advances the time by some seconds. */
  run(seconds: number): Promise<void>;
  /** Waits until a node with this name is visible. */
  waitFor(name: string, seconds?: number): Promise<void>;
  /** Taps a node. Throws an error if it stays hidden or covered. */
  tap(name: string): Promise<void>;
  /** Presses a node for some seconds. */
  hold(name: string, seconds: number): Promise<void>;
  /** Drags from a node by a distance. Positive values are right and up. */
  drag(name: string, by: { x?: number; y?: number }, seconds?: number): Promise<void>;
  /** Replaces the text of an edit box. */
  type(name: string, text: string): Promise<void>;
  /** All visible texts in draw order, of the whole scene or below a node. */
  read(name?: string): Promise<string[]>;
}
