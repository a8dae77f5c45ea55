/*
 * Shows one skill with its cooldown and casts it on a tap. The fixed parts, such as picture, level
 * and name, are set once the skill is known and the component is enabled, whichever comes last.
 * The cooldown is read from LocalBattle again in each update, so this class keeps no timer of its
 * own.
 */
import type { LocalSkill } from '../../army/local_skill';
import { sAudioConfig } from '../../data/audio_config';
import { sCardConfig } from '../../data/card_config';
import { getQualityColor } from '../../economy/reward_look';
import { Component } from '../../engine/component';
import type { Animation } from '../../engine/components/animation';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { ProgressBar } from '../../engine/components/progress_bar';
import type { Sprite } from '../../engine/components/sprite';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { i18n } from '../../ui/i18n';
import { LocalBattle } from '../local_battle';
import { VMBattle } from '../vm_battle';

/** Opacity of the ring during the cooldown, so that the skill doesn't look ready too early. */
const dim = 200;

/** The button for one skill of the player. */
export class BattleSkillPanelIcon extends Component {
  icon!: Sprite;
  frame!: Sprite;
  /** Fills during the cooldown. */
  cooldownProgressBar!: ProgressBar;
  /** Played once when the skill becomes ready. */
  wakeAnim!: Animation;
  starLabel!: Label;
  nameLabel?: Label;
  clickButton!: Button;
  localSkill?: LocalSkill;
  /**
   * State of the previous update, kept to notice the moment when the cooldown ends.
   */
  private isReady = false;

  init(skill: LocalSkill): void {
    this.localSkill = skill;
    // On a disabled icon the data is only stored, and `onEnable` draws it later.
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    this.clickButton.node.on('click', this.cast, this);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  override update(): void {
    const { localSkill } = this;
    if (!localSkill) return;
    const battle = sGGame.localModel.getModule(LocalBattle);
    const cooldown = battle.getSkillCooldown(localSkill);
    // With 5 of 20 seconds left, the bar stands at 1 - 5 / 20 = 0.75.
    this.cooldownProgressBar.progress = 1 - cooldown / battle.getSkillCD(localSkill.entry);
    this.icon.grey = this.frame.grey = cooldown > 0;
    this.cooldownProgressBar.node.opacity = cooldown > 0 ? dim : 255;
    // Must run before `isReady` is updated, or the change from cooling down to ready would be
    // missed.
    if (!cooldown && !this.isReady) this.wakeAnim.play();
    this.isReady = !cooldown;
  }

  private refresh(): void {
    const { localSkill, nameLabel } = this;
    // `init` may not have run yet, so the id can be undefined; without a skill or a card row
    // nothing is drawn.
    const card = sCardConfig.getEntry(localSkill?.entry.cardID);
    if (!localSkill || !card) return;
    sGNode.setSprite(this.icon, card.icon, this);
    this.starLabel.text = String(localSkill.card?.getLevel() ?? '');
    if (nameLabel) {
      nameLabel.text = i18n.t(card.name);
      nameLabel.node.color = getQualityColor(card.quality);
    }
    // Sets the bar and the grey state at once, without waiting for the next frame.
    this.update();
  }

  private cast(): void {
    // A result other than 0 means that the skill wasn't cast, and then no sound is played.
    if (sGViewModel.getModule(VMBattle).useLocalSkill(this.localSkill!)) return;
    sGAudio.playEffect(sAudioConfig.config.flyerSend);
  }
}
