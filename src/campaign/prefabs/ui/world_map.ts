import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { comingPage } from '../../../shell/coming_page';
import { WorldBattleUI } from '../../world_battle_ui';

export default function worldMap(): Node {
  return comingPage(
    'world_map',
    {
      icon: 'icon/battle',
      title: 'ui.labelFunctionButtonName2',
      line: 'coming.worldMap',
      color: 0x3f9a5a,
    },
    use(WorldBattleUI),
  );
}
