import type { Vec2 } from './math';

/** Everything that the engine and the game need from the device or the browser. Tests use `HeadlessHost`. */
export interface Host {
  readonly storage: KeyValueStorage;
  readonly audio: AudioOutput;
  /** The system's language, for example "zh-CN". */
  readonly language: string;
  /** Size of the window in its own pixels. */
  readonly windowSize: { width: number; height: number };
  /** Height at the window's upper and lower edge that a notch or the phone's own controls cover, in the window's pixels. */
  readonly covered?: { top: number; bottom: number };
  /** True if the player uses a mouse. Then a focused text field opens no keyboard on the screen. */
  readonly hasMouse?: boolean;
  /** True if the game was opened from an iPhone's home screen. Such an icon has its own storage, not that of Safari. */
  readonly isOnHomeScreen?: boolean;

  /** The device's time, in milliseconds since 1970. */
  now(): number;
  /** Milliseconds of a clock that never jumps. */
  ticks(): number;
  /** From 0 to 1, without 1. */
  random(): number;
  /** Calls back once after some milliseconds, also while the game is paused. Returns a function that cancels it. */
  setTimer(callback: () => void, milliseconds: number): () => void;

  /** Width of a line of text in units. */
  measureText(text: string, font: FontStyle): number;

  loadText(url: string): Promise<string>;
  loadJson(url: string): Promise<unknown>;
  /** Loads a sheet (a file with pictures). Returns undefined if it is already loaded. */
  loadSheet?(url: string): Promise<void> | undefined;
  /** True if a sheet is loaded. */
  hasSheet?(url: string): boolean;
  /** Loads a sheet early, if there is memory for it. */
  prefetchSheet?(url: string): void;
  /** Loads a sheet and keeps it in memory. Returns a function that releases it. */
  keepSheet?(url: string): () => void;
  /** Resolves when all pictures in the scene are loaded. */
  picturesShown?(): Promise<void>;
  /** True if files of this version are missing, and the server has another version. `restart` loads it. */
  readonly hasNewVersion?: boolean;
  openUrl(url: string): void;
  /** Reloads the program. */
  restart(): void;
  /** False if the page can't be reached. Then `restart` would end on an error page. */
  canRestart(): Promise<boolean>;
  /** Opens a text field over the game, for edit boxes. */
  editText(request: TextInput): TextInputSession;

  /** This and the next two return a function that removes the listener. */
  onResize(listener: () => void): () => void;
  /** Called with false when the game is hidden, and with true when it is shown again. */
  onVisible(listener: (visible: boolean) => void): () => void;
  onKey(listener: (event: KeyEvent) => void): () => void;
}

/** Stores texts on the device. Never throws. */
export interface KeyValueStorage {
  /** Also returns values that the device refused to store, until the game is closed. */
  getItem(key: string): string | null;
  /** The value on the device. Null if there is none, undefined if reading fails. */
  readItem(key: string): string | null | undefined;
  /** Returns false if the device refuses to store the value, for example because the storage is full. */
  setItem(key: string, value: string): boolean;
  removeItem(key: string): void;
  clear(): void;
  keys(): string[];
}

export interface FontStyle {
  size: number;
  bold: boolean;
  /** Path of a font asset. Empty is the game's default font. */
  family: string;
}

/** A key press outside a text field. `key` is the browser's name: "Escape", "a", "ArrowUp". */
export interface KeyEvent {
  key: string;
  down: boolean;
}

/** One file of a sound, and the seconds until the next file starts. Music has several pieces. */
export interface SoundPiece {
  file: string;
  seconds: number;
}

export interface PlayOptions {
  volume?: number;
  loop?: boolean;
  ended?: () => void;
}

export interface AudioOutput {
  /** Plays a sound. Browsers play none before the first touch, so it may start later. */
  play(sound: SoundPiece[], options?: PlayOptions): PlayingSound;
  /** Loads a sound, so that it starts without delay. */
  preload(sound: SoundPiece[]): void;
  /** Stops all sounds until `resume` is called. */
  suspend(): void;
  resume(): void;
}

export interface PlayingSound {
  /** False until the player hears it. A sound waits for the first touch and for its download. */
  readonly hasStarted: boolean;
  /** 0 to 1. */
  volume: number;
  pause(): void;
  resume(): void;
  /** Ends the sound without calling `ended`. */
  stop(): void;
}

export interface TextInput {
  text: string;
  maxLength: number;
  multiline: boolean;
  kind: 'text' | 'number' | 'password' | 'email' | 'phone';
  placeholder: string;
  fontSize: number;
  color: number;
  align: 'left' | 'center' | 'right';
  /** Current place of the field in the world: lower left and upper right corner. */
  area(): { min: Vec2; max: Vec2 };
  changed(text: string): void;
  /** Enter was pressed in a field with one line. */
  submitted(): void;
  /** The player left the field, or `close` was called. Called once. */
  closed(): void;
}

export interface TextInputSession {
  close(): void;
}

/** The current host. The game's entry sets it before anything else runs. */
export let host: Host;

export function setHost(next: Host): void {
  host = next;
}
