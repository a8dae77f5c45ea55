/*
 * Builds the page of gift totals from the shared page builder, its view and strip.
 */
import type { Node } from '../../../engine/node';
import { pataBuffPage } from '../../pata/pata_buff_page';
import { PataBuffStatUI } from '../../pata/pata_buff_pages';
import strip from './dungeon_buff_list_strip';

export default (): Node => pataBuffPage('dungeon_buff_list', PataBuffStatUI, strip);
