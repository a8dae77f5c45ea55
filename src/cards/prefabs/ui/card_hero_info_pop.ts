/*
 * Lays out the details dialog of a soldier card: its strength now and at the next step, and a well
 * that describes its skill. The labels are made first, then handed to the view component by role
 * and to the dialog layout as children, so both hold the same objects.
 */
import { node, use } from '../../../engine/build';
import type { Label } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, patch, plainText, text } from '../../../ui/kit';
import { CardHeroInfoUI, type StrengthLabels } from '../../card_hero_info_ui';
import { cardInfoPop, panelWidth } from '../../card_info_pop';

/** One row each for hit points, attack and attack interval. */
function strength(): [labels: StrengthLabels, rows: Label[]] {
  // Rows are 42 apart: i = 0, 1, 2 gives y = 24, -18, -60. Captions and values share this, so each
  // value stays level with its caption.
  const row = (i: number) => ({ y: 24 - i * 42, h: 38, size: 28, color: look.white });
  const captions = [1, 2, 3].map((n, i) =>
    text(`caption${n}`, `ui.labelAttributeName${n}`, { ...row(i), x: -68, w: 140, align: 'left' }),
  );
  const [maxHP, attack, attackInterval] = [0, 1, 2].map((i) =>
    plainText(`value${i + 1}`, '', { ...row(i), x: 72, w: panelWidth / 2 - 16, align: 'right' }),
  );
  // The same three value labels go out twice: by name for the view, and in the flat list that
  // becomes the panel's content.
  return [{ maxHP, attack, attackInterval }, [...captions, maxHP, attack, attackInterval]];
}

export default function cardHeroInfoPop(): Node {
  const [current, currentRows] = strength();
  const [next, nextRows] = strength();
  // The skill well is placed from the upper edge: 990 / 2 - 581 = -86, so its centre stays 581
  // below that edge if the height changes.
  const h = 990;
  const detail = { y: 57, h: 34, size: 26 };
  const seconds = plainText('label_cd', '', {
    ...detail,
    x: 90,
    y: 0,
    w: 90,
    color: look.good,
    align: 'left',
  });
  // Has the same position as the cooldown node, (130, 57), so the two would overlap if both were
  // shown.
  const passive = node(
    'passive',
    { x: 130, y: 57 },
    text('caption', 'ui.labelLxName', { ...detail, y: 0, x: -30, w: 130, align: 'right' }),
    text('label', 'ui.cardSkillPassive', { ...detail, y: 0, x: 90, w: 90, color: look.good, align: 'left' }),
  );
  const desc = plainText('label_desc', '', { y: -39, w: 556, h: 84, size: 28 });
  const view = use(CardHeroInfoUI, {
    current,
    next,
    magicSkillDescLabel: desc,
    magicSkillCDLabel: seconds,
    magicSkillPassiveNode: passive,
  });
  return cardInfoPop('card_hero_info_pop', view, {
    h,
    current: currentRows,
    next: nextRows,
    more: patch(
      'skill',
      'ui/well',
      { y: h / 2 - 581, w: 604, h: 184 },
      text('title', 'ui.labelAttributeBt6', { ...detail, x: -220, w: 120, size: 30, color: look.heading }),
      node(
        'cd',
        { x: 130, y: 57 },
        text('caption', 'ui.labelCdName', { ...detail, y: 0, x: -30, w: 130, align: 'right' }),
        seconds,
      ),
      passive,
      text('details', 'ui.labelAttributeBt7', {
        x: -220,
        y: 20,
        w: 120,
        h: 30,
        size: 24,
        color: look.softInk,
      }),
      desc,
    ),
  });
}
