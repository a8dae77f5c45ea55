/** What somebody who plays can do and see, in Node (`Bench`) and in a browser (`BrowserBench`) alike. */
export interface Player {
  /** Lets seconds pass. */
  run(seconds: number): Promise<void>;
  /** Lets time pass until a node of that name is seen. */
  waitFor(name: string, seconds?: number): Promise<void>;
  /** Taps a node; fails when it stays hidden or something goes on lying over it. */
  tap(name: string): Promise<void>;
  /** Holds a finger on a node for some seconds. */
  hold(name: string, seconds: number): Promise<void>;
  /** Drags a finger from a node over a way, up and to the right, in some seconds. */
  drag(name: string, by: { x?: number; y?: number }, seconds?: number): Promise<void>;
  /** Types into an edit box, in place of what stood there. */
  type(name: string, text: string): Promise<void>;
  /** All visible texts in draw order, of the whole scene or below a node. */
  read(name?: string): Promise<string[]>;
}
