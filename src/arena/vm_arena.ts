import type { PVPPlayerData } from '../battle/pvp_player_data';
import { VMBattle } from '../battle/vm_battle';
import { withTeam } from '../cards/lineup/lineup_editor_ui';
import type { LocalCard } from '../cards/local_card';
import { LocalCardPackage } from '../cards/local_card_package';
import type { LocalEquip } from '../cards/local_equip_package';
import { sAudioConfig } from '../data/audio_config';
import { GameDefine } from '../data/game_define';
import type { Button } from '../engine/components';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { GModule } from '../framework/g_module';
import { sGViewModel } from '../framework/g_view_model';
import { VMLogin } from '../net/vm_login';
import { isQuiet } from '../platform/quiet_moment';
import { sGAudio } from '../ui/g_audio';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { VMUI } from '../ui/vm_ui';
import { showUnderway } from '../ui/widgets/underway';
import { ArenaDialog } from './arena_dialog';
import { eLocalArenaError } from './arena_error';
import { type ArenaRewardAnswer, LocalArena, sLocalArenaEvent } from './local_arena';
import { LocalPVP } from './local_pvp';
import { pvpLineup } from './pvp_lineup';
import { noAnswer, type SpecificRankPlayer } from './ranking/arena_service';
import { ClientArena } from './ranking/client_arena';

const arenaPage = 'arena_home';

/** Starts fights in the arena, records their results, and opens the arena's dialogs. */
export class VMArena extends GModule {
  // These fields describe the last fight, for its result dialog.
  /** Rank before the fight. 0 in divisions with a score. */
  lastRank = 0;
  /** Rank after a victory. Same as `lastRank` if the server has refused it. */
  lastChallengeRank = 0;
  /** Before the fight, like `lastScore`. */
  lastDivision = 1;
  lastScore = 0;
  deltaScore = 0;
  private isStarting = false;

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  private get teams(): LocalPVP {
    return sGGame.localModel.getModule(LocalPVP);
  }

  private get ranking(): ClientArena {
    return sGGame.clientModel.getModule(ClientArena);
  }

  private get battles(): VMBattle {
    return sGViewModel.getModule(VMBattle);
  }

  override start(): void {
    for (const event of [sLocalArenaEvent.divisionChanged, sGLocalModelEvent.dailyClear]) {
      sGGame.on(event, this.tryActiveWeakLoginMode, this);
    }
    this.tryActiveWeakLoginMode();
  }

  override stop(): void {
    sGGame.targetOff(this);
  }

  /** Congratulates the player on a new division as soon as he opens the arena page. */
  override update(): void {
    const { arena } = this;
    if (arena.checkTopDivisionShown() || !this.isInArena() || !isQuiet() || !arena.isSystemOpen()) return;
    arena.setTopDivisionShown();
    sGUI.openDialogUI('prefabs/ui/rank_upgrade_tips_pop');
  }

  /** Connects to the server. Only fights in the last division and the reward for yesterday's rank need it. */
  tryActiveWeakLoginMode(): void {
    if (this.hasArenaRank() || this.arena.isYesterdayRankDivision())
      sGViewModel.getModule(VMLogin).activeWeakLoginMode();
  }

  isSystemOpen(): boolean {
    return this.arena.isSystemOpen();
  }

  hasArenaRank(): boolean {
    return this.arena.isRankDivision();
  }

  isInArena(): boolean {
    return sGUI.getTopName() === arenaPage;
  }

  // --- daily reward, for yesterday's rank or division -------------------------------------------------------------

  hasAnythingToDo(): boolean {
    return this.isSystemOpen() && this.checkTakeReward() === 0;
  }

  checkTakeReward(): number {
    const { arena, ranking } = this;
    return arena.isYesterdayRankDivision() ? ranking.checkTakeRankReward() : arena.checkTakeReward();
  }

  takeReward(double = false): ArenaRewardAnswer {
    const { arena, ranking } = this;
    return arena.isYesterdayRankDivision() ? ranking.takeRankReward(double) : arena.takeReward(double);
  }

  hasRewardTaken(): boolean {
    const { arena, ranking } = this;
    return arena.isYesterdayRankDivision() ? ranking.hasRankRewardTaken() : arena.hasRewardTaken();
  }

  /** See `getRewardCounts`. Empty if there is no reward. */
  getRewardCountArray(): number[] {
    const { arena, ranking } = this;
    return arena.isYesterdayRankDivision() ? ranking.getRankRewardCountArray() : arena.getRewardCountArray();
  }

  // --- a fight ------------------------------------------------------------------------------------------------

  startChallenge(button?: Button): void {
    withTeam(pvpLineup, GameDefine.prefabBattlePVPTeamChange, () => this._startChallenge(button));
  }

  /** Ignores a second tap, so that it doesn't cost a second challenge. */
  private _startChallenge(button?: Button): void {
    if (this.isStarting || this.battles.isBusy) return;
    if (this.hasArenaRank()) this.startRankChallenge(button);
    else this.startScoreChallenge();
  }

  private startScoreChallenge(): void {
    const code = this.arena.startChallenge();
    if (code) this.tip(`localArenaError.${eLocalArenaError[code]}`);
    else this.enterScorePVP();
  }

  private startRankChallenge(button?: Button): void {
    if (this.arena.getRemainChallengeTimes() <= 0) return;
    this.isStarting = true;
    const answered = this.makeCallback(button, (rank?: number, player?: SpecificRankPlayer) => {
      // The player may have emptied the team before the answer came.
      if (!this.teams.getSoldierArray().length) return;
      this.arena.manualSubRemainChallengeTimes();
      this.enterRankPVP(rank ?? 0, player);
    });
    this.ranking.requestStartChallenge((...answer) => {
      this.isStarting = false;
      answered(...answer);
    });
  }

  enterScorePVP(): void {
    this.enterPVP(this.teams.getEnemyByScore(this.arena.getScore()));
  }

  /** Without a player, or without a valid team of his, the opponent is a computer team. */
  enterRankPVP(rank: number, player?: SpecificRankPlayer): void {
    const team = player?.soldierConfig;
    this.enterPVP(
      player && team ? { name: player.name, head: player.head, ...team } : this.teams.getHolder(rank),
    );
  }

  private enterPVP(opponent: PVPPlayerData): void {
    if (this.battles.enterBattlePVP(opponent)) sGAudio.playEffect(sAudioConfig.config.joinBattle);
  }

  /** Records the result of a fight. Always calls `done`, also after an error. */
  completeChallenge(isWin: boolean, done: () => void): void {
    const { arena, ranking } = this;
    if (this.hasArenaRank()) {
      this.lastRank = ranking.rank;
      this.lastChallengeRank = ranking.challengeRank;
      if (!isWin) {
        done();
        return;
      }
      ranking.requestCompleteChallenge((code) => {
        // Without an answer the new rank is shown, because the server may have recorded the victory.
        if (this.isRefused(code) && code !== noAnswer) this.lastChallengeRank = this.lastRank;
        done();
      });
      return;
    }
    this.lastRank = 0;
    this.lastDivision = arena.getDivision();
    this.lastScore = arena.getScore();
    arena.challengeComplete(isWin);
    this.deltaScore = arena.getScore() - this.lastScore;
    done();
  }

  // --- dialogs --------------------------------------------------------------------------------------------------

  openArenaUI(): void {
    sGUI.openDialogUI('prefabs/ui/arena_ui');
  }

  openArenaRewardUI(): void {
    sGUI.openDialogUI('prefabs/ui/arena_rank_reward');
  }

  /** Returns 0 if the dialog opens. */
  openAddRemainChallengeTimesUI(): eLocalArenaError {
    const code = this.arena.checkAddRemainChallengeTimes();
    if (code) this.tip(`localArenaError.${eLocalArenaError[code]}`);
    else sGUI.openDialogUI('prefabs/ui/arena_tl_add_tips_bottom');
    return code;
  }

  openRankUI(button?: Button): void {
    this.ranking.requestFetchRank(this.makeCallback(button, () => this.openWith('prefabs/ui/arena_rank')));
  }

  /** Opens the details of a player in the ranking. `playerID` is 0 for a computer team. */
  openSpecificRankPlayer(playerID: number, rank: number, button?: Button): void {
    const isOwn = this.ranking.isOwn({ playerID, rank });
    const open = (player: PVPPlayerData) => this.openWith('prefabs/ui/arena_player_detail', player, isOwn);
    if (!playerID) {
      open(this.teams.getHolder(rank));
      return;
    }
    const answered = this.makeCallback(button, (player?: SpecificRankPlayer) => {
      if (!player) return;
      const { name, head, soldierConfig } = player;
      open({ ...(soldierConfig ?? this.teams.getHolder(rank)), name, head });
    });
    this.ranking.requestFetchSpecificRankPlayer(playerID, answered);
  }

  /**
   * Returns a callback for a request to the ranking. `onSuccess` isn't called if the player has opened another view or
   * page before the answer arrives. The button shows a spinner while it waits.
   */
  private makeCallback<Rest extends unknown[]>(
    button: Button | undefined,
    onSuccess: (...rest: Rest) => void,
  ) {
    const [view, page] = [sGUI.getTopUI(), sGUI.getTopName()];
    const hideSpinner = showUnderway(button);
    return (code: number, ...rest: Rest): void => {
      hideSpinner();
      const hasLeft = sGUI.getTopUI() !== view || sGUI.getTopName() !== page;
      if (this.battles.isBusy || hasLeft || this.isRefused(code)) return;
      onSuccess(...rest);
    };
  }

  openSoldierInfoUI1(): void {
    this.openWith('prefabs/ui/arena_xd_card2', this.getCard(GameDefine.arenaHero1));
  }

  openSoldierInfoUI2(): void {
    this.openWith('prefabs/ui/arena_xd_card1', this.getCard(GameDefine.arenaHero2));
  }

  openEquipInfoUI(equip: LocalEquip): void {
    this.openWith('prefabs/ui/arena_equipment_bottom', equip);
  }

  /** Does nothing if the dialog is already open, because two taps can lead to two answers. */
  private openWith<Given extends unknown[]>(path: string, ...given: Given): void {
    if (path.endsWith(`/${sGUI.getTopName()}`)) return;
    sGUI.openDialogUI(path, (node) => node?.getComponent(ArenaDialog<Given>)?.init(...given));
  }

  private getCard(id: number): LocalCard {
    return sGGame.localModel.getModule(LocalCardPackage).getCard(id)!;
  }

  /** Returns true if the request failed, and tells the player. */
  private isRefused(code: number): boolean {
    if (code) this.tip('clientArenaError.normal');
    return code !== 0;
  }

  private tip(key: string): void {
    sGViewModel.getModule(VMUI).addMessageTip(i18n.t(key));
  }
}
