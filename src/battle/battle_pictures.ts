import { LocalSoldierPackage } from '../army/local_soldier';
import { sAvatarConfig } from '../data/avatar_config';
import { sGGame } from '../framework/g_game';
import { fetchFigures } from '../ui/fetch_pictures';
import type { LocalBattle } from './local_battle';

/** One of each sheet that any battle may need. */
const always = ['spine/bullet/soldier_stone', 'spine/particle/battle_base_bomb', 'spine/effect/hurt_effect'];
/** The first skill that calls soldiers; its second value is their age. */
const firstSummon = 8;

/** Fetches everybody who may come onto the lane, behind the cover: a soldier should not run unseen. */
export function fetchBattlePictures(battle: LocalBattle): void {
  fetchFigures(...always, ...soldierFigures(battle));
}

function soldierFigures({ soldierKinds, army }: LocalBattle): string[] {
  const roster = sGGame.localModel.getModule(LocalSoldierPackage);
  const called = army.skills
    .filter(({ entry }) => entry.id >= firstSummon)
    .flatMap((skill) => roster.getSoldierArrayByAge(skill.getAttr2()));
  const soldiers = [...soldierKinds].flatMap((id) => roster.getSoldier(id) ?? []);
  const own = [...army.soldiers, ...called].map(({ avatar }) => avatar);
  const looks = new Set([...own, ...soldiers.map(({ entry }) => entry.avatar)]);
  return [...looks].flatMap((look) => sAvatarConfig.getEntry(look)?.spine ?? []);
}
