import { VMBattle } from '../battle/vm_battle';
import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { featureButton } from '../home/feature_button';
import type { HomeButton } from '../home/home_button';
import { sGUI } from '../ui/g_ui';
import { LocalQuestPataActivity } from './season/local_quest_pata_activity';
import { VMXbjq } from './xbjq/vm_xbjq';

/** Opens the dungeon of time. On the home page and on the world map. */
export const pataButton = featureButton({
  name: 'button_dungeon',
  icon: 'icon/time_dungeon',
  text: 'ui.labelFunctionButtonDungeon',
  sound: 'buttonClick',
  dialog: 'prefabs/ui/dungeon_bottom_pop',
  canShow: () => sGViewModel.getModule(VMBattle).isPataOpened(),
});

/** Opens the hero's tower. Only on the world map. */
export const xbjqButton = featureButton({
  name: 'button_pt',
  icon: 'icon/hero_tower',
  text: 'ui.labelFunctionButtonPt',
  sound: 'buttonClick',
  dialog: () => sGViewModel.getModule(VMBattle).enterXbjqMain(),
  canShow: () => sGViewModel.getModule(VMBattle).isXbjqOpened(),
  hasWork: () => sGViewModel.getModule(VMXbjq).hasReddot(),
});

const season = (): LocalQuestPataActivity => sGGame.localModel.getModule(LocalQuestPataActivity);

/** Opens the season of the dungeon. Only has `make`, so the drawer's arrow ignores the season and its red dot. */
export const seasonButton: HomeButton = {
  make: featureButton({
    name: 'button_activity_pata',
    icon: 'icon/season',
    text: 'ui.labelFunctionButtonHd02',
    dialog: () => {
      sGUI.openDialogUI(GameDefine.prefabQuestPata);
      season().onOpenUI();
    },
    canShow: () => season().isSystemOpened(),
    hasWork: () => season().hasReward(),
  }).make,
};
