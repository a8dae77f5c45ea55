import { table } from './table';

/** A guide of the tutorial. The last three fields are names of callbacks. */
export interface GuideRow {
  id: number;
  /** Name of the guide in the publisher's reports. */
  comment: string;
  guideCheckOpen: string;
  guideGetInitStep: string;
  onGuideDisable: string;
}

const comments: Record<number, string> = {
  1: '介绍基地玩法，领取帐篷科技点',
  2: '升级一次帐篷',
  3: '引导至关卡0-1',
  4: '升级帐篷至满级',
  5: '解锁粮仓，获得弹弓手',
  6: '引导至关卡0-2,并介绍远程单位',
  7: '升级粮仓至满级',
  8: '引导主线任务，前往解锁龟背壳',
  9: '领取主线任务奖励，介绍下一个任务0-3',
  10: '引导至关卡0-3，并介绍飞行单位',
  11: '领取主线任务奖励，主线任务引导结束',
  12: '升级时代',
  13: '引导祭祀一次',
  14: '引导使用巨龙猎人出战',
  17: '引导首次出现扫荡奖励，额外奖励为6种',
  18: '反击模式开始时出现三选一buff，引导玩家免费试用全部',
  19: '卡牌升星引导',
  20: '更换士兵卡牌',
  21: '三倍奖励',
  22: '神之祝福',
  23: '双倍加速引导',
  24: '时空地牢布阵引导',
  27: '远古遗迹挑战引导',
  28: '时空地牢增益引导',
};

export const sGuidexConfig = table<GuideRow>(
  Object.entries(comments).map(([id, comment]) => ({
    id: Number(id),
    comment,
    guideCheckOpen: `guideCheckOpen${id}`,
    guideGetInitStep: `guideGetInitStep${id}`,
    onGuideDisable: `onGuideDisable${id}`,
  })),
);
