/** The client's version. The game server refuses versions that it doesn't support. */
export const LoginDefine = {
  version: { codeVersion: 4, codeBuild: 1, dataVersion: 18, dataBuild: 1 },
} as const;
