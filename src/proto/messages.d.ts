/** The build makes this module from the .proto files in this folder. It has a class for each message. */
declare module 'virtual:proto-messages' {
  /** A missing field has its default value, which comes from the prototype. Arrays are never undefined. */
  export type Message = Record<string, any>;

  export interface MessageClass {
    new (fields?: Message): Message;
    encode(message: Message): { finish(): Uint8Array };
    decode(bytes: Uint8Array): Message;
  }

  /** Message classes by package name and message name. */
  const packages: Record<string, Record<string, MessageClass>>;
  export default packages;
}
