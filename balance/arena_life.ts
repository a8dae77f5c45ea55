/*
 * Spends a player's remaining arena challenges in one visit and counts the results. For each
 * challenge it confirms a team, readies an opponent and then calls the caller's `fight`, so the
 * battle finds both already set. The totals last as long as the `ArenaLife` object and add up over
 * its visits.
 */
import { LocalArena } from '../src/arena/local_arena';
import { LocalPVP } from '../src/arena/local_pvp';
import { ClientArena } from '../src/arena/ranking/client_arena';
import { VMArena } from '../src/arena/vm_arena';
import { LocalSoldierPackage } from '../src/army/local_soldier';
import { sGGame } from '../src/framework/g_game';
import { sGViewModel } from '../src/framework/g_view_model';
import { flies, isFighter, strengthOf } from './army_choice';

/** A player's progress in the arena. */
export interface ArenaReport {
  division: number;
  /** Rank in the last division. */
  rank: number;
  battles: number;
  victories: number;
}

const { localModel } = sGGame;

/** Plays the daily challenges of the arena. The caller fights the battles. */
export class ArenaLife {
  private battles = 0;
  private victories = 0;

  get report(): ArenaReport {
    const { battles, victories } = this;
    const { rank } = sGGame.clientModel.getModule(ClientArena);
    return { division: localModel.getModule(LocalArena).getDivision(), rank, battles, victories };
  }

  /**
   * Does nothing while the arena is closed. The loop ends only when no challenges remain, so
   * `challenge` has to use one up each time.
   */
  visit(fight: () => { isWon: boolean }): void {
    const arena = localModel.getModule(LocalArena);
    if (!arena.isSystemOpen()) return;
    sGViewModel.getModule(VMArena).takeReward();
    while (arena.getRemainChallengeTimes() > 0) {
      chooseTeam();
      this.challenge();
      this.battles++;
      if (fight().isWon) this.victories++;
    }
  }

  private challenge(): void {
    const teams = localModel.getModule(LocalPVP);
    const arena = localModel.getModule(LocalArena);
    let opponent = teams.getEnemyByScore(arena.getScore());
    if (arena.isRankDivision()) {
      // The callback has to run before `readyBattle` below, otherwise the opponent found by score
      // stays.
      sGGame.clientModel.getModule(ClientArena).requestStartChallenge((_code, rank) => {
        opponent = teams.getHolder(rank!);
      });
      arena.manualSubRemainChallengeTimes();
    } else arena.startChallenge();
    teams.readyBattle(opponent.name, opponent.head, opponent.id, opponent.level);
  }
}

/** Chooses the strongest soldiers. Flyers start first and melee soldiers last. */
function chooseTeam(): void {
  const teams = localModel.getModule(LocalPVP);
  // Melee is tested first, so a flying melee soldier gets 2, not 0.
  const place = (soldier: Parameters<typeof flies>[0]) => (isFighter(soldier) ? 2 : flies(soldier) ? 0 : 1);
  // Cuts by strength before ordering by place. The second sort is stable, so places 2, 0, 1, 0
  // become 0, 0, 1, 2 with the stronger flyer first.
  const team = localModel
    .getModule(LocalSoldierPackage)
    .getActiveSoldierArray()
    .sort((a, b) => strengthOf(b) - strengthOf(a))
    .slice(0, teams.getPVPSlotCount())
    .sort((a, b) => place(a) - place(b));
  teams.confirmSoldierArray(team.map(({ entry }) => entry.id));
}
