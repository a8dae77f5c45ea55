import { host } from '../engine/host';
import { sGLog } from './g_log';
import { services } from './services';

const day = 86400000;

/** The game's one notion of "now". Nothing else reads the device clock. */
export class GTime {
  /** Readings stand still. */
  isPause = false;
  /** Milliseconds that the player's days are ahead of the device's, since its date once was. */
  lead = 0;
  /** The clock was set by somebody who knows the time: the device's no longer matters. */
  isTrusted = false;
  private base = 0;
  private baseTicks = 0;
  private lastTime = 0;
  private scale = 1;
  private running = false;

  /** The time from which the clock counts on, in milliseconds since 1970. */
  get startTime(): number {
    this.run();
    return this.base;
  }

  /** Milliseconds since 1970, whole. */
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

  /** Counts on from the given time; without one (or with 0), from the device's. */
  resetStartTime(time = 0): void {
    sGLog.info('resetStartTime', host.now(), '=>', time);
    this.rebase(time);
  }

  /** The time of the network or of a server, to which nothing is added. */
  setNetworkTime(time: number): void {
    this.isTrusted = true;
    this.lead = 0;
    this.resetStartTime(time);
  }

  /**
   * Reads the device's own clock, in the player's days, of which `last` was the last moment. Once the date was set
   * ahead, the days must not stand still until the device's have caught up: they go on from there. The lead is rounded
   * down, and gone as soon as it is no whole day. Setting the date to and fro gains days, like any date set ahead.
   */
  readDeviceTime(last = this.timestamp()): number {
    const ahead = Math.floor((last - host.now()) / day) * day;
    this.lead = ahead > 0 && !this.isTrusted ? Math.max(this.lead, ahead) : 0;
    return host.now() + this.lead;
  }

  /** Speed of the clock, for development. */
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

  /** The time spent paused counts from now on. */
  continue(): void {
    this.isPause = false;
  }

  /** 00:00 local time of the day of that instant, or so many days later. */
  midnight(time: number, daysLater = 0): Date {
    const date = new Date(time);
    // Not by milliseconds: when the clocks change, a day has 23 or 25 hours.
    date.setDate(date.getDate() + daysLater);
    date.setHours(0, 0, 0, 0);
    return date;
  }

  /** Whole calendar days from one instant to a later one; a day of 23 or 25 hours is one day. */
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

  /** The next time that the clock shows this time of day; the instant itself counts. */
  nearestTime(time: number, hour: number, minute: number, second: number): Date {
    const date = new Date(time);
    date.setHours(hour, minute, second, 0);
    return date.getTime() < time ? new Date(date.getTime() + day) : date;
  }

  /** Local time as text. One letter gives the bare number, more give two digits; y as many as letters. */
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

  /** Reads local time, as the data tables write it: "2023-1-16 00:00:00". */
  fromString(text: string): number {
    // Browsers differ on this form, so it is not left to them.
    const parts = /^\s*(\d{4})-(\d{1,2})-(\d{1,2})\s+(\d{1,2}):(\d{1,2}):(\d{1,2})\s*$/.exec(text);
    if (!parts) return new Date(text).getTime();
    const [year, month, date, hour, minute, second] = parts.slice(1).map(Number);
    return new Date(year, month - 1, date, hour, minute, second).getTime();
  }

  /** "05:09", "01:00:00"; hours only when there are any, or when forced. */
  toTimeSpanString(seconds: number, forceHours = false): string {
    // A countdown may be asked once more after its end.
    const total = Math.max(0, Math.ceil(seconds));
    const two = (value: number) => String(value).padStart(2, '0');
    const hours = Math.floor(total / 3600);
    const rest = `${two(Math.floor(total / 60) % 60)}:${two(total % 60)}`;
    return hours > 0 || forceHours ? `${two(hours)}:${rest}` : rest;
  }

  /** The largest unit only: "2 hours". */
  toTimeSpanString2(seconds: number): string {
    if (seconds < 0) return '';
    const [count, unit] = units(seconds).find(([value]) => value > 0) ?? [0, 'time.second'];
    return `${count} ${services.i18n.t(unit)}`;
  }

  /** Every unit that is not zero, and the seconds. */
  toTimeSpanString3(seconds: number): string {
    return units(seconds)
      .map(([value, unit, limit]) => [value % limit, unit] as const)
      .filter(([value, unit]) => value > 0 || unit === 'time.second')
      .map(([value, unit]) => `${value} ${services.i18n.t(unit)}`)
      .join(' ');
  }

  /** Milliseconds of a span written "years-months-days hours:minutes:seconds", reckoned in China's time zone. */
  toTimeSpan(text: string): number {
    const [years, months, days, hours, minutes, seconds] = text.split(/[-: ]/).map(Number);
    return new Date(1970 + years, months, days + 1, hours + 8, minutes, seconds).getTime();
  }

  /** Random text: `length` of the first `radix` digits and letters; without a length, the form of a UUID. */
  uuid(length?: number, radix = 62): string {
    const characters = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz';
    const draw = (count: number) => characters[Math.floor(host.random() * count)];
    if (length) return Array.from({ length }, () => draw(radix)).join('');
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) =>
      place === 'x' ? draw(16) : '89AB'[Math.floor(host.random() * 4)],
    );
  }

  /** The first reading is taken on first use, when the host is there. */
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

/** Whole days, hours, minutes and seconds of a span, each counted in full; and how many fill the next larger one. */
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
