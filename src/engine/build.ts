import { Component, type ConcreteComponentClass } from './component';
import { Node } from './node';

/** The look of a node in a layout; whatever is left out keeps the engine's default. */
export interface NodeProps {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** [0, 0] is the lower left corner; the default is the middle. */
  anchor?: [number, number];
  /** One number, or x and y apart; negative mirrors. */
  scale?: number | [number, number];
  angle?: number;
  opacity?: number;
  color?: number;
  active?: boolean;
  z?: number;
}

/**
 * What may stand inside a node: children, components, lists of them, or nothing. A component that has a node of its own
 * already, as the builders of layouts return it, stands for that node.
 */
export type Content = Node | Component | null | undefined | false | Content[];

/**
 * A node with all that it holds. Layouts are written with this, so that nesting reads like the picture:
 *
 *     node('title_bar', { y: 300, w: 500, h: 80 },
 *       use(Widget, { top: 20 }),
 *       label('title', 'ui.title', { size: 40 }),
 *     )
 */
export function node(name: string, props: NodeProps = {}, ...content: Content[]): Node {
  const made = new Node(name);
  applyProps(made, props);
  fill(made, content);
  return made;
}

/** A component with its fields set, ready to stand in a node. */
export function use<T extends Component>(type: ConcreteComponentClass<T>, fields?: Partial<T>): T {
  return give(new type(), fields);
}

/** Sets fields of a component that others needed before its parts were there. */
export function give<T extends Component>(component: T, fields?: Partial<T>): T {
  return Object.assign(component, fields);
}

/** Adds children and components to a node in their order. */
export function fill(target: Node, content: Content[]): void {
  for (const each of content) {
    if (!each) continue;
    if (Array.isArray(each)) fill(target, each);
    else if (each instanceof Component && !each.node) target.addComponent(each);
    else target.addChild(nodeOf(each));
  }
}

/** The node itself, or that of its component. */
export const nodeOf = (part: Node | Component): Node => (part instanceof Component ? part.node : part);

export function applyProps(target: Node, props: NodeProps): void {
  if (props.anchor) target.setAnchor(...props.anchor);
  target.setPosition(props.x ?? target.x, props.y ?? target.y);
  target.setSize(props.w ?? target.width, props.h ?? target.height);
  if (typeof props.scale === 'number') target.scale = props.scale;
  else if (props.scale) [target.scaleX, target.scaleY] = props.scale;
  if (props.angle !== undefined) target.angle = props.angle;
  if (props.opacity !== undefined) target.opacity = props.opacity;
  if (props.color !== undefined) target.color = props.color;
  if (props.z !== undefined) target.zIndex = props.z;
  if (props.active !== undefined) target.active = props.active;
}
