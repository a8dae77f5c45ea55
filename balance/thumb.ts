import type { Strategy } from '../tests/support/battle_player';

/** Battle seconds from the moment at which something can be done until it is: to see it, to choose, and to touch. */
const touch = 1;

/**
 * Somebody who does whatever can be done, one thing after the other: a skill when there is an enemy, else the next soldier
 * in the row of buttons.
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
