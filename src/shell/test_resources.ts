/*
 * Grants a fixed set of resources for testing and shows the result. Rewards are written as text,
 * with entries separated by semicolons; `showGranted` lets `LocalReward` pay them out and passes
 * the resulting list to the result view.
 */
import { LocalCardPackage } from '../cards/local_card_package';
import { GameDefine } from '../data/game_define';
import { LocalReward } from '../economy/local_reward';
import { eReasonType } from '../economy/reason_type';
import { VMReward } from '../economy/vm_reward';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { LocalBuildingPackage } from '../home/local_building_package';
import { LocalSfyy } from '../quests/local_sfyy';

/** For developers: upgrades all buildings, and adds points and fragments. */
export function grantTestResources(): void {
  const { localModel } = sGGame;
  const { arenaHero1, arenaHero2 } = GameDefine;
  localModel.getModule(LocalBuildingPackage).testAllUpgrade();
  localModel.getModule(LocalSfyy).test();
  const rewards = [`cardFragment/${arenaHero1}/60`, `cardFragment/${arenaHero2}/60`];
  // Equipment fragments are added only when the first arena hero's card exists and is active. The
  // loop then appends six entries, from 'equipFragment/1/2' to 'equipFragment/6/2'.
  if (localModel.getModule(LocalCardPackage).getCard(arenaHero1)?.isActive()) {
    for (let id = 1; id <= 6; id++) rewards.push(`equipFragment/${id}/2`);
  }
  // The buildings and quest points were already changed above, so the result view lists only the
  // fragments.
  showGranted(rewards.join(';'));
}

/** Gives the rewards of a reward text and shows the result. */
export function showGranted(rewards: string, reason = eReasonType.test): void {
  const result = sGGame.localModel.getModule(LocalReward).takeRewardString(rewards, 1, reason);
  sGViewModel.getModule(VMReward).openRewardResult(result.rewardList);
}
