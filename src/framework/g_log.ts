import { host } from '../engine/host';

type Level = 'trace' | 'debug' | 'info' | 'warn' | 'error' | 'fetal';

const severity: Record<Level, number> = { trace: 1, debug: 2, info: 3, warn: 4, error: 5, fetal: 6 };

/** The log of the whole game: level and game time in front, values as they are. */
export class GLog {
  /** Lines below this severity are dropped; before start-up everything is written. */
  minLevel = severity.trace;
  /** Names the calling class and method in each line. */
  debugMode = false;

  /** Tells the game's time, once there is a clock. */
  time?: () => string;

  init(debugMode: boolean): void {
    this.debugMode = debugMode;
    this.minLevel = debugMode ? severity.trace : severity.info;
  }

  trace(...values: unknown[]): void {
    this.write('trace', values);
  }

  debug(...values: unknown[]): void {
    this.write('debug', values);
  }

  log(...values: unknown[]): void {
    this.write('info', values);
  }

  info(...values: unknown[]): void {
    this.write('info', values);
  }

  warn(...values: unknown[]): void {
    this.write('warn', values);
  }

  error(...values: unknown[]): void {
    this.write('error', values);
  }

  fetal(...values: unknown[]): void {
    this.write('fetal', values);
  }

  private write(level: Level, values: unknown[]): void {
    if (severity[level] < this.minLevel) return;
    // Modules may log while they load, when there is no machine yet to tell the time.
    const time = host && this.time ? this.time() : '(loading)';
    const head = this.debugMode ? [`${time}:`, callerTag(), '>>'] : [`${time} >>`];
    console[level === 'fetal' ? 'error' : level](`[${level}]`, ...head, ...values);
  }
}

/** "Class.method:" of whoever called the log, as far as the machine's call stack tells. */
function callerTag(): string {
  // The message, this function, `write` and the method of the level stand above the caller.
  const line = new Error().stack?.split('\n')[4] ?? '';
  const name = /at (?:async )?(?:new )?([^\s(]+) \(/.exec(line)?.[1] ?? /^([^@]+)@/.exec(line)?.[1];
  return `${name ?? 'anonymous'}:`;
}

export const sGLog = new GLog();
