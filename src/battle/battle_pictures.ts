import { LocalSkillPackage } from '../army/local_skill';
import { LocalSoldierPackage } from '../army/local_soldier';
import { sAgeConfig } from '../data/age_config';
import { sAvatarConfig } from '../data/avatar_config';
import { sSoldierSkinConfig } from '../data/soldier_skin_config';
import { director } from '../engine/director';
import { sGGame } from '../framework/g_game';
import { fetchFigures, picturesOfFigures, prefetchPictures, prepareLayouts } from '../ui/fetch_pictures';
import { figureOfBase } from './base/base_look';
import { enumTeam } from './battle_type';
import type { DelaySoldier } from './delay_soldier';
import { picturesOfLand, runnersTo } from './land_ahead';
import type { LocalBattle } from './local_battle';

/** Figures of the sprite sheets that every battle needs. One figure loads its whole sheet. */
const always = ['spine/bullet/soldier_stone', 'spine/particle/battle_base_bomb', 'spine/effect/hurt_effect'];
/** Skills with this id or a higher one call soldiers. The skill's second value is the soldiers' age. */
const firstSummon = 8;

/** Loads the figures of all soldiers that may appear, while the loading screen is visible. Otherwise they would appear late. */
export function fetchBattlePictures(battle: LocalBattle): void {
  if (director.isWatched) fetchFigures(...always, ...soldierFigures(battle));
}

/** The pictures of the land, both bases, and all soldiers that may appear. */
export function essentialPictures(battle: LocalBattle): string[] {
  const { prefab, battleBackground } = battle.getAgeEntry(enumTeam.enemy);
  const bases = [battle.getAgeEntry(enumTeam.player).prefab, prefab].map(figureOfBase);
  return [...picturesOfLand(battleBackground), ...picturesOfFigures(...bases, ...soldierFigures(battle))];
}

/** Loads most pictures of a battle before the player taps its button, so that the battle starts sooner. */
export function fetchBattleScreen(layout: string, age: number): void {
  const { localModel } = sGGame;
  const { battleBackground, prefab } = sAgeConfig.getEntry(age)!;
  const soldiers = localModel.getModule(LocalSoldierPackage).getSoldierArrayEquiped();
  const skills = localModel.getModule(LocalSkillPackage).getSkillArrayEquiped();
  prepareLayouts(layout, battleBackground, prefab);
  const icons = [...soldiers.map(({ icon }) => icon), ...skills.map(({ entry }) => entry.icon)];
  prefetchPictures([...icons, ...picturesOfFigures(...always, ...runnersTo(age))]);
}

function soldierFigures({ waves, army, localBattleImpl }: LocalBattle): string[] {
  const roster = sGGame.localModel.getModule(LocalSoldierPackage);
  const called = army.skills
    .filter(({ entry }) => entry.id >= firstSummon)
    .flatMap((skill) => roster.getSoldierArrayByAge(skill.getAttr2()));
  const own = localBattleImpl.isCommanded ? [...army.soldiers, ...called].map(({ avatar }) => avatar) : [];
  const looks = new Set([...own, ...waves.flatMap(looksOf)]);
  return [...looks].flatMap((look) => sAvatarConfig.getEntry(look)?.spine ?? []);
}

/** Avatar ids of a wave's soldiers. The player's soldiers wear his skins, an opponent's soldiers those in the wave. */
function looksOf({ teamID, soldiers, skin, attr }: DelaySoldier): number[] {
  const roster = sGGame.localModel.getModule(LocalSoldierPackage);
  return soldiers.flatMap((id, i) => {
    const soldier = roster.getSoldier(id);
    if (!soldier) return [];
    if (teamID === enumTeam.player) return soldier.avatar;
    return (attr[i] && sSoldierSkinConfig.getEntry(skin[i])?.avatar) || soldier.entry.avatar;
  });
}
