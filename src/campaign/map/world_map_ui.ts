import { GameDefine } from '../../data/game_define';
import { type StageRow, sStageConfig } from '../../data/stage_config';
import { Component } from '../../engine/component';
import { clamp } from '../../engine/math';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import type { TouchEvent, WheelEvent } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { sGViewModel } from '../../framework/g_view_model';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';
import { i18n } from '../../ui/i18n';
import { VMUI } from '../../ui/vm_ui';
import { TreasureChestIconUI } from '../chest/treasure_chest_icon_ui';
import { LocalStage } from '../local_stage';
import { chestPlace, hasRoomAbove, soldierPlace } from './beside_stage';
import { MapMarker } from './map_marker';
import { StageSpot } from './stage_spot';

/** Units. Dragging starts when the finger has moved further than this. */
const dragThreshold = 10;
/** Units. Parts of the map that are this close to the screen are already active. */
const activeMargin = 420;
/** Stage at which the last marker was, so that the next one can walk from there. */
let lastStageID = 0;

/** The map of one age, with all its stages. The player can drag it up and down. */
export class WorldMapUI extends Component {
  /** Set before the map enters the scene. */
  age = 1;
  /** Contains "level_1", "level_2" … */
  levelRoot!: Node;
  /** The map scrolls the next stage to the height of this node. */
  currentLevelShowNode!: Node;
  mapNode!: Node;
  posPrefab!: () => Node;
  /** Parts of the picture, from top to bottom. */
  strips: Node[] = [];
  levelNodeArray: Node[] = [];
  private firstStageID = 1;
  private marker: Node | null = null;
  private finger: TouchEvent | null = null;
  private isDragging = false;

  private get stages(): LocalStage {
    return sGGame.localModel.getModule(LocalStage);
  }

  override onLoad(): void {
    this.firstStageID = Object.values(sStageConfig.config).find(({ age }) => age === this.age)?.id ?? 1;
    for (let k = 1; ; k++) {
      const level = this.levelRoot.getChildByName(`level_${k}`);
      if (!level) break;
      level.zIndex = -k;
      this.levelNodeArray.push(level);
      level.on('click', () => this.choose(this.firstStageID + k - 1), this);
      this.addChest(level, sStageConfig.getEntry(this.firstStageID + k - 1));
    }
    this.node.on('capture-touch-start', this.onTouchStart, this);
    this.node.on('capture-touch-move', this.onTouchMove, this);
    this.node.on('capture-touch-end', this.onTouchEnd, this);
    this.node.on('capture-touch-cancel', this.onTouchEnd, this);
    this.node.on('mouse-wheel', ({ dy }: WheelEvent) => this.scrollTo(this.mapNode.y + dy), this);
  }

  override onEnable(): void {
    this.refresh();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
    this.onTouchEnd();
  }

  /** Shows which stages are passed. Scrolls to the next stage, or to the first one if the next stage is on another map. */
  refresh(): void {
    const stage = this.stages.currentBattleStageEntry;
    const isHere = stage.age === this.age;
    this.showSpots();
    const target = this.levelNodeArray[isHere ? stage.agePosID! - 1 : 0];
    if (!target) return;
    const parent = this.mapNode.parent!;
    const way = parent.toLocal(this.currentLevelShowNode.toWorld()).y - parent.toLocal(target.toWorld()).y;
    this.scrollTo(this.mapNode.y + way);
    if (isHere) this.mark(target, stage);
  }

  private showSpots(): void {
    const { currentBattleStageID: next } = this.stages;
    const passed = this.stages.isFinished() ? this.stages.maxStageID : next - 1;
    for (const [i, level] of this.levelNodeArray.entries()) {
      const id = this.firstStageID + i;
      const state = id <= passed ? 'passed' : id === next ? 'present' : 'coming';
      level.getComponent(StageSpot)?.show(state);
    }
  }

  /** Opens the dialog of the next stage. For all others, shows why they can't be fought. */
  private choose(stageID: number): void {
    const next = this.stages.currentBattleStageID;
    if (stageID === next && !this.stages.isFinished()) sGUI.openDialogUI(GameDefine.prefabBattleStart);
    else {
      const before = sStageConfig.getEntry(stageID - 1)?.name ?? '';
      const isPassed = stageID <= next;
      const words = isPassed
        ? i18n.t('ui.labelDungeonButtonTipsName')
        : i18n.t('tips.stageUnlock', { value: before });
      sGViewModel.getModule(VMUI).addMessageTip(words);
    }
  }

  private mark(target: Node, { id, agePosID }: StageRow): void {
    this.marker?.destroy();
    this.marker = this.posPrefab();
    const before = lastStageID === id - 1 ? this.levelNodeArray[agePosID! - 2] : undefined;
    lastStageID = id;
    const from = before && { x: before.x - target.x, y: before.y - target.y };
    const stages = this.levelRoot.children;
    this.marker
      .getComponent(MapMarker)
      ?.init(this.age, soldierPlace(target, stages), hasRoomAbove(target, stages), from);
    target.addChild(this.marker);
    // In front of all other stages, so that they don't cover the marker.
    target.zIndex = 1;
  }

  private addChest(level: Node, stage: StageRow | undefined): void {
    if (!stage?.hasTreasureChest || stage.id <= this.stages.currentPassStageID) return;
    sGNode.createNode(
      GameDefine.prefabTreasureChestIcon,
      (icon) => {
        if (!icon) return;
        icon.getComponent(TreasureChestIconUI)?.init(stage.id);
        if (stage === this.stages.currentBattleStageEntry) {
          const { x, y } = chestPlace(level, this.levelRoot.children);
          icon.setPosition(x, y);
          icon.scaleX = icon.scaleY = 0.86;
        }
        level.addChild(icon);
      },
      this,
    );
  }

  private scrollTo(y: number): void {
    this.mapNode.y = clamp(y, -this.mapNode.height, 0);
    const range = screen.visibleSize.height / 2 + activeMargin;
    for (const part of [...this.strips, ...this.levelNodeArray]) {
      part.active = Math.abs(part.y + this.mapNode.y) < range + part.height / 2;
    }
  }

  // --- dragging ---------------------------------------------------------------------------------------------

  private onTouchStart(event: TouchEvent): void {
    this.finger ??= event;
  }

  private onTouchMove(event: TouchEvent): void {
    if (event !== this.finger) return;
    if (!this.isDragging) {
      const { start, position } = event;
      if (Math.hypot(position.x - start.x, position.y - start.y) <= dragThreshold) return;
      this.isDragging = true;
      // Otherwise the end of the drag would tap a chest below the finger.
      event.takeOver(this.node);
    }
    this.scrollTo(this.mapNode.y + event.movement.y);
  }

  private onTouchEnd(event = this.finger): void {
    if (event !== this.finger) return;
    this.finger = null;
    this.isDragging = false;
  }
}
