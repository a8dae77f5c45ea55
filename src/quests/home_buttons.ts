import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { featureButton } from '../home/feature_button';
import type { HomeButton } from '../home/home_button';
import { LocalQuestNhours } from './local_quest_nhours';
import { LocalQuestNhours2 } from './local_quest_nhours2';
import { VMQuest } from './vm_quest';
import { VMSfyy } from './vm_sfyy';

export const questButton = featureButton({
  name: 'button_task',
  icon: 'icon/quests',
  text: 'ui.labelFunctionButtonTask',
  dialog: GameDefine.prefabQuest,
  canShow: () => sGViewModel.getModule(VMQuest).canShowQuestButton(),
  hasWork: () => sGViewModel.getModule(VMQuest).hasAnyQuestCanCommit(),
});

/** The first 72 hours. */
export const nhoursButton: HomeButton = {
  canShow: () => sGGame.localModel.getModule(LocalQuestNhours).isInActivePeriod(),
  hasWork: () => sGGame.localModel.getModule(LocalQuestNhours).hasReward(),
};

/** What follows them; its rewards do not mark the arrow. */
export const nhours2Button: HomeButton = {
  canShow: () => sGGame.localModel.getModule(LocalQuestNhours2).isInActivePeriod(),
};

/** The sign-up activity. */
export const sfyyButton: HomeButton = {
  canShow: () => sGViewModel.getModule(VMSfyy).canShowButton(),
  hasWork: () => sGViewModel.getModule(VMSfyy).hasReddot(),
};
