/** The values of the client configuration that a distribution channel changes. */
export interface ChannelTable {
  config: Record<string, unknown>;
  getAll(): Record<string, unknown>;
}

export const channelTable = (config: Record<string, unknown>): ChannelTable => ({
  config,
  getAll: () => config,
});
