/*
 * Sends the ranking requests to the game server and turns the answers into the types the arena
 * works with. Each request goes through `ask`, which passes an answer to the method's own reader
 * and reports a failed request as `noAnswer`. Data about other players is cleaned on the way in:
 * names are cut by `cutName`, and teams are decoded and checked by `unpackTeam`. The player's own
 * record is held by the base class, under the name in `table`.
 */
import type { Message } from 'virtual:proto-messages';
import type { GClientModel } from '../../framework/g_client_model';
import { sGGameData } from '../../framework/g_game_data';
import { sGGameDataType } from '../../framework/g_game_data_type';
import { ClientNetwork } from '../../net/client_network';
import { ClientTemplate } from '../../net/client_template';
import { type PlayerArena, unranked } from './arena_ranking';
import {
  type Answer,
  type ArenaService,
  longestName,
  noAnswer,
  type SimpleRankPlayer,
  type SpecificRankPlayer,
} from './arena_service';
import { packTeam, unpackTeam } from './team_bytes';

class DBArenaLogRecord {
  oid = 0;
  cid = 0;
  challengeFlag = 0;
  opponentPlayerID = 0;
  opponentRobotID = 0;
  opponentHead = 0;
  oldRank = 0;
  NewRank = 0;
}

/** The ranking of all players on the game server. */
export class ServerArenaRanking extends ClientTemplate<PlayerArena> implements ArenaService {
  protected override readonly table = 'playerArena';
  private network!: ClientNetwork;

  protected override makeRecord(): PlayerArena {
    return unranked();
  }

  override init(clientModel: GClientModel): void {
    super.init(clientModel);
    // Adds a second remote table besides `playerArena`, with one record of zeros under key 0.
    sGGameData.addTable(sGGameDataType.remote, 'arenaLog', { 0: new DBArenaLogRecord() });
    // All requests use this module, so `init` has to run before the first of them.
    this.network = clientModel.getModule(ClientNetwork);
  }

  get data(): PlayerArena | undefined {
    return this.getData();
  }

  startChallenge(done: Answer<[rank: number, player: SpecificRankPlayer]>): void {
    this.ask('StartChallenge', {}, done, ({ errorCode, rank, player }) =>
      done(errorCode, rank, readPlayer(player)),
    );
  }

  completeChallenge({ name, head, soldierConfig }: Omit<SpecificRankPlayer, 'playerID'>, done: Answer): void {
    // Without a team the field stays undefined. `packTeam` must be skipped then, because it would
    // throw on taking undefined apart.
    const fields = { name, head, b_soldierConfig: soldierConfig && packTeam(soldierConfig) };
    this.ask('CompleteChallenge', fields, done, ({ errorCode }) => done(errorCode));
  }

  fetchRank(done: Answer<[players: SimpleRankPlayer[]]>): void {
    // If the answer has no `playerArray`, `done` gets undefined and not an empty list.
    this.ask('FetchRank', {}, done, ({ errorCode, playerArray }) =>
      done(errorCode, playerArray?.map(cutName)),
    );
  }

  fetchSpecificRankPlayer(playerID: number, done: Answer<[player: SpecificRankPlayer]>): void {
    this.ask('FetchSpecificRankPlayer', { playerID }, done, ({ errorCode, player }) =>
      done(errorCode, readPlayer(player)),
    );
  }

  /**
   * Calls exactly one of the two callbacks per outcome: `answered` with the server's message,
   * which can still hold an error code, or `failed` with `noAnswer` and no further values.
   */
  private ask(request: string, fields: Message, failed: Answer, answered: (answer: Message) => void): void {
    this.network.request(
      `PlayerArena.Request${request}`,
      fields,
      (_command, _rid, answer) => answered(answer),
      () => failed(noAnswer),
    );
  }
}

/** Shortens the name. It comes from another device, and an endless one would block the list for seconds. */
const cutName = <T extends { name: string }>(player: T): T => ({
  ...player,
  name: player.name.slice(0, longestName),
});

function readPlayer(player: Message | null): SpecificRankPlayer | undefined {
  if (!player) return undefined;
  const { playerID, head, b_soldierConfig } = player;
  // The cast is only for the type: `cutName` reads nothing but `name`, which has to be a string.
  const { name } = cutName(player as SpecificRankPlayer);
  // The message of an empty team has zero bytes, so only the existence of the field tells if a team was sent.
  const hasTeam = Object.hasOwn(player, 'b_soldierConfig');
  // A team that fails the checks becomes undefined too, just like one that wasn't sent. `VMArena`
  // puts a computer team in its place in both cases.
  return { playerID, name, head, soldierConfig: hasTeam ? unpackTeam(b_soldierConfig) : undefined };
}
