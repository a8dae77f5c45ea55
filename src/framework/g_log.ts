import { host } from '../engine/host';

type Level = 'trace' | 'debug' | 'info' | 'warn' | 'error' | 'fetal';

const severity: Record<Level, number> = { trace: 1, debug: 2, info: 3, warn: 4, error: 5, fetal: 6 };

/** Writes the game's log to the console. Each line starts with the level and the game's time. */
export class GLog {
  /** Lines below this severity are not written. */
  minLevel = severity.trace;
  /** Adds the calling class and method to each line. */
  debugMode = false;

  /** Returns the game's time as text. Undefined until `g_time.ts` has loaded. */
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
    // While modules load there is no host yet, and so no time.
    const time = host && this.time ? this.time() : '(loading)';
    const head = this.debugMode ? [`${time}:`, callerTag(), '>>'] : [`${time} >>`];
    console[level === 'fetal' ? 'error' : level](`[${level}]`, ...head, ...values);
  }
}

/** "Class.method:" of the code that called the log, or "anonymous:". */
function callerTag(): string {
  // The first four lines are the message, this function, `write` and the method of the level.
  const line = new Error().stack?.split('\n')[4] ?? '';
  const name = /at (?:async )?(?:new )?([^\s(]+) \(/.exec(line)?.[1] ?? /^([^@]+)@/.exec(line)?.[1];
  return `${name ?? 'anonymous'}:`;
}

export const sGLog = new GLog();
