/** Another application that a channel links to. */
export type NavigateEntry = object;

export interface NavigateConfig {
  apps: NavigateEntry[];
}

/** By channel, a value of `enumChannelType`. No channel has links yet. */
const config: Record<number, NavigateConfig | undefined> = {};

export const sNavigateConfig = { config, getAll: () => config };
