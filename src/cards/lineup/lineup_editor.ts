/*
 * Builds the nodes of the line-up dialog and hands them to the given view component, which fills
 * the lists and handles taps. The view class is a parameter, so several line-ups can share this
 * layout.
 */
import { use } from '../../engine/build';
import type { ConcreteComponentClass } from '../../engine/component';
import { blocker, Layout, scrollView } from '../../engine/components';
import type { Node } from '../../engine/node';
import { nameForGuide } from '../../ui/g_global_node';
import { button, emptyHint, patch, popFrame, sectionTitle } from '../../ui/kit';
import { cardIcon } from '../card_icon';
import type { LineupEditorUI } from './lineup_editor_ui';
import { soldierSlots } from './soldier_slot';

const h = 1130;
/**
 * Positions count from the middle of the dialog, so `top` is 565 and `top - 80` lies 80 below the
 * upper edge.
 */
const top = h / 2;

/**
 * Layout of the line-up dialog: the chosen soldiers above, in their order, and all other soldiers of the player below.
 */
export function lineupEditor(name: string, view: ConcreteComponentClass<LineupEditorUI>): Node {
  const slots = soldierSlots('soldiers', { sound: '' });
  // Four icons of 138 and three gaps of 14 need 594 of the 626 in width.
  const waiting = scrollView('scrollview', {
    y: top - 772,
    w: 626,
    h: 440,
    inner: {
      layout: use(Layout, {
        type: 'grid',
        spacingX: 14,
        spacingY: 14,
        paddingTop: 6,
        paddingBottom: 12,
        justify: 'center',
        columns: 4,
        resize: 'container',
      }),
    },
  });
  const confirm = button('button_battle', { y: 76 - top, w: 300, text: 'ui.labelDungeonButtonOk' });
  const nobodyLeft = emptyHint('nobody_left', 'ui.lineupNobodyLeft', { y: top - 730, active: false });
  // Reaches from the upper edge of the line-up board (455) to the lower edge of the waiting list
  // (-427), so it covers both.
  const tapBlocker = blocker('tap_blocker', { y: top - 551, w: 630, h: 882, active: false });
  const editor = use(view, {
    soldierSelectedRoot: slots,
    soldierWaitSelectRoot: waiting.content,
    // A function, because the view needs a new icon for each waiting soldier.
    waitSelectIconPrefab: () => cardIcon('card_icon', { w: 138, stars: 'number' }),
    nobodyLeftNode: nobodyLeft,
    tapBlocker: tapBlocker.node,
    confirmButton: confirm,
  });
  // The blocker comes after the two lists that it has to cover.
  const made = popFrame(
    name,
    // A tap outside doesn't close the dialog, because the player would lose his changes.
    { title: 'ui.labelDungeonTeamChangeBt', w: 680, h, shadeCloses: false },
    editor,
    sectionTitle('heading_lineup', 'ui.labelDungeonBt2', { y: top - 80 }),
    patch('lineup', 'ui/board', { y: top - 306, w: 630, h: 392 }, slots),
    sectionTitle('heading_cards', 'ui.labelDungeonBt3', { y: top - 530 }),
    waiting,
    nobodyLeft,
    tapBlocker,
    confirm,
  );
  return nameForGuide(made, confirm);
}
