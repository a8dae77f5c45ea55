/*
 * Plays the tower of `LocalPata` for the climbing loop in `Climber`, which decides when to reset
 * and calls `takeGift` after a victory. Both the team for the battle and the value of a buff come
 * from `chooseTeam`, which works it out anew on each call. So a buff is judged by the soldiers who
 * would fight now, not by a stored team.
 */
import { type LocalSoldier, LocalSoldierPackage } from '../src/army/local_soldier';
import { enumBattleType } from '../src/battle/battle_type';
import { type PataBuffRow, slotBuffID, sPataBuffConfig } from '../src/data/pata_buff_config';
import { sGGame } from '../src/framework/g_game';
import { LocalPata } from '../src/towers/pata/local_pata';
import { isFighter, strengthOf } from './army_choice';
import { Climber } from './climber';

const { localModel } = sGGame;

/** Climbs the dungeon of time with the soldiers from the campaign. */
export class DungeonClimber extends Climber {
  protected readonly tower = localModel.getModule(LocalPata);
  readonly mode = enumBattleType.pata;

  get best(): number {
    return this.tower.getTopPassPataID();
  }

  protected reset(): void {
    this.tower.resetPata();
  }

  override prepare(): void {
    this.tower.confirmSoldierArray(this.chooseTeam().map(({ entry }) => entry.id));
  }

  /** The strongest soldiers, melee soldiers first. */
  private chooseTeam(): LocalSoldier[] {
    const owned = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray();
    // The first sort decides who gets a slot, the second only the order. Sorting is stable, so
    // within melee and within the others the strongest stays first.
    return owned
      .sort((a, b) => strengthOf(b) - strengthOf(a))
      .slice(0, this.tower.getPataSlotCount())
      .sort((a, b) => Number(isFighter(b)) - Number(isFighter(a)));
  }

  protected takeGift(): void {
    const offer = this.tower.getPataWaitCollectBuffArray();
    const worth = offer.map((id) => this.worthOf(sPataBuffConfig.getEntry(id)!));
    // The buff is chosen by its position in the offer, so `worth` must keep the offer's order. Of
    // equal buffs, the first wins.
    this.tower.collectPataBuff(worth.indexOf(Math.max(...worth)));
  }

  /** The buff's value: percent of strength that it adds to the whole team. */
  private worthOf({ id, attributeType, attributeValue }: PataBuffRow): number {
    const team = this.chooseTeam();
    const hasMore = localModel.getModule(LocalSoldierPackage).getActiveSoldierArray().length > team.length;
    // One more soldier beside a team of 4 counts as 25 percent, but as nothing if no owned soldier
    // is left to fill the slot.
    if (id === slotBuffID) return hasMore ? 100 / team.length : 0;
    // Counts as 40 percent for a single soldier, so 8 for a team of 5.
    if (attributeType === 'pataAddStar') return 40 / team.length;
    // Any other type must start with one of these four words, or the match is null and this
    // throws. The lower-case word must equal the card's `type`.
    const kind = /^pata(All|Melee|Range|Air)/.exec(attributeType)![1].toLowerCase();
    const served = team.filter(({ card }) => kind === 'all' || card!.entry.type === kind);
    // Spreads the bonus over the team: 20 percent for 2 of 5 soldiers is worth 8.
    return (attributeValue * served.length) / team.length;
  }
}
