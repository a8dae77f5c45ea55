import type { Message } from 'virtual:proto-messages';
import { director } from '../engine/director';
import type { GClientModel } from '../framework/g_client_model';
import { sGLog } from '../framework/g_log';
import { GModule } from '../framework/g_module';
import { SessionClient } from './session_client';
import type { MessageHandler } from './socket_handler';

type Hook = () => void;
type Answer = (ok: boolean) => void;
/** The request's name and fields, who gets the answer, and who hears that none will come. */
type RequestArgs = [command: string, fields: Message, answered: MessageHandler, failed?: () => void];

/** Told by the director after each answered heartbeat, with its milliseconds. */
const sessionHeartBeat = 'session_heart_beat';

/** The game's way to its server. Changes of the player's data that come with an answer are applied before it is told. */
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

  /** Called when the connection drops while the session is held, and when the session ends. */
  setSocketDisconnectCallback(hook: (flag: boolean) => void): void {
    this.socketDisconnect = hook;
  }

  setServer({ endpoint }: { endpoint: string }): void {
    this.sessionClient.setEndpoint(endpoint);
  }

  connect(address: string, callback: Answer): void {
    this.sessionClient.connect(address, callback);
  }

  /** Resumes the held session. */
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

  /** Sends without waiting for an answer; answers whether it went out. */
  send(command: string, fields?: Message): boolean {
    return this.sessionClient.send(command, fields);
  }

  /** Waits for the answer, over a lost connection too, with the screen covered outside weak mode. */
  request(...args: RequestArgs): void {
    this.sessionClient.request(...args);
  }

  /** Covers nothing. */
  slientRequest(...args: RequestArgs): void {
    this.sessionClient.slientRequest(...args);
  }

  /** Fails when the connection was lost before the answer, and is never sent twice. */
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

  /** Hears of a message that the server sends by itself. */
  registerHandler(command: string, handler: MessageHandler): void {
    this.sessionClient.registerHandler(command, handler);
  }
}

/** A hook of the session that leaves a line in the log. */
function traced<Args extends unknown[]>(name: string, hook?: (...args: Args) => void) {
  return (...args: Args): void => {
    sGLog.debug(`>>>> ${name}`);
    hook?.(...args);
  };
}
