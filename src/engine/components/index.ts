import { applyProps, type Content, fill, type NodeProps } from '../build';
import type { Component, ConcreteComponentClass } from '../component';
import { Figure } from '../figure/figure';
import { Node } from '../node';
import { Animation } from './animation';
import { BlockInput } from './block_input';
import { Button } from './button';
import type { Clip } from './clip';
import { EditBox } from './edit_box';
import { Graphics, type Shape } from './graphics';
import { Label } from './label';
import { Layout } from './layout';
import { Mask } from './mask';
import { PageView } from './page_view';
import { ProgressBar } from './progress_bar';
import { RichText } from './rich_text';
import { ScrollView } from './scroll_view';
import { Sprite } from './sprite';
import { Toggle, ToggleGroup } from './toggle';
import { Widget } from './widget';

export { Animation } from './animation';
export { BlockInput } from './block_input';
export { Button } from './button';
export { Camera } from './camera';
export { type Clip, type ClipCall, type ClipKey, type ClipTrack, track } from './clip';
export { DrawnComponent, drawn } from './drawn';
export { EditBox } from './edit_box';
export { Graphics, type Shape, type ShapeStyle } from './graphics';
export { Label } from './label';
export { Layout } from './layout';
export { Mask } from './mask';
export { PageView } from './page_view';
export { ProgressBar } from './progress_bar';
export { RichText } from './rich_text';
export { ScrollView, scrollEvent } from './scroll_view';
export { Sprite } from './sprite';
export { Toggle, ToggleGroup } from './toggle';
export { Widget } from './widget';

/** The properties of a node and the fields of its component. */
export type Props<T extends Component> = NodeProps &
  Partial<Omit<T, keyof Component | keyof NodeProps>> & {
    /** Distances to the parent's edges; see `Widget`. */
    pin?: Pin;
  };
export type Pin = Partial<
  Pick<Widget, 'top' | 'bottom' | 'left' | 'right' | 'horizontalCenter' | 'verticalCenter' | 'mode'>
>;

/** Names of the properties that belong to the node. */
const nodeProps: Record<keyof NodeProps, true> = {
  x: true,
  y: true,
  w: true,
  h: true,
  anchor: true,
  scale: true,
  angle: true,
  opacity: true,
  color: true,
  active: true,
  z: true,
};

/** Creates a node with a component, and returns the component. `props` contains fields of both. */
export function withComponent<T extends Component>(
  type: ConcreteComponentClass<T>,
  name: string,
  { pin, ...props }: Props<T>,
  content: Content[] = [],
): T {
  const made = new Node(name);
  const fields = Object.fromEntries(Object.entries(props).filter(([key]) => !(key in nodeProps)));
  applyProps(made, props);
  const component = made.addComponent(Object.assign(new type(), fields));
  if (pin) made.addComponent(Object.assign(new Widget(), pin));
  fill(made, content);
  return component;
}

/** A picture. Without `w` and `h`, it has the picture's size. */
export function sprite(
  name: string,
  frame: string,
  props: Props<Sprite> = {},
  ...content: Content[]
): Sprite {
  const sizeMode = props.w === undefined && props.h === undefined ? 'natural' : 'custom';
  return withComponent(Sprite, name, { sizeMode, ...props, frame }, content);
}

/** A text. `size` is the font size. With `w` and `h` the text shrinks to fit, with only `w` it wraps. */
export function label(
  name: string,
  text: string,
  { size, ...props }: Props<Label> & { size?: number } = {},
  ...content: Content[]
): Label {
  const overflow = props.w === undefined ? 'none' : props.h === undefined ? 'resizeHeight' : 'shrink';
  return withComponent(Label, name, { fontSize: size ?? 28, overflow, ...props, text }, content);
}

export function richText(
  name: string,
  text: string,
  { size, ...props }: Props<RichText> & { size?: number } = {},
): RichText {
  return withComponent(RichText, name, { fontSize: size ?? 28, maxWidth: props.w ?? 0, ...props, text });
}

/** A button without a look of its own. */
export function button(name: string, props: Props<Button> = {}, ...content: Content[]): Button {
  return withComponent(Button, name, props, content);
}

/** A button that stays on or off. `checkMark` and `offMark` are added behind the content, unless they are part of it. */
export function toggle(name: string, props: Props<Toggle> = {}, ...content: Content[]): Toggle {
  const made = withComponent(Toggle, name, props, content);
  for (const mark of [props.checkMark, props.offMark])
    if (mark && !mark.parent) made.node.insertChild(mark, 0);
  return made;
}

export function toggleGroup(
  name: string,
  props: Props<ToggleGroup> = {},
  ...content: Content[]
): ToggleGroup {
  return withComponent(ToggleGroup, name, props, content);
}

/** Cuts off its content outside its own area. */
export function mask(name: string, props: Props<Mask> = {}, ...content: Content[]): Mask {
  return withComponent(Mask, name, props, content);
}

/** An animated figure. `SpinePlayer` and `sGNode.setSpine` load its data. */
export function figure(name: string, props: Props<Figure> = {}, ...content: Content[]): Figure {
  return withComponent(Figure, name, props, content);
}

export function shapes(
  name: string,
  list: Shape[],
  props: Props<Graphics> = {},
  ...content: Content[]
): Graphics {
  return withComponent(Graphics, name, { ...props, shapes: list }, content);
}

/** Arranges its content from left to right. */
export function row(name: string, props: Props<Layout> = {}, ...content: Content[]): Layout {
  return withComponent(Layout, name, { ...props, type: 'row' }, content);
}

export function column(name: string, props: Props<Layout> = {}, ...content: Content[]): Layout {
  return withComponent(Layout, name, { ...props, type: 'column' }, content);
}

export function grid(name: string, props: Props<Layout> = {}, ...content: Content[]): Layout {
  return withComponent(Layout, name, { ...props, type: 'grid' }, content);
}

/** Blocks touches to all nodes behind it. */
export function blocker(name: string, props: Props<BlockInput> = {}, ...content: Content[]): BlockInput {
  return withComponent(BlockInput, name, props, content);
}

/** A progress bar. The first sprite of its content is the part that grows. */
export function progress(name: string, props: Props<ProgressBar> = {}, ...content: Content[]): ProgressBar {
  return withComponent(ProgressBar, name, props, content);
}

/**
 * A list that scrolls. The node "view" cuts off everything outside, the node "content" moves. Its size is that of the view, unless
 * `inner` gives it another size or a layout.
 */
export function scrollView(
  name: string,
  { inner = {}, ...props }: Props<ScrollView> & { inner?: NodeProps & { layout?: Layout } } = {},
  ...content: Content[]
): ScrollView {
  return scrolling(ScrollView, name, props, inner, content);
}

export function pageView(name: string, props: Props<PageView> = {}, ...pages: Content[]): PageView {
  return scrolling(PageView, name, props, {}, pages);
}

function scrolling<T extends ScrollView>(
  type: ConcreteComponentClass<T>,
  name: string,
  props: Props<T>,
  { layout, ...inner }: NodeProps & { layout?: Layout },
  content: Content[],
): T {
  const { w = 0, h = 0 } = props;
  const across = props.horizontal === true && type === (ScrollView as unknown);
  const moved = new Node('content');
  moved.setAnchor(...(inner.anchor ?? (across ? ([0, 0.5] as const) : ([0.5, 1] as const))));
  applyProps(moved, {
    w,
    h,
    x: across ? -w / 2 : 0,
    y: across ? 0 : h / 2,
    ...inner,
  });
  if (layout) moved.addComponent(layout);
  fill(moved, content);
  const view = withComponent(Mask, 'view', { w, h, pin: { left: 0, right: 0, top: 0, bottom: 0 } }, [moved]);
  return withComponent(type, name, { ...props, content: moved } as Props<T>, [view]);
}

/** A text field with a text and a placeholder. */
export function editBox(
  name: string,
  {
    size = 28,
    margin = 12,
    placeholder = '',
    ...props
  }: Props<EditBox> & { size?: number; margin?: number; placeholder?: string } = {},
  ...content: Content[]
): EditBox {
  const box = { w: (props.w ?? 300) - margin * 2, h: props.h ?? 60 } as const;
  const style = { ...box, size, align: 'left', overflow: 'clamp', color: props.color ?? 0x333333 } as const;
  const text = label('text', '', style);
  const hint = label('placeholder', placeholder, { ...style, opacity: 130 });
  const { color: _color, ...rest } = props;
  return withComponent(
    EditBox,
    name,
    {
      w: 300,
      h: 60,
      ...rest,
      textLabel: text,
      placeholderLabel: hint,
    },
    [content, text, hint],
  );
}

/** Creates an `Animation` with clips. Put it into the node that it moves. */
export function clips(...list: Clip[]): Animation {
  return Object.assign(new Animation(), { clips: list });
}

/** Creates an `Animation` that starts its first clip automatically. */
export function playing(...list: Clip[]): Animation {
  return Object.assign(clips(...list), { playOnLoad: true });
}
