/** Texts of advertisements, reviews, reminders and the platform. */
export default {
  'remoteConfig.fetchFailed': '网络好像开小差了，请检查网络后再试一次。',
  'share.shareTitle': '从蛮荒时代一路冲到火星，快来一起玩！',

  'ad.systemError': '无法加载广告内容',
  'ad.notEnded': '无法获得奖励，请观看完整视频',
  'ad.userError': '无法加载到广告内容，请稍后再试',
  'ad.ADNotReadyButCanSkipByShare': '视频还没准备好，分享给好友也能领取奖励哦！',
  'ad.ADNotReadyButCanSkip': '视频还没准备好，请稍后再来看看吧！',
  'ad.share': '分享',
  'ad.ownAd': '从蛮荒时代出发，一直走到火星！',

  'ui.reviewBtName': '评   价',
  'ui.reviewTip': '非常感谢您游玩这款产品，如果您觉得它还不错，请给个好评鼓励一下吧～',
  'ui.reviewConfirm': '五星好评',
  'ui.reviewFeedback': '我要吐槽',
  'ui.reviewClose': '下次再说',
  'ui.reviewFeedbackBtName': '反   馈',
  'ui.reviewFeedbackTip': '烦请留下您的宝贵意见',
  'ui.reviewFeedbackConfirm': '提   交',
  'ui.reviewFeedbackThanks': '谢谢您的宝贵意见！',

  'notification.clock1100': '体力午餐已准备完毕，快上线领取吧！',
  'notification.clock1700': '领取特意为您准备的体力晚餐，继续加油吧！',
  'notification.context': '来自原始人的提醒',

  'ui.subscribeDesc': '成为订阅会员，免看广告直接领取奖励！',
  'ui.privacyTitle': '隐私政策',

  'update.title': '更新提示',
  'update.content': '发现新的内容，请更新！',

  'ui.labelButtonNoThanks': '不了',
  'ui.labelDoubleEncourageMessageBoxButton': '领取奖励',
  'ui.labelDoubleEncourageMessageBoxButtonName': '双倍奖励',
};
