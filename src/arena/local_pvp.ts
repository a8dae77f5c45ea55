import { LocalAttribute } from '../army/local_attribute';
import { type LocalSoldier, LocalSoldierPackage } from '../army/local_soldier';
import { applySoldierPercents } from '../army/soldier_percents';
import type { SoldierAttributes } from '../battle/delay_soldier';
import type { PVPPlayerData } from '../battle/pvp_player_data';
import { maxLineupSlots, readLineup } from '../cards/lineup/lineup';
import { sArenaDivisionConfig } from '../data/arena_division_config';
import { sGGame } from '../framework/g_game';
import { LocalModule } from '../framework/local_module';
import { SaveTable } from '../framework/save_table';
import { sLocalPVPEvent } from './local_arena_event';
import { getChampion, makeOpponentByRank, makeOpponentByScore } from './opponents';
import { ArenaStanding } from './owners';
import { lastRank } from './ranking/arena_ranking';
import type { SoldierConfig } from './ranking/arena_service';

export class LocalPVPPlayerRecord {
  oid = 0;
  /** The player's team in the order in which it enters a battle. */
  soldierArray: number[] = [];
}

/** Both teams of a fight in the arena: the player's and the opponent's. */
export class LocalPVP extends LocalModule {
  enemyName = '';
  enemyHead = 0;
  enemySoldierArray: number[] = [];
  enemySoldierLevelArray: number[] = [];
  enemySkin: number[] = [];
  enemyAttr: (SoldierAttributes | null)[] = [];
  private readonly table = new SaveTable(this, 'pvpPlayer', () => new LocalPVPPlayerRecord());

  override load(): void {
    const { data } = this.table;
    data.soldierArray = readLineup(data.soldierArray);
  }

  // --- the player's team ------------------------------------------------------------------------------------

  /** Largest team size in the player's division. */
  getPVPSlotCount(): number {
    const division = this.localModel.getModule(ArenaStanding).getDivision();
    return sArenaDivisionConfig.getEntry(division)?.soldierCount ?? maxLineupSlots;
  }

  confirmSoldierArray(soldiers: number[]): void {
    this.table.data.soldierArray = [...soldiers];
    this.table.changed();
    sGGame.emit(sLocalPVPEvent.soldierArrayChanged);
  }

  getSoldierArray(): number[] {
    return [...this.table.data.soldierArray];
  }

  getSoldierLevelArray(): number[] {
    return this.getTeam().map((soldier) => soldier?.getLevel() ?? 0);
  }

  getSoldierSkinArray(): number[] {
    return this.getTeam().map((soldier) => soldier?.skin?.entry.id ?? 0);
  }

  /** Attributes of the team's soldiers with the player's bonuses, for other players who fight against them. */
  getSoldierAttrArray(): SoldierAttributes[] {
    const player = this.localModel.getModule(LocalAttribute).attributeSystem;
    return this.getTeam().map((soldier) => {
      if (!soldier) return { array: [] };
      const system = soldier.getPlayerSoldierLevelAttributeSystem(soldier.getLevel());
      applySoldierPercents(system, player, soldier.card?.entry.type);
      return { array: system.toArray() };
    });
  }

  /** The player's team, as the server gives it to other players. */
  getTeamConfig(): SoldierConfig {
    return {
      id: this.getSoldierArray(),
      level: this.getSoldierLevelArray(),
      skin: this.getSoldierSkinArray(),
      attr: this.getSoldierAttrArray(),
    };
  }

  private getTeam(): (LocalSoldier | undefined)[] {
    const roster = this.localModel.getModule(LocalSoldierPackage);
    return this.table.data.soldierArray.map((id) => roster.getSoldier(id));
  }

  // --- the opponent -----------------------------------------------------------------------------------------

  getEnemyByScore(score: number): PVPPlayerData {
    return makeOpponentByScore(score);
  }

  getEnemyByRank(rank: number): PVPPlayerData {
    return makeOpponentByRank(rank);
  }

  /** The built-in opponent at this rank. Undefined if `rank` isn't 1 to 50. */
  getEnemyByRank50(rank: number): PVPPlayerData | undefined {
    return getChampion(rank);
  }

  /** The computer opponent at this rank. Ranks below 1 count as the last rank. */
  getHolder(rank: number): PVPPlayerData {
    return getChampion(rank) ?? makeOpponentByRank(rank < 1 ? lastRank : rank);
  }

  checkReadyBattle(): number {
    return 0;
  }

  readyBattle(
    name: string,
    head: number,
    soldiers: number[],
    levels: number[],
    skins: number[] = [],
    attributes: (SoldierAttributes | null)[] = [],
  ): number {
    this.enemyName = name;
    this.enemyHead = head;
    this.enemySoldierArray = soldiers;
    this.enemySoldierLevelArray = levels;
    this.enemySkin = skins;
    this.enemyAttr = attributes;
    return 0;
  }

  onVictory(): void {}
}
