import { settings } from '../data/settings';
import { firstAnswer } from '../engine/first_answer';
import { sGLog } from '../framework/g_log';
import { Ticker } from '../framework/ticker';
import { sGHttp } from '../net/g_http';

type MirawenEventHeader = Record<string, unknown>;
type MirawenEvent = Record<string, unknown>;

/** Seconds after which an answer will not come any more: the request itself is given up a little earlier. */
const patience = 6;

/** Brings events straight to the publisher, many at a time. It needs a header, and a host in the settings. */
export class MirawenEventManager {
  private static instance?: MirawenEventManager;

  static getInstance(): MirawenEventManager {
    MirawenEventManager.instance ??= new MirawenEventManager();
    return MirawenEventManager.instance;
  }

  /** What waits to be sent, the oldest first. */
  events: MirawenEvent[] = [];
  private header?: MirawenEventHeader;
  private readonly ticker = new Ticker(5, () => this.flush());

  setHeader(header: MirawenEventHeader): void {
    this.header = header;
  }

  /** The publisher has not said yet what to report. */
  reportAnalytics(): void {}

  update(dt: number): void {
    this.ticker.add(dt);
  }

  onShow(): void {}

  onHide(): void {
    this.flush();
  }

  flush(): void {
    const { events, header } = this;
    if (!events.length || !header || !settings.eventLogHost) return;
    this.events = [];
    const answer = firstAnswer<string | undefined>(patience, undefined, (text) => {
      if (text === undefined) this.events.unshift(...events);
      else logResult(text);
    });
    const body = JSON.stringify({ magic_tag: 'ss_app_log', header, events });
    sGHttp.httpPost(`https://${settings.eventLogHost}/game_sdk/log/h5`, body, answer);
  }
}

function logResult(text: string): void {
  try {
    const result = JSON.parse(text);
    if (result) sGLog.info('post mirawen event result:', result);
  } catch {
    // It was taken all the same.
  }
}
