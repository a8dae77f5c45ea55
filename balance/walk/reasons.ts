const otherHost = 'only on other hosts';
const noScreen = 'no screen leads there yet';
const over = 'its time is over';

/** Layouts that the walk can't reach, with the reason. */
export const reasons: Record<string, string> = {
  'prefabs/common/launch_loading_with_hotupdate': otherHost,
  'prefabs/ui/game_recorder': otherHost,
  'prefabs/ui/jump_advertisement_message_box': otherHost,
  'prefabs/common/scene_preloading': noScreen,
  'prefabs/common/stage_tip_ui': noScreen,
  'prefabs/ui/fake_ad_ui': noScreen,
  'prefabs/ui/get_currency_tips': noScreen,
  'prefabs/ui/main_task_bottom_pop': noScreen,
  'prefabs/ui/quest_main_result': noScreen,
  'prefabs/ui/slot_machine': noScreen,
  'prefabs/ui/compensate_ui': over,
};

/** Buttons that may have no effect: empty slots of a team. */
export const mayBeSilent = /soldiers\/slot#$/;
