/** An application that a channel may link to. */
export type NavigateEntry = object;

export interface NavigateConfig {
  apps: NavigateEntry[];
}

/** The applications that each channel links to, by its value in `enumChannelType`. No channel links to any yet. */
const config: Record<number, NavigateConfig | undefined> = {};

export const sNavigateConfig = { config, getAll: () => config };
