/*
 * Gives the engine what it needs from a web page: clock, timers, files, sound, storage, keys, text
 * input and page state. Most members pass the call straight to a browser function or to a
 * neighbouring module, and sizes come from the `GameFrame` given to the constructor. Methods that
 * take a listener return a function that removes it again, and the caller has to keep that
 * function.
 */
import type { FontStyle, Host, KeyEvent, TextInput, TextInputSession } from '../host';
import { download } from './download';
import { measureText } from './fonts';
import type { GameFrame } from './game_frame';
import { hasNewVersion } from './new_version';
import { BrowserSound } from './sound';
import { BrowserStorage } from './storage';
import { isTextField, openTextInput } from './text_input';

/** The host in a browser. */
export class BrowserHost implements Host {
  readonly storage = new BrowserStorage();
  readonly audio = new BrowserSound();
  readonly language = navigator.language || 'zh-CN';
  /** Only Safari has this property. */
  readonly isOnHomeScreen = (navigator as { standalone?: boolean }).standalone;

  constructor(private readonly frame: GameFrame) {
    // Field initialisers run before this body, so `audio` already exists. The function that stops
    // listening is dropped, because the host listens as long as the page lives.
    this.onVisible((visible) => {
      this.audio.hidden = !visible;
    });
  }

  get windowSize(): { width: number; height: number } {
    return { width: this.frame.width, height: this.frame.height };
  }

  /**
   * Read anew on each call, because the frame replaces this object when its measures change; a
   * stored one would go stale.
   */
  get covered(): { top: number; bottom: number } {
    return this.frame.covered;
  }

  get hasMouse(): boolean {
    return matchMedia('(pointer: fine)').matches;
  }

  now = (): number => Date.now();
  /**
   * Unlike `now`, this doesn't jump when the device's clock is set, so it suits measuring
   * durations.
   */
  ticks = (): number => performance.now();
  random = (): number => Math.random();

  setTimer(callback: () => void, milliseconds: number): () => void {
    const timer = window.setTimeout(callback, milliseconds);
    return () => window.clearTimeout(timer);
  }

  measureText(text: string, font: FontStyle): number {
    return measureText(text, font);
  }

  loadText = async (url: string): Promise<string> => (await download(url)).text();
  loadJson = async (url: string): Promise<unknown> => (await download(url)).json();

  /** `startInBrowser` sets this and the next four. */
  loadSheet?: Host['loadSheet'];
  hasSheet?: Host['hasSheet'];
  prefetchSheet?: Host['prefetchSheet'];
  keepSheet?: Host['keepSheet'];
  picturesShown?: Host['picturesShown'];

  openUrl(url: string): void {
    // Other schemes, such as "javascript:", and relative addresses are ignored silently.
    if (/^(https?|mailto):/i.test(url)) window.open(url, '_blank', 'noopener');
  }

  get hasNewVersion(): boolean {
    return hasNewVersion();
  }

  restart(): void {
    location.reload();
  }

  canRestart(): Promise<boolean> {
    // `no-store` keeps a cached page from answering without a network. `fetch` also succeeds for
    // an error status, hence the look at `ok`.
    return fetch(location.href, { cache: 'no-store' }).then(
      ({ ok }) => ok,
      () => false,
    );
  }

  editText(request: TextInput): TextInputSession {
    return openTextInput(this.frame, request);
  }

  onResize(listener: () => void): () => void {
    return this.frame.onResize(listener);
  }

  onVisible(listener: (visible: boolean) => void): () => void {
    let seen = document.visibilityState === 'visible';
    const tell = (visible: boolean): void => {
      // Leaving a page can send both "pagehide" and "visibilitychange". Only a change is passed
      // on, so the listener hears of it once.
      if (visible === seen) return;
      seen = visible;
      listener(visible);
    };
    const changed = (): void => tell(document.visibilityState === 'visible');
    const left = (): void => tell(false);
    const entered = (): void => tell(true);
    document.addEventListener('visibilitychange', changed);
    // A page that is closed or left doesn't always send "visibilitychange".
    window.addEventListener('pagehide', left);
    window.addEventListener('pageshow', entered);
    return () => {
      document.removeEventListener('visibilitychange', changed);
      window.removeEventListener('pagehide', left);
      window.removeEventListener('pageshow', entered);
    };
  }

  onKey(listener: (event: KeyEvent) => void): () => void {
    const hear = (event: KeyboardEvent): void => {
      // Skips the repeats of a held key, keys that compose a character in an input method, and
      // typing in a text field.
      if (event.repeat || event.isComposing || isTextField(event.target)) return;
      listener({ key: event.key, down: event.type === 'keydown' });
    };
    window.addEventListener('keydown', hear);
    window.addEventListener('keyup', hear);
    return () => {
      window.removeEventListener('keydown', hear);
      window.removeEventListener('keyup', hear);
    };
  }
}
