import type { LocalSoldier } from '../src/army/local_soldier';
import { enumTeam } from '../src/battle/battle_type';
import type { Soldier } from '../src/battle/soldier/soldier';
import type { BattlePlayer, Strategy } from '../tests/support/battle_player';
import { flies, isFighter, isShooter, strengthOf } from './army_choice';
import type { Habits } from './habits';

/** The bonus that the player chooses before the last waves: more attack. */
const bonus = 1;
/** Battle seconds between two decisions. */
const attention = 0.5;
/** A skill is used when there are at least this many enemies. */
const crowd = 3;

/** The strategy of a player with these habits. */
export function fight({ buys, castsSkills }: Habits): Strategy {
  let next = 0;
  let strengths: Map<LocalSoldier, number>;
  return (battle) => {
    const { model, field } = battle;
    if (battle.isChoosing) battle.choose(bonus);
    if (model.battlePassTime < next || model.pauseBattle()) return;
    next = model.battlePassTime + attention;
    strengths ??= new Map(model.soldierArrayEquiped.map((soldier) => [soldier, strengthOf(soldier)]));
    const foes = field.getTeamSoldierArray(enumTeam.enemy);
    if (buys === 'anything') for (const { entry } of model.soldierArrayEquiped) battle.buy(entry.id);
    if (buys === 'needed') buyNeeded(battle, strengths, foes);
    if (castsSkills && foes.length >= crowd) castNext(battle);
  };
}

function castNext(battle: BattlePlayer): void {
  for (const { entry } of battle.model.army.skills) if (!battle.cast(entry.id)) return;
}

/**
 * Buys a soldier that can attack flyers if the player has fewer of them than there are enemy flyers. Buys a melee soldier if
 * he has fewer of those than of the others. Otherwise buys the best one.
 */
function buyNeeded(battle: BattlePlayer, strengths: Map<LocalSoldier, number>, foes: Soldier[]): void {
  const { model, field } = battle;
  const own = field.getTeamSoldierArray(enumTeam.player).map(({ soldier }) => soldier);
  const ready = [...strengths.keys()].filter((soldier) => model.getSoldierCooldown(soldier) === 0);
  const flyers = foes.filter(({ soldier }) => flies(soldier)).length;
  const shooters = own.filter(isShooter).length;
  const needed =
    flyers > shooters ? isShooter : own.length > 2 * (own.length - shooters) ? isFighter : () => true;
  const choice = ready.filter(needed);
  const best = (choice.length ? choice : ready).sort((a, b) => strengths.get(b)! - strengths.get(a)!);
  // With many enemies, a cheaper soldier is better than waiting.
  const isPressed = foes.length > own.length + 1;
  for (const { entry } of isPressed ? best : best.slice(0, 1)) if (!battle.buy(entry.id)) return;
}
