import type { AddressInfo } from 'node:net';
import type { Message } from 'virtual:proto-messages';
import { WebSocket, WebSocketServer } from 'ws';
import { sNetworkProtocol } from '../../src/net/network_protocol';
import { type Account, requests } from './game_server_requests';

/** A player's session. It can continue on a new connection. */
interface Session {
  id: number;
  /** The number of the last frame. */
  sid: number;
  account?: Account;
  socket: WebSocket;
  /** Sent answers by request id. A repeated request gets the same answer again, and isn't executed twice. */
  answers: Map<number, [command: string, fields: Message]>;
}

const sessionToken = 77;

/** A simple game server, for tests and for developing screens that need a server. */
export class GameServer {
  /** All received frames, as "command rid". */
  readonly received: string[] = [];
  readonly accounts = new Map<string, Account>();
  /** Error codes of commands that are refused. */
  refused: Record<string, number> = {};
  /** If true, the server never answers. */
  silent = false;
  private held?: (() => void)[];

  private constructor(
    private readonly server: WebSocketServer,
    readonly sessions: Session[],
  ) {
    server.on('connection', (socket) => {
      socket.on('message', (data: Buffer) => this.receive(socket, data));
    });
  }

  /** Listens only on this machine. Port 0 means any free port. Pass the sessions of another server to replace it. */
  static async start(port = 0, sessions: Session[] = []): Promise<GameServer> {
    await sNetworkProtocol.load();
    const server = new WebSocketServer({ host: '127.0.0.1', port });
    await new Promise((done, fail) => server.once('listening', done).once('error', fail));
    return new GameServer(server, sessions);
  }

  get address(): string {
    return `ws://127.0.0.1:${(this.server.address() as AddressInfo).port}`;
  }

  get session(): Session {
    return this.sessions.at(-1)!;
  }

  stop(): Promise<void> {
    this.drop();
    return new Promise((done) => this.server.close(() => done()));
  }

  /** Closes all connections. */
  drop(): void {
    for (const socket of this.server.clients) socket.terminate();
  }

  /** Holds back all answers until `release`, except those that open or keep the connection. */
  hold(): void {
    this.held ??= [];
  }

  /** Sends the answers that were held back. `order` is the one that is sent first. */
  release(order: 'first' | 'last' = 'first'): void {
    const held = this.held ?? [];
    this.held = undefined;
    for (const send of order === 'first' ? held : held.reverse()) send();
  }

  /** Sends a message without a request. */
  push(command: string, fields: Message, sid = ++this.session.sid): void {
    this.session.socket.send(frame(command, 0, fields, sid));
  }

  /** Sends any bytes to the newest connection. */
  sendBytes(bytes: Uint8Array): void {
    [...this.server.clients].at(-1)!.send(bytes);
  }

  private receive(socket: WebSocket, data: Buffer): void {
    const { cmd, rid, message } = sNetworkProtocol.unpack('Network.BasePackage', data)!;
    this.received.push(`${cmd} ${rid}`);
    if (this.silent) return;
    const fields = sNetworkProtocol.unpack(cmd, message)!;
    if (cmd === 'Session.RequestConnect') this.openSession(socket);
    else if (cmd === 'Session.RequestReconnect') this.resumeSession(socket, fields);
    else this.answer(socket, cmd, rid, fields);
  }

  private openSession(socket: WebSocket): void {
    const session: Session = { id: this.sessions.length + 1, sid: 0, socket, answers: new Map() };
    this.sessions.push(session);
    this.push('Session.ResponseConnect', { sessionID: session.id, sessionToken, timestamp: now() }, 0);
  }

  private resumeSession(socket: WebSocket, { sessionID, sessionToken: token }: Message): void {
    const session = this.sessions.find(({ id }) => id === sessionID && token === sessionToken);
    const err = session ? (this.refused['Session.RequestReconnect'] ?? 0) : 1;
    if (session && !err) session.socket = socket;
    socket.send(frame('Session.ResponseReconnect', 0, { err, timestamp: now() }));
  }

  private answer(socket: WebSocket, command: string, rid: number, fields: Message): void {
    const session = this.sessions.find((each) => each.socket === socket);
    if (!session) return;
    if (!requests[command]) {
      console.error(`the game server does not know "${command}": see game_server_requests.ts`);
      return;
    }
    const known = session.answers.get(rid);
    const [name, answer] = known ?? [
      command.replace('.Request', '.Response'),
      this.carryOut(session, command, fields),
    ];
    session.answers.set(rid, [name, answer]);
    const send = () => session.socket.send(frame(name, -rid, answer, ++session.sid));
    if (this.held && command !== 'Session.RequestHeartBeat') this.held.push(send);
    else send();
  }

  private carryOut(session: Session, command: string, fields: Message): Message {
    const err = this.refused[command];
    // The arena's answers use `errorCode`.
    if (err) return { err, errorCode: err };
    return requests[command]({ server: this, session, account: session.account! }, fields);
  }
}

/** A WebSocket that behaves like that of a browser. */
export class BrowserSocket extends WebSocket {
  constructor(address: string) {
    super(address);
    // Assigned this way because the package's types don't include "blob".
    Object.assign(this, { binaryType: 'blob' });
  }
}

const now = () => Math.floor(Date.now() / 1000);

function frame(cmd: string, rid: number, fields: Message, sid = 0): Uint8Array {
  const message = sNetworkProtocol.pack(cmd, fields);
  return sNetworkProtocol.pack('Network.BasePackage', { cmd, rid, sid, message });
}
