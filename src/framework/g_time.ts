import { host } from '../engine/host';
import { sGLog } from './g_log';
import { services } from './services';

const day = 86400000;

/** The game's clock. It can differ from the device's clock, `host.now()`. */
export class GTime {
  /** While true, `timestamp()` doesn't change. */
  isPause = false;
  /** Milliseconds (whole days) that the game is ahead of the device's clock, because its date was once set ahead. */
  lead = 0;
  /** True after the time of the network or a server was set. Then `lead` stays 0. */
  isTrusted = false;
  private base = 0;
  private baseTicks = 0;
  private lastTime = 0;
  private scale = 1;
  private running = false;

  /** When the clock was last set, in milliseconds since 1970. */
  get startTime(): number {
    this.run();
    return this.base;
  }

  /** Whole milliseconds since 1970. */
  timestamp(): number {
    this.run();
    if (!this.isPause) {
      this.lastTime = this.base + Math.floor((host.ticks() - this.baseTicks) * this.scale);
    }
    return this.lastTime;
  }

  now(): Date {
    return new Date(this.timestamp());
  }

  /** Sets the clock. 0 sets it to the device's time. */
  resetStartTime(time = 0): void {
    sGLog.info('resetStartTime', host.now(), '=>', time);
    this.rebase(time);
  }

  /** Sets the clock to the time of the network or a server, and removes `lead`. */
  setNetworkTime(time: number): void {
    this.isTrusted = true;
    this.lead = 0;
    this.resetStartTime(time);
  }

  /**
   * Reads the device's clock. `last` is when the player was last in the game. If that is in the future, the device's date
   * was set ahead and has been corrected since. Then the result stays ahead by whole days. Otherwise no new day would begin
   * until the device's date has caught up.
   */
  readDeviceTime(last = this.timestamp()): number {
    const ahead = Math.floor((last - host.now()) / day) * day;
    this.lead = ahead > 0 && !this.isTrusted ? Math.max(this.lead, ahead) : 0;
    return host.now() + this.lead;
  }

  /** Speed of the clock, for developers. 1 is normal. */
  get debugTimeScale(): number {
    return this.scale;
  }

  set debugTimeScale(value: number) {
    this.resetStartTime(this.timestamp());
    this.scale = value;
  }

  pause(): void {
    this.run();
    this.isPause = true;
  }

  /** The clock jumps forward by the length of the pause. */
  continue(): void {
    this.isPause = false;
  }

  /** 00:00 local time of the day of `time`, or `daysLater` days after it. */
  midnight(time: number, daysLater = 0): Date {
    const date = new Date(time);
    // Adding milliseconds would be wrong on days with 23 or 25 hours.
    date.setDate(date.getDate() + daysLater);
    date.setHours(0, 0, 0, 0);
    return date;
  }

  /** Number of midnights between two times. */
  daysBetween(from: number, to: number): number {
    return Math.round((this.midnight(to).getTime() - this.midnight(from).getTime()) / day);
  }

  todayMidnight(): Date {
    return this.midnight(this.timestamp());
  }

  yesterdayMidnight(): Date {
    return this.midnight(this.timestamp(), -1);
  }

  tomorrowMidnight(): Date {
    return this.midnight(this.timestamp(), 1);
  }

  /** The next time, from `time` on, at which the clock shows this time of day. */
  nearestTime(time: number, hour: number, minute: number, second: number): Date {
    const date = new Date(time);
    date.setHours(hour, minute, second, 0);
    return date.getTime() < time ? new Date(date.getTime() + day) : date;
  }

  /** Local time as text. "M" gives "1", "MM" gives "01", "yy" gives "26", "yyyy" gives "2026". */
  format(time: number, pattern = 'yyyy-MM-dd hh:mm:ss'): string {
    const date = new Date(time);
    const values: Record<string, number> = {
      M: date.getMonth() + 1,
      d: date.getDate(),
      h: date.getHours(),
      m: date.getMinutes(),
      s: date.getSeconds(),
      q: Math.floor(date.getMonth() / 3) + 1,
      S: date.getMilliseconds(),
    };
    const seen = new Set<string>();
    return pattern.replace(/[yY]+|M+|d+|h+|m+|s+|q+|S+/g, (run) => {
      const letter = run[0] === 'Y' ? 'y' : run[0];
      if (seen.has(letter)) return run;
      seen.add(letter);
      if (letter === 'y') return String(date.getFullYear()).slice(-run.length);
      const text = String(values[letter]);
      return run.length === 1 ? text : text.padStart(2, '0').slice(-2);
    });
  }

  /** Parses local time in the form of the data tables: "2023-1-16 00:00:00". */
  fromString(text: string): number {
    // Browsers parse this form differently.
    const parts = /^\s*(\d{4})-(\d{1,2})-(\d{1,2})\s+(\d{1,2}):(\d{1,2}):(\d{1,2})\s*$/.exec(text);
    if (!parts) return new Date(text).getTime();
    const [year, month, date, hour, minute, second] = parts.slice(1).map(Number);
    return new Date(year, month - 1, date, hour, minute, second).getTime();
  }

  /** "05:09" or "01:00:00". Shows hours if there are any, or if `forceHours` is true. */
  toTimeSpanString(seconds: number, forceHours = false): string {
    // Negative after the end of a countdown.
    const total = Math.max(0, Math.ceil(seconds));
    const two = (value: number) => String(value).padStart(2, '0');
    const hours = Math.floor(total / 3600);
    const rest = `${two(Math.floor(total / 60) % 60)}:${two(total % 60)}`;
    return hours > 0 || forceHours ? `${two(hours)}:${rest}` : rest;
  }

  /** Only the largest unit: "2 hours". */
  toTimeSpanString2(seconds: number): string {
    if (seconds < 0) return '';
    const [count, unit] = units(seconds).find(([value]) => value > 0) ?? [0, 'time.second'];
    return `${count} ${services.i18n.t(unit)}`;
  }

  /** All units that are not zero, and always the seconds. */
  toTimeSpanString3(seconds: number): string {
    return units(seconds)
      .map(([value, unit, limit]) => [value % limit, unit] as const)
      .filter(([value, unit]) => value > 0 || unit === 'time.second')
      .map(([value, unit]) => `${value} ${services.i18n.t(unit)}`)
      .join(' ');
  }

  /** Parses a duration "years-months-days hours:minutes:seconds" to milliseconds. Right only in China's time zone. */
  toTimeSpan(text: string): number {
    const [years, months, days, hours, minutes, seconds] = text.split(/[-: ]/).map(Number);
    return new Date(1970 + years, months, days + 1, hours + 8, minutes, seconds).getTime();
  }

  /** A random text of `length` characters, taken from the first `radix` digits and letters. Without `length`, a UUID. */
  uuid(length?: number, radix = 62): string {
    const characters = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
    const draw = (count: number) => characters[Math.floor(host.random() * count)];
    if (length) return Array.from({ length }, () => draw(radix)).join('');
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) =>
      place === 'x' ? draw(16) : '89AB'[Math.floor(host.random() * 4)],
    );
  }

  /** Sets the clock on its first use, because the host doesn't exist before. */
  private run(): void {
    if (!this.running) this.rebase(0);
  }

  private rebase(time: number): void {
    this.running = true;
    this.base = time || host.now();
    this.baseTicks = host.ticks();
    this.lastTime = this.base;
  }
}

/** The duration in days, in hours, in minutes and in seconds. `limit` is how many of a unit make the next larger one. */
function units(seconds: number): [count: number, unit: string, limit: number][] {
  const total = Math.floor(seconds);
  return [
    [Math.floor(total / 86400), 'time.day', Infinity],
    [Math.floor(total / 3600), 'time.hour', 24],
    [Math.floor(total / 60), 'time.minute', 60],
    [total, 'time.second', 60],
  ];
}

export const sGTime = new GTime();
sGLog.time = () => sGTime.format(sGTime.timestamp());
