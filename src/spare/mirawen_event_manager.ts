import { settings } from '../data/settings';
import { firstAnswer } from '../engine/first_answer';
import { sGLog } from '../framework/g_log';
import { Ticker } from '../framework/ticker';
import { sGHttp } from '../net/g_http';

type MirawenEventHeader = Record<string, unknown>;
type MirawenEvent = Record<string, unknown>;

/** Seconds to wait for an answer. A little longer than the timeout of the request itself. */
const answerTimeout = 6;

/** Sends events to the publisher's own server, several at a time. Needs `setHeader` and `settings.eventLogHost`. */
export class MirawenEventManager {
  private static instance?: MirawenEventManager;

  static getInstance(): MirawenEventManager {
    MirawenEventManager.instance ??= new MirawenEventManager();
    return MirawenEventManager.instance;
  }

  /** Events that aren't sent yet, the oldest first. */
  events: MirawenEvent[] = [];
  private header?: MirawenEventHeader;
  private readonly ticker = new Ticker(5, () => this.flush());

  setHeader(header: MirawenEventHeader): void {
    this.header = header;
  }

  /** Does nothing: the publisher hasn't defined these events yet. */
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
    const answer = firstAnswer<string | undefined>(answerTimeout, undefined, (text) => {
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
    // The server has received the events, even if its answer isn't JSON.
  }
}
