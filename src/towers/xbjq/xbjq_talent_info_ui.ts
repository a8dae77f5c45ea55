/*
 * Displays one talent and lets the player raise it. The tree and the talent's own dialog share
 * this component, so parts that one of them may lack are optional. `init()` chooses the talent,
 * and `refresh()` redraws the whole view from it. A tap on the upgrade button only asks
 * `LocalTalentPackage`; the view then follows through the events for upgrades, resets and talent
 * points.
 */
import { sCurrencyConfig } from '../../data/currency_config';
import { sLocalCurrencyEvent } from '../../economy/local_currency_event';
import { Component } from '../../engine/component';
import type { Button, Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import type { FaceButton } from '../../ui/kit';
import { LocalizedLabel } from '../../ui/widgets/localized_label';
import { sLocalTalentEvent } from './local_talent_event';
import { eUpgradeTalentCode, type LocalTalent, LocalTalentPackage } from './local_talent_package';

const setActive = (nodes: Node[], active: boolean): void => {
  for (const node of nodes) node.active = active;
};

/** One of the hero's talents, in the talent tree or in its own dialog. */
export class XbjqTalentInfoUI extends Component {
  /** Icon of the attribute that the talent raises. */
  iconSprite?: Sprite;
  /** Icon of the skin that the talent unlocks. */
  skinIconSprite?: Sprite;
  nameLabel?: Label;
  /** Its parent is hidden before the first level. */
  levelLabel!: Label;
  upgradePriceLabel!: Label;
  currentAttributeLabel?: Label;
  nextAttributeLabel?: Label;
  upgradeButton!: FaceButton;
  /** Opens the talent's own dialog. */
  infoButton?: Button;
  /**
   * These four lists form two pairs, and one list of each pair is visible. With five levels, level
   * 0 shows the zero and not-full nodes, level 3 the not-zero and not-full nodes, and level 5 the
   * not-zero and full nodes.
   */
  zeroNodeArray: Node[] = [];
  notZeroNodeArray: Node[] = [];
  notFullNodeArray: Node[] = [];
  fullNodeArray: Node[] = [];
  lockNode?: Node;
  /** Parent of the frames "quality1" to "quality6". */
  bgRoot?: Node;
  /**
   * Undefined until `init()`. Until then `refresh()` does nothing.
   */
  localTalent?: LocalTalent;

  private get talents(): LocalTalentPackage {
    return sGGame.localModel.getModule(LocalTalentPackage);
  }

  init(id: number): void {
    this.localTalent = this.talents.getTalent(id);
    // An inactive node is skipped here, because `onEnable()` draws it later.
    if (this.node.activeInHierarchy) this.refresh();
  }

  override onLoad(): void {
    // The talent is read at the time of the click, so `init()` may be called after loading.
    this.upgradeButton.node.on('click', () => this.talents.upgradeTalent(this.localTalent!.entry.id), this);
    this.infoButton?.node.on('click', this.openInfo, this);
  }

  override onEnable(): void {
    this.refresh();
    sGGame.on(sLocalTalentEvent.upgrade, this.refresh, this);
    sGGame.on(sLocalTalentEvent.resetByDebug, this.refresh, this);
    const { talentPoint } = sCurrencyConfig.config;
    sGGame.on(
      sLocalCurrencyEvent.changed,
      ({ id }: { id: string }) => {
        // The points decide whether the button can be pressed. Changes of other currencies need no
        // redraw.
        if (id === talentPoint.id) this.refresh();
      },
      this,
    );
  }

  override onDisable(): void {
    sGGame.targetOff(this);
    sGNode.targetOff(this);
  }

  private openInfo(): void {
    const { id } = this.localTalent!.entry;
    // The dialog has its own instance of this component, which learns its talent here once the
    // dialog is open.
    sGUI.openDialogUI('prefabs/ui/battle_pt_talent_info_pop', (dialog) =>
      dialog?.getComponent(XbjqTalentInfoUI)?.init(id),
    );
  }

  private refresh(): void {
    const { localTalent: talent } = this;
    if (!talent) return;
    const { entry, record } = talent;
    const [isZero, isFull] = [talent.isZeroLevel(), talent.isFullLevel()];
    // Only a talent without any level can be locked. From level 1 on it stays unlocked, whatever
    // `isCanUpgrade()` returns.
    const isLocked = isZero && !this.talents.isCanUpgrade(entry.id);
    setActive(this.zeroNodeArray, isZero);
    setActive(this.notZeroNodeArray, !isZero);
    setActive(this.notFullNodeArray, !isFull);
    setActive(this.fullNodeArray, isFull);
    this.showPicture(talent);
    if (this.nameLabel) this.nameLabel.text = i18n.t(entry.name);
    this.levelLabel.text = `${record.level}`;
    this.levelLabel.node.parent!.active = !isZero;
    this.upgradePriceLabel.text = `${talent.getPointNeed()}`;
    if (this.lockNode) this.lockNode.active = isLocked;
    const effectAt = (level: number) => i18n.t(entry.desc, { value: talent.getEffectValue(level) });
    // At level 3 the two labels describe levels 3 and 4. Level 0 has no current effect and the
    // full level no next one, so that label is left untouched.
    if (this.currentAttributeLabel && !isZero) this.currentAttributeLabel.text = effectAt(record.level);
    if (this.nextAttributeLabel && !isFull) this.nextAttributeLabel.text = effectAt(record.level + 1);
    const word = this.upgradeButton.label?.getComponent(LocalizedLabel);
    if (word) word.textKey = `ui.labelButtonBattleTalent${entry.skin ? 'Advanced' : 'Upgrade'}`;
    // A locked or complete talent has no button. Otherwise the button is visible, but it can only
    // be pressed if the upgrade would succeed now.
    this.upgradeButton.node.active = !isFull && !isLocked;
    this.upgradeButton.interactable = this.talents.checkUpgradeTalent(entry.id) === eUpgradeTalentCode.ok;
  }

  private showPicture({ entry }: LocalTalent): void {
    for (const frame of this.bgRoot?.children ?? []) frame.active = frame.name === `quality${entry.bgIndex}`;
    // Entries with an `attributeType2` use the attribute icon, the others the skin icon. If the
    // layout lacks the chosen sprite, no picture is set.
    const shown = entry.attributeType2 ? this.iconSprite : this.skinIconSprite;
    for (const sprite of [this.iconSprite, this.skinIconSprite]) {
      if (sprite) sprite.node.parent!.active = sprite === shown;
    }
    if (shown) sGNode.setSprite(shown, entry.icon, this);
  }
}
