/** What the game server is told of this client; it refuses those that it cannot serve. */
export const LoginDefine = {
  version: { codeVersion: 4, codeBuild: 1, dataVersion: 18, dataBuild: 1 },
} as const;
