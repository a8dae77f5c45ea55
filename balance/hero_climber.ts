/*
 * Plays the tower of `LocalXbjq` for the climbing loop in `Climber`, which calls `takeGift` after
 * each victory and `reset` when a climb starts again. Unlike `DungeonClimber`, it chooses no team:
 * gifts are judged by the attributes of one soldier, `GameDefine.towerHero`, and `prepare` only
 * upgrades talents.
 */
import { LocalSoldierPackage } from '../src/army/local_soldier';
import { enumBattleType } from '../src/battle/battle_type';
import { GameDefine } from '../src/data/game_define';
import { sXbjqTalentConfig } from '../src/data/xbjq_talent_config';
import { sGGame } from '../src/framework/g_game';
import { LocalTalentPackage } from '../src/towers/xbjq/local_talent_package';
import { LocalXbjq, type XbjqBuff } from '../src/towers/xbjq/local_xbjq';
import { Climber } from './climber';

const { localModel } = sGGame;

/** Climbs the hero's tower, and uses its rewards for talents. */
export class HeroClimber extends Climber {
  protected readonly tower = localModel.getModule(LocalXbjq);
  readonly mode = enumBattleType.xbjq;

  get best(): number {
    return this.tower.getTopPassXbjqID();
  }

  protected reset(): void {
    this.tower.resetXbjq();
  }

  override prepare(): void {
    const talents = localModel.getModule(LocalTalentPackage);
    // Upgrades one talent until a truthy result refuses it, then goes on to the next, so talents
    // early in the table get the resources first.
    for (const { id } of Object.values(sXbjqTalentConfig.config)) while (!talents.upgradeTalent(id));
  }

  /** Takes the gift with the largest relative increase of hit points or attack. */
  protected takeGift(): void {
    const { tower } = this;
    const hero = localModel.getModule(LocalSoldierPackage).getSoldier(GameDefine.towerHero)!;
    const own = hero.getSoldierFullAttributeSystem();
    // Includes what earlier gifts added, so a kind that has already grown much becomes less
    // attractive. The keys must be the values that `buffType` can have.
    const has = {
      maxHP: own.getValue('maxHP') + tower.getMaxHPAdd(),
      attack: own.getValue('attack') + tower.getAttackAdd(),
    };
    // With 1000 hit points and 50 attack, a gift of 100 hit points is worth 0.1 and one of 10
    // attack 0.2, so attack is taken.
    const worth = tower
      .getXbjqWaitCollectBuffArray()
      .map(({ buffType, buffValue }: XbjqBuff) => buffValue / has[buffType]);
    tower.collectXbjqBuff(worth.indexOf(Math.max(...worth)));
  }
}
