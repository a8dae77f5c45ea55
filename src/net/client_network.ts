import type { Message } from 'virtual:proto-messages';
import { director } from '../engine/director';
import type { GClientModel } from '../framework/g_client_model';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { SessionClient } from './session_client';
import type { MessageHandler } from './socket_handler';

type Hook = () => void;
type Answer = (ok: boolean) => void;
/** `answered` gets the answer. `failed` is called if there won't be one. */
type RequestArgs = [command: string, fields: Message, answered: MessageHandler, failed?: () => void];

/** Emitted by the director after each answered heartbeat, with the response time in milliseconds. */
const sessionHeartBeat = 'session_heart_beat';

/** Sends requests to the game server. Changes of the player's data in an answer are applied before the callback runs. */
export class ClientNetwork extends GModule {
  readonly sessionClient = new SessionClient();
  private requestWaiting?: Hook;
  private requestEnd?: Hook;
  private socketDisconnect?: (flag: boolean) => void;

  override init(clientModel: GClientModel): void {
    const session = this.sessionClient;
    session.socketConnectedCallback = traced('socket_connected_callback');
    session.socketDisconnectedCallback = traced('socket_disconnected_callback', (manual) => {
      if (session.sessionConnected()) this.socketDisconnect?.(manual);
    });
    session.sessionConnectedCallback = traced('session_connected_callback');
    session.sessionReconnectedCallback = traced('session_reconnected_callback');
    session.sessionDisconnectedCallback = traced('session_disconnected_callback', (flag) =>
      this.socketDisconnect?.(flag),
    );
    session.sessionRequestWaitingCallback = traced('session_request_waiting_callback', () =>
      this.requestWaiting?.(),
    );
    session.sessionRequestEndCallback = traced('session_request_end_callback', () => this.requestEnd?.());
    session.responseHookCallback = traced('respose_hook_callback', (_command, _rid, { data }) => {
      if (data) clientModel.dirtySyncRemoteData(data);
    });
    session.sessionHeartBeatCallback = traced('session_heart_beat_callback', () =>
      director.emit(sessionHeartBeat, session.ping),
    );
  }

  setSessionRequestWaitingCallback(hook: Hook): void {
    this.requestWaiting = hook;
  }

  setSessionRequestEndCallback(hook: Hook): void {
    this.requestEnd = hook;
  }

  /** The hook is called when the connection is lost, and when the session ends. */
  setSocketDisconnectCallback(hook: (flag: boolean) => void): void {
    this.socketDisconnect = hook;
  }

  setServer({ endpoint }: { endpoint: string }): void {
    this.sessionClient.setEndpoint(endpoint);
  }

  connect(address: string, callback: Answer): void {
    this.sessionClient.connect(address, callback);
  }

  /** Resumes the session after the connection was lost. */
  retry(callback: Answer): void {
    this.sessionClient.retry(callback);
  }

  closeSocket(reason: string): void {
    this.sessionClient.closeSocket(reason);
  }

  closeSession(reason: string, flag: boolean): void {
    this.sessionClient.closeSession(reason, flag);
  }

  sessionConnected(): boolean {
    return this.sessionClient.sessionConnected();
  }

  socketConnected(): boolean {
    return this.sessionClient.socketConnected();
  }

  /** Sends a message that has no answer. Returns false if it couldn't be sent. */
  send(command: string, fields?: Message): boolean {
    return this.sessionClient.send(command, fields);
  }

  /** Sends a request, and again if the connection is lost. Covers the screen until the answer, except in weak mode. */
  request(...args: RequestArgs): void {
    this.sessionClient.request(...args);
  }

  /** Like `request`, but never covers the screen. */
  slientRequest(...args: RequestArgs): void {
    this.sessionClient.slientRequest(...args);
  }

  /** Like `request`, but fails if the connection is lost, so that it is never sent twice. */
  onceRequest(...args: RequestArgs): void {
    this.sessionClient.onceRequest(...args);
  }

  onceSlientRequest(...args: RequestArgs): void {
    this.sessionClient.onceSlientRequest(...args);
  }

  getRidList(): number[] {
    return this.sessionClient.getRidList();
  }

  hasRetryRequest(): boolean {
    return this.sessionClient.hasRetryRequest();
  }

  hasNotSlientRetryRequest(): boolean {
    return this.sessionClient.hasNotSlientRetryRequest();
  }

  /** Sets the handler for a message that the server sends without a request. */
  registerHandler(command: string, handler: MessageHandler): void {
    this.sessionClient.registerHandler(command, handler);
  }
}

/** Wraps a hook of the session, so that its calls are logged. */
function traced<Args extends unknown[]>(name: string, hook?: (...args: Args) => void) {
  return (...args: Args): void => {
    sGLog.debug(`>>>> ${name}`);
    hook?.(...args);
  };
}
