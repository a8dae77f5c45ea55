/*
 * Builds computer opponents as plain PVPPlayerData from the config tables. Scores and ranks each
 * select a table row, whose soldiers get a random name and portrait and a shuffled order.
 * Champions keep the name, portrait and order of their own row.
 */
import type { PVPPlayerData } from '../battle/pvp_player_data';
import { sPvpEnemyRank50Config } from '../data/pvp_enemy_rank_50_config';
import { sPvpEnemyRankConfig } from '../data/pvp_enemy_rank_config';
import { type PvpEnemyRow, sPvpEnemyScoreConfig } from '../data/pvp_enemy_score_config';
import { sPvpNameConfig } from '../data/pvp_name_config';
import { isInBand } from '../data/rank_band';
import { host } from '../engine/host';
import { pickRandom } from '../framework/pick_random';
import { i18n } from '../ui/i18n';

export function makeOpponentByScore(score: number): PVPPlayerData {
  const rows = Object.values(sPvpEnemyScoreConfig.config);
  // Bands are half-open: a score equal to scoreMax belongs to the next band. A score outside the
  // bands falls back to the first row.
  const row = rows.find(({ scoreMin, scoreMax }) => scoreMin <= score && score < scoreMax) ?? rows[0];
  return makeRandomOpponent(row, row.count);
}

export function makeOpponentByRank(rank: number): PVPPlayerData {
  const rows = Object.values(sPvpEnemyRankConfig.config);
  const row = rows.find(({ rankMin, rankMax }) => isInBand(rank, rankMin, rankMax)) ?? rows[0];
  // Takes the row's whole team, whereas a score row fields only its first `count` soldiers.
  return makeRandomOpponent(row, row.soldiers.length);
}

/** The built-in opponent at this rank. The first 50 ranks have one. */
export function getChampion(rank: number): PVPPlayerData | undefined {
  const row = sPvpEnemyRank50Config.getEntry(rank);
  if (!row) return undefined;
  const { name, head, soldiers, level } = row;
  // Copies the arrays, so that a caller who changes the team leaves the config intact.
  return { name: i18n.t(name), head, id: [...soldiers], level: [...level], skin: [], attr: [] };
}

function makeRandomOpponent({ soldiers, level }: PvpEnemyRow, count: number): PVPPlayerData {
  const { name, head } = pickRandom(Object.values(sPvpNameConfig.config))!;
  // Pairs each id with its level, so that the shuffle can't separate them.
  const team = soldiers.slice(0, count).map((id, i) => [id, level[i]]);
  shuffle(team);
  return {
    name: i18n.t(name),
    head,
    id: team.map(([id]) => id),
    level: team.map(([, level]) => level),
    skin: [],
    attr: [],
  };
}

/** Shuffles the list so that no element keeps its index. */
function shuffle(list: unknown[]): void {
  for (let last = list.length - 1; last > 0; last--) {
    // `other` stays below `last`, so the element at `last` has to move. A team of two is therefore
    // swapped without exception.
    const other = Math.floor(host.random() * last);
    [list[last], list[other]] = [list[other], list[last]];
  }
}
