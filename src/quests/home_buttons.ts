/*
 * Describes four buttons of the home screen as data and callbacks that ask the quest and activity
 * modules whether to show the button and whether something can be collected. The modules are
 * looked up inside the callbacks, so loading this code doesn't need them to be registered yet, and
 * each call sees the current state.
 */
import { GameDefine } from '../data/game_define';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { featureButton } from '../home/feature_button';
import type { HomeButton } from '../home/home_button';
import { look } from '../ui/kit';
import { LocalQuestNhours } from './local_quest_nhours';
import { LocalQuestNhours2 } from './local_quest_nhours2';
import { nhoursClock } from './nhours_clock';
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

/** The activity of the first 72 hours. The button shows the time that is left. */
export const nhoursButton = featureButton({
  name: 'button_72hours',
  icon: 'icon/nhours',
  text: 'ui.labelFunctionButtonHd',
  dialog: GameDefine.prefabQuestNHours,
  canShow: () => sGGame.localModel.getModule(LocalQuestNhours).isInActivePeriod(),
  hasWork: () => sGGame.localModel.getModule(LocalQuestNhours).hasReward(),
  // A function, so the clock isn't created while this code loads.
  content: () => nhoursClock({ y: -64, size: 21, color: look.gold }),
});

/** The activity after the 72 hours. Its rewards don't put a badge on the arrow that opens the buttons. */
export const nhours2Button: HomeButton = {
  ...featureButton({
    name: 'button_72hours2',
    icon: 'icon/rocket',
    text: 'ui.labelFunctionButtonHd01',
    dialog: GameDefine.prefabQuestNHours2,
    canShow: () => sGGame.localModel.getModule(LocalQuestNhours2).isInActivePeriod(),
    // `featureButton` still gets this check. The `hasWork: undefined` below clears only the
    // property of the finished button, and it must stay after the spread, which could otherwise
    // overwrite it.
    hasWork: () => sGGame.localModel.getModule(LocalQuestNhours2).hasReward(),
  }),
  hasWork: undefined,
};

/** The sign-up activity. */
export const sfyyButton = featureButton({
  name: 'button_iphone',
  icon: 'icon/phone',
  text: 'ui.labelFunctionButtonHd2',
  sound: 'popUI',
  hidesAtOnce: true,
  // A function instead of a prefab, so `VMSfyy` decides what opens.
  dialog: () => sGViewModel.getModule(VMSfyy).openMainUI(),
  canShow: () => sGViewModel.getModule(VMSfyy).canShowButton(),
  hasWork: () => sGViewModel.getModule(VMSfyy).hasReddot(),
});
