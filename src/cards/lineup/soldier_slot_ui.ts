/*
 * Shows one soldier slot as free, locked, filled or blank, and passes clicks on to its subclass.
 * The subclass picks the state in `refresh`, which calls `showSoldier` or `showEmpty`, and handles
 * clicks in `touched`. `onLoad` has to find the nodes before either can show anything. The last
 * shown id decides whether a new icon pops in.
 */
import { sAudioConfig } from '../../data/audio_config';
import { showCardQuality } from '../../economy/card_look';
import { Component } from '../../engine/component';
import { Label, Sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';

export interface SlotFace {
  /** Id of the soldier. When it changes, the new icon appears with an animation. */
  id: number;
  icon: string;
  level: number;
  quality: number;
}

/** A slot for a soldier. It finds its nodes by their names. Nodes that the layout doesn't have are skipped. */
export abstract class SoldierSlotUI extends Component {
  private addNode!: Node | null;
  private lockNode!: Node | null;
  private soldierRoot!: Node | null;
  /**
   * Undefined until something is shown, and 0 after the slot was shown empty.
   */
  private shownID?: number;

  protected abstract refresh(): void;
  protected abstract touched(): void;

  override onLoad(): void {
    this.addNode = this.node.find('bg/add');
    this.lockNode = this.node.find('bg/lock');
    this.soldierRoot = this.node.getChildByName('have_skill_root');
    this.node.on('click', this.touched, this);
  }

  /**
   * The `init` methods of the subclasses skip `refresh` while the slot is disabled, so the data
   * set meanwhile appears here.
   */
  override onEnable(): void {
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }

  protected showSoldier(face: SlotFace): void {
    this.showParts(false, false, true);
    const root = this.soldierRoot;
    if (!root) return;
    sGNode.setSprite(sGNode.findComponent(root, 'icon', Sprite), face.icon, this);
    const level = sGNode.findComponent(root, 'star_root/ui144/label_number', Label);
    if (level) level.text = String(face.level);
    showCardQuality(root.getChildByName('quality_root'), face.quality);
    // The first soldier appears without animation, and so does a new level of the same one.
    // Filling a slot that was shown empty does animate, because 0 differs from the new id.
    if (this.shownID !== undefined && this.shownID !== face.id) {
      root.scale = 0.6;
      tween(root).to(0.25, { scaleX: 1, scaleY: 1 }, 'backOut').start();
    }
    this.shownID = face.id;
  }

  /**
   * With both arguments false, only the background remains, as for an opponent's empty slot.
   */
  protected showEmpty(isFree: boolean, isLocked: boolean): void {
    this.showParts(isFree, isLocked, false);
    this.shownID = 0;
  }

  private showParts(isFree: boolean, isLocked: boolean, isFilled: boolean): void {
    if (this.addNode) this.addNode.active = isFree;
    if (this.lockNode) this.lockNode.active = isLocked;
    if (this.soldierRoot) this.soldierRoot.active = isFilled;
  }
}
