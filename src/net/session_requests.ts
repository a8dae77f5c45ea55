import type { Message } from 'virtual:proto-messages';
import { sGLog } from '../framework/g_log';
import type { MessageHandler } from './socket_handler';

export interface SessionRequest {
  command: string;
  fields: Message;
  /** If true, the hooks for waiting aren't called. */
  silent: boolean;
  /** If true, the request fails when the session is resumed on a new connection. Others are sent again. */
  once: boolean;
  answered: MessageHandler;
  failed?: () => void;
}

type SendRequest = (rid: number, request: SessionRequest) => void;

/** The requests of a session that have no answer yet, in order. */
export class SessionRequests {
  /** The two hooks are called at the start and end of each request that isn't silent. */
  waitingCallback?: () => void;
  endCallback?: () => void;
  private readonly pending = new Map<number, SessionRequest>();
  /** Not reset for a new session. */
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

  /** Removes and returns a request. */
  take(rid: number): SessionRequest | undefined {
    const request = this.pending.get(rid);
    this.pending.delete(rid);
    return request;
  }

  /** Call this on a new connection. */
  sendAgain(): void {
    const waiting = [...this.pending];
    for (const [rid, { once }] of waiting) if (once) this.fail(rid);
    // A `failed` callback may have ended the session.
    for (const [rid, request] of waiting) if (this.pending.has(rid)) this.send(rid, request);
  }

  failAll(): void {
    const requests = [...this.pending.values()];
    this.pending.clear();
    for (const request of requests) this.finish(request, request.failed);
  }

  /** Calls the request's callback and then the hook for the end of waiting. */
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
