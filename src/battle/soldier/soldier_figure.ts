/*
 * Loads and plays a soldier's figure and turns its animation events into the moments of the fight.
 * setSpine starts the loading, prepareFigure finishes it, and only then is spineLoaded true, which
 * other methods check before they touch the animation. The hit event calls hit and the end of an
 * animation calls finishAttack, both supplied by a subclass. When the soldier dies, destorySelf
 * takes over the end-of-animation listener to remove the node.
 */
import { sAudioConfig } from '../../data/audio_config';
import type { Animation } from '../../engine/components/animation';
import type { Label } from '../../engine/components/label';
import type { Figure, FigureTrackEntry } from '../../engine/figure/figure';
import { sGGame } from '../../framework/g_game';
import { sGLog } from '../../framework/g_log';
import { sGNumber } from '../../framework/g_number';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { enumTeam } from '../battle_type';
import { sLocalBattleEvent } from '../local_battle_event';
import { Fighter } from '../unit/fighter';
import { animationNameDic, enumAnimationState } from './soldier_state';

/** Animation tracks. Walking and dying use the first track, attacks the second. */
const body = 0;
export const arms = 1;

/** A soldier's figure. Its animation also runs in a battle without a screen, because its events decide when an attack hits. */
export abstract class SoldierFigure extends Fighter {
  /**
   * Has to be assigned before onEnable, which hands it to setSpine.
   */
  unitSpine!: Figure;
  /** Played when an enemy dies. Its parent is hidden until then. */
  dropGoldAnim: Animation | null = null;
  dropGoldLabel: Label | null = null;
  spineLoaded = false;
  /**
   * The soldier's own pace. resetSpineScale multiplies it by that of the battle, so call that
   * method after changing it.
   */
  spineTimeScale = 1;

  /** Called at the moment when an attack hits. */
  protected abstract hit(): void;
  protected abstract finishAttack(entry: FigureTrackEntry): void;

  override onEnable(): void {
    const gold = this.dropGoldAnim?.node.parent;
    if (gold) gold.opacity = 0;
    this.setSpine();
    sGGame.on(sLocalBattleEvent.battleTimeScaleChanged, this.resetSpineScale, this);
  }

  override onDisable(): void {
    this.spineLoaded = false;
    // Both calls go by this, the target that was given to setSpine and to the event above.
    sGNode.targetOff(this);
    sGGame.targetOff(this);
  }

  setSpine(): void {
    const { unitSpine, avatarEntry } = this;
    this.spineLoaded = false;
    sGNode.setSpine(
      unitSpine,
      avatarEntry.spine,
      undefined,
      undefined,
      (loaded) => {
        // If the loading fails, spineLoaded stays false: the soldier neither walks nor attacks,
        // and destorySelf removes him without an animation.
        if (loaded) this.prepareFigure(loaded);
        else sGLog.error('spine is missing', avatarEntry.spine);
      },
      this,
    );
  }

  private prepareFigure(figure: Figure): void {
    figure.setEventListener((_entry, event) => {
      if (event.name === 'hit') this.hit();
    });
    // Runs for both tracks, also at the end of each round of a looping animation, so finishAttack
    // has to look at the track itself.
    figure.setCompleteListener((entry) => this.finishAttack(entry));
    const mirrored = figure.node.parent;
    // Math.abs makes this repeatable: a parent already at -1 gets 1 or -1 by the direction alone
    // and isn't flipped back by a second loading.
    if (mirrored) mirrored.scaleX = Math.abs(mirrored.scaleX) * (this.isFaceRight() ? 1 : -1);
    figure.setMix('attack', 'idle', 0.2);
    // Must come before resetSpineScale, which does nothing while this is false.
    this.spineLoaded = true;
    this.resetSpineScale();
    this.play(enumAnimationState.idle);
  }

  /** Whether the figure isn't mirrored. */
  isFaceRight(): boolean {
    // A player's soldier drawn facing right and an enemy drawn facing left stay as they are; the
    // other two cases are mirrored.
    return (this.unit.teamID === enumTeam.player) === this.avatarEntry.spineFaceRight;
  }

  resetSpineScale(): void {
    if (!this.spineLoaded) return;
    const battleTimeScale = this.unit.battleManager?.localBattle.battleTimeScale ?? 1;
    // A battle at double speed and a soldier at 1.5 give 3. Changes that come before the figure is
    // loaded aren't lost, as prepareFigure calls this method again.
    this.unitSpine.timeScale = battleTimeScale * this.spineTimeScale;
  }

  protected play(state: enumAnimationState): void {
    // The last argument makes it loop. The death animation is started without it, so it plays
    // once.
    this.unitSpine.setAnimation(body, animationNameDic[state], true);
  }

  /** Plays the death animation and then removes the soldier. */
  destorySelf(): void {
    const { dropGoldAnim, dropGoldLabel, unitSpine, node } = this;
    if (dropGoldLabel) dropGoldLabel.text = sGNumber.toHuman(this.soldier.entry.dropGold);
    if (dropGoldAnim && this.unit.teamID === enumTeam.enemy && this.unit.battleManager?.mode.isCommanded) {
      if (dropGoldAnim.node.parent) dropGoldAnim.node.parent.opacity = 255;
      dropGoldAnim.play();
    }
    // Without a figure no animation would ever end, and the node would stay.
    if (!this.spineLoaded) {
      sGNode.destoryNode(node);
      return;
    }
    // The listener set next doesn't look at the track, so an attack that is still running would
    // remove the node when it ends, before the death animation is over. Clearing the track also
    // keeps a dying soldier from landing that hit.
    unitSpine.clearTrack(arms);
    unitSpine.setCompleteListener(() => sGNode.destoryNode(node));
    unitSpine.setAnimation(body, animationNameDic[enumAnimationState.die]);
    sGAudio.playEffect(sAudioConfig.getEntry(this.avatarEntry.dieSound));
  }
}
