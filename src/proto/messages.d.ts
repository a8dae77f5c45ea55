/** What the build makes of the schemas in this folder: a class for each message, by package and name. */
declare module 'virtual:proto-messages' {
  /** Fields that were not sent read as their defaults through the prototype; lists are always there. */
  export type Message = Record<string, any>;

  export interface MessageClass {
    new (fields?: Message): Message;
    encode(message: Message): { finish(): Uint8Array };
    decode(bytes: Uint8Array): Message;
  }

  const packages: Record<string, Record<string, MessageClass>>;
  export default packages;
}
