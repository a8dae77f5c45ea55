import { VMBattle } from '../../../battle/vm_battle';
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { sGViewModel } from '../../../framework/g_view_model';
import { mainQuestBar } from '../../../quests/main_quest_bar';
import { nameForGuide } from '../../../ui/g_global_node';
import { button } from '../../../ui/kit';
import { comingPage } from '../../../ui/kit/coming_page';
import { WorldBattleUI } from '../../world_battle_ui';

export default function worldMap(): Node {
  const start = button('button_battle', {
    y: -330,
    w: 340,
    h: 116,
    color: 'yellow',
    text: 'ui.labelButtonBattleName',
    icon: 'icon/battle',
    sound: 'joinBattle',
  });
  const page = comingPage(
    'world_map',
    {
      icon: 'icon/battle',
      title: 'ui.labelFunctionButtonName2',
      line: 'coming.worldMap',
      color: 0x3f9a5a,
    },
    use(WorldBattleUI),
    start,
    mainQuestBar(),
  );
  start.node.on('click', () => sGViewModel.getModule(VMBattle).enterBattleStage());
  return nameForGuide(page, start);
}
