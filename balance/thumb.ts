import type { Strategy } from '../tests/support/battle_player';

/** Reaction time in battle seconds. */
const touch = 1;

/**
 * A player who uses every button as soon as possible: a skill when there is an enemy, and otherwise the next soldier in the
 * row of buttons.
 */
export function thumb(): Strategy {
  let since = Infinity;
  let place = 0;
  return (battle) => {
    const { field, model } = battle;
    if (battle.isChoosing) battle.choose(0);
    if (model.pauseBattle()) return;
    const { skills, soldiers } = model.army;
    const inTurn = [...soldiers.slice(place), ...soldiers.slice(0, place)];
    const skill = field.enemySoldierDic.size ? skills.find((each) => !model.checkUseLocalSkill(each)) : null;
    const soldier = inTurn.find(({ entry }) => !model.checkBuySoldier(entry.id));
    if (!skill && !soldier) since = Infinity;
    else since = Math.min(since, field.passTime);
    if (field.passTime < since + touch) return;
    since = field.passTime;
    if (skill) battle.cast(skill.entry.id);
    else if (soldier) {
      battle.buy(soldier.entry.id);
      place = soldiers.indexOf(soldier) + 1;
    }
  };
}
