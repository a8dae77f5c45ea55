import type { Message } from 'virtual:proto-messages';

/** Gets a message's name, the id of the request that it answers (0 for none), and its fields. */
export type MessageHandler = (command: string, rid: number, message: Message) => void;

/** Who hears of the messages that the game server sends by itself: one for each name. */
export class SocketHandler {
  private readonly handlers = new Map<string, MessageHandler>();

  /** Replaces an earlier handler of that name. */
  on(command: string, handler: MessageHandler): void {
    this.handlers.set(command, handler);
  }

  get(command: string): MessageHandler | undefined {
    return this.handlers.get(command);
  }
}
