import { GModule } from '../framework/g_module';

type Hook = () => void;

/**
 * The session with the game server. This game has none yet: it behaves as it would where no server can be
 * reached, so no connection opens and every attempt to resume one fails.
 */
export class ClientNetwork extends GModule {
  private requestWaiting?: Hook;
  private requestEnd?: Hook;
  private socketDisconnect?: Hook;

  sessionConnected(): boolean {
    return false;
  }

  setSessionRequestWaitingCallback(hook: Hook): void {
    this.requestWaiting = hook;
  }

  setSessionRequestEndCallback(hook: Hook): void {
    this.requestEnd = hook;
  }

  /** Called when the socket drops, and when the session ends. */
  setSocketDisconnectCallback(hook: Hook): void {
    this.socketDisconnect = hook;
  }

  connect(_address: string, callback: (ok: boolean) => void): void {
    this.requestWaiting?.();
    this.requestEnd?.();
    callback(false);
  }

  /** Resumes the held session. */
  retry(callback: (ok: boolean) => void): void {
    callback(false);
  }

  closeSocket(_reason: string): void {
    if (this.sessionConnected()) this.socketDisconnect?.();
  }

  closeSession(_reason: string, _notify: boolean): void {
    if (this.sessionConnected()) this.socketDisconnect?.();
  }
}
