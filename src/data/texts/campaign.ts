/** The world map, its chests, and the dungeons. */
export default {
  'tips.newWolrdMap': '恭喜您开启了${value}地图',
  'tips.stageUnlock': '通关${value}开启',
  'ui.labelDungeonButtonTipsName': '恭喜您已通关',

  'ui.labelWorldMapTreasureChestReceive': '领取宝箱',
  'ui.labelTreasureChestPreviewBt': '远征宝箱',
  'ui.labelTreasureChestPreviewTips1': '15分钟科技点产量',
  'ui.labelTreasureChestPreviewTips2': '宝箱奖励',
  'ui.labelTreasureChestPreviewTips3': '通关奖励：',

  'fuben.name': '第${value}关',
  'ui.fubenZeroReset': '00:00刷新扫荡次数',
  'ui.labelFunctionButtonFb': '远古遗迹',
  'ui.labelFbBtName': '远古遗迹',
  'ui.labelFbBottomName1': '战争遗迹',
  'ui.labelFbBottomName2': '冰雪遗迹',
  'ui.labelFbRewardName1': '通关之后可以获得丰厚的科技点奖励',
  'ui.labelFbRewardName2': '通关之后可以获得丰厚的卡牌碎片奖励',
  'ui.labelFbRewardName3': '关卡越高，奖励越丰厚',
  'ui.labelFbOpenTips1': '通关1-10开启',
  'ui.labelFbOpenTips2': '通关1-15开启',
  'ui.labelFbBattleCsName': '剩余扫荡次数：',
  'ui.labelFbChallenge': '挑战',
  'ui.labelSettlementWinFbTips': '恭喜您获得以下奖励',
  'ui.labelButtonGetDoubleName2': '获得双倍奖励',
  'ui.labelFbDoubled': '双倍奖励！',
};
