import type { Button, EditBox, PageView, ScrollView, Toggle } from './components';
import type { Node } from './node';
import type { TouchEvent, WheelEvent } from './touch';

declare const carried: unique symbol;

/** The name of an event, with the types of its arguments. At runtime it is a string. */
export type EventName<Args extends unknown[] = []> = string & { readonly [carried]: Args };

/** `event<[stageID: number]>('…')` defines an event with one argument. The compiler checks listeners and `emit`. */
export const event = <Args extends unknown[] = []>(name: string): EventName<Args> => name as EventName<Args>;

/** The events that nodes emit, with their arguments. */
export interface NodeEvents {
  'touch-start': [touch: TouchEvent];
  'touch-move': [touch: TouchEvent];
  'touch-end': [touch: TouchEvent];
  'touch-cancel': [touch: TouchEvent];
  'mouse-wheel': [wheel: WheelEvent];
  click: [button: Button];
  toggle: [toggle: Toggle];
  'text-changed': [box: EditBox];
  'editing-began': [box: EditBox];
  'editing-ended': [box: EditBox];
  'editing-return': [box: EditBox];
  'page-turning': [view: PageView];
  'scroll-began': [view: ScrollView];
  scrolling: [view: ScrollView];
  'scroll-ended': [view: ScrollView];
  'animation-play': [clip: string];
  finished: [clip: string];
  'size-changed': [];
  'child-added': [child: Node];
  'child-removed': [child: Node];
}

/** The arguments of an event. Unknown for plain strings. */
export type Carried<Name extends string> =
  Name extends EventName<infer Args>
    ? Args
    : Name extends keyof NodeEvents
      ? NodeEvents[Name]
      : Name extends `capture-${infer Touch extends keyof NodeEvents}`
        ? NodeEvents[Touch]
        : unknown[];

export type ListenerOf<Name extends string> = (...args: Carried<Name>) => void;
