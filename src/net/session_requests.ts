import type { Message } from 'virtual:proto-messages';
import { sGLog } from '../framework/g_log';
import type { MessageHandler } from './socket_handler';

export interface SessionRequest {
  command: string;
  fields: Message;
  /** Runs without the hooks of waiting. */
  silent: boolean;
  /** Fails after a lost connection, where others are sent again. */
  once: boolean;
  answered: MessageHandler;
  failed?: () => void;
}

type SendRequest = (rid: number, request: SessionRequest) => void;

/** The requests of a session that have no answer yet, in the order in which they were made. */
export class SessionRequests {
  /** These two stand around each request that is not silent. */
  waitingCallback?: () => void;
  endCallback?: () => void;
  private readonly pending = new Map<number, SessionRequest>();
  /** Counts on from one session to the next. */
  private lastID = 0;

  constructor(private readonly send: SendRequest) {}

  get ids(): number[] {
    return [...this.pending.keys()];
  }

  get anyNotSilent(): boolean {
    return [...this.pending.values()].some(({ silent }) => !silent);
  }

  add(request: SessionRequest): void {
    const rid = ++this.lastID;
    this.send(rid, request);
    this.pending.set(rid, request);
    if (request.silent) return;
    this.waitingCallback?.();
    sGLog.info('trySessionRequestWaitingCallback', request.command);
  }

  /** Takes out what was answered. */
  take(rid: number): SessionRequest | undefined {
    const request = this.pending.get(rid);
    this.pending.delete(rid);
    return request;
  }

  /** After a lost connection. */
  sendAgain(): void {
    const waiting = [...this.pending];
    for (const [rid, { once }] of waiting) if (once) this.fail(rid);
    // Whoever has failed may have ended the session.
    for (const [rid, request] of waiting) if (this.pending.has(rid)) this.send(rid, request);
  }

  failAll(): void {
    const requests = [...this.pending.values()];
    this.pending.clear();
    for (const request of requests) this.finish(request, request.failed);
  }

  /** Tells whoever has asked, and that the waiting is over. */
  finish(request: SessionRequest, tell?: () => void): void {
    try {
      tell?.();
    } catch (error) {
      sGLog.error(`${request.command} could not be finished`, error);
    }
    if (request.silent) return;
    this.endCallback?.();
    sGLog.info('trySessionRequestEndCallback', request.command);
  }

  private fail(rid: number): void {
    const request = this.take(rid);
    if (request) this.finish(request, request.failed);
  }
}
