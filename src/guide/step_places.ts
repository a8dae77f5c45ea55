import { Button, Label } from '../engine/components';
import type { Rect } from '../engine/math';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';
import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { findTarget, isSeen } from './guide_target';
import type { GuideUI } from './guide_ui';
import { placeSpeech, usualPlace } from './speech_place';

/** Distance from the frame to the middle of the text panel, with and without a finger between them. */
const panelGaps = { withFinger: 164, alone: 80 };
/** Space for the hint below the text panel. */
const tapHintRoom = 26;
/** Distance from the middle of the text panel to the edges of the screen. `bottom` is a minimum. */
const panelEdges = { top: 80, bottom: 116 };
/** Minimum distance from the middle of the text panel to the lower edge of the screen, where the tabs are. */
const panelMargin = 220;
/** Space for a finger below the frame, or at its right. */
const fingerRoom = { width: 50, height: 100 };
/** Indexes in `decorateNodeArray`. */
const fingers = { above: 0, belowRight: 3, below: 4 };

/** Positions the frames, the finger, the text panel and the speech panel of a step in every frame. */
export class StepPlaces {
  private speechPlace = usualPlace('');
  /** Labels of the framed button. They can be larger than the button. */
  private captions: Node[] = [];

  constructor(private readonly ui: GuideUI) {}

  /** Called when a step starts. */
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
      // No frame around the whole screen, because only parts of it would be visible.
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
   * Besides `inSight`, the speech panel must not cover the confirm button of a dialog, or the quest bar of a page.
   * The dialog may still be opening when the speech starts.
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

  /**
   * The finger is below the node, like the player's own finger. At the lower edge of the screen it is above the node.
   */
  private pointFinger(): void {
    const chosen = this.chooseFinger();
    for (const index of Object.values(fingers)) this.ui.decorateNodeArray[index].active = index === chosen;
  }

  private chooseFinger(): number {
    const { clipClickRootNode: middle, clipClickNode: frame } = this.ui;
    const { width, height } = screen.visibleSize;
    const bottom = middle.y - frame.height / 2;
    // The label of a button can be below the button.
    const hasNameBelow = this.captions.some(
      (node) => isSeen(node) && this.ui.node.toLocal(node.toWorld(node.contentRect)).y < bottom - 8,
    );
    if (hasNameBelow || height / 2 + bottom < fingerRoom.height) return fingers.above;
    const isAtSide = width / 2 - middle.x - frame.width / 2 < fingerRoom.width;
    return isAtSide ? fingers.below : fingers.belowRight;
  }

  /** The text panel is below the frame, or above it if there is no room. Without a frame, it is above the tabs. */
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

/** Rectangle of a dialog's node after the opening animation of the dialog. */
function boxAtRest(node: Node): Rect {
  const { width, height, ...place } = node.contentRect;
  for (let each: Node | null = node; each; each = each.parent) {
    place.x += each.x;
    place.y += each.y;
  }
  return { ...place, width, height };
}

/** Centres the root of a frame on a node and its labels. Returns their rectangle in world coordinates. */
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
