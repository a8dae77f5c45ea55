/*
 * Shows one of the dialogs that offer a video, without starting the whole game. The page loads the
 * texts and the bundle, selects the test channel, and registers just the modules named here. After
 * that it makes one of two layouts and fills it through the reset() of its component.
 */
import { LocalReward } from '../../src/economy/local_reward';
import { RewardList } from '../../src/economy/reward_list';
import { VMReward } from '../../src/economy/vm_reward';
import { assets } from '../../src/engine/assets';
import { sGGame } from '../../src/framework/g_game';
import { sGViewModel } from '../../src/framework/g_view_model';
import { sChannelConfigManager } from '../../src/platform/channel_config_manager';
import { enumChannelType } from '../../src/platform/common_channel_config';
import { DoubleEncourageMessageBoxUI } from '../../src/platform/double_encourage_message_box_ui';
import { EncourageMessageBoxUI } from '../../src/platform/encourage_message_box_ui';
import { LocalEncourage } from '../../src/platform/local_encourage';
import { PlayDays } from '../../src/platform/owners';
import messageBox from '../../src/platform/prefabs/common/encourage_message_box';
import doubleBox from '../../src/platform/prefabs/ui/double_encourage_message_box';
import { VMAd } from '../../src/platform/vm_ad';
import { VMEncourage } from '../../src/platform/vm_encourage';
import { sGRes } from '../../src/ui/g_res';
import { i18n } from '../../src/ui/i18n';
import type { Page } from '../page';

/**
 * Fixed answers replace the real counts of days and seconds, so the dialogs meet a player who has
 * just begun, whatever was played before.
 */
class FirstDay extends PlayDays {
  getPlayDayCountForReport = () => '0';
  getOnlineSeconds = () => 0;
  getSecondsSinceFirstLogin = () => 0;
}

/** The dialogs that offer a video: "offers?box=message", "double" or "plain". */
const offers: Page = async (query) => {
  await new Promise<void>((done) => i18n.dynamicLoad('zh', () => done()));
  i18n.init('zh');
  await new Promise<void>((done) => assets.loadBundle('game', () => done()));
  // The bundle must have been loaded by now, because it becomes the default one.
  sGRes.setDefaultBundle('game', true);
  sChannelConfigManager.init(enumChannelType.test);
  sGGame.localModel.addModule(FirstDay);
  sGGame.localModel.addModule(LocalEncourage);
  sGGame.localModel.addModule(LocalReward);
  // The local modules are added before this call, so that it reaches the three of them. The view
  // models follow once that data is ready.
  sGGame.localModel.init();
  sGViewModel.addModule(VMAd);
  sGViewModel.addModule(VMEncourage);
  sGViewModel.addModule(VMReward);
  const kind = query.get('box') ?? 'message';
  if (kind === 'message') {
    const box = messageBox();
    box
      .getComponent(EncourageMessageBoxUI)!
      .reset('观看视频即可解锁扫荡，\n有效时间内可以快速通关！', 'effectSweep');
    return box;
  }
  // One layout serves both remaining kinds. "double" passes a reason to reset(), while "plain" and
  // unknown names pass undefined.
  const box = doubleBox();
  const rewards = RewardList.createFromString('pullCardPoint/100');
  box
    .getComponent(DoubleEncourageMessageBoxUI)!
    .reset(rewards, kind === 'double' ? 'nhoursQuest' : undefined);
  return box;
};

export default offers;
