/*
 * Builds the gift history page by giving the shared page builder its view and strip builder.
 */
import type { Node } from '../../../engine/node';
import { pataBuffPage } from '../../pata/pata_buff_page';
import { PataBuffHistoryUI } from '../../pata/pata_buff_pages';
import strip from './dungeon_buff_history_preview_strip';

export default (): Node => pataBuffPage('dungeon_buff_history_preview', PataBuffHistoryUI, strip);
