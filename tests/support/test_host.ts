/*
 * Replaces the platform with one held in memory, so that tests run the same way each time. Time
 * stands still until `pass` moves it, which also rings the timers due on the way, and random
 * numbers follow from a fixed seed. Listeners for size, visibility and keys hear something only
 * when `resize`, `show` or `press` is called. Installing a fresh instance with `useTestHost`
 * resets clocks, timers, storage and listeners together.
 */
import type { AudioOutput, FontStyle, Host, KeyEvent, KeyValueStorage, TextInput } from '../../src/engine/host';
import { setHost } from '../../src/engine/host';

/** Storage in memory, which can refuse to take anything more. */
export class MemoryStorage implements KeyValueStorage {
  readonly entries = new Map<string, string>();
  full = false;

  getItem(key: string): string | null {
    return this.entries.get(key) ?? null;
  }

  setItem(key: string, value: string): boolean {
    // When full, even an existing key keeps its old value, and the caller learns of it only
    // through `false`. Reading and removing still work.
    if (!this.full) this.entries.set(key, value);
    return !this.full;
  }

  removeItem(key: string): void {
    this.entries.delete(key);
  }

  clear(): void {
    this.entries.clear();
  }

  keys(): string[] {
    return [...this.entries.keys()];
  }
}

/** A machine without screen and sound, whose time and chance are in the hands of the test. */
export class TestHost implements Host {
  storage = new MemoryStorage();
  language = 'zh-CN';
  windowSize = { width: 720, height: 1280 };
  /** Wall clock at the start of the test; both clocks move with `pass`. */
  wallClock = new Date(2023, 4, 10, 12, 0, 0).getTime();
  private passed = 0;
  private randomState = 1;
  private timers: { at: number; callback: () => void }[] = [];
  private readonly resizeListeners = new Set<() => void>();
  private readonly visibleListeners = new Set<(visible: boolean) => void>();
  private readonly keyListeners = new Set<(event: KeyEvent) => void>();

  readonly audio: AudioOutput = {
    play: () => ({ volume: 1, pause() {}, resume() {}, stop() {} }),
    preload() {},
    suspend() {},
    resume() {},
  };

  /** Lets real time go by, and the timers that fall into it ring. */
  pass(milliseconds: number): void {
    const end = this.passed + milliseconds;
    // Searches for the earliest timer afresh on each turn, because a callback may set or cancel
    // others. In a first `pass(100)`, a timer at 30 that sets another for 50 more makes that one
    // ring too, at 80.
    for (;;) {
      const next = this.timers.filter((timer) => timer.at <= end).sort((a, b) => a.at - b.at)[0];
      if (!next) break;
      this.timers.splice(this.timers.indexOf(next), 1);
      // During the callback the clock shows the timer's own time; `max` keeps it from running
      // backwards after a negative delay.
      this.passed = Math.max(this.passed, next.at);
      next.callback();
    }
    this.passed = end;
  }

  now(): number {
    // Changing `wallClock` shifts this time but not `ticks`, as when a user sets the clock.
    return this.wallClock + this.passed;
  }

  ticks(): number {
    return this.passed;
  }

  /** The same sequence in every test; `seedRandom` chooses another. */
  random(): number {
    // `Math.imul` and `>>> 0` keep the state an unsigned 32-bit integer, so results are at least 0
    // and below 1. From state 1 the first is about 0.236.
    this.randomState = (Math.imul(this.randomState, 1664525) + 1013904223) >>> 0;
    return this.randomState / 2 ** 32;
  }

  seedRandom(seed: number): void {
    this.randomState = seed;
  }

  setTimer(callback: () => void, milliseconds: number): () => void {
    const timer = { at: this.passed + milliseconds, callback };
    this.timers.push(timer);
    return () => {
      this.timers = this.timers.filter((each) => each !== timer);
    };
  }

  measureText(text: string, font: FontStyle): number {
    // Estimates without a font: characters past this one, Chinese among them, are a full font size
    // wide, others 0.55 of it. Two Chinese characters and a digit at size 20 give 20 * 2.55 = 51.
    const wide = [...text].filter((character) => character > '⺀').length;
    return font.size * (wide + ([...text].length - wide) * 0.55);
  }

  loadText(url: string): Promise<string> {
    return Promise.reject(new Error(`no file ${url}`));
  }

  loadJson(url: string): Promise<unknown> {
    return Promise.reject(new Error(`no file ${url}`));
  }

  loadBinary(url: string): Promise<Uint8Array> {
    return Promise.reject(new Error(`no file ${url}`));
  }

  openUrl(): void {}

  editText(request: TextInput) {
    return { close: () => request.closed() };
  }

  onResize(listener: () => void): () => void {
    return listen(this.resizeListeners, listener);
  }

  onVisible(listener: (visible: boolean) => void): () => void {
    return listen(this.visibleListeners, listener);
  }

  onKey(listener: (event: KeyEvent) => void): () => void {
    return listen(this.keyListeners, listener);
  }

  resize(width: number, height: number): void {
    this.windowSize = { width, height };
    for (const listener of this.resizeListeners) listener();
  }

  show(visible: boolean): void {
    for (const listener of this.visibleListeners) listener(visible);
  }

  press(key: string): void {
    for (const down of [true, false]) for (const listener of this.keyListeners) listener({ key, down });
  }
}

/** Puts a new machine in place of whatever was there. */
export function useTestHost(): TestHost {
  const host = new TestHost();
  setHost(host);
  return host;
}

function listen<T>(listeners: Set<T>, listener: T): () => void {
  // A set holds the same function once, so after registering it twice, either returned function
  // removes it completely.
  listeners.add(listener);
  return () => listeners.delete(listener);
}
