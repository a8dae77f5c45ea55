import { table } from './table';

/** What the loading screen tells the player while waiting. */
export const sTipsConfig = table(
  Array.from({ length: 13 }, (_, index) => ({ id: index + 1, name: `tips.loadingTips${index + 1}` })),
);
