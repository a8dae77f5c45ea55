/*
 * Builds a collection page from top to bottom: the strip of equipped cards, the row of filter
 * buttons and the scrolling list. The two components passed in control it, so their fields are set
 * here, before the finished tree is returned. The heights of the strip and the filter row also set
 * where the list begins, so a change to one moves the parts below it.
 */
import { GameDefine } from '../data/game_define';
import { give, node } from '../engine/build';
import { type Button, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { button, fullScreen, list, look, patch, plainText, text, thumb } from '../ui/kit';
import type { CardEquipStripUI } from './card_equip_strip_ui';
import type { CardListPageUI } from './card_list_page_ui';
import { cardSlot } from './card_slot';
import { CardTabPcakageEquipIconUI } from './card_tab_package_equip_icon_ui';
import cardSmall from './prefabs/ui/card_small';
import { tabButton } from './tab_button';

const width = 712;
const stripHeight = 272;
const filterHeight = 74;

interface CardPageParts {
  view: CardListPageUI;
  strip: CardEquipStripUI;
  /** Number of slots for equipped cards. */
  slots: number;
  /** Text key of the button that opens the dialog for choosing them. */
  choose: string;
  /** Card types of the filter buttons. */
  types: string[];
  /** Shows how many of the cards the player owns. */
  counts?: boolean;
}

/** Layout of a page with the equipped cards and, below them, a list of all cards. */
export function cardPage(name: string, { view, strip, slots, choose, types, counts }: CardPageParts): Node {
  const count = plainText('label_count', '', { x: 298, w: 110, h: 40, size: 30, color: look.white });
  // The count needs the right end of the row. With 5 types and `counts`, each button gets 118, the
  // first is at x -297 and the row ends at 234, left of the label, which begins at 243.
  const room = counts ? 590 : width;
  // The order must match `types` of the view, because `CardListPageUI` uses the index of the
  // tapped button to look up the type there.
  const filters = types.map((type, i) => {
    const w = room / types.length;
    // A type without an entry in `tagOfType` gets a button without an icon.
    const tag = tagOfType[type];
    return tabButton(`filter_${type}`, {
      x: (i + 0.5) * w - width / 2,
      w: w - 8,
      h: filterHeight - 10,
      touchArea: { h: thumb },
      text: `ui.cardType${type[0].toUpperCase()}${type.slice(1)}`,
      icon: tag && `images/cards/type_${tag}`,
    });
  });
  // The list begins 354 below the top: 272 for the strip, 74 for the filters and 8 of space.
  const cells = list('scrollview', {
    w: width,
    h: 600,
    cell: cardSmall,
    pin: { top: stripHeight + filterHeight + 8, bottom: 0, horizontalCenter: 0 },
  });
  // Without `counts`, the label is neither given to the view nor added to the tree, and the view
  // then skips counting.
  give(view, {
    filterButtons: filters,
    countLabel: counts ? count : undefined,
    fastScrollView: cells,
  });
  const adjust = button('button_adjustment', { x: 174, y: -90, w: 336, h: 76, text: choose, color: 'blue' });
  const root = node(
    name,
    { w: 720, h: 1000 },
    fullScreen(),
    view,
    cells,
    equipStrip(strip, slots, adjust),
    sprite(
      'filters',
      '',
      { w: width, h: filterHeight, pin: { top: stripHeight, horizontalCenter: 0 } },
      filters,
      counts && count,
    ),
  );
  return nameForGuide(root, adjust);
}

function equipStrip(strip: CardEquipStripUI, count: number, adjust: Button): Node {
  const w = 118;
  // Slots are centred on x 0. Three slots are at -170, 0 and 170. Four use the smaller gap and are
  // at -201, -67, 67 and 201, which leaves 16 between slots 118 wide.
  const gap = count > 3 ? 134 : 170;
  const slots = Array.from({ length: count }, (_, i) =>
    cardSlot(`slot${i + 1}`, CardTabPcakageEquipIconUI, { x: (i - (count - 1) / 2) * gap, y: 38, w }),
  );
  const score = plainText('label_score', '0', {
    x: -86,
    y: -90,
    w: 150,
    h: 44,
    size: 36,
    color: look.gold,
    align: 'left',
  });
  const caption = text('caption_score', 'ui.labelZdlName', {
    x: -250,
    y: -90,
    w: 130,
    h: 40,
    size: 30,
    color: look.white,
  });
  // These must be set before the strip's `onLoad`, which attaches the click handlers to the
  // button, the slots and the caption.
  Object.assign(strip, {
    cardIconUIArray: slots,
    equipButton: adjust,
    battleScoreLabel: score,
    testNode: caption.node,
  });
  return patch(
    'equip',
    'ui/board',
    { w: width, h: stripHeight - 8, pin: { top: 0, horizontalCenter: 0 } },
    strip,
    slots,
    sprite('score_icon', 'icon/sword', { x: -326, y: -88, w: 50, h: 50 }),
    caption,
    score,
    adjust,
  ).node;
}

/**
 * Turns the dictionary round, from tag to type into type to tag. If two tags had the same type,
 * the later one would win.
 */
const tagOfType = Object.fromEntries(
  Object.entries(GameDefine.uiTypeNodeNameDic).map(([tag, type]) => [type, tag]),
);
