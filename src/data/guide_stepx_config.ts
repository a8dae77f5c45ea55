/** How a step of a guide ends, and what the player can touch until then. */
export enum sGuideMode {
  /** Ends when the player touches `clickNode`. */
  clickClipNodeNext = 0,
  /** Ends with any touch. */
  clickLockScreenNext = 1,
  /** Ends when `guideStepUpdate` says so. If there is a `clickNode`, only that node can be touched. */
  checkNextWithoutLockScreen = 2,
  /** Ends when `guideStepUpdate` says so. Nothing can be touched. */
  checkNextWithLockScreen = 3,
  /** The guide character speaks. Ends with a touch after the last word. */
  clickSpeakNext = 4,
}

/** A step of a guide. The last three fields are names of callbacks. */
export interface GuideStepRow {
  /** Id of the guide. */
  id: number;
  stepID: number;
  text: string;
  guideMode: keyof typeof sGuideMode;
  /** Decorations of the overlay: 0 is the finger, 8 is the panel with the text. */
  showNodeIndexArray?: number[];
  /** The next step after a touch. Undefined ends the guide. `guideStepUpdate` returns the next step itself. */
  clickNextStepID?: number;
  /** The framed node, by its registered name "<root>.<node>". */
  displayNode?: string;
  /** The node that can be touched, by its registered name. */
  clickNode?: string;
  /** The guide is saved as finished when this step ends. */
  finish?: true;
  /** The step is shown only during a battle. */
  inBattle?: true;
  onGuideStepEnable: string;
  onGuideStepDisable: string;
  guideStepUpdate: string;
}

type Plan = Pick<GuideStepRow, 'guideMode'> & Partial<GuideStepRow>;
type More = Partial<Plan>;

const finger = { showNodeIndexArray: [0] };
const panel = { showNodeIndexArray: [8] };
const both = { showNodeIndexArray: [0, 8] };
const finish = { finish: true } as const;
const at = (node: string) => ({ displayNode: node, clickNode: node });

const speak = (next?: number, more?: More): Plan => ({
  guideMode: 'clickSpeakNext',
  clickNextStepID: next,
  ...more,
});
const touch = (node: string, next?: number, more?: More): Plan => ({
  guideMode: 'clickClipNodeNext',
  clickNextStepID: next,
  ...finger,
  ...at(node),
  ...more,
});
/** The player touches a node of a dialog or panel. The frame surrounds the whole dialog. */
const touchOn = (root: string, node: string, next?: number, more?: More): Plan =>
  touch(`${root}.${node}`, next, { displayNode: `${root}.${root}`, ...more });
const wait = (more?: More): Plan => ({ guideMode: 'checkNextWithoutLockScreen', ...more });
const fighting = (...plans: Plan[]): Plan[] => plans.map((plan) => ({ ...plan, inBattle: true }));

const recruit = (slot: number, next: number, more?: More) =>
  touch(`battle_soldier_icon${slot}.battle_soldier_icon${slot}`, next, more);
const fightOn = wait(at('battle.map_scroll'));
const lane = at('battle.guide');
const victory = speak(undefined, { ...at('settlement_win.settlement_win'), ...finish });

/** The steps by guide id. `stepID` is the index in this array plus 1. */
const plans: Record<number, Plan[]> = {
  1: [
    speak(2),
    { guideMode: 'checkNextWithLockScreen', ...panel },
    touch('building_bt1.goods_tips', 4, finish),
    speak(),
  ],
  2: [speak(2), wait({ ...finger, ...at('building_bt1.button_upgrade'), ...finish }), speak()],
  3: [
    speak(2),
    touch('main.toggle2', 3),
    touch('world_map.button_battle', 17),
    ...fighting(
      speak(5),
      recruit(1, 6),
      wait(),
      speak(8),
      recruit(1, 9),
      fightOn,
      speak(11),
      recruit(1, 12),
      speak(13),
      wait(),
      speak(15),
      touch('battle_skill_icon1.battle_skill_icon1', 16),
    ),
    victory,
    ...fighting(
      { guideMode: 'clickLockScreenNext', clickNextStepID: 18, ...both, ...at('battle.layout') },
      speak(4),
    ),
  ],
  4: [
    speak(2),
    touch('main.toggle1', 3),
    speak(4),
    wait({ ...both, ...at('building_bt1.button_upgrade'), ...finish }),
    speak(),
  ],
  5: [speak(2), speak(3), touch('building_bt2.button_unlock', 4, finish), speak()],
  6: [
    touch('main.toggle2', 2),
    touch('world_map.button_battle', 3),
    ...fighting(speak(4, lane), recruit(1, 5), speak(6), recruit(2, 7), fightOn, speak(9), recruit(2, 10)),
    victory,
  ],
  7: [
    speak(2, at('world_map.world_map')),
    touch('main.toggle1', 3),
    speak(4),
    wait({ ...both, ...at('building_bt2.button_upgrade'), ...finish }),
    speak(),
  ],
  8: [
    speak(2),
    speak(3),
    touchOn('node_quest_main', 'button_goto', 4),
    speak(5),
    speak(6),
    touchOn('building_unlock_pop', 'button_unlock', 7, finish),
    speak(),
  ],
  9: [
    speak(2),
    speak(3),
    touchOn('node_quest_main', 'button_receive', 4),
    touchOn('reward_get_goods_pop', 'button_determine', 5, finish),
    speak(6),
    touchOn('node_quest_main', 'button_goto'),
  ],
  10: [
    touch('main.toggle2', 2),
    touch('world_map.button_battle', 4),
    touch('battle_zd_tips.button_battle_sd', 4),
    ...fighting(
      speak(5, lane),
      speak(6),
      recruit(1, 7),
      speak(8),
      recruit(3, 9),
      fightOn,
      speak(11),
      recruit(3, 12),
    ),
    victory,
  ],
  11: [
    speak(2),
    touchOn('node_quest_main', 'button_receive', 3, finish),
    touchOn('reward_get_goods_pop', 'button_determine', 4),
    speak(),
  ],
  12: [
    touch('map_home_bottom.age_botton', 2),
    speak(3),
    speak(4),
    touch('age_info_bottom.button_advanced', undefined, finish),
  ],
  13: [
    speak(2),
    touch('main.toggle3', 3),
    speak(4),
    touch('draw_card_root.button_draw_card_xy', 7, finish),
    speak(6),
    touchOn('reward_card_get_animation_bottom', 'button_determine'),
    wait(),
  ],
  14: [
    touch('main.toggle2', 2),
    speak(3),
    touch('world_map.button_battle', 4),
    ...fighting(speak(5, lane), recruit(4, 6, finish), speak()),
  ],
  17: [speak(2), touch('settlement_win_sd.button_get_all', undefined, finish)],
  18: [...fighting(speak(2), speak(3), speak(4)), touch('battle_buff.button_ad_use', undefined, finish)],
  19: [
    speak(2),
    touch('main.toggle4', 3, { showNodeIndexArray: undefined }),
    touch('card_small0.touch', 4),
    speak(),
  ],
  20: [
    speak(2),
    touch('main.toggle4', 3),
    speak(4),
    touch('card_root.button_adjustment', 5),
    { guideMode: 'clickLockScreenNext', ...panel, ...at('battle_select_card_pop.scrollview'), ...finish },
    touch('card_bottom.toggle1', 3),
  ],
  21: [speak(2), touchOn('settlement_win', 'button_get_double', 3, finish), speak()],
  22: [
    touch('main.toggle1', 2),
    speak(3),
    touch('map_home_bottom.button_arrow', 4),
    touch('map_home_bottom.button_doubleCollect', 5),
    speak(6),
    speak(7),
    touch('double_collect.button_ad', 8, finish),
    speak(),
  ],
  23: fighting(speak(2), touch('battle.button_speedx2', undefined, finish)),
  24: [
    touch('main.toggle2', 2),
    touch('world_map.button_dungeon', 3),
    speak(4),
    touch('dungeon_bottom_pop.card_icon', 5, finish),
    speak(6),
    speak(),
  ],
  27: [touch('main.toggle2', 2), touch('world_map.button_fb', 3, finish), speak(4), speak()],
  28: [speak(2, finish), speak()],
};

const config: Record<number, GuideStepRow[]> = Object.fromEntries(
  Object.entries(plans).map(([id, steps]) => [
    id,
    steps.map((plan, i) => {
      const name = `${id}_${i + 1}`;
      return {
        ...plan,
        id: Number(id),
        stepID: i + 1,
        text: `guide.text${name}`,
        onGuideStepEnable: `onGuideStepEnable${name}`,
        onGuideStepDisable: `onGuideStepDisable${name}`,
        guideStepUpdate: `guideStepUpdate${name}`,
      };
    }),
  ]),
);

/** The steps by guide id. */
export const sGuideStepxConfig = { config, getEntry: (id: number) => config[id], getAll: () => config };
