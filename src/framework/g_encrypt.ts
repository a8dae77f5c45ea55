/** Encryption of the save. Not used: both functions return the text unchanged. */
export const sGEncrypt = {
  encryptEnabled: false,
  encrypt: (text: string, _key: string, _keySize: number): string => text,
  decrypt: (text: string, _key: string, _keySize: number): string => text,
};
