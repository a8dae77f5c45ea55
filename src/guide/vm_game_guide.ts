import { LocalSoldierPackage } from '../army/local_soldier';
import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { enumFubenType } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { sConstConfig } from '../data/const_config';
import { RewardUI } from '../economy/reward_ui';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalQuestMain } from '../quests/local_quest_main';
import { LocalPata } from '../towers/pata/local_pata';
import { sGUI } from '../ui/g_ui';
import { isFighting } from './battle_state';
import { type GuideCallbacks, sGuideConfig, stepGoesOn } from './common_guide_config';
import { findTarget, isSeen } from './guide_target';
import { LocalGuide } from './local_guide';

const chiefHouse = 1001;
const fruitStore = 1002;
const quarry = 1003;
const topLevel = 5;
const warrior = 1001;
const slinger = 1002;
const flyer = 1003;

const home = 'map_home_bottom';
const map = 'world_map';
const pull = 'draw_card_root';
const fight = 'battle';
const cardReveal = 'reward_card_get_animation_bottom.reward_card_get_animation_bottom';
const goodsReveal = 'reward_get_goods_pop.reward_get_goods_pop';

const model = <T extends GModule>(type: abstract new () => T): T => sGGame.localModel.getModule(type);
const buildings = () => model(LocalBuildingPackage);
const battle = () => model(LocalBattle);
const stage = () => model(LocalStage);
const quests = () => model(LocalQuestMain);
const battles = () => sGViewModel.getModule(VMBattle);
const hasPassed = (stageID: number) => () => stage().getCurrentBattleStageID() > stageID;
const hasLevel = (building: number, level: number) => () =>
  (buildings().getBuilding(building)?.getLevel() ?? 0) >= level;
/** When a guide counts as done without being played. The guide before it must be done too. */
const skipConditions: Record<number, () => boolean> = {
  1: hasLevel(chiefHouse, 2),
  2: hasLevel(chiefHouse, 2),
  3: hasPassed(1),
  5: hasLevel(fruitStore, 1),
  6: hasPassed(2),
  10: hasPassed(3),
  12: () => buildings().getCurrentAge() > 1,
};
const isSkipped = (guide: number): boolean =>
  !!skipConditions[guide]?.() && (guide === 1 || isDone(guide - 1));
const isDone = (guide: number): boolean => model(LocalGuide).isGuideFinished(guide) || isSkipped(guide);
const isOnTop = (...names: string[]) => names.includes(sGUI.getTopName());

interface GameGuide {
  opens(): boolean;
  /** The first step by the name of the top view. On other views the guide waits. */
  begins: Record<string, number>;
  /** Conditions that end a step, with the next step. 0 ends the guide. */
  waits?: Record<number, [next: number, holds: () => boolean]>;
  /** Steps that pause the battle. */
  pauses?: number[];
}

/** The guide of a battle opens only on its stage, and only if the player has equipped a soldier. */
const canFight = (stageID: number) =>
  stage().getCurrentBattleStageID() === stageID &&
  model(LocalSoldierPackage).getSoldierArrayEquiped().length > 0;

const canRecruit = (soldier: number) => () => battle().checkBuySoldier(soldier) === 0;

/** True while points are collected automatically. Then there is no bubble to touch. */
const collectsAutomatically = () => buildings().hasDoubleCollect();

/** True if the main quest has no reward to take. The player may have taken it before the guide asks for it. */
const isClaimed = () => quests().checkCommit() !== 0;

/** True if the dialog is closed. The player may close it before the guide points at its button. */
const isClosed = (dialog: string) => () => !sGUI.isLoading() && !sGUI.getNode(dialog);

const guides: Record<number, GameGuide> = {
  1: {
    opens: () => buildings().getBuilding(chiefHouse)?.getLevel() === 1,
    begins: { [home]: 1 },
    waits: {
      2: [
        3,
        () => {
          const bubble = sGUI.getNode('building_bt1.goods_tips');
          const hasBubble = buildings().checkCollectWithID(chiefHouse) === 0 && !!bubble && isSeen(bubble);
          return hasBubble || collectsAutomatically();
        },
      ],
      3: [4, collectsAutomatically],
    },
  },
  2: {
    opens: () => isDone(1) && !isSkipped(2) && buildings().checkUpgrade(chiefHouse) === 0,
    begins: { [home]: 1 },
    waits: { 2: [3, hasLevel(chiefHouse, 2)] },
  },
  3: {
    opens: () => isDone(2) && canFight(1),
    begins: { [home]: 1, [map]: 3, [fight]: 17 },
    waits: {
      6: [7, canRecruit(warrior)],
      9: [10, canRecruit(warrior)],
      13: [
        14,
        () => {
          const skill = battle().getSkillEquiped(0);
          return !!skill && battle().checkUseLocalSkill(skill) === 0;
        },
      ],
    },
    pauses: [4, 5, 7, 8, 10, 11, 12, 14, 15, 17, 18],
  },
  4: {
    opens: () => isDone(3),
    begins: { [home]: 3, [map]: 1 },
    waits: { 4: [5, hasLevel(chiefHouse, topLevel)] },
  },
  5: {
    opens: () => isDone(4) && buildings().checkUnlock(fruitStore) === 0,
    begins: { [home]: 1 },
    waits: { 3: [0, hasLevel(fruitStore, 1)] },
  },
  6: {
    opens: () => isDone(5) && canFight(2),
    begins: { [home]: 1, [map]: 2, [fight]: 3 },
    waits: { 7: [8, canRecruit(slinger)] },
    pauses: [3, 4, 5, 6, 8, 9],
  },
  7: {
    opens: () => isDone(6),
    begins: { [home]: 3, [map]: 1 },
    waits: { 4: [5, hasLevel(fruitStore, topLevel)] },
  },
  8: {
    opens: () => isDone(7) && !quests().isQuestMainDone() && isOnTop(map, home),
    begins: { [home]: 1, [map]: 1 },
    // The player may have already unlocked the building.
    waits: { 3: [0, hasLevel(quarry, 1)], 6: [0, hasLevel(quarry, 1)] },
  },
  9: {
    opens: () =>
      isDone(8) && !quests().isQuestMainDone() && quests().checkCommit() === 0 && isOnTop(map, home, pull),
    begins: { [home]: 2, [map]: 2, [pull]: 1 },
    waits: {
      3: [4, isClaimed],
      4: [5, isClosed(goodsReveal)],
      // The next quest may already be complete.
      6: [0, () => quests().checkCommit() === 0],
    },
  },
  10: {
    opens: () => isDone(9) && canFight(3),
    begins: { [home]: 1, [map]: 2, battle_zd_tips: 3, [fight]: 4 },
    // The player may start the battle before the guide points at the start button.
    waits: { 3: [4, isFighting], 9: [10, canRecruit(flyer)] },
    pauses: [4, 5, 6, 7, 8, 10, 11],
  },
  11: {
    opens: () => isDone(10),
    begins: { [home]: 1, [map]: 1 },
    waits: { 2: [3, isClaimed], 3: [4, isClosed(goodsReveal)] },
  },
  12: {
    opens: () => isDone(11) && buildings().checkUpgradeAge() === 0 && isOnTop(home, 'age_info_bottom'),
    begins: { [home]: 1, age_info_bottom: 2 },
  },
  13: {
    opens: () => isDone(12) && model(LocalCardPackage).checkPull(false) === 0,
    begins: { [home]: 1, [map]: 1 },
    waits: {
      6: [0, isClosed(cardReveal)],
      // Step 5 celebrates the new card, so the card must be turned over first.
      7: [5, () => !!findTarget(cardReveal)?.getComponent(RewardUI)?.isTurned],
    },
  },
  14: {
    opens: () => isDone(13),
    begins: { [home]: 1, [pull]: 1, [map]: 2, [fight]: 4 },
    // The new soldier may not be equipped.
    waits: { 5: [0, () => !battle().getSoldierEquiped(3)] },
    pauses: [4, 5, 6],
  },
  17: {
    opens: () =>
      stage().victoryRandomCardIndex !== -1 &&
      stage().extendRewardArray.length === 6 &&
      isOnTop('settlement_win_sd'),
    begins: { settlement_win_sd: 1 },
  },
  18: {
    opens: () => isOnTop('battle_buff'),
    begins: { battle_buff: 1 },
  },
  19: {
    // The guide points at the first card of the list. Equipped cards come first.
    opens: () =>
      model(LocalCardPackage)
        .getActivedSoldierCardArray()
        .some((card) => card.isEquiped() && card.isReadyUpgrade()),
    begins: { [home]: 1, [map]: 1, [pull]: 1, card_root: 3 },
  },
  20: {
    opens: () => model(LocalCardPackage).getActivedSoldierCardArray().length > 5,
    begins: { [home]: 1, [map]: 1, [pull]: 1, card_root: 3, card_skill_root: 6 },
  },
  21: {
    opens: () => stage().canCollectDoubleVictoryReward() && isOnTop('settlement_win'),
    begins: { settlement_win: 1 },
  },
  22: {
    // The button is hidden while points are collected automatically.
    opens: () =>
      stage().isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage) && !collectsAutomatically(),
    begins: { [home]: 2, [map]: 1, [pull]: 1 },
  },
  23: {
    opens: () => battle().doubleSpeedEnabled && isOnTop(fight),
    begins: { [fight]: 1 },
    pauses: [1, 2],
  },
  24: {
    opens: () => battles().isPataOpened(),
    begins: { [home]: 1, [pull]: 1, [map]: 2 },
  },
  27: {
    opens: () => battles().isFubneOpened(enumFubenType.fuben1),
    begins: { [home]: 1, [pull]: 1, [map]: 2 },
  },
  28: {
    opens: () =>
      model(LocalPata).getPataWaitCollectBuffArray().length === 3 && isOnTop('dungeon_settlement_win'),
    begins: { dungeon_settlement_win: 1 },
  },
};

function makeCallbacks(): GuideCallbacks {
  const made: GuideCallbacks = {};
  for (const [id, { opens, begins, waits = {}, pauses = [] }] of Object.entries(guides)) {
    made[`guideCheckOpen${id}`] = opens;
    made[`guideGetInitStep${id}`] = (topName: string) => begins[topName] ?? -1;
    for (const [step, [next, holds]] of Object.entries(waits)) {
      made[`guideStepUpdate${id}_${step}`] = () => (holds() ? next : stepGoesOn);
    }
    for (const step of pauses) {
      made[`onGuideStepEnable${id}_${step}`] = () => battle().pause();
      made[`onGuideStepDisable${id}_${step}`] = () => battle().resume();
    }
  }
  return made;
}

/** Provides the callbacks of the guides: when they open, where they start and what their steps wait for. */
export class VMGameGuide extends GModule {
  override start(): void {
    sGuideConfig.callbacks = makeCallbacks();
    sGuideConfig.init();
  }
}
