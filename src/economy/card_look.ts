import type { Node } from '../engine/node';

const ages = ['age99', 'age1', 'age2', 'age3', 'age4', 'age5', 'age6', 'age7'];

/** Shows the one child "quality1" to "quality3" that frames a card of quality 3 to 5. */
export function showCardQuality(root: Node | null | undefined, quality: number): void {
  for (const child of root?.children ?? []) child.active = child.name === `quality${quality - 2}`;
}

/** Shows the badge of the age that unlocks a card; the first two ages share one. */
export function showCardAge(root: Node | null | undefined, unlockAge: number): void {
  const index = unlockAge === 100 ? 0 : unlockAge < 3 ? 1 : unlockAge - 1;
  for (const child of root?.children ?? []) child.active = child.name === ages[index];
}
