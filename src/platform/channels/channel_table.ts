/** What one distribution channel changes in the client configuration. */
export interface ChannelTable {
  config: Record<string, unknown>;
  getAll(): Record<string, unknown>;
}

export const channelTable = (config: Record<string, unknown>): ChannelTable => ({
  config,
  getAll: () => config,
});
