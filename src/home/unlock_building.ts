import { LocalCardPackage } from '../cards/local_card_package';
import { sAudioConfig } from '../data/audio_config';
import { RewardList } from '../economy/reward_list';
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { fetchPictures } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import type { LocalBuilding } from './local_building';
import { LocalBuildingPackage } from './local_building_package';

/** Unlocks a building, with sounds, and shows its reward. */
export function unlockBuilding(building: LocalBuilding): void {
  const { errorCode, rewardResult } = sGGame.localModel
    .getModule(LocalBuildingPackage)
    .unlock(building.entry.id);
  if (errorCode) return;
  sGAudio.playEffect(sAudioConfig.config.build);
  sGAudio.playEffect(sAudioConfig.config.reward);
  if (rewardResult) sGViewModel.getModule(VMReward).openRewardResult(rewardResult.rewardList);
}

/** Loads the pictures of a building's reward card early, so that the card is complete when it appears. */
export function fetchUnlockReward(building: LocalBuilding): void {
  const reward = RewardList.createFromString(building.entry.unlockReward).getReward(0);
  const card = reward && sGGame.localModel.getModule(LocalCardPackage).getCard(reward.id);
  if (card) fetchPictures([card.bigIcon, `kit/card${card.entry.quality}`]);
}
