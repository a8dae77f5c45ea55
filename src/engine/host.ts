import type { Vec2 } from './math';

/** Everything that the engine and the game get from the machine they run on. Tests replace it. */
export interface Host {
  readonly storage: KeyValueStorage;
  readonly audio: AudioOutput;
  /** The system's language, such as "zh-CN". */
  readonly language: string;
  /** The window in its own pixels; `onResize` tells of changes. */
  readonly windowSize: { width: number; height: number };
  /** How much of the window's upper and lower edge a notch or the phone's own controls take, in its pixels. */
  readonly covered?: { top: number; bottom: number };
  /** Whether the player points with a mouse, and so has a keyboard that covers nothing. */
  readonly hasMouse?: boolean;

  /** Wall clock: milliseconds since 1970. */
  now(): number;
  /** A clock that never jumps, in milliseconds. */
  ticks(): number;
  /** From 0 up to, not including, 1. */
  random(): number;
  /** Calls back once after some milliseconds of real time, also while the game is paused; answers how to cancel. */
  setTimer(callback: () => void, milliseconds: number): () => void;

  /** Width of one line of text in units. */
  measureText(text: string, font: FontStyle): number;

  loadText(url: string): Promise<string>;
  loadJson(url: string): Promise<unknown>;
  /** Makes a file of pictures ready to be drawn; answers nothing when it is ready already. */
  loadSheet?(url: string): Promise<void> | undefined;
  /** Whether a sheet can be drawn at once. */
  hasSheet?(url: string): boolean;
  /** Gets a sheet ready that may be wanted soon, as far as there is room for it. */
  prefetchSheet?(url: string): void;
  /** Fetches a sheet, and keeps it however long it is unseen; answers how to let go. */
  keepSheet?(url: string): () => void;
  /** Ends when all pictures that the scene shows have arrived. */
  picturesShown?(): Promise<void>;
  openUrl(url: string): void;
  /** Begins the whole program anew. */
  restart(): void;
  /** Whether the program would come again: without a network, beginning anew ends on a page of the browser. */
  canRestart(): Promise<boolean>;
  /** Lets the player type over the game, for edit boxes. */
  editText(request: TextInput): TextInputSession;

  /** These three answer how to stop listening. */
  onResize(listener: () => void): () => void;
  /** False when the player turns to something else, true when the game is seen again. */
  onVisible(listener: (visible: boolean) => void): () => void;
  onKey(listener: (event: KeyEvent) => void): () => void;
}

/** Small texts that outlive the game; refusals of the machine are swallowed, never thrown. */
export interface KeyValueStorage {
  /** Also knows what the machine refused to keep, until the game is closed. */
  getItem(key: string): string | null;
  /** What the machine itself holds, or undefined when it fails to answer: something may stand there. */
  readItem(key: string): string | null | undefined;
  /** False when the machine refused to keep it, for example for lack of space. */
  setItem(key: string, value: string): boolean;
  removeItem(key: string): void;
  clear(): void;
  keys(): string[];
}

export interface FontStyle {
  size: number;
  bold: boolean;
  /** Path of a font asset; empty is the game's own face. */
  family: string;
}

/** A key that was not typed into a text field. `key` is named as in the browser: "Escape", "a", "ArrowUp". */
export interface KeyEvent {
  key: string;
  down: boolean;
}

/** A file of a sound, and the seconds until the next one begins. Short sounds are one piece, music is several. */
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
  /** Starts a sound; sounds asked for before the first touch are heard after it. */
  play(sound: SoundPiece[], options?: PlayOptions): PlayingSound;
  /** Fetches a sound so that it will start without delay. */
  preload(sound: SoundPiece[]): void;
  /** Silences everything while the game is hidden. */
  suspend(): void;
  resume(): void;
}

export interface PlayingSound {
  /** 0 to 1. */
  volume: number;
  pause(): void;
  resume(): void;
  /** Ends the sound; `ended` is not called. */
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
  /** Where the field stands by now: lower left corner and upper right corner in the world. */
  area(): { min: Vec2; max: Vec2 };
  changed(text: string): void;
  /** Return was pressed in a field of one line. */
  submitted(): void;
  /** The player left the field, or `close` was called. Called once. */
  closed(): void;
}

export interface TextInputSession {
  close(): void;
}

/** The host in use. The game's entry sets it before anything else runs. */
export let host: Host;

export function setHost(next: Host): void {
  host = next;
}
