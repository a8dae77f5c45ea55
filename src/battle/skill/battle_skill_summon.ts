import { type LocalSoldier, LocalSoldierPackage } from '../../army/local_soldier';
import { sGGame } from '../../framework/g_game';
import { battleChance } from '../battle_chance';
import { TickingSkill } from './battle_skill';

/** Calls several soldiers of one kind. The skill's second value is their age. */
export class BattleSkillSummon extends TickingSkill {
  skillID = 8;
  protected readonly _oneBulletTime = 0.125;
  private _summonCard: LocalSoldier | undefined;
  private _attrbutePercent = 0;

  override onEnable(): void {
    super.onEnable();
    this._bulletCountMax = this._skill.getAttr1();
    this._attrbutePercent = this._skill.getAttr3();
    const kinds = findCallable(this._skill.getAttr2());
    this._summonCard = kinds[Math.floor(battleChance() * kinds.length)];
  }

  protected tick(): void {
    const kind = this._summonCard;
    if (!kind) {
      this.finish();
      return;
    }
    this.battleManager.addSoldierBySummon(kind.entry.id, this.teamID, this._attrbutePercent);
    this.count();
  }
}

/** The player's soldiers of an age. If he has none, all his soldiers. If he has no soldiers at all, all that exist. */
function findCallable(age: number): LocalSoldier[] {
  const soldiers = sGGame.localModel.getModule(LocalSoldierPackage);
  const ofAge = soldiers.getSoldierArrayByAge(age).filter(({ active }) => active);
  if (ofAge.length) return ofAge;
  const own = soldiers.getActiveSoldierArray();
  return own.length ? own : [...soldiers._soldierDic.values()].filter(({ card }) => card);
}
