import type { Message, MessageClass } from 'virtual:proto-messages';

type Packages = Record<string, Record<string, MessageClass>>;

/** Converts the game server's messages to bytes and back. A message's name includes its package: "Player.PlayerSync". */
export class NetworkProtocol {
  private static instance?: NetworkProtocol;

  static getInstance(): NetworkProtocol {
    NetworkProtocol.instance ??= new NetworkProtocol();
    return NetworkProtocol.instance;
  }

  private packages?: Packages;

  /** Loads the message definitions. They are a separate file, because only a game with a server needs them. */
  async load(): Promise<void> {
    this.packages ??= (await import('virtual:proto-messages')).default;
  }

  create(name: string, fields?: Message): Message | undefined {
    const type = this.find(name);
    return type && new type(fields);
  }

  /** Takes a message's name and fields, or a message that was created with `create`. */
  pack(message: string | Message, fields?: Message): Uint8Array {
    const made = typeof message === 'string' ? this.create(message, fields) : message;
    if (!made) throw new Error(`there is no message "${message}"`);
    return (made.constructor as MessageClass).encode(made).finish();
  }

  /** Returns undefined for an unknown name. Throws if the bytes are invalid. */
  unpack(name: string, bytes: Uint8Array): Message | undefined {
    return this.find(name)?.decode(bytes);
  }

  /** Looks only at own properties, because names also come from the server. */
  private find(name: string): MessageClass | undefined {
    const [from, type] = name.split('.');
    const messages = this.packages && own(this.packages, from);
    return messages && own(messages, type);
  }
}

const own = <T>(from: Record<string, T>, key: string): T | undefined =>
  Object.hasOwn(from, key) ? from[key] : undefined;

export const sNetworkProtocol = NetworkProtocol.getInstance();
