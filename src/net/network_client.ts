import type { Message } from 'virtual:proto-messages';
import { sGLog } from '../framework/g_log';
import { sThirdPlatformUtil } from '../platform/third_platform_util';
import { sNetworkProtocol } from './network_protocol';

/** `sid` is the number of the frame within its session. */
export type FrameHandler = (command: string, rid: number, payload: Message, sid: number) => void;

/** Maximum size of a frame in bytes. Normal ones have some kilobytes. */
const longestFrame = 4 * 1024 * 1024;

/** One connection to the game server. Each attempt to connect uses a new object. */
export class NetworkClient {
  webSocket?: WebSocket;
  isConnected = false;
  onMessage?: FrameHandler;
  /** Called when the connection was lost or the server has closed it. */
  onClose?: () => void;
  onError?: () => void;
  private callback?: (ok: boolean) => void;
  /** Received frames in order. They are read asynchronously, so a later one may be ready first. */
  private readonly arrived: { bytes?: ArrayBuffer; read: boolean }[] = [];

  connectAsync(address: string, callback: (ok: boolean) => void): void {
    if (this.webSocket) {
      sGLog.error('client is connected!');
      callback(false);
      return;
    }
    try {
      this.listen(new WebSocket(address), address);
      this.callback = callback;
    } catch (error) {
      sGLog.error(JSON.stringify(String(error)));
      callback(false);
    }
  }

  /** Closes an open connection. Returns false if there is none. */
  close(reason: string): boolean {
    if (!this.isConnected) return false;
    this.isConnected = false;
    this.webSocket!.close(1000, reason);
    return true;
  }

  /** Closes the connection. While connecting, `connectAsync` then calls back with false. No other callback is called. */
  abandon(reason: string): void {
    const socket = this.webSocket;
    this.webSocket = undefined;
    this.isConnected = false;
    socket?.close(1000, reason);
    this.answer(false);
  }

  send(command: string, rid: number, fields: Message): boolean {
    if (!this.isConnected) return false;
    const message = sNetworkProtocol.pack(command, fields);
    this.webSocket!.send(
      sNetworkProtocol.pack('Network.BasePackage', { cmd: command, rid, message }).slice(),
    );
    return true;
  }

  private listen(socket: WebSocket, address: string): void {
    this.webSocket = socket;
    const whileMine =
      <T>(handler: (event: T) => void) =>
      (event: T) => {
        if (this.webSocket === socket) handler(event);
      };
    socket.onopen = whileMine(() => {
      this.isConnected = true;
      sGLog.info(`connect ${address} successful!`);
      this.answer(true);
    });
    socket.onmessage = whileMine(({ data }) => this.receive(data));
    socket.onclose = whileMine(() => {
      this.isConnected = false;
      this.webSocket = undefined;
      sGLog.info(`close ${address} successful!`);
      this.onClose?.();
    });
    socket.onerror = whileMine(({ type }) => {
      sGLog.error(`error ${address} (${type})!`);
      this.onError?.();
      if (!this.close(type)) this.answer(false);
    });
  }

  private answer(ok: boolean): void {
    const { callback } = this;
    this.callback = undefined;
    callback?.(ok);
  }

  private receive(data: unknown): void {
    const frame: (typeof this.arrived)[number] = { read: false };
    this.arrived.push(frame);
    const finish = (bytes?: ArrayBuffer) => {
      frame.bytes = bytes;
      frame.read = true;
      while (this.arrived[0]?.read) this.handOn(this.arrived.shift()!.bytes);
    };
    if (typeof data === 'string') finish();
    else sThirdPlatformUtil.websocketData2ArrayBuffer(data, finish);
  }

  private handOn(bytes?: ArrayBuffer): void {
    if (!this.isConnected || !this.onMessage) return;
    const frame = readFrame(bytes);
    if (!frame) {
      sGLog.warn('a frame of the game server cannot be read, length', bytes?.byteLength);
      return;
    }
    const { cmd, rid, sid, payload, length } = frame;
    sGLog.debug(`recv cmd:${cmd} rid:${rid} length:${length}`);
    try {
      this.onMessage(cmd, rid, payload, sid);
    } catch (error) {
      sGLog.error(`${cmd} could not be handled`, error);
    }
  }
}

/** Returns undefined for invalid data and unknown messages. */
function readFrame(bytes?: ArrayBuffer) {
  if (!bytes || bytes.byteLength > longestFrame) return undefined;
  try {
    const { cmd, rid, sid, message } = sNetworkProtocol.unpack('Network.BasePackage', new Uint8Array(bytes))!;
    const payload = sNetworkProtocol.unpack(cmd, message);
    return payload && { cmd, rid, sid, payload, length: message.length };
  } catch {
    return undefined;
  }
}
