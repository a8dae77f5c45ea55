/*
 * Holds the counters and start times of one session and turns them into text for display. The
 * owner of a `SessionStat` writes its fields directly, and `get` formats them when asked. A new
 * session needs a new object, because nothing here resets the fields.
 */
import { sGProfile } from '../framework/g_profile';
import { sGTime } from '../framework/g_time';

/** Keys of the connection's statistics. */
export enum eNetworkStat {
  endpoint = 0,
  connected = 1,
  sessionTime = 2,
  socketTime = 3,
  retryTimes = 4,
  maxPing = 5,
  minPing = 6,
  avgPing = 7,
  recvCount = 8,
  sendCount = 9,
  requestRemaining = 10,
  /** The number of keys. */
  max = 11,
}

export type SessionState = 'disconnected' | 'connecting' | 'connected' | 'reconnecting';

/** Statistics of one session, for developers. */
export class SessionStat {
  state: SessionState = 'disconnected';
  /** Milliseconds of the game clock. 0 if there is no session. */
  sessionStart = 0;
  socketStart = 0;
  retryTimes = 0;
  recvCount = 0;
  sendCount = 0;

  /**
   * Returns undefined for `endpoint`, `requestRemaining` and `max`, which this object doesn't
   * know.
   */
  get(key: eNetworkStat): string | undefined {
    switch (key) {
      case eNetworkStat.connected:
        return this.state;
      case eNetworkStat.sessionTime:
        return since(this.sessionStart);
      case eNetworkStat.socketTime:
        return since(this.socketStart);
      case eNetworkStat.retryTimes:
        return String(this.retryTimes);
      case eNetworkStat.recvCount:
        return String(this.recvCount);
      case eNetworkStat.sendCount:
        return String(this.sendCount);
      case eNetworkStat.maxPing:
        // Ping values come from the shared profile, so a new `SessionStat` doesn't reset them.
        return `${sGProfile.get('ping')?.max ?? 0}ms`;
      case eNetworkStat.minPing:
        return `${sGProfile.get('ping')?.min ?? 0}ms`;
      case eNetworkStat.avgPing:
        return `${sGProfile.get('ping')?.avg ?? 0}ms`;
      default:
        return undefined;
    }
  }
}

/**
 * A start of 0 gives '0'. With a start of 10,000 and a clock of 75,000, 65 seconds are formatted.
 */
const since = (start: number) => (start ? sGTime.toTimeSpanString((sGTime.timestamp() - start) / 1000) : '0');
