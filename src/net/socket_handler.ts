import type { Message } from 'virtual:proto-messages';

/** `rid` is the id of the request that the message answers, or 0. */
export type MessageHandler = (command: string, rid: number, message: Message) => void;

/** The handlers for messages that the game server sends without a request. There is one for each name. */
export class SocketHandler {
  private readonly handlers = new Map<string, MessageHandler>();

  /** Replaces an earlier handler for the same name. */
  on(command: string, handler: MessageHandler): void {
    this.handlers.set(command, handler);
  }

  get(command: string): MessageHandler | undefined {
    return this.handlers.get(command);
  }
}
