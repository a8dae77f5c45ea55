/*
 * Checks that `showCardAge` leaves one badge active for an age, and that this badge's picture
 * holds the same emoji as that age's icon.
 */
import { expect, test } from 'vitest';
import { cardAgeTags, showCardAge } from '../src/economy/card_look';
import { node } from '../src/engine/build';
import icons from './pictures/icons';

/** The emoji in a picture. */
const signIn = (path: string) => icons[path]!.body.split('translate(-16 -16)">')[1]!.slice(0, 300);

test.each([1, 3, 4, 5, 6, 7, 8])('the badge on a card of age %i has the sign of that age', (age) => {
  const root = node('ageRoot', {}, ...cardAgeTags.map((name) => node(name)));
  showCardAge(root, age);
  const shown = root.children.filter((badge) => badge.active).map((badge) => badge.name);
  // Must come before the lookup below, which needs `shown[0]` to exist.
  expect(shown).toHaveLength(1);
  expect(signIn(`icon/${shown[0]}`)).toBe(signIn(`images/sd_icon/sd_icon${age}`));
});
