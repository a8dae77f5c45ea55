/*
 * Lays out the card library as a framed scrolling list, which the view component receives to fill.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { list, popFrame } from '../../../ui/kit';
import { CardLibraryUI } from '../../card_library_ui';
import cardLibraryIcon from './card_library_icon';

export default function cardLibrary(): Node {
  // The cell is given as a builder function, so the list can make cells itself.
  const cards = list('scrollview', { y: -20, w: 626, h: 880, cell: cardLibraryIcon });
  return popFrame(
    'card_library',
    { title: 'ui.pullCardLibraryBt', w: 680, h: 1000 },
    use(CardLibraryUI, { fastScrollView: cards }),
    cards,
  );
}
