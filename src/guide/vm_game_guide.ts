import { LocalBattle } from '../battle/local_battle';
import { VMBattle } from '../battle/vm_battle';
import { enumFubenType } from '../campaign/local_fuben';
import { LocalStage } from '../campaign/local_stage';
import { LocalCardPackage } from '../cards/local_card_package';
import { sConstConfig } from '../data/const_config';
import { sGGame } from '../framework/g_game';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalQuestMain } from '../quests/local_quest_main';
import { LocalPata } from '../towers/pata/local_pata';
import { sGUI } from '../ui/g_ui';
import { type GuideCallbacks, sGuideConfig, stepGoesOn } from './common_guide_config';
import { isSeen } from './guide_target';
import { LocalGuide } from './local_guide';

const chiefHouse = 1001;
const fruitStore = 1002;
const topLevel = 5;
const warrior = 1001;
const slinger = 1002;
const flyer = 1003;

const home = 'map_home_bottom';
const map = 'world_map';
const pull = 'draw_card_root';

const model = <T extends GModule>(type: abstract new () => T): T => sGGame.localModel.getModule(type);
const buildings = () => model(LocalBuildingPackage);
const battle = () => model(LocalBattle);
const stage = () => model(LocalStage);
const quests = () => model(LocalQuestMain);
const battles = () => sGViewModel.getModule(VMBattle);
const isDone = (guide: number) => model(LocalGuide).isGuideFinished(guide);
const isOnTop = (...names: string[]) => names.includes(sGUI.getTopName());

const openChecks: Record<number, () => boolean> = {
  1: () => buildings().getBuilding(chiefHouse)?.getLevel() === 1,
  2: () => isDone(1) && buildings().checkUpgrade(chiefHouse) === 0,
  3: () => isDone(2) && stage().getCurrentBattleStageID() === 1,
  4: () => isDone(3),
  5: () => isDone(4) && buildings().checkUnlock(fruitStore) === 0,
  6: () => isDone(5) && stage().getCurrentBattleStageID() === 2,
  7: () => isDone(6),
  8: () => isDone(7) && !quests().isQuestMainDone() && isOnTop(map, home),
  9: () =>
    isDone(8) && !quests().isQuestMainDone() && quests().checkCommit() === 0 && isOnTop(map, home, pull),
  10: () => isDone(9) && stage().getCurrentBattleStageID() === 3,
  11: () => isDone(10),
  12: () => isDone(11) && buildings().checkUpgradeAge() === 0 && isOnTop(home, 'age_info_bottom'),
  13: () => isDone(12) && model(LocalCardPackage).checkPull(false) === 0,
  14: () => isDone(13),
  17: () =>
    stage().victoryRandomCardIndex !== -1 &&
    stage().extendRewardArray.length === 6 &&
    isOnTop('settlement_win_sd'),
  18: () => isOnTop('battle_buff'),
  // The lesson shows the first card of the list: those in battle stand before all others.
  19: () =>
    model(LocalCardPackage)
      .getActivedSoldierCardArray()
      .some((card) => card.isEquiped() && card.isReadyUpgrade()),
  20: () => model(LocalCardPackage).getActivedSoldierCardArray().length > 5,
  21: () => stage().canCollectDoubleVictoryReward() && isOnTop('settlement_win'),
  22: () => stage().isSystemIsOpened(sConstConfig.config.checkInPopUnlockStage),
  23: () => battle().doubleSpeedEnabled && isOnTop('battle'),
  24: () => battles().isPataOpened(),
  27: () => battles().isFubneOpened(enumFubenType.fuben1),
  28: () => model(LocalPata).getPataWaitCollectBuffArray().length === 3 && isOnTop('dungeon_settlement_win'),
};

/** The first step by the view on top; elsewhere the guide waits. A number is for every view. */
const initSteps: Record<number, Record<string, number> | number> = {
  1: { [home]: 1 },
  2: { [home]: 1 },
  3: { [home]: 1 },
  4: { [home]: 3, [map]: 1 },
  5: { [home]: 1 },
  6: { [home]: 1 },
  7: { [home]: 3, [map]: 1 },
  8: { [home]: 1, [map]: 1 },
  9: { [home]: 2, [map]: 2, [pull]: 1 },
  10: { [home]: 1, [map]: 2, battle_zd_tips: 3 },
  11: { [home]: 1, [map]: 1 },
  12: { [home]: 1, age_info_bottom: 2 },
  13: { [home]: 1, [map]: 1 },
  14: { [home]: 1, [pull]: 1, [map]: 2 },
  17: { settlement_win_sd: 1 },
  18: { battle_buff: 1 },
  19: { [home]: 1, [map]: 1, [pull]: 1, card_root: 3 },
  20: { [home]: 1, [map]: 1, [pull]: 1, card_root: 3, card_skill_root: 6 },
  21: { settlement_win: 1 },
  22: { [home]: 2, [map]: 1, [pull]: 1 },
  23: 1,
  24: { [home]: 1, [pull]: 1, [map]: 2 },
  27: { [home]: 1, [pull]: 1, [map]: 2 },
  28: 1,
};

const hasLevel = (building: number, level: number) => () =>
  (buildings().getBuilding(building)?.getLevel() ?? 0) >= level;

/** Holds when the next soldier of the kind can be recruited. */
const canRecruit = (soldier: number) => () => battle().checkBuySoldier(soldier) === 0;

/** What a step waits for, and the step that follows. */
const conditions: Record<string, [next: number, holds: () => boolean]> = {
  '1_2': [
    3,
    () => {
      const bubble = sGUI.getNode('building_bt1.goods_tips');
      return buildings().checkCollectWithID(chiefHouse) === 0 && !!bubble && isSeen(bubble);
    },
  ],
  '2_2': [3, hasLevel(chiefHouse, 2)],
  '3_6': [7, canRecruit(warrior)],
  '3_9': [10, canRecruit(warrior)],
  '3_13': [
    14,
    () => {
      const skill = battle().getSkillEquiped(0);
      return !!skill && battle().checkUseLocalSkill(skill) === 0;
    },
  ],
  '4_4': [5, hasLevel(chiefHouse, topLevel)],
  '6_7': [8, canRecruit(slinger)],
  '7_4': [5, hasLevel(fruitStore, topLevel)],
  '10_9': [10, canRecruit(flyer)],
};

/** Steps during which the battle stands still. */
const pauses: Record<number, number[]> = {
  3: [4, 5, 7, 8, 10, 11, 12, 14, 15, 17, 18],
  6: [3, 4, 5, 6, 8, 9],
  10: [4, 5, 6, 7, 8, 10, 11],
  14: [4, 5, 6],
  23: [1, 2],
};

function makeCallbacks(): GuideCallbacks {
  const made: GuideCallbacks = {};
  for (const [id, check] of Object.entries(openChecks)) made[`guideCheckOpen${id}`] = check;
  for (const [id, steps] of Object.entries(initSteps)) {
    made[`guideGetInitStep${id}`] = (topName: string) =>
      typeof steps === 'number' ? steps : (steps[topName] ?? -1);
  }
  for (const [name, [next, holds]] of Object.entries(conditions)) {
    made[`guideStepUpdate${name}`] = () => (holds() ? next : stepGoesOn);
  }
  for (const [id, steps] of Object.entries(pauses)) {
    for (const step of steps) {
      made[`onGuideStepEnable${id}_${step}`] = () => battle().pause();
      made[`onGuideStepDisable${id}_${step}`] = () => battle().resume();
    }
  }
  return made;
}

/** Tells the guides what they must know of the game: when they open, where they begin, what they wait for. */
export class VMGameGuide extends GModule {
  override start(): void {
    sGuideConfig.callbacks = makeCallbacks();
    sGuideConfig.init();
  }
}
