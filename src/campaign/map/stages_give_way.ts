import { Component } from '../../engine/component';
import { Button } from '../../engine/components';
import { clamp, overlap } from '../../engine/math';
import type { Node } from '../../engine/node';

/** How much of its opacity a stage wins or loses in a second. */
const speed = 255 / 0.15;

/** A stage, or its chest, that comes to lie under something of the page fades away, and is back beside it. */
export class StagesGiveWay extends Component {
  /** Its children are the stages. */
  levelRoot!: Node;
  /** What the page shows over the map. */
  above: Node[] = [];
  private isOpen = false;

  override onEnable(): void {
    this.isOpen = false;
  }

  override lateUpdate(dt: number): void {
    const boxes = this.above
      .filter((node) => node.activeInHierarchy)
      .map((node) => node.getBoundingBoxToWorld());
    // The page opens without a stage that has to go first.
    const step = this.isOpen ? speed * dt : 255;
    const inView = this.levelRoot.children.filter(({ active }) => active);
    for (const button of inView.flatMap((stage) => stage.getComponentsInChildren(Button))) {
      const { node } = button;
      const box = node.getBoundingBoxToWorld();
      button.interactable = !boxes.some((other) => overlap(box, other));
      node.opacity = clamp(button.interactable ? 255 : 0, node.opacity - step, node.opacity + step);
    }
    this.isOpen = true;
  }
}
