import { sEventConfig } from '../data/event_config';
import { nodeOf, use } from '../engine/build';
import { Component } from '../engine/component';
import type { Node } from '../engine/node';
import { sGAnalytics } from '../platform/ganalytics';
import { sGUI } from './g_ui';
import { sFastScrollViewCellEvent } from './widgets/fast_scroll_view_event';

/** Registers a visible node for the guide as "<root name>.<node name>", and reports every click on it. */
export class GGlobalNode extends Component {
  /** Gives the first part of the name. Usually the root of the layout or of a list's cell. */
  rootNode: Node | null = null;
  /** The registered node. Null means the component's own node. */
  guideNode: Node | null = null;
  guideNodeName = '';
  private isRegistered = false;

  getGuideNodeName(): string {
    return `${this.rootNode?.name ?? ''}.${(this.guideNode ?? this.node).name}`;
  }

  /** Call this after one of the two nodes was renamed. */
  resetGuideNodeName(): void {
    const name = this.getGuideNodeName();
    if (name === this.guideNodeName) return;
    this.unregister();
    this.guideNodeName = name;
    this.register();
  }

  override onLoad(): void {
    this.guideNode ??= this.node;
  }

  override onEnable(): void {
    this.rootNode?.on(sFastScrollViewCellEvent.nameChanged, this.resetGuideNodeName, this);
    this.guideNode!.on('click', this.report, this);
    this.guideNodeName = this.getGuideNodeName();
    this.register();
  }

  override onDisable(): void {
    this.rootNode?.off(sFastScrollViewCellEvent.nameChanged, this.resetGuideNodeName, this);
    this.guideNode!.off('click', this.report, this);
    this.unregister();
  }

  private report(): void {
    sGAnalytics.reportAnalytics(sEventConfig.config.clickButton, { buttonID: this.guideNodeName });
  }

  private register(): void {
    if (this.isRegistered || !this.node.activeInHierarchy) return;
    this.isRegistered = true;
    sGUI.registerNode(this.guideNodeName, this.guideNode!);
  }

  private unregister(): void {
    if (this.isRegistered) sGUI.unregisterNode(this.guideNodeName, this.guideNode!);
    this.isRegistered = false;
  }
}

/** Registers parts of a layout for the guide as "<root name>.<node name>". Returns the root's node. */
export function nameForGuide(root: Node | Component, ...parts: (Node | Component)[]): Node {
  const rootNode = nodeOf(root);
  for (const part of parts) nodeOf(part).addComponent(use(GGlobalNode, { rootNode }));
  return rootNode;
}
