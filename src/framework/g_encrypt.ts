/** The one place where a cipher would apply to the save. None does. */
export const sGEncrypt = {
  encryptEnabled: false,
  encrypt: (text: string, _key: string, _keySize: number): string => text,
  decrypt: (text: string, _key: string, _keySize: number): string => text,
};
