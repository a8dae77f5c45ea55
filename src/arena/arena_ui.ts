/*
 * Binds the arena data of the player to whatever nodes a screen provides. Nearly all fields are
 * optional, so each refresh skips those that are not set, and one class serves several layouts.
 * Changes to the local model arrive as events and refresh only the part they concern. The ranking
 * is polled once a second instead, since no event for it is used here. Taps are passed on to the
 * view model or open a dialog.
 */
import { sArenaDivisionConfig } from '../data/arena_division_config';
import { Component } from '../engine/component';
import type { Button, Label, ProgressBar, Sprite } from '../engine/components';
import type { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGLocalModelEvent } from '../framework/g_local_model_event';
import { sGViewModel } from '../framework/g_view_model';
import { sClientConfig } from '../platform/client_config';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { i18n } from '../ui/i18n';
import { showEmblem, showPortrait } from './arena_look';
import { eLocalArenaError, LocalArena, sLocalArenaEvent } from './local_arena';
import { ClientArena } from './ranking/client_arena';
import { VMArena } from './vm_arena';

/**
 * Counted in Unicode code points, not in UTF-16 units.
 */
const shownNameLength = 15;

/** The player's arena data. The page and the dialog before a fight each set some of the fields. */
export class ArenaUI extends Component {
  nameLabel?: Label;
  changeNameButton?: Button;
  headSprite?: Sprite;
  changeHeadButton?: Button;
  divisionSpine?: Figure;
  divisionLabel?: Label;
  /** Holds both scores and the bar; hidden in the last division. */
  scoreNode?: Node;
  currentScoreLabel?: Label;
  nextDivisionScoreLabel?: Label;
  /** Empty at the start of the division, full at the start of the next one. */
  scoreBar?: ProgressBar;
  rankNode?: Node;
  rankLabel?: Label;
  fetchRankButton?: Button;
  startChallengeButton?: Button;
  remainChallengeTimesLabel?: Label;
  addRemainChallengeTimesButton?: Button;
  notOpenNodeArray: Node[] = [];
  openNodeArray: Node[] = [];
  /** Shown in the last division until the ranking data has arrived. */
  networkDisconnectedNode?: Node;

  private get arena(): LocalArena {
    return sGGame.localModel.getModule(LocalArena);
  }

  private get ranking(): ClientArena {
    return sGGame.clientModel.getModule(ClientArena);
  }

  private get vm(): VMArena {
    return sGViewModel.getModule(VMArena);
  }

  override onLoad(): void {
    // Does nothing for a button that this screen doesn't have.
    const onClick = (button: Button | undefined, act: () => void) => button?.node.on('click', act, this);
    onClick(this.changeNameButton, () => sGUI.openDialogUI('prefabs/ui/arena_change_name'));
    onClick(this.changeHeadButton, () => sGUI.openDialogUI('prefabs/ui/arena_change_head'));
    onClick(this.fetchRankButton, () => this.vm.openRankUI(this.fetchRankButton));
    onClick(this.startChallengeButton, () => this.vm.startChallenge(this.startChallengeButton));
    onClick(this.addRemainChallengeTimesButton, () => this.vm.openAddRemainChallengeTimesUI());
    // Only in development mode, a touch on the area around the division's name adds 100 points.
    if (sClientConfig.config.devMode) {
      this.divisionLabel?.node.parent?.on('touch-start', () => this.arena.debugAddScore(100), this);
    }
    // Reveals the rank once the ranking data is there. The opened state is checked again only
    // while the waiting node is visible, so this stops by itself after the data has arrived.
    this.schedule(() => {
      this.refreshRank();
      if (this.networkDisconnectedNode?.active) this.refreshOpened();
    }, 1);
  }

  /**
   * Events that were sent while the component was disabled are lost to it, so every part is
   * refreshed once here.
   */
  override onEnable(): void {
    sGGame.on(sLocalArenaEvent.nameChanged, this.refreshName, this);
    sGGame.on(sLocalArenaEvent.headChanged, this.refreshHead, this);
    sGGame.on(sLocalArenaEvent.remainChallengeTimesChanged, this.refreshChallenges, this);
    sGGame.on(sLocalArenaEvent.scoreChanged, this.refreshStanding, this);
    // A new day can change the number of challenges left.
    sGGame.on(sGLocalModelEvent.dailyClear, this.refreshChallenges, this);
    this.refreshName();
    this.refreshHead();
    this.refreshChallenges();
    this.refreshStanding();
    this.refreshOpened();
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private refreshName(): void {
    // Spreading the string splits it by code points, so the cut can't fall inside a surrogate
    // pair, as it could with `slice` on the string itself.
    if (this.nameLabel) this.nameLabel.text = [...this.arena.getName()].slice(0, shownNameLength).join('');
  }

  private refreshHead(): void {
    showPortrait(this.headSprite, this.arena.getHead(), this);
  }

  /** The button is disabled only if no challenges are left. A missing team is chosen after the tap. */
  private refreshChallenges(): void {
    const { arena, startChallengeButton, remainChallengeTimesLabel } = this;
    if (startChallengeButton) {
      // Other error codes leave the button enabled, because the tap then leads the player to what
      // is missing.
      startChallengeButton.interactable =
        arena.checkChallenge() !== eLocalArenaError.challenge_notEnoughTimes;
    }
    if (remainChallengeTimesLabel) remainChallengeTimesLabel.text = String(arena.getRemainChallengeTimes());
  }

  /**
   * A new score can also bring a new division, and with it the switch from points to a rank.
   */
  private refreshStanding(): void {
    this.refreshDivision();
    this.refreshRank();
  }

  private refreshDivision(): void {
    const { arena } = this;
    const division = sArenaDivisionConfig.getEntry(arena.getDivision())!;
    const [score, next] = [arena.getScore(), arena.getNextScore()];
    // The last division has no next score, so `next` is 0 there and the scores are hidden.
    if (this.scoreNode) this.scoreNode.active = next > 0;
    if (this.currentScoreLabel) this.currentScoreLabel.text = String(score);
    if (this.nextDivisionScoreLabel) this.nextDivisionScoreLabel.text = String(next);
    // Progress counts from the division's own first score. With a division from 100 to 300, a
    // score of 250 gives (250 - 100) / (300 - 100) = 0.75. Without a next score there is no range
    // to divide by, so the bar is left alone.
    if (this.scoreBar && next) {
      this.scoreBar.progress = (score - division.score) / (next - division.score);
    }
    if (this.divisionLabel) this.divisionLabel.text = i18n.t(division.name);
    showEmblem(this.divisionSpine, division.id, this);
  }

  private refreshRank(): void {
    const { ranking, rankLabel, fetchRankButton } = this;
    const isRanked = this.arena.isRankDivision();
    // Until the data arrives, the label shows dashes and the button for the ranking is visible in
    // the last division but disabled.
    const isKnown = !!ranking.getData();
    if (this.rankNode) this.rankNode.active = isRanked;
    if (rankLabel) rankLabel.text = isKnown ? String(ranking.rank) : '--';
    if (!fetchRankButton) return;
    fetchRankButton.node.active = isRanked;
    fetchRankButton.interactable = isKnown;
  }

  private refreshOpened(): void {
    const isOpen = this.arena.isSystemOpen();
    // Only the last division depends on the ranking. In the others the page opens without waiting
    // for it.
    const isWaiting = this.arena.isRankDivision() && !this.ranking.hasData();
    for (const node of this.notOpenNodeArray) node.active = !isOpen;
    // While waiting, these nodes stay hidden even though the arena is open, and
    // `networkDisconnectedNode` takes their place.
    for (const node of this.openNodeArray) node.active = isOpen && !isWaiting;
    if (this.networkDisconnectedNode) this.networkDisconnectedNode.active = isWaiting;
  }
}
