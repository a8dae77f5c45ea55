/*
 * Drives the game in a real browser page through a small set of page functions. Opening a bench
 * injects a scene reader into the page, and later calls ask that reader for nodes, texts and
 * positions. Gestures first turn a node's name into a window point, then send mouse events there,
 * then wait for frames to pass. Functions given to `evaluate` run inside the page, so they take
 * their values as an argument instead of using variables from this side.
 */
import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import { transformWithOxc } from 'vite';
import type { Vec2 } from '../../src/engine/math';
import type { Player } from './player';
import type { Engine, SceneReader } from './scene_reader';

declare global {
  /** Set by the game's page. */
  var engine: Engine;
  var reader: SceneReader;
}

/** Milliseconds to wait until a node can be tapped. */
const PATIENCE = 10_000;

/** The part of a page that `BrowserBench` uses. Both Playwright's pages and `DrivenPage` have it. */
export interface GamePage {
  evaluate<Result, Argument>(
    work: (argument: Argument) => Result | Promise<Result>,
    argument?: Argument,
  ): Promise<Result>;
  screenshot(): Promise<Buffer>;
  mouse: { move(x: number, y: number): Promise<void>; down(): Promise<void>; up(): Promise<void> };
  keyboard: { press(keys: string): Promise<void>; insertText(text: string): Promise<void> };
}

/**
 * Polls every 50 ms without a time limit, so a game that never sets `pictureReady` keeps the
 * caller waiting.
 */
export async function firstPicture(page: GamePage): Promise<BrowserBench> {
  await page.evaluate(async () => {
    while (!(globalThis as { pictureReady?: boolean }).pictureReady) {
      await new Promise((later) => setTimeout(later, 50));
    }
  });
  return BrowserBench.open(page);
}

/** Controls the game in a browser with a real mouse. */
export class BrowserBench implements Player {
  private constructor(readonly page: GamePage) {}

  /** Controls a page. Its game must have shown the first picture. */
  static async open(page: GamePage): Promise<BrowserBench> {
    const file = fileURLToPath(new URL('./scene_reader.ts', import.meta.url));
    const { code } = await transformWithOxc(await readFile(file, 'utf8'), file);
    // The assignment to `globalThis.reader` is appended to the module's own text because
    // `SceneReader` is visible only in that module's scope. An inline module script doesn't run
    // during `append`, hence the loop that waits for the reader.
    await page.evaluate(async (textContent) => {
      document.head.append(Object.assign(document.createElement('script'), { type: 'module', textContent }));
      while (!globalThis.reader) await new Promise((later) => setTimeout(later, 10));
    }, `${code}\nglobalThis.reader = new SceneReader(globalThis.engine);`);
    return new BrowserBench(page);
  }

  run(seconds: number): Promise<void> {
    return new Promise((over) => setTimeout(over, seconds * 1000));
  }

  async waitFor(name: string, seconds = 60): Promise<void> {
    // Polls inside the page, so the whole wait costs a single `evaluate` call. The check after the
    // loop decides the result, so a node that appears during the last pause still counts.
    const wait = async ({ name, seconds }: { name: string; seconds: number }): Promise<boolean> => {
      const end = performance.now() + seconds * 1000;
      while (!globalThis.reader.find(name) && performance.now() < end) {
        await new Promise((later) => setTimeout(later, 50));
      }
      return !!globalThis.reader.find(name);
    };
    if (await this.page.evaluate(wait, { name, seconds })) return;
    throw new Error(`after ${seconds} s still no "${name}" in\n${await this.tree()}`);
  }

  async tap(name: string): Promise<void> {
    await this.hold(name, 0.05);
  }

  async hold(name: string, seconds: number): Promise<void> {
    const { x, y } = await this.placeOf(name);
    const { mouse } = this.page;
    await mouse.move(x, y);
    await mouse.down();
    await this.run(seconds);
    await mouse.up();
    await this.answer();
  }

  /**
   * Both ends are computed before the button goes down, so a node that follows the mouse can't
   * shift the target. The default 0.3 s gives 18 moves, one per 1/60 s; a duration of 0 still
   * gives one move, straight to the end.
   */
  async drag(name: string, by: Partial<Vec2>, seconds = 0.3): Promise<void> {
    const from = await this.placeOf(name);
    const to = await this.placeOf(name, by);
    const steps = Math.max(1, Math.round(seconds * 60));
    const { mouse } = this.page;
    await mouse.move(from.x, from.y);
    await mouse.down();
    for (let i = 1; i <= steps; i++) {
      await mouse.move(from.x + ((to.x - from.x) * i) / steps, from.y + ((to.y - from.y) * i) / steps);
      await this.run(1 / 60);
    }
    await mouse.up();
    await this.answer();
  }

  async type(name: string, text: string): Promise<void> {
    await this.tap(name);
    await this.run(0.1);
    // Selects the old text, so that the inserted text replaces it instead of being added to it.
    await this.page.keyboard.press('Control+A');
    await this.page.keyboard.insertText(text);
    await this.page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
    await this.run(0.05);
  }

  read(name?: string): Promise<string[]> {
    return this.page.evaluate((n) => globalThis.reader.texts(n), name);
  }

  tree(): Promise<string> {
    return this.page.evaluate(() => globalThis.reader.tree());
  }

  /** Waits until the game has handled the input, which happens in the next frame. */
  private async answer(): Promise<void> {
    await this.run(0.05);
    // The first callback runs at the start of a frame, the second one a frame later, so the first
    // frame's callbacks have finished by then.
    await this.page.evaluate(
      () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))),
    );
  }

  /** The point at which a node can be tapped, in pixels of the window. Waits if the node is still covered. */
  private async placeOf(name: string, away: Partial<Vec2> = {}): Promise<Vec2> {
    const end = Date.now() + PATIENCE;
    while (Date.now() < end) {
      try {
        return await this.find(name, away);
      } catch {
        await this.run(0.1);
      }
    }
    // One last try outside the `try` block, so that the caller gets the real error.
    return this.find(name, away);
  }

  private find(name: string, { x = 0, y = 0 }: Partial<Vec2>): Promise<Vec2> {
    return this.page.evaluate(
      ({ name, x, y }) => {
        const at = globalThis.reader.placeOf(name);
        // The offset is added before the conversion, so it is in the scene's units, not in window
        // pixels. The canvas's corner is added afterwards, because mouse positions count from the
        // window's corner.
        const place = globalThis.engine.screen.toWindow({ x: at.x + x, y: at.y + y });
        const area = document.querySelector('canvas')!.getBoundingClientRect();
        return { x: place.x + area.left, y: place.y + area.top };
      },
      { name, x, y },
    );
  }
}
