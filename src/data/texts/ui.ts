/**
 * Shared dialog labels and short hints. `${value}` sits in a plain string, so JavaScript leaves it
 * unfilled.
 */
export default {
  'ui.labelDetermine': '确定',
  'ui.labelCancel': '取消',
  'ui.labelClose': '关闭',
  'ui.labelTips': '温馨提示',
  'ui.tapToClose': '点击空白处关闭',
  'currency.gemNotEnough': '钻石不足',
  'promoteTips.labelZdlTips': '战斗力提升至${value}！',
  'promoteTips.labelQuestMainTips': '主线任务达成！',
  'importantTips.touchLongTime2Upgrade': '长按升级按钮可以连续升级',
};
