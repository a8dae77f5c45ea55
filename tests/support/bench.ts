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
  /** The player's storage. */
  save?: Record<string, string>;
  /** The device's time at the start. */
  date?: string | number | Date;
  /** The same seed gives the same game. */
  seed?: number;
  /** Collects errors in `errors` instead of failing the test. */
  tolerant?: boolean;
  /** Starts with the tutorial. Without this it is skipped, because it blocks everything except its own steps. */
  guided?: boolean;
}

// The game's days start at local midnight, so all tests use the same time zone.
process.env.TZ = 'Asia/Shanghai';

/** Seconds to wait until a node can be tapped. */
const patience = 3;

let gameRuns = false;

/**
 * Starts the whole game. A second start in the same test file uses new modules, like a page that is loaded again. After
 * that, the test must import modules of the game again (`await import('../framework/g_game')`).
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

/** Starts a new game, skips the intro and opens the home page. */
export async function openNewGame(options: BenchOptions = {}): Promise<Bench> {
  const bench = await openGame(options);
  await bench.waitFor('intro_animation/skip');
  await bench.tap('intro_animation/skip');
  await bench.waitFor('building_bt1');
  return bench;
}

/**
 * Runs a scene or the whole game in Node. Advances the time, taps nodes by name and reads visible texts.
 */
export class Bench implements Player {
  readonly host: HeadlessHost;
  /** Seconds per frame. */
  frameTime = 1 / 60;

  /** The collected errors. */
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

  /** Runs the given scene. */
  show(scene: SceneMaker): this {
    director.runScene(scene);
    return this;
  }

  /** Closes the game and starts it again with its stored data. */
  reopen(options: BenchOptions = {}): Promise<Bench> {
    this.host.show(false);
    director.end();
    return openGame({ save: this.save, date: this.host.now(), ...options });
  }

  // --- time -------------------------------------------------------------------------------------------------

  /** Runs frames without waiting for promises. The fastest way through a battle. */
  frames(count = 1): void {
    for (let i = 0; i < count; i++) {
      this.host.advance(this.frameTime * 1000);
      director.step(this.frameTime);
    }
    this.check();
  }

  /** Advances the time. Files and promises are also handled. */
  async run(seconds: number): Promise<void> {
    for (let left = seconds; left > 1e-9; left -= this.frameTime) {
      await this.settled();
      this.frames();
    }
    await this.settled();
    this.check();
  }

  /** Advances the time until a condition is true. After `seconds`, throws an error that lists the visible nodes. */
  async until(holds: () => unknown, what = String(holds), seconds = 30): Promise<void> {
    for (let left = seconds; !holds(); left -= this.frameTime) {
      if (left <= 0) throw new Error(`after ${seconds} s still not: ${what}\n${this.tree()}`);
      await this.run(this.frameTime);
    }
  }

  waitFor(name: string, seconds = 30): Promise<void> {
    return this.until(() => this.find(name), `"${name}" is seen`, seconds);
  }

  // --- input ------------------------------------------------------------------------------------------------

  /** Taps a node. Throws an error if it is hidden or covered. */
  async tap(name: string): Promise<void> {
    const point = await this.placeOf(name);
    touches.begin(0, point.x, point.y);
    await this.run(this.frameTime);
    touches.end(0, point.x, point.y);
    await this.run(this.frameTime);
  }

  /** Presses a node for some seconds. */
  async hold(name: string, seconds: number): Promise<void> {
    const point = await this.placeOf(name);
    touches.begin(0, point.x, point.y);
    await this.run(seconds);
    touches.end(0, point.x, point.y);
    await this.run(this.frameTime);
  }

  /** Drags from a node by a distance. */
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

  /** Replaces the text of an edit box. */
  async type(name: string, text: string): Promise<void> {
    await this.tap(name);
    const box = this.get(name).getComponentInChildren(EditBox);
    if (!box) throw new Error(`"${name}" is no edit box`);
    this.host.input?.changed(text);
    box.blur();
    await this.run(this.frameTime);
  }

  // --- visible nodes ----------------------------------------------------------------------------------------

  /** The visible node with this name, or null. See `SceneReader` for the format of names. */
  find(name: string): Node | null {
    return this.reader.find(name);
  }

  /** The visible node with this name. Throws an error that lists the visible nodes if there is none. */
  get(name: string): Node {
    return this.reader.get(name);
  }

  /** Whether a visible button is enabled. */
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

  /** Names and texts of all visible nodes, one per line. */
  tree(): string {
    return this.reader.tree();
  }

  /** The game's stored data. */
  get save(): Record<string, string> {
    const { storage } = this.host;
    return Object.fromEntries(storage.keys().map((key) => [key, storage.getItem(key) ?? '']));
  }

  /** The point at which a node can be tapped. Waits if the node is still covered or moving. */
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

  /** Lets promises run. The game's time doesn't advance while its code is loading. */
  private async settled(): Promise<void> {
    await new Promise((resume) => setImmediate(resume));
    if (gameRuns && !assets.getBundle('game')) await vi.dynamicImportSettled();
  }

  private check(): void {
    if (this.errors.length && !this.tolerant) throw this.errors.shift();
  }
}
