import type { Node } from '../../../engine/node';
import { comingPage } from '../../../ui/kit/coming_page';

export default function arenaHome(): Node {
  return comingPage('arena_home', {
    icon: 'icon/tab_arena',
    title: 'ui.labelFunctionButtonName5',
    line: 'coming.arena',
    color: 0xc04848,
  });
}
