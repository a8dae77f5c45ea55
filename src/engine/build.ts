import { Component, type ConcreteComponentClass } from './component';
import { Node } from './node';

/** The properties of a node in a layout. Missing ones keep their default. */
export interface NodeProps {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** [0, 0] is the lower left corner; the default is the middle. */
  anchor?: [number, number];
  /** One number, or [x, y]. Negative values mirror the node. */
  scale?: number | [number, number];
  angle?: number;
  opacity?: number;
  color?: number;
  active?: boolean;
  z?: number;
}

/**
 * The content of a node: children, components, arrays of them, or nothing. If a component already has a node, that node is
 * added as a child. Functions like `sprite` and `label` return such components.
 */
export type Content = Node | Component | null | undefined | false | Content[];

/**
 * Creates a node with its content. In a layout, the nesting of the calls is the nesting of the nodes:
 *
 *     node('title_bar', { y: 300, w: 500, h: 80 },
 *       use(Widget, { top: 20 }),
 *       label('level', '12', { size: 40 }),
 *     )
 */
export function node(name: string, props: NodeProps = {}, ...content: Content[]): Node {
  const made = new Node(name);
  applyProps(made, props);
  fill(made, content);
  return made;
}

/** Creates a component and sets its fields. */
export function use<T extends Component>(type: ConcreteComponentClass<T>, fields?: Partial<T>): T {
  return give(new type(), fields);
}

/** Sets fields of an existing component, for example to nodes that were created after it. */
export function give<T extends Component>(component: T, fields?: Partial<T>): T {
  return Object.assign(component, fields);
}

/** Adds children and components to a node, in the order of `content`. */
export function fill(target: Node, content: Content[]): void {
  for (const each of content) {
    if (!each) continue;
    if (Array.isArray(each)) fill(target, each);
    else if (each instanceof Component && !each.node) target.addComponent(each);
    else target.addChild(nodeOf(each));
  }
}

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
