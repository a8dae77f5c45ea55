import { type LocalSoldier, LocalSoldierPackage } from '../../army/local_soldier';
import { sAudioConfig } from '../../data/audio_config';
import { Component, type ConcreteComponentClass } from '../../engine/component';
import { type Button, Layout } from '../../engine/components';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { CardIconUI } from '../card_icon_ui';
import type { LocalCard } from '../local_card';
import { type Lineup, maxLineupSlots } from './lineup';
import { type LineupSlotUI, showLineup } from './lineup_slot_ui';

/** Seconds that a card needs to slide to its new position. */
const slideTime = 0.25;

/**
 * The dialog in which the player chooses his soldiers and their order. Changes are stored only when he confirms them.
 */
export abstract class LineupEditorUI extends Component {
  protected abstract readonly lineup: Lineup;
  protected abstract readonly slot: ConcreteComponentClass<LineupSlotUI>;

  confirmButton!: Button;
  soldierSelectedRoot!: Node;
  soldierWaitSelectRoot!: Node;
  waitSelectIconPrefab!: () => Node;
  /** Visible when all of the player's soldiers are in the line-up. */
  nobodyLeftNode?: Node;
  /** Covers both lists while cards slide, because a tap could pick the wrong soldier. */
  tapBlocker!: Node;

  soldierSelectedArray: number[] = [];
  soldierWaitSelectArray: number[] = [];
  soldierWaitSelectedNodeArray: Node[] = [];
  confirmCallback?: () => void;

  /** `confirmed` runs after the line-up was stored. It has to close the dialog. */
  init(confirmed: () => void): void {
    this.confirmCallback = confirmed;
  }

  override onLoad(): void {
    this.confirmButton.node.on('click', this.confirm, this);
  }

  override onEnable(): void {
    const selected = this.lineup.getSoldierArray();
    const owned = this.soldiers.getActiveSoldierArray().sort(latestFirst);
    this.soldierSelectedArray = selected;
    this.soldierWaitSelectArray = owned.map(({ entry }) => entry.id).filter((id) => !selected.includes(id));
    sGAudio.playEffect(sAudioConfig.config.popUI);
    this.refresh();
  }

  override onDisable(): void {
    for (const icon of this.soldierWaitSelectedNodeArray) icon.destroy();
    this.soldierWaitSelectedNodeArray = [];
  }

  private refresh(): void {
    const { soldierWaitSelectArray: waiting, soldierWaitSelectedNodeArray: icons } = this;
    showLineup(this.soldierSelectedRoot, this.slot, this.soldierSelectedArray, (index) => this.remove(index));
    for (let i = icons.length; i < waiting.length; i++) {
      icons.push(this.waitSelectIconPrefab());
      this.soldierWaitSelectRoot.addChild(icons[i]);
    }
    icons.forEach((icon, index) => {
      icon.active = index < waiting.length;
      if (!icon.active) return;
      const card = this.soldiers.getSoldier(waiting[index])!.card as LocalCard;
      icon.getComponent(CardIconUI)!.init(card, () => this.add(index));
    });
    if (this.nobodyLeftNode) this.nobodyLeftNode.active = !waiting.length;
  }

  private remove(index: number): void {
    sGAudio.playEffect(sAudioConfig.config.buttonClose);
    this.move(index, this.soldierSelectedArray, this.soldierWaitSelectArray);
  }

  private add(index: number): void {
    const { lineup, soldierSelectedArray: selected, soldierWaitSelectArray: waiting } = this;
    const slots = lineup.getSlotCount();
    if (selected.length < slots) this.move(index, waiting, selected);
    else if (slots < maxLineupSlots) showTip(lineup.moreSlotsTip);
  }

  /** Moves a soldier to the end of the other list. The soldiers after him close the gap. */
  private move(index: number, from: number[], to: number[]): void {
    const { soldierWaitSelectArray: waiting, soldierWaitSelectedNodeArray: icons } = this;
    const positions = new Map(waiting.map((id, i) => [id, icons[i].toWorld()]));
    to.push(...from.splice(index, 1));
    this.refresh();
    this.soldierWaitSelectRoot.getComponent(Layout)!.updateLayout();
    const slides = waiting.map((id, i) => positions.has(id) && slideFrom(positions.get(id)!, icons[i]));
    if (index < from.length || slides.includes(true)) this.blockTaps();
  }

  private blockTaps(): void {
    const { tapBlocker } = this;
    tapBlocker.active = true;
    const unblock = () => {
      tapBlocker.active = false;
    };
    tween(tapBlocker).delay(slideTime).call(unblock).start();
  }

  private confirm(): void {
    this.lineup.confirmSoldierArray(this.soldierSelectedArray);
    this.confirmCallback?.();
  }

  private get soldiers(): LocalSoldierPackage {
    return sGGame.localModel.getModule(LocalSoldierPackage);
  }
}

/**
 * Opens a line-up dialog. `confirmed` runs after the line-up was stored. The dialog stays open until `close` is called.
 */
export function openLineupEditor(
  path: string,
  confirmed: (close: () => void) => void = (close) => close(),
): void {
  sGUI.openDialogUI(path, (dialog) => {
    dialog?.getComponent(LineupEditorUI)?.init(() => confirmed(() => sGNode.destoryNode(dialog)));
  });
}

/**
 * Calls `goOn` if the line-up isn't empty. Otherwise opens the line-up dialog, and calls `goOn` when the player has
 * chosen.
 */
export function withTeam(lineup: Lineup, path: string, goOn: () => void): void {
  const hasTeam = () => lineup.getSoldierArray().length > 0;
  if (hasTeam()) {
    goOn();
    return;
  }
  openLineupEditor(path, (close) => {
    if (hasTeam()) {
      close();
      goOn();
    } else showTip(lineup.emptyTip);
  });
}

function showTip(tip: string | undefined): void {
  if (tip) sGViewModel.getModule(VMUI).addMessageTip(i18n.t(tip));
}

/** Slides a node from a world position to its current position. Returns false if it is already there. */
function slideFrom(worldPosition: Vec2, node: Node): boolean {
  const { x, y } = node.position;
  const from = node.parent!.toLocal(worldPosition);
  if (Math.hypot(from.x - x, from.y - y) < 1) return false;
  node.position = from;
  tween(node).moveTo(slideTime, x, y, 'quadInOut').start();
  return true;
}

/** Soldiers of later ages come first. */
function latestFirst(a: LocalSoldier, b: LocalSoldier): number {
  const [first, second] = [a.card!.entry, b.card!.entry];
  return second.unlockAge - first.unlockAge || second.id - first.id;
}
