/*
 * Replaces the device with plain memory, so that the engine can run in a process without a browser
 * while the caller controls time and input. Two counters form the clocks: `passed` drives
 * `ticks()` and the timers, and `slept` is added only in `now()`. Listeners are kept in sets
 * through `subscribe`, and `resize`, `show` and `press` call them before they return. Texts and
 * JSON are read through the replaceable `load`, and other calls leave their trace in public fields
 * such as `openedUrls` and `input`.
 */
import type {
  AudioOutput,
  FontStyle,
  Host,
  KeyEvent,
  KeyValueStorage,
  PlayingSound,
  PlayOptions,
  SoundPiece,
  TextInput,
  TextInputSession,
} from './host';

/** Keeps its values in memory only. */
export class MemoryStorage implements KeyValueStorage {
  constructor(private readonly items = new Map<string, string>()) {}

  getItem(key: string): string | null {
    return this.items.get(key) ?? null;
  }
  /**
   * Reading a map can't fail, so undefined is never returned here.
   */
  readItem(key: string): string | null | undefined {
    return this.getItem(key);
  }
  setItem(key: string, value: string): boolean {
    this.items.set(key, value);
    return true;
  }
  removeItem(key: string): void {
    this.items.delete(key);
  }
  clear(): void {
    this.items.clear();
  }
  keys(): string[] {
    return [...this.items.keys()];
  }
}

/** Plays nothing, but records which files were played. */
export class SilentAudio implements AudioOutput {
  readonly played: string[] = [];

  /**
   * Records the first piece only, and needs at least one. The sound counts as started at once, and
   * `ended` is never called.
   */
  play([{ file }]: SoundPiece[], options: PlayOptions = {}): PlayingSound {
    this.played.push(file);
    return { hasStarted: true, volume: options.volume ?? 1, pause() {}, resume() {}, stop() {} };
  }
  preload(): void {}
  suspend(): void {}
  resume(): void {}
}

interface Timer {
  /**
   * Due time on the clock of `ticks()`, so `sleep` brings no timer closer.
   */
  at: number;
  callback: () => void;
}

/** A host without a window, for tests and other programs. Time passes only when `advance` is called. */
export class HeadlessHost implements Host {
  storage: KeyValueStorage = new MemoryStorage();
  audio: AudioOutput = new SilentAudio();
  language = 'zh-CN';
  windowSize = { width: 720, height: 1280 };
  covered = { top: 0, bottom: 0 };
  hasMouse = false;
  isOnHomeScreen = false;
  random: () => number = Math.random;
  /** Loads files. By default it fails for all. */
  load: (url: string) => Promise<Uint8Array> = (url) => Promise.reject(new Error(`no file "${url}"`));
  readonly openedUrls: string[] = [];
  restarts = 0;
  /** The active text field. */
  input: TextInput | null = null;

  private passed = 0;
  private slept = 0;
  private timers = new Set<Timer>();
  private readonly resizeListeners = new Set<() => void>();
  private readonly visibleListeners = new Set<(visible: boolean) => void>();
  private readonly keyListeners = new Set<(event: KeyEvent) => void>();

  constructor(
    /** Initial value of `now()`, in milliseconds since 1970. */
    private readonly startTime = Date.now(),
  ) {}

  now(): number {
    return Math.floor(this.startTime + this.passed + this.slept);
  }

  ticks(): number {
    return this.passed;
  }

  setTimer(callback: () => void, milliseconds: number): () => void {
    // A negative delay counts as 0. Even then the callback waits for the next `advance`.
    const timer = { at: this.passed + Math.max(0, milliseconds), callback };
    this.timers.add(timer);
    return () => this.timers.delete(timer);
  }

  /** Moves the clocks, and calls the timers that are due, in their order. */
  advance(milliseconds: number): void {
    const end = this.passed + milliseconds;
    for (;;) {
      let next: Timer | null = null;
      // The search starts again after each callback, because a callback may add or cancel timers.
      // With `advance(100)`, a timer due at 30 that sets another one for 50 ms later gets that one
      // called at 80, in the same call. The strict comparison lets the timer that was added first
      // win a tie.
      for (const timer of this.timers) if (timer.at <= end && (!next || timer.at < next.at)) next = timer;
      if (!next) break;
      // Removed before the call, so that a callback that throws or calls `advance` doesn't run
      // twice.
      this.timers.delete(next);
      this.passed = Math.max(this.passed, next.at);
      next.callback();
    }
    this.passed = end;
  }

  /** Simulates a device that sleeps while the game is open: `now()` advances, `ticks()` doesn't. */
  sleep(milliseconds: number): void {
    this.slept += milliseconds;
  }

  /** An estimate: Chinese characters are as wide as the font size, all others about half. */
  measureText(text: string, font: FontStyle): number {
    let width = 0;
    // The loop goes by code points, so a surrogate pair counts as one letter. At size 20, "中a" is
    // (1 + 0.55) * 20 = 31 units wide.
    for (const letter of text) width += letter.codePointAt(0)! > 0x2e7f ? 1 : 0.55;
    return width * font.size;
  }

  async loadText(url: string): Promise<string> {
    return new TextDecoder().decode(await this.load(url));
  }
  async loadJson(url: string): Promise<unknown> {
    return JSON.parse(await this.loadText(url));
  }

  openUrl(url: string): void {
    this.openedUrls.push(url);
  }

  restart(): void {
    this.restarts++;
  }

  async canRestart(): Promise<boolean> {
    return true;
  }

  editText(request: TextInput): TextInputSession {
    this.input = request;
    return {
      close: () => {
        // A second `close`, or one from a session whose field was replaced by a newer one, does
        // nothing.
        if (this.input !== request) return;
        // Cleared first, so that `closed` may open another field without losing it.
        this.input = null;
        request.closed();
      },
    };
  }

  onResize(listener: () => void): () => void {
    return subscribe(this.resizeListeners, listener);
  }
  onVisible(listener: (visible: boolean) => void): () => void {
    return subscribe(this.visibleListeners, listener);
  }
  onKey(listener: (event: KeyEvent) => void): () => void {
    return subscribe(this.keyListeners, listener);
  }

  resize(width: number, height: number): void {
    this.windowSize = { width, height };
    // Loops over a copy: a listener added during the call waits for the next resize.
    for (const listener of [...this.resizeListeners]) listener();
  }
  show(visible: boolean): void {
    for (const listener of [...this.visibleListeners]) listener(visible);
  }
  press(key: string): void {
    for (const down of [true, false]) for (const listener of [...this.keyListeners]) listener({ key, down });
  }
}

/**
 * A set holds a function once. If the same listener is added twice, it is called once, and the
 * first removal ends both subscriptions.
 */
function subscribe<T>(listeners: Set<T>, listener: T): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
