import { table } from './table';

/** Tips on the loading screen. */
export const sTipsConfig = table(
  Array.from({ length: 13 }, (_, index) => ({ id: index + 1, name: `tips.loadingTips${index + 1}` })),
);
