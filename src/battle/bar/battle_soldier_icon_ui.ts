/*
 * Shows one kind of soldier with its price and cooldown, and buys it on a tap. `refresh` sets what
 * stays the same during the battle, as soon as the soldier is known and the component is enabled.
 * `update` asks LocalBattle each frame for cooldown, gold and permission, and derives the bar, the
 * colours and the hint from the answers. The purchase itself goes through VMBattle, which decides
 * again whether it is allowed.
 */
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

/** Colour of a price that the player can't pay yet. */
const tooDear = 0xff9a8c;

/** The button that buys a soldier of one kind. */
export class BattleSoldierIconUI extends Component {
  iconSprite!: Sprite;
  clickButton!: Button;
  /** Empties during the cooldown. */
  progressBar!: ProgressBar;
  /** A hand that shows beginners where to tap. */
  guideArrowNode!: Node;
  priceLabel!: Label;
  starLabel!: Label;
  /** Parent of the nodes "quality1" to "quality3". */
  qualityRoot!: Node;
  localSoldier?: LocalSoldier;
  buyEnabled = false;
  hasGuide = false;
  /** Pictures that are grey while the soldier can't be bought. */
  private faces: Sprite[] = [];

  init(soldier: LocalSoldier, hasGuide: boolean): void {
    this.localSoldier = soldier;
    this.hasGuide = hasGuide;
    // Before the icon is enabled, the soldier is only stored, and `onEnable` draws it.
    if (this.enabledInHierarchy) this.refresh();
  }

  override onLoad(): void {
    this.clickButton.node.on('click', this.buy, this);
    // Collected once, so quality pictures added after loading wouldn't turn grey with the others.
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
    // With 2 of 5 seconds left, the bar stands at 2 / 5 = 0.4.
    this.progressBar.progress = cooldown / localSoldier.entry.employSeconds;
    // Depends on the cooldown alone. A tap with too little gold still reaches `buy`, where it is
    // refused.
    this.clickButton.interactable = cooldown === 0;
    // Has to follow the change of `interactable`, because the button recolours its pictures and
    // the grey state must be set last.
    this.showAllowed(battle.checkBuySoldier(localSoldier.entry.id) === 0);
    // The price has its own test against the gold, so it keeps its normal colour when only the
    // cooldown blocks the purchase.
    this.priceLabel.node.color = battle.gold < localSoldier.entry.price ? tooDear : look.white;
  }

  private refresh(): void {
    const { localSoldier } = this;
    if (!localSoldier) return;
    const { card, entry } = localSoldier;
    // The price comes from the soldier's row, so it is shown even when there is no card.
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
    // The hand appears only when a tap would succeed, and it gives way to an open tutorial.
    this.guideArrowNode.active = allowed && this.hasGuide && !isGuideOpened;
    this.buyEnabled = allowed;
    // After the cooldown, the button has made all its pictures coloured again.
    for (const face of this.faces) face.grey = !allowed;
  }

  private buy(): void {
    const code = sGViewModel.getModule(VMBattle).buySoldier(this.localSoldier!.entry.id);
    // Code 0 means that the soldier was bought; other codes stay silent.
    if (!code) sGAudio.playEffect(sAudioConfig.config.flyerSend);
  }
}
