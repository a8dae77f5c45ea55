import type { LocalSoldier } from '../../army/local_soldier';
import { sAudioConfig } from '../../data/audio_config';
import { showCardQuality } from '../../economy/card_look';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Label } from '../../engine/components/label';
import type { ProgressBar } from '../../engine/components/progress_bar';
import { Sprite } from '../../engine/components/sprite';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNumber } from '../../framework/g_number';
import { sGViewModel } from '../../framework/g_view_model';
import { GuideState } from '../../platform/owners';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { look } from '../../ui/kit';
import { LocalBattle } from '../local_battle';
import { VMBattle } from '../vm_battle';

/** Colour of a price that the player cannot pay yet. */
const tooDear = 0xff9a8c;

/** The button that sends a soldier of one kind onto the lane. */
export class BattleSoldierIconUI extends Component {
  iconSprite!: Sprite;
  clickButton!: Button;
  /** Runs empty while the next soldier is being trained. */
  progressBar!: ProgressBar;
  /** Points beginners here. */
  guideArrowNode!: Node;
  priceLabel!: Label;
  starLabel!: Label;
  /** Holds "quality1" to "quality3". */
  qualityRoot!: Node;
  localSoldier?: LocalSoldier;
  buyEnabled = false;
  hasGuide = false;
  /** What tells from the corner of an eye whether he can be had. */
  private faces: Sprite[] = [];

  init(soldier: LocalSoldier, hasGuide: boolean): void {
    this.localSoldier = soldier;
    this.hasGuide = hasGuide;
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    this.clickButton.node.on('click', this.buy, this);
    this.faces = [this.iconSprite, ...this.qualityRoot.getComponentsInChildren(Sprite)];
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  override update(): void {
    const { localSoldier } = this;
    if (!localSoldier) return;
    const battle = sGGame.localModel.getModule(LocalBattle);
    const cooldown = battle.getSoldierCooldown(localSoldier);
    this.progressBar.progress = cooldown / localSoldier.entry.employSeconds;
    this.clickButton.interactable = cooldown === 0;
    this.showAllowed(battle.checkBuySoldier(localSoldier.entry.id) === 0);
    this.priceLabel.node.color = battle.gold < localSoldier.entry.price ? tooDear : look.white;
  }

  private refresh(): void {
    const { localSoldier } = this;
    if (!localSoldier) return;
    const { card, entry } = localSoldier;
    this.priceLabel.text = sGNumber.toHuman(entry.price);
    if (card) {
      sGNode.setSprite(this.iconSprite, card.icon, this);
      this.starLabel.text = String(card.getLevel());
      showCardQuality(this.qualityRoot, card.entry.quality);
    }
    this.buyEnabled = true;
    this.update();
  }

  private showAllowed(allowed: boolean): void {
    const isGuideOpened = sGViewModel.getModule(GuideState).isGuideOpened();
    this.guideArrowNode.active = allowed && this.hasGuide && !isGuideOpened;
    this.buyEnabled = allowed;
    // The end of the training has given all of the button its colours back.
    for (const face of this.faces) face.grey = !allowed;
  }

  private buy(): void {
    const code = sGViewModel.getModule(VMBattle).buySoldier(this.localSoldier!.entry.id);
    if (!code) sGAudio.playEffect(sAudioConfig.config.flyerSend);
  }
}
