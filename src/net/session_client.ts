/*
 * Keeps a session with the game server going over a series of socket connections. `connect` and
 * `retry` lead to `openSocket`; after the handshake, `opened` or `resumed` runs `begin`, which
 * sends waiting requests again and answers the callers. Requests pass through `ask` and the list
 * of requests to `transmit`. Incoming messages pass through `receive` to a registered handler or
 * to the request that they answer. The session exists while `sessionID` isn't 0, whereas `ready`
 * describes just the current socket.
 */
import type { Message } from 'virtual:proto-messages';
import { host } from '../engine/host';
import { sGLog } from '../framework/g_log';
import { sGProfile } from '../framework/g_profile';
import { sGTime } from '../framework/g_time';
import { NetworkClient } from './network_client';
import { eNetworkStat, SessionStat } from './network_stat';
import { type SessionRequest, SessionRequests } from './session_requests';
import { type MessageHandler, SocketHandler } from './socket_handler';

type Answer = (ok: boolean) => void;

/** Milliseconds without an answer after which the connection counts as lost. */
const patience = 10_000;
/**
 * The pause starts when a heartbeat is answered. With an answer after 80 ms, the next heartbeat
 * leaves at about 5080 ms and must be answered by 15,080 ms.
 */
const heartbeatPause = 5000;
const heartbeat = 'Session.RequestHeartBeat';

/**
 * A session with the game server. It can continue on a new connection: requests without an answer are kept and sent again
 * when the session is resumed. They have no timeout, but fail when the session ends.
 */
export class SessionClient {
  endPoint?: string;
  ping = 0;
  readonly socketHandler = new SocketHandler();

  socketConnectedCallback?: () => void;
  socketDisconnectedCallback?: (manual: boolean) => void;
  sessionConnectedCallback?: () => void;
  sessionReconnectedCallback?: () => void;
  sessionDisconnectedCallback?: (flag: boolean) => void;
  /** Called with every answer, before the callback of its request. */
  responseHookCallback?: MessageHandler;
  sessionHeartBeatCallback?: () => void;

  /** Set from the start of connecting until the connection is lost. */
  private networkClient?: NetworkClient;
  /** True after the handshake on the current connection. */
  private ready = false;
  private connecting: Answer[] = [];
  private sessionID = 0;
  private sessionToken = 0;
  private lastRecvSID = 0;
  /** Increases with every new or ended session, so that old callbacks can be recognized. */
  private sessionTimes = 1;
  /**
   * While the connection isn't ready, a request just stays in the list. `sendAgain` brings it here
   * again after resuming, unless it is a `once` request, which fails then.
   */
  private readonly requests = new SessionRequests((rid, request) => {
    if (this.ready) this.transmit(rid, request);
  });
  private stopWaiting?: () => void;
  private stat = new SessionStat();

  constructor() {
    // The handshake is sent with `rid` 0, so its answers are handled here and not as requests.
    // Registering either name again would replace these handlers and break the handshake.
    this.registerHandler('Session.ResponseConnect', (_command, _rid, answer) => this.opened(answer));
    this.registerHandler('Session.ResponseReconnect', (_command, _rid, answer) => {
      // With any other code the session can't go on: `endSession` closes the socket, answers a
      // waiting `retry` with false and fails the kept requests.
      if (answer.err === 0) this.resumed(answer);
      else this.endSession(false);
    });
  }

  /** The two hooks are called at the start and end of each request that isn't silent, and of each attempt to connect. */
  set sessionRequestWaitingCallback(hook: () => void) {
    this.requests.waitingCallback = hook;
  }

  set sessionRequestEndCallback(hook: () => void) {
    this.requests.endCallback = hook;
  }

  // --- connection and session -------------------------------------------------------------------------------

  setEndpoint(address: string): void {
    this.endPoint = address;
  }

  sessionConnected(): boolean {
    return this.sessionID !== 0;
  }

  socketConnected(): boolean {
    return !!this.networkClient?.isConnected;
  }

  /** Opens a session. */
  connect(address: string, callback: Answer): void {
    if (this.sessionConnected()) {
      sGLog.error('SessionClient:Open session already connected');
      return;
    }
    this.endPoint = address;
    if (!address) {
      callback(false);
      return;
    }
    this.stat.state = 'connecting';
    this.openSocket(callback);
  }

  /** Resumes the session after its connection was lost. */
  retry(callback: Answer): void {
    if (!this.sessionConnected()) {
      callback(false);
      return;
    }
    this.stat.retryTimes++;
    if (!this.ready) this.stat.state = 'reconnecting';
    this.openSocket(callback);
  }

  /** Closes the connection, but keeps the session and its requests. */
  closeSocket(reason: string): void {
    this.loseSocket(reason);
  }

  closeSession(reason: string, flag: boolean): void {
    // `endSession` returns early if there is no session, so `loseSocket` is still needed to close
    // a socket during its first handshake.
    this.answerConnecting(false);
    this.endSession(flag);
    this.loseSocket(reason);
  }

  /**
   * Callers share one socket: if an attempt is already running, the callback joins the list and
   * gets the same result.
   */
  private openSocket(callback: Answer): void {
    if (this.ready) {
      callback(true);
      return;
    }
    this.connecting.push(callback);
    if (this.networkClient) return;
    const client = new NetworkClient();
    this.networkClient = client;
    client.onMessage = (...frame) => this.receive(...frame);
    client.onClose = () => this.loseSocket('closed');
    this.expectAnswer();
    this.requests.waitingCallback?.();
    client.connectAsync(this.endPoint!, (ok) => {
      this.requests.endCallback?.();
      if (ok) {
        this.greet(client);
      } else {
        sGLog.info(`connect server ${this.endPoint} failed`);
        this.loseSocket('failed');
      }
    });
  }

  /**
   * Uses `client.send` directly, because `send` refuses everything until the handshake is done.
   */
  private greet(client: NetworkClient): void {
    sGLog.info('>>>> ooxx 1208 OnConnected');
    this.socketConnectedCallback?.();
    if (this.sessionConnected()) {
      const { sessionID, sessionToken, lastRecvSID: sid } = this;
      client.send('Session.RequestReconnect', 0, { sessionID, sessionToken, sid });
    } else {
      client.send('Session.RequestConnect', 0, {});
    }
  }

  private opened({ sessionID, sessionToken, timestamp }: Message): void {
    this.setClock(timestamp);
    this.sessionID = sessionID;
    this.sessionToken = sessionToken;
    this.stat.sessionStart = sGTime.timestamp();
    sGLog.info(`>>>> ooxx 1208 OnSessionConnected(sessionID:${sessionID})`);
    // Taken before the callbacks run, because one of them may end the session. The first session
    // gets 2; ending it makes 3, so `beat(2)` stops.
    const generation = ++this.sessionTimes;
    this.begin();
    this.sessionConnectedCallback?.();
    this.beat(generation);
  }

  /**
   * Doesn't call `beat`, because the session's heartbeats go on by themselves, either from their
   * timer or from an unanswered heartbeat that `begin` sends again.
   */
  private resumed({ timestamp }: Message): void {
    this.setClock(timestamp);
    sGLog.info(`>>>> ooxx 1208 OnSessionReconnected(sessionID:${this.sessionID})`);
    this.begin();
    this.sessionReconnectedCallback?.();
  }

  /**
   * The order matters. The old deadline is stopped before `sendAgain`, because a repeated
   * heartbeat starts a new one there. `ready` must be true by then, or nothing would be
   * transmitted. Callers are answered last, so kept requests go out before the new ones they make.
   */
  private begin(): void {
    this.stopWaiting?.();
    this.ready = true;
    this.stat.state = 'connected';
    this.stat.socketStart = sGTime.timestamp();
    this.requests.sendAgain();
    this.answerConnecting(true);
  }

  /**
   * The server sends seconds, but the clock takes milliseconds: 1,700,000,000 becomes
   * 1,700,000,000,000.
   */
  private setClock(seconds: number): void {
    sGTime.setNetworkTime(seconds * 1000);
    sGLog.info('xxxxxxxxxxxxxxxxxxxxxxx time:', sGTime.now());
  }

  private answerConnecting(ok: boolean): void {
    // `splice` empties the list first, so a callback that tries again isn't answered by this loop.
    for (const callback of this.connecting.splice(0)) callback(ok);
  }

  /** Calls `socketDisconnectedCallback` if the session was ready. Otherwise `connect` and `retry` call back with false. */
  private loseSocket(reason: string): void {
    const client = this.networkClient;
    if (!client) return;
    const wasReady = this.ready;
    // The state is cleared before the callbacks, since they may call `retry` at once, and
    // `openSocket` would not open a new socket while the old client is set.
    this.networkClient = undefined;
    this.ready = false;
    this.stopWaiting?.();
    client.abandon(reason);
    this.answerConnecting(false);
    if (!wasReady) return;
    sGLog.info('>>>> ooxx 1208 OnDisconnected(manual:false)');
    this.socketDisconnectedCallback?.(false);
  }

  private endSession(flag: boolean): void {
    if (!this.sessionConnected()) return;
    sGLog.info(`>>>> ooxx 1208 OnSessionDisconnected(sessionID:${this.sessionID})`);
    this.sessionTimes++;
    // Cleared first, so that the callbacks below see the session as ended and `ask` refuses a
    // `failed` callback that asks again. If `lastRecvSID` were kept, lower numbers in the next
    // session would be dropped.
    this.sessionID = this.sessionToken = this.lastRecvSID = 0;
    this.stat = new SessionStat();
    this.loseSocket('reset');
    this.requests.failAll();
    this.sessionDisconnectedCallback?.(flag);
  }

  /** Closes the connection if there is no answer within `patience`, because a lost connection isn't always reported. */
  private expectAnswer(): void {
    this.stopWaiting?.();
    this.stopWaiting = host.setTimer(() => {
      sGLog.warn('the game server does not answer');
      this.loseSocket('silent');
    }, patience);
  }

  /** Sends a heartbeat with the ids of the waiting requests, and measures the response time. */
  private beat(generation: number): void {
    if (generation !== this.sessionTimes) return;
    const start = sGTime.timestamp();
    // The list of ids is built before the heartbeat is added, so it doesn't contain the
    // heartbeat's own id. There is no `failed` callback, so the heartbeats end with the session.
    this.slientRequest(heartbeat, { rids: this.getRidList(), sid: this.lastRecvSID }, () => {
      this.stopWaiting?.();
      // The clock may have been set back.
      this.ping = Math.max(0, sGTime.timestamp() - start);
      sGProfile.addSampling('ping', this.ping);
      host.setTimer(() => this.beat(generation), heartbeatPause);
      this.sessionHeartBeatCallback?.();
    });
  }

  // --- requests ---------------------------------------------------------------------------------------------

  /** Sends a message that has no answer. */
  send(command: string, fields: Message = {}): boolean {
    // `networkClient` is set whenever `ready` is true, as `loseSocket` clears both. Unlike a
    // request, the message isn't kept if the connection is down.
    const sent = this.ready && this.networkClient!.send(command, 0, fields);
    if (sent) this.stat.sendCount++;
    return sent;
  }

  request(command: string, fields: Message, answered: MessageHandler, failed?: () => void): void {
    this.ask({ command, fields, answered, failed, silent: false, once: false });
  }

  slientRequest(command: string, fields: Message, answered: MessageHandler, failed?: () => void): void {
    this.ask({ command, fields, answered, failed, silent: true, once: false });
  }

  onceRequest(command: string, fields: Message, answered: MessageHandler, failed?: () => void): void {
    this.ask({ command, fields, answered, failed, silent: false, once: true });
  }

  onceSlientRequest(command: string, fields: Message, answered: MessageHandler, failed?: () => void): void {
    this.ask({ command, fields, answered, failed, silent: true, once: true });
  }

  getRidList(): number[] {
    return this.requests.ids;
  }

  hasRetryRequest(): boolean {
    return this.requests.ids.length > 0;
  }

  hasNotSlientRetryRequest(): boolean {
    return this.requests.anyNotSilent;
  }

  registerHandler(command: string, handler: MessageHandler): void {
    this.socketHandler.on(command, handler);
  }

  getStat(key: eNetworkStat): string {
    if (key === eNetworkStat.endpoint) return this.endPoint ?? '';
    if (key === eNetworkStat.requestRemaining) return String(this.requests.ids.length);
    return this.stat.get(key) ?? 'NAN';
  }

  getStatName(key: eNetworkStat): string {
    return eNetworkStat[key];
  }

  private ask(request: SessionRequest): void {
    // The connection may be down here, and the request then waits. Without a session, `failed`
    // runs before this method returns.
    if (this.endPoint && this.sessionConnected()) {
      this.requests.add(request);
      if (this.ready) this.stat.sendCount++;
      return;
    }
    const reason = this.endPoint ? 'session is not connected' : 'endPoint is not exist';
    sGLog.error(`_request error: ${reason}`);
    request.failed?.();
  }

  private transmit(rid: number, { command, fields }: SessionRequest): void {
    this.networkClient?.send(command, rid, fields);
    // Runs for repeated heartbeats too, so each sending gets a full deadline. Other requests don't
    // start one.
    if (command === heartbeat) this.expectAnswer();
  }

  private receive(command: string, rid: number, message: Message, sid: number): void {
    if (!this.sessionConnected() && command !== 'Session.ResponseConnect') {
      sGLog.warn('this is not a game server, its first message was', command);
      this.loseSocket('greeting');
      return;
    }
    // Answers have the negative id of their request: -12 answers request 12. A message without a
    // request has 0.
    if (rid > 0) {
      sGLog.error('client session is disable request package');
      return;
    }
    this.stat.recvCount++;
    if (sid > 0) {
      // Numbers must increase, but may have gaps. After 7, another 7 or a 5 is dropped, while 9 is
      // accepted. Messages with `sid` 0 skip this check.
      if (sid <= this.lastRecvSID) {
        sGLog.error('client session package is processed');
        return;
      }
      this.lastRecvSID = sid;
    }
    if (rid === 0) this.socketHandler.get(command)?.(command, 0, message);
    else this.answer(command, -rid, message);
  }

  private answer(command: string, rid: number, message: Message): void {
    // The request leaves the list before its callback runs, so a second answer with the same id is
    // just logged after the hook.
    const request = this.requests.take(rid);
    this.responseHookCallback?.(command, rid, message);
    if (request) this.requests.finish(request, () => request.answered(command, rid, message));
    else sGLog.info('onSocketRecv error!!!', command, rid);
  }
}
