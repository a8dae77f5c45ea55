import { Button, Label } from '../engine/components';
import type { Rect } from '../engine/math';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { findTarget, isSeen } from './guide_target';
import type { GuideUI } from './guide_ui';
import { placeSpeech, usualPlace } from './speech_place';

/** From the frame to the middle of the panel with the text: a finger has its place between them. */
const panelGaps = { withFinger: 164, alone: 80 };
/** The hint below the panel. */
const tapHintRoom = 26;
/** From the middle of the panel to the edge of the screen, where nothing else is free. */
const panelEdges = { top: 80, bottom: 116 };
/** What the panel leaves free at the lower edge of the screen. */
const panelMargin = 220;
/** Room that a finger takes, below its frame and at its right. */
const fingerRoom = { width: 50, height: 100 };
/** Their places among the decorations. */
const fingers = { above: 0, belowRight: 3, below: 4 };

/** Keeps frames, finger, panel and speech of a step where they belong, whatever moves under them. */
export class StepPlaces {
  /** Where the girl speaks when nothing is in the way. */
  private speechPlace = usualPlace('');
  /** The writing on the framed button, which may be wider than that. */
  private captions: Node[] = [];

  constructor(private readonly ui: GuideUI) {}

  /** Looks at what a new step shows. */
  begin(): void {
    const { displayNode } = this.ui;
    this.speechPlace = usualPlace(sGUI.getTopName());
    this.captions = displayNode?.getComponent(Button)
      ? displayNode.getComponentsInChildren(Label).map(({ node }) => node)
      : [];
  }

  update(): void {
    const { ui } = this;
    const { displayNode, clickNode, clipDisplayAddSize: more } = ui;
    if (ui.speakUI.node.active) this.placeSpeech();
    if (displayNode?.isValid) {
      const box = place(ui.clipDisplayRootNode, displayNode, ...this.captions);
      for (const node of [ui.clipDisplayNode, ui.clipDisplayDecorateNode]) {
        node.setSize(box.width + more.width, box.height + more.height);
      }
      // Around the whole screen a ring would only show its edges.
      ui.clipDisplayDecorateNode.active = box.height < screen.visibleSize.height * 0.9;
    }
    if (clickNode?.isValid) {
      const { width, height } = place(ui.clipClickRootNode, clickNode);
      for (const node of [ui.clipClickNode, ui.clipClickDecorateNode]) node.setSize(width, height);
      ui.clipClickNode.touchArea = clickNode.touchArea;
    }
    if (ui.entry?.showNodeIndexArray.includes(0)) this.pointFinger();
    if (ui.panelNode.active) this.placePanel();
  }

  /**
   * Besides what she speaks of, the girl leaves free what closes the dialog on top, or the quest bar of a page. All of it
   * may still be on its way when she begins.
   */
  private placeSpeech(): void {
    const { speakUI, inSight } = this.ui;
    const isOnDialog = sGUI.hasDialog();
    const questBar = isOnDialog ? [] : ['node_quest_main.node_quest_main'];
    const seen = [...inSight, ...questBar].flatMap((name) => findTarget(name) ?? []);
    const boxes = seen.map((node) => sGNode.getBoundingBoxToWorldSelf(node));
    const confirm = isOnDialog && sGUI.getNode(`${sGUI.getTopName()}.button_determine`);
    if (confirm) boxes.push(boxAtRest(confirm));
    speakUI.standAt(placeSpeech(speakUI.height, screen.visibleSize, this.speechPlace, boxes, isOnDialog));
  }

  /** A finger comes from below, as the player's own does; at the lower edge of the screen from above. */
  private pointFinger(): void {
    const chosen = this.chooseFinger();
    for (const index of Object.values(fingers)) this.ui.decorateNodeArray[index].active = index === chosen;
  }

  private chooseFinger(): number {
    const { clipClickRootNode: middle, clipClickNode: frame } = this.ui;
    const { width, height } = screen.visibleSize;
    const bottom = middle.y - frame.height / 2;
    // What a button is called may stand below it.
    const hasNameBelow = this.captions.some(
      (node) => isSeen(node) && this.ui.node.toLocal(node.toWorld(node.contentRect)).y < bottom - 8,
    );
    if (hasNameBelow || height / 2 + bottom < fingerRoom.height) return fingers.above;
    const isAtSide = width / 2 - middle.x - frame.width / 2 < fingerRoom.width;
    return isAtSide ? fingers.below : fingers.belowRight;
  }

  /** Below the frame, or above it where there is no room; without a frame over the tabs. */
  private placePanel(): void {
    const { entry, panelNode, clipDisplayNode, clipDisplayRootNode, displayNode } = this.ui;
    const edge = screen.visibleSize.height / 2;
    const middle = clipDisplayRootNode.y;
    const frame = clipDisplayNode.height / 2;
    if (!displayNode) panelNode.y = panelMargin - edge;
    else if (entry?.showNodeIndexArray.includes(0)) {
      const away = frame + panelGaps.withFinger;
      panelNode.y = middle - away > panelMargin - edge ? middle - away : middle + away + tapHintRoom;
    } else {
      const below = middle - frame - panelGaps.alone;
      panelNode.y = below > panelEdges.bottom - edge ? below : edge - panelEdges.top;
    }
  }
}

/** Where a node of a dialog will stand when that has opened. */
function boxAtRest(node: Node): Rect {
  const { width, height, ...place } = node.contentRect;
  for (let each: Node | null = node; each; each = each.parent) {
    place.x += each.x;
    place.y += each.y;
  }
  return { ...place, width, height };
}

/** Puts a frame's root onto the middle of a node with its captions, and answers their rectangle in the world. */
function place(root: Node, target: Node, ...captions: Node[]): Rect {
  const boxes = [target, ...captions.filter(isSeen)].map((node) => sGNode.getBoundingBoxToWorldSelf(node));
  const x = Math.min(...boxes.map((box) => box.x));
  const y = Math.min(...boxes.map((box) => box.y));
  const width = Math.max(...boxes.map((box) => box.x + box.width)) - x;
  const height = Math.max(...boxes.map((box) => box.y + box.height)) - y;
  const middle = root.parent!.toLocal({ x: x + width / 2, y: y + height / 2 });
  root.setPosition(middle.x, middle.y);
  return { x, y, width, height };
}
