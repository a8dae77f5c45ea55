import { type LocalSoldier, LocalSoldierPackage } from '../src/army/local_soldier';
import { enumBattleType } from '../src/battle/battle_type';
import { LocalStage } from '../src/campaign/local_stage';
import { type PataBuffRow, slotBuffID, sPataBuffConfig } from '../src/data/pata_buff_config';
import { sGGame } from '../src/framework/g_game';
import { LocalPata } from '../src/towers/pata/local_pata';
import { isFighter, strengthOf } from './army_choice';
import type { CampaignPlayer } from './campaign_player';
import { HeroClimber } from './hero_climber';
import { playCampaign } from './play';

/** How somebody chooses among the gifts. */
export type GiftTaste = 'sense' | 'chance';

const { localModel } = sGGame;
/** Whoever has lost so often on one day comes back on the next. */
const patience = 5;

/** Climbs the dungeon of time with whatever army the campaign has brought. */
export class TowerClimber {
  private day = 0;
  private defeats = 0;
  private tries = 0;

  constructor(
    private readonly player: CampaignPlayer,
    private readonly taste: GiftTaste,
  ) {}

  private get tower(): LocalPata {
    return localModel.getModule(LocalPata);
  }

  get best(): number {
    return this.tower.getTopPassPataID();
  }

  /** As far as it goes today. */
  climb(): void {
    const { tower } = this;
    const today = Math.floor(this.player.days);
    if (today > this.day) this.defeats = 0;
    this.day = today;
    while (tower.isSystemIsOpened() && !tower.isFinished() && this.defeats < patience) {
      tower.confirmSoldierArray(this.chooseTeam().map(({ entry }) => entry.id));
      if (!this.player.imagine(enumBattleType.pata, ++this.tries).isWon) {
        this.defeats++;
        continue;
      }
      const floor = tower.getCurrentBattlePataID();
      tower.onVictory();
      tower.gotoNext(floor);
      tower.collectPataBuff(this.chooseGift());
      tower.collectReward();
    }
  }

  /** The strongest, those in front first. */
  private chooseTeam(): LocalSoldier[] {
    const owned = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
    return owned
      .sort((a, b) => strengthOf(b) - strengthOf(a))
      .slice(0, this.tower.getPataSlotCount())
      .sort((a, b) => Number(isFighter(b)) - Number(isFighter(a)));
  }

  private chooseGift(): number {
    const offer = this.tower.getPataWaitCollectBuffArray();
    if (this.taste === 'chance') return this.tries % offer.length;
    const worth = offer.map((id) => this.worthOf(sPataBuffConfig.getEntry(id)!));
    return worth.indexOf(Math.max(...worth));
  }

  /** Percent of strength for the whole team. */
  private worthOf({ id, attributeType, attributeValue }: PataBuffRow): number {
    const team = this.chooseTeam();
    const hasMore = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray().length > team.length;
    if (id === slotBuffID) return hasMore ? 100 / team.length : 0;
    if (attributeType === 'pataAddStar') return 40 / team.length;
    const kind = /^pata(All|Melee|Range|Air)/.exec(attributeType)![1].toLowerCase();
    const served = team.filter(({ card }) => kind === 'all' || card!.entry.type === kind);
    return (attributeValue * served.length) / team.length;
  }
}

/** How far somebody has come at the end of a visit. */
export interface Climb {
  day: number;
  stage: number;
  floor: number;
  /** In the hero's tower. */
  heroFloor: number;
}

/** A good player who spends the end of each visit in the towers. */
export async function climbTower(
  taste: GiftTaste,
  luck: number,
  done: (climb: Climb) => void,
): Promise<void> {
  let climber: TowerClimber | undefined;
  let hero: HeroClimber | undefined;
  const beforeLeaving = (player: CampaignPlayer) => {
    climber ??= new TowerClimber(player, taste);
    hero ??= new HeroClimber(player);
    climber.climb();
    hero.climb();
    const stage = localModel.getModule(LocalStage).getCurrentPassStageID();
    done({ day: player.days, stage, floor: climber.best, heroFloor: hero.best });
  };
  await playCampaign('plain', luck, () => {}, { beforeLeaving });
}
