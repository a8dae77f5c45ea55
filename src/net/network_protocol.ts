import type { Message, MessageClass } from 'virtual:proto-messages';

type Packages = Record<string, Record<string, MessageClass>>;

/** Turns the game server's messages into bytes and back. They go by package and name: "Player.PlayerSync". */
export class NetworkProtocol {
  private static instance?: NetworkProtocol;

  static getInstance(): NetworkProtocol {
    NetworkProtocol.instance ??= new NetworkProtocol();
    return NetworkProtocol.instance;
  }

  private packages?: Packages;

  /** Fetches the messages. Only a game that speaks to a server needs them, so nothing else loads them. */
  async load(): Promise<void> {
    this.packages ??= (await import('virtual:proto-messages')).default;
  }

  create(name: string, fields?: Message): Message | undefined {
    const type = this.find(name);
    return type && new type(fields);
  }

  /** Takes a message's name and its fields, or a message that `create` has made. */
  pack(message: string | Message, fields?: Message): Uint8Array {
    const made = typeof message === 'string' ? this.create(message, fields) : message;
    if (!made) throw new Error(`there is no message "${message}"`);
    return (made.constructor as MessageClass).encode(made).finish();
  }

  /** Nothing for an unknown name; throws when the bytes are no such message. */
  unpack(name: string, bytes: Uint8Array): Message | undefined {
    return this.find(name)?.decode(bytes);
  }

  /** Names come from the server too, and must lead nowhere else. */
  private find(name: string): MessageClass | undefined {
    const [from, type] = name.split('.');
    const messages = this.packages && own(this.packages, from);
    return messages && own(messages, type);
  }
}

const own = <T>(from: Record<string, T>, key: string): T | undefined =>
  Object.hasOwn(from, key) ? from[key] : undefined;

export const sNetworkProtocol = NetworkProtocol.getInstance();
