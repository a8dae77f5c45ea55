import { vi } from 'vitest';
import { assets } from '../../src/engine/assets';
import { Button, EditBox } from '../../src/engine/components';
import { director, type SceneMaker } from '../../src/engine/director';
import { errorSink } from '../../src/engine/emitter';
import { HeadlessHost, MemoryStorage } from '../../src/engine/headless_host';
import { setHost } from '../../src/engine/host';
import type { Vec2 } from '../../src/engine/math';
import type { Node } from '../../src/engine/node';
import { screen } from '../../src/engine/screen';
import { seededRandom } from '../../src/engine/seeded_random';
import { nodeAt, touches } from '../../src/engine/touch';
import type { Player } from './player';
import { SceneReader } from './scene_reader';

export interface BenchOptions {
  /** What the player has stored: the texts of the key-value storage. */
  save?: Record<string, string>;
  /** Wall clock at the start. */
  date?: string | number | Date;
  /** The same seed gives the same game. */
  seed?: number;
  /** Collects what the engine reports in `errors`, for tests of failures; otherwise it ends the test. */
  tolerant?: boolean;
  /** Plays with the tutorial, which otherwise would hold back all but its own steps. */
  guided?: boolean;
}

// The game's days begin at the player's midnight; tests live in one time zone everywhere.
process.env.TZ = 'Asia/Shanghai';

/** Seconds that a player waits for something to touch. */
const patience = 3;

let gameRuns = false;

/**
 * Starts the whole game as somebody who opens it. Opened again in the same test, it begins with fresh modules, like a
 * page that is loaded anew: whatever a test reads from the game after that it must import again
 * (`await import('../framework/g_game')`).
 */
export async function openGame(options: BenchOptions = {}): Promise<Bench> {
  if (gameRuns) {
    vi.resetModules();
    return (await import('./bench')).openGame(options);
  }
  gameRuns = true;
  import.meta.env.VITE_SKIP_GUIDE = String(!options.guided);
  const bench = new Bench(options);
  const { startGame } = await import('../../src/game');
  startGame();
  await bench.run(bench.frameTime);
  return bench;
}

/** Opens the game for the first time, past the story, up to the home base. */
export async function openNewGame(options: BenchOptions = {}): Promise<Bench> {
  const bench = await openGame(options);
  await bench.waitFor('intro_animation/skip');
  await bench.tap('intro_animation/skip');
  await bench.waitFor('building_bt1');
  return bench;
}

/**
 * A player without a screen: runs a scene or the whole game in Node, moves time, touches nodes by name and reads
 * what is shown.
 */
export class Bench implements Player {
  readonly host: HeadlessHost;
  /** Seconds of a frame. */
  frameTime = 1 / 60;

  /** What handlers have thrown since the last look. */
  readonly errors: Error[] = [];
  private readonly tolerant: boolean;
  private readonly reader = new SceneReader({ director, screen, nodeAt });

  constructor({
    save = {},
    date = '2026-03-02T10:00:00+08:00',
    seed = 1,
    tolerant = false,
  }: BenchOptions = {}) {
    this.tolerant = tolerant;
    errorSink.report = (where, error) => {
      this.errors.push(new Error(`${where} failed: ${(error as Error)?.message ?? error}`, { cause: error }));
    };
    this.host = new HeadlessHost(new Date(date).getTime());
    this.host.storage = new MemoryStorage(new Map(Object.entries(save)));
    this.host.random = seededRandom(seed);
    setHost(this.host);
  }

  /** Runs a scene of its own. */
  show(scene: SceneMaker): this {
    director.runScene(scene);
    return this;
  }

  /** Closes the game and opens it again with everything that it has stored. */
  reopen(options: BenchOptions = {}): Promise<Bench> {
    this.host.show(false);
    director.end();
    return openGame({ save: this.save, date: this.host.now(), ...options });
  }

  // --- time -------------------------------------------------------------------------------------------------

  /** Lets frames pass without a pause in between: the fastest way through a battle. */
  frames(count = 1): void {
    for (let i = 0; i < count; i++) {
      this.host.advance(this.frameTime * 1000);
      director.step(this.frameTime);
    }
    this.check();
  }

  /** Lets seconds pass; what waits for files and promises goes on as well. */
  async run(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-9; left -= this.frameTime) {
      await this.settled();
      this.frames();
    }
    await this.settled();
    this.check();
  }

  /** Lets time pass until something is so; fails with a picture of the scene when it does not happen. */
  async until(holds: () => unknown, what = String(holds), seconds = 30): Promise<void> {
    for (let left = seconds; !holds(); left -= this.frameTime) {
      if (left <= 0) throw new Error(`after ${seconds} s still not: ${what}\n${this.tree()}`);
      await this.run(this.frameTime);
    }
  }

  waitFor(name: string, seconds = 30): Promise<void> {
    return this.until(() => this.find(name), `"${name}" is seen`, seconds);
  }

  // --- fingers ----------------------------------------------------------------------------------------------

  /** Taps a node, as a player can: fails when it is hidden or something lies over it. */
  async tap(name: string): Promise<void> {
    const point = await this.placeOf(name);
    touches.begin(0, point.x, point.y);
    await this.run(this.frameTime);
    touches.end(0, point.x, point.y);
    await this.run(this.frameTime);
  }

  /** Holds a finger on a node for some seconds. */
  async hold(name: string, seconds: number): Promise<void> {
    const point = await this.placeOf(name);
    touches.begin(0, point.x, point.y);
    await this.run(seconds);
    touches.end(0, point.x, point.y);
    await this.run(this.frameTime);
  }

  /** Drags a finger from a node over a way, in some seconds. */
  async drag(name: string, by: Partial<Vec2>, seconds = 0.3): Promise<void> {
    const { x = 0, y = 0 } = by;
    const from = await this.placeOf(name);
    const steps = Math.max(1, Math.round(seconds / this.frameTime));
    touches.begin(0, from.x, from.y);
    for (let i = 1; i <= steps; i++) {
      touches.move(0, from.x + (x * i) / steps, from.y + (y * i) / steps);
      await this.run(this.frameTime);
    }
    touches.end(0, from.x + x, from.y + y);
    await this.run(this.frameTime);
  }

  /** Types into an edit box, in place of what stood there. */
  async type(name: string, text: string): Promise<void> {
    await this.tap(name);
    const box = this.get(name).getComponentInChildren(EditBox);
    if (!box) throw new Error(`"${name}" is no edit box`);
    this.host.input?.changed(text);
    box.blur();
    await this.run(this.frameTime);
  }

  // --- what is shown ----------------------------------------------------------------------------------------

  /** The visible node of a name, or null; see `SceneReader` for names. */
  find(name: string): Node | null {
    return this.reader.find(name);
  }

  /** The visible node of a name; fails with a picture of the scene when there is none. */
  get(name: string): Node {
    return this.reader.get(name);
  }

  /** Whether a button that is seen would answer. */
  canTouch(name: string): boolean {
    return this.get(name).getComponent(Button)!.interactable;
  }

  /** All visible texts in draw order, of the whole scene or below a node. */
  texts(name?: string): string[] {
    return this.reader.texts(name);
  }

  async read(name?: string): Promise<string[]> {
    return this.texts(name);
  }

  /** Names and texts of all visible nodes, one a line. */
  tree(): string {
    return this.reader.tree();
  }

  /** Everything that the game has stored. */
  get save(): Record<string, string> {
    const { storage } = this.host;
    return Object.fromEntries(storage.keys().map((key) => [key, storage.getItem(key) ?? '']));
  }

  /** Where to touch a node; a player waits a moment for what is still covered or on its way. */
  private async placeOf(name: string): Promise<Vec2> {
    for (let left = patience; left > 0; left -= this.frameTime) {
      try {
        return this.reader.placeOf(name);
      } catch {
        await this.run(this.frameTime);
      }
    }
    return this.reader.placeOf(name);
  }

  /** Lets everything go on that waits for a promise. The game's clock stands while parts of it are being loaded. */
  private async settled(): Promise<void> {
    await new Promise((resume) => setImmediate(resume));
    if (gameRuns && !assets.getBundle('game')) await vi.dynamicImportSettled();
  }

  private check(): void {
    if (this.errors.length && !this.tolerant) throw this.errors.shift();
  }
}
