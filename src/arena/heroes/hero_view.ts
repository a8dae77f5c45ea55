/*
 * Builds the node tree for an arena hero and connects it to an ArenaCardInfoUI component.
 * heroParts creates the widgets, hands the view those it works with, and returns view and content
 * separately, so that heroPage and heroDialog can put the same layout into different frames. A
 * hero with equipment also gets six touchable slots beside the picture.
 */
import { GameDefine } from '../../data/game_define';
import { cardPicture, cardTypeTags } from '../../economy/card_picture';
import { type Content, give, node, use } from '../../engine/build';
import { type Button, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import {
  button,
  look,
  patch,
  plainText,
  popFrame,
  progressBar,
  sectionTitle,
  text,
  touchable,
} from '../../ui/kit';
import { ArenaCardInfoUI } from './arena_card_info_ui';
import { EquipSlotUI } from './equip_slot_ui';

/**
 * heroParts destructures the entry without a check, so an id that is not listed here throws.
 */
const heroes: Record<number, { hint: string; equips: boolean }> = {
  [GameDefine.arenaHero1]: { hint: 'ui.labelArenaCardTips', equips: false },
  [GameDefine.arenaHero2]: { hint: 'ui.labelArenaCardTips1', equips: true },
};

/** Layout of an arena hero's details, 600 x 800, with its component. */
function heroParts(id: number): { view: ArenaCardInfoUI; content: Content[] } {
  const { hint, equips } = heroes[id];
  const view = use(ArenaCardInfoUI, { id });
  const picture = cardPicture('card', { y: 208, w: 262, stars: 'row', types: cardTypeTags, age: true });
  const slots = equips ? Array.from({ length: 6 }, (_, i) => equipSlot(view, i)) : [];
  const count = plainText('label_count', '', { w: 200, h: 40, size: 30, color: look.white });
  const bar = progressBar('bar', { w: 380, h: 46 });
  // Has the size and place of the bar. Change both together, or they no longer line up.
  const full = patch('finish', 'ui/bar_yellow', { w: 380, h: 46 });
  const fragments = node(
    'count',
    { y: -26 },
    patch('back', 'ui/bar_back', { w: 380, h: 46 }),
    bar,
    full,
    count,
    sprite('piece', 'ui/fragment', { x: -188, w: 62, h: 62 }),
  );
  const desc = plainText('label_desc', '', { y: -172, w: 500, h: 110, size: 28, lineHeight: 40 });
  const merge = button('button_merge', { y: -324, w: 330, h: 104, text: 'ui.labelButtonCardsSynthesisName' });
  const hintText = text('hint', hint, { y: -254, w: 560, h: 36, size: 27, color: look.softInk });
  const owned = patch(
    'owned',
    'images/cards/used',
    { y: -320, w: 210, h: 62 },
    text('label', 'ui.labelArenaHeroOwned', { y: 1, w: 180, h: 46, size: 36, color: look.white }),
  );
  // The slots are buttons, but the view needs the components on them. The `!` relies on equipSlot
  // putting an EquipSlotUI on each button. Without equipment the array is empty, not undefined.
  give(view, {
    picture,
    magicSkillDescLabel: desc,
    countRootNode: fragments,
    countLabel: count,
    countProgressBar: bar,
    finishNode: full.node,
    mergeButton: merge,
    ownedNode: owned.node,
    hintNode: hintText.node,
    equipSlots: slots.map((slot) => slot.getComponent(EquipSlotUI)!),
  });
  return {
    view,
    content: [
      picture,
      slots,
      fragments,
      sectionTitle('heading', 'ui.labelAttributeBt8', { y: -88 }),
      patch('well', 'ui/well', { y: -172, w: 560, h: 124 }),
      desc,
      hintText,
      merge,
      owned,
      equips &&
        text('hint_equipment', 'ui.labeArenaTabCardTips1', {
          y: -408,
          w: 560,
          h: 36,
          size: 27,
          color: look.heading,
        }),
    ],
  };
}

function equipSlot(view: ArenaCardInfoUI, i: number): Button {
  const w = 112;
  const icon = sprite('icon', '', { w: 84, h: 84 });
  const level = plainText('label', '', { y: 1, size: 24, color: look.white });
  // The number is a child of the star, so switching off levelNode hides both. The star and the
  // lock share one corner and would overlap if both were shown.
  const star = sprite('level', 'images/cards/star', { x: 36, y: -36, w: 52, h: 52 }, level);
  const lock = sprite('lock', 'ui/lock', { x: 36, y: -36, w: 44, h: 44 });
  const slot = use(EquipSlotUI, {
    iconSprite: icon,
    levelNode: star.node,
    levelLabel: level,
    lockNode: lock.node,
  });
  // Slots 0 to 2 form the left column and 3 to 5 the right one, each from top to bottom, 126
  // apart. For i = 5, i % 3 is 2, so x is 222 and y is 208 - 126 = 82. The node names count from
  // 1.
  return touchable(
    `equipment_bottom${i + 1}`,
    {
      x: i < 3 ? -222 : 222,
      y: 208 + (1 - (i % 3)) * 126,
      w,
      h: w,
      // Passes the slot and not its piece, because the piece is set only later, by show, and can
      // be replaced.
      onClick: () => view.openEquip(slot),
    },
    slot,
    patch('frame', 'ui/quality4', { w, h: w }),
    icon,
    star,
    lock,
  );
}

/** An arena hero as a page of the dialog with both heroes. */
export function heroPage(name: string, id: number): Node {
  const { view, content } = heroParts(id);
  return node(name, { w: 600, h: 800 }, view, content);
}

/** An arena hero in a separate dialog. */
export function heroDialog(name: string, id: number): Node {
  const { view, content } = heroParts(id);
  // The view goes on the frame itself, while the content gets a node of its own so that it shifts
  // by -8 as one block.
  return popFrame(
    name,
    { title: 'ui.labelArenaButtonEquipment', w: 660, h: 920 },
    view,
    node('hero', { y: -8 }, content),
  );
}
