/** Prefab paths that code opens by name, and some constants that several features share. */
export class GameDefine {
  /**
   * The compiler checks the name of a constant, not that a prefab exists at its path. Renaming or
   * moving a prefab therefore needs the same change here.
   */
  static readonly prefabMain = 'prefabs/ui/main';
  static readonly prefabResDebug = 'prefabs/common/res_debug';
  static readonly prefabBattleStage = 'prefabs/ui/battle';
  /**
   * In the paths, `dungeon` belongs to Pata, here and in `prefabBattlePataTeamChange`. The levels
   * of `sFubenConfig` are called dungeons as well, but the Fuben battle has the path `battle_fb`.
   */
  static readonly prefabBattlePata = 'prefabs/ui/battle_dungeon';
  static readonly prefabBattleFuben = 'prefabs/ui/battle_fb';
  static readonly prefabBattlePVP = 'prefabs/ui/battle_pvp';
  static readonly prefabBattleNian = 'prefabs/ui/battle_nian';
  /**
   * The path has `pt` where the constant has Xbjq; `prefabXbjqMain` follows the same pattern.
   */
  static readonly prefabBattleXbjq = 'prefabs/ui/battle_pt';
  static readonly prefabBattlePVPTeamChange = 'prefabs/ui/pvp_team_change';
  static readonly prefabBattlePataTeamChange = 'prefabs/ui/dungeon_team_change';
  static readonly prefabBattleNianTeamChange = 'prefabs/ui/nian_team_change';
  /**
   * The hero lies under `prefabs/battle` and the soldier under `prefabs/ui`, so neither path can
   * be formed from the other by swapping the name.
   */
  static readonly prefabHero = 'prefabs/battle/battle_hero';
  static readonly prefabSoldier = 'prefabs/ui/battle_soldier';
  static readonly prefabBuildingBase = 'prefabs/ui/battle_building_base';
  static readonly prefabBuildingUnlock = 'prefabs/ui/building_unlock_pop';
  static readonly prefabBuildingUpgrade = 'prefabs/ui/building_upgrade_pop';
  /**
   * Easily confused with `prefabAgeUpgradeTip`, `prefabAgeUpgradePreEffect` and
   * `prefabAgeUpgradeEffect` further down, which are three other prefabs.
   */
  static readonly prefabUpgradeAge = 'prefabs/ui/age_info_bottom';
  /**
   * The path with `hero` is for soldier cards; the plain `card_info_pop` of the next constant is
   * for skill cards.
   */
  static readonly prefabSoldierCardInfoPop = 'prefabs/ui/card_hero_info_pop';
  static readonly prefabSkillCardInfoPop = 'prefabs/ui/card_info_pop';
  static readonly prefabBattleSkillStone = 'prefabs/bullet/battle_skill_stone';
  static readonly prefabBattleSkillArrow = 'prefabs/bullet/battle_skill_arrow';
  static readonly prefabBattleSkillMissile = 'prefabs/bullet/battle_skill_missile';
  static readonly prefabBattleSkillEarthquake = 'prefabs/bullet/battle_skill_earthquake';
  static readonly prefabBattleSkillTornado = 'prefabs/bullet/battle_skill_tornado';
  static readonly prefabBattleSkillStonecastn = 'prefabs/bullet/battle_skill_tonecastn';
  /**
   * From here on the skill prefabs lie in `prefabs/skill`, those above in `prefabs/bullet`, so a
   * path cannot be built from the skill's name alone.
   */
  static readonly prefabBattleSkillPlane = 'prefabs/skill/skill_plane';
  static readonly prefabBattleSkillTank = 'prefabs/skill/skill_tank';
  static readonly prefabBattleSkillTsunami = 'prefabs/skill/skill_tsunami';
  static readonly prefabBattleSkillCannon = 'prefabs/skill/skill_cannon';
  static readonly prefabParticleStoneFire = 'prefabs/particle/battle_stone_fire';
  static readonly prefabParticleStoneBomb = 'prefabs/particle/battle_stone_bomb';
  static readonly prefabParticleStonecastnFire = 'prefabs/particle/battle_stonecastn_bomb_fire';
  static readonly prefabParticleStonecastnBomb = 'prefabs/particle/battle_stonecastn_bomb';
  static readonly prefabParticleBaseBomb = 'prefabs/particle/battle_base_bomb';
  /**
   * The path says only `missile`. `prefabBattleSkillMissile` is a different prefab, in
   * `prefabs/bullet`.
   */
  static readonly prefabParticlePlaneMissileBomb = 'prefabs/particle/battle_missile_bomb';
  /**
   * The path differs from that of `prefabNormalCardReward` only by `card_`, and a mix-up of the
   * two still compiles.
   */
  static readonly prefabPullCardReward = 'prefabs/ui/reward_card_get_animation_bottom';
  static readonly prefabNormalCardReward = 'prefabs/ui/reward_get_animation_bottom';
  static readonly prefabNormalCardFragmentReward = 'prefabs/ui/reward_get_fragment_anim_pop';
  static readonly prefabCurrencyReward = 'prefabs/ui/reward_get_goods_pop';
  static readonly prefabBattleSkillCardRemoveTip = 'prefabs/ui/battle_skill_icon_remove_tip';
  static readonly prefabCardReward10 = 'prefabs/ui/get10_goods_pop';
  static readonly prefabCardSkillEquipUI = 'prefabs/ui/battle_select_skill_pop';
  static readonly prefabCardSoldierEquipUI = 'prefabs/ui/battle_select_card_pop';
  static readonly prefabCheckIn = 'prefabs/ui/sign_bottom2';
  static readonly prefabSlotMachine = 'prefabs/ui/slot_machine';
  static readonly prefabAdReward = 'prefabs/ui/ad_reward';
  static readonly prefabBattleVictory = 'prefabs/ui/settlement_win';
  static readonly prefabBattleVictoryCard = 'prefabs/ui/settlement_win_cards_bottom';
  static readonly prefabBattleDefeat = 'prefabs/ui/settlement_fail';
  /**
   * `sd` goes with the sweep in the paths, here and in `prefabBattleSweep`. The latter is one
   * letter away from `prefabBattleStart`: `battle_sd_tips` against `battle_zd_tips`.
   */
  static readonly prefabBattleSweepResult = 'prefabs/ui/settlement_win_sd';
  static readonly prefabBattleBuff = 'prefabs/ui/battle_buff';
  static readonly prefabBattleSweep = 'prefabs/ui/battle_sd_tips';
  static readonly prefabBattleStart = 'prefabs/ui/battle_zd_tips';
  static readonly prefabOffline = 'prefabs/ui/come_back_gold_receive';
  static readonly prefabAgeUpgradeTip = 'prefabs/ui/age_advanced_tips_pop';
  static readonly prefabTreasureChestIcon = 'prefabs/ui/treasure_chest_root';
  static readonly prefabAgeUpgradePreEffect = 'prefabs/ui/age_upgrade_pre_effect';
  static readonly prefabAgeUpgradeEffect = 'prefabs/ui/age_upgrade_effect';
  /**
   * The path differs from that of `prefabAdReward` only by the prefix `sign_`, which the path of
   * `prefabCheckIn` also has.
   */
  static readonly prefabCheckinAdDay = 'prefabs/ui/sign_ad_reward';
  static readonly prefabQuest = 'prefabs/ui/task_bottom';
  static readonly prefabQuestMainPop = 'prefabs/ui/main_task_bottom_pop';
  static readonly prefabDoubleCollectUI = 'prefabs/ui/double_collect';
  /**
   * The two activities have separate prefabs. In the path of the second one the 2 follows `hours`,
   * not the end of the name as in the constant.
   */
  static readonly prefabQuestNHours = 'prefabs/ui/72hours_activity_bottom';
  static readonly prefabQuestNHours2 = 'prefabs/ui/72hours2_activity_bottom';
  static readonly prefabQuestPata = 'prefabs/ui/activity_pata_bottom';
  /**
   * The path says `guardian` where the constant says HomeMan, so a search for one word does not
   * find the other.
   */
  static readonly prefabHomeMan = 'prefabs/ui/guardian_bottom';
  static readonly prefabHeadChangeUI = 'prefabs/ui/arena_change_head';
  static readonly prefabXbjqMain = 'prefabs/ui/battle_pt_main';

  /** Filter tabs of the skill card lists; index 0 shows every card. */
  static readonly filterSkillCardTypeArray = ['all', 'disaster', 'tech', 'summon', 'totem'];
  /** Filter tabs of the soldier card lists; index 0 shows every card. */
  static readonly filterSoldierCardTypeArray = ['all', 'melee', 'range', 'air', 'magic'];
  /** Reward types from which the reward cards of a sweep are drawn, except the one with card fragments. */
  static readonly battleExtendRewardTypeArray = [
    'buildingUpgradePointOverTime',
    'cardUpgradePoint',
    'pullCardPoint',
    'actionPoint',
  ] as const;
  /** Card types by the name of the child node that is shown in the type badge. */
  static readonly uiTypeNodeNameDic: Record<string, string> = {
    tz: 'disaster',
    kj: 'tech',
    zh: 'summon',
    tt: 'totem',
    jz: 'melee',
    yc: 'range',
    mf: 'magic',
    fx: 'air',
  };
  /** Number of equal skill cards that must be side by side before they can be used in battle. */
  static readonly battleSameCountForSkillToUse = 2;
  /** Number of slots for skill cards in battle. */
  static readonly battleSkillCardTotal = 5;
  /** Colours by team id: none, player, enemy. */
  static readonly teamColorArray = [0xffffff, 0x0a7eff, 0xff0000];
  static readonly arenaHero1 = 79;
  static readonly arenaHero2 = 80;
  /** The soldier of the hero tower, who has talents. */
  static readonly towerHero = 1001;
}
