import { LocalSoldierPackage } from '../src/army/local_soldier';
import { enumBattleType } from '../src/battle/battle_type';
import { sXbjqTalentConfig } from '../src/data/xbjq_talent_config';
import { sGGame } from '../src/framework/g_game';
import { LocalTalentPackage } from '../src/towers/xbjq/local_talent_package';
import { LocalXbjq, type XbjqBuff } from '../src/towers/xbjq/local_xbjq';
import type { CampaignPlayer } from './campaign_player';

const { localModel } = sGGame;
const hero = 1001;
/** Whoever has lost so often on one day comes back on the next. */
const patience = 3;

/** Climbs the hero's tower: from the first floor once a day, with the talents that the last climb has paid. */
export class HeroClimber {
  private day = 0;
  private defeats = 0;
  private tries = 0;

  constructor(private readonly player: CampaignPlayer) {}

  private get tower(): LocalXbjq {
    return localModel.getModule(LocalXbjq);
  }

  get best(): number {
    return this.tower.getTopPassXbjqID();
  }

  climb(): void {
    const { tower } = this;
    if (!tower.isSystemIsOpened()) return;
    const today = Math.floor(this.player.days);
    if (today > this.day) {
      if (this.day) tower.resetXbjq();
      this.defeats = 0;
    }
    this.day = today;
    while (!tower.isFinished() && this.defeats < patience) {
      if (!this.player.imagine(enumBattleType.xbjq, ++this.tries).isWon) {
        this.defeats++;
        continue;
      }
      const floor = tower.getCurrentBattleXbjqID();
      tower.onVictory();
      tower.gotoNext(floor);
      tower.collectXbjqBuff(this.chooseGain());
      tower.collectReward();
      this.learn();
    }
  }

  private learn(): void {
    const talents = localModel.getModule(LocalTalentPackage);
    for (const { id } of Object.values(sXbjqTalentConfig.config)) while (!talents.upgradeTalent(id));
  }

  /** Whatever lengthens his fights most: hit points and attack count in proportion to what he has. */
  private chooseGain(): number {
    const { tower } = this;
    const own = localModel.getModule(LocalSoldierPackage).getSoldier(hero)!.getSoldierFullAttributeSystem();
    const has = {
      maxHP: own.getValue('maxHP') + tower.getMaxHPAdd(),
      attack: own.getValue('attack') + tower.getAttackAdd(),
    };
    const worth = tower
      .getXbjqWaitCollectBuffArray()
      .map(({ buffType, buffValue }: XbjqBuff) => buffValue / has[buffType]);
    return worth.indexOf(Math.max(...worth));
  }
}
