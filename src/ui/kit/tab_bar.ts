/*
 * Builds a row of toggles from a list of tabs. The bar works out one common size and passes it to
 * every tab. Each tab then builds two complete faces, one for off and one for on, and hands both
 * nodes to the engine's toggle as its marks.
 */
import type { Content, NodeProps } from '../../engine/build';
import { use } from '../../engine/build';
import { Layout, type Toggle, type ToggleGroup, toggle, toggleGroup } from '../../engine/components';
import { ClickSound } from '../widgets/click_sound';
import { badge } from './badge';
import { look } from './look';
import { patch, picture } from './patch';
import { text } from './text';

export interface Tab {
  /** Name of the tab's node. */
  name: string;
  /** Text key. */
  text?: string;
  icon?: string;
  /** Further parts of the tab. */
  content?: Content;
}

export interface TabBarProps extends Omit<NodeProps, 'color'> {
  tabs: Tab[];
  /** Index of the initially selected tab. */
  chosen?: number;
}

/**
 * A row of tabs. Each is a `Toggle` that emits "toggle", and its badge has the path "Background/reddot". Tabs with icons
 * are taller.
 */
export function tabBar(name: string, props: TabBarProps, ...content: Content[]): ToggleGroup {
  const { tabs, chosen = 0, w = 600, ...place } = props;
  // A single tab with an icon makes the whole row 128 high. An `h` in the props overrides both
  // heights.
  const h = props.h ?? (tabs.some((tab) => tab.icon) ? 128 : 76);
  const gap = 8;
  // Gaps lie only between tabs: 3 tabs in a width of 600 get (600 - 16) / 3, about 194.7 each.
  const width = (w - gap * (tabs.length - 1)) / tabs.length;
  return toggleGroup(
    name,
    { ...place, w, h },
    use(Layout, { type: 'row', spacingX: gap, align: 'end' }),
    tabs.map((tab, i) => tabToggle(tab, width, h, i === chosen)),
    content,
  );
}

function tabToggle(tab: Tab, w: number, h: number, isChecked: boolean): Toggle {
  // Only the off face carries the badge, so the path "Background/reddot" depends on this node's
  // name.
  const off = patch(
    'Background',
    'ui/tab_off',
    { w, h },
    face(tab, w, h, false),
    badge('reddot', { x: w / 2 - 16, y: h / 2 - 12 }),
  );
  const on = patch('checkmark', 'ui/tab_on', { w, h }, face(tab, w, h, true));
  return toggle(
    tab.name,
    { w, h, isChecked, checkMark: on.node, offMark: off.node, pressedScale: 0.96 },
    use(ClickSound, { sound: 'switchTab' }),
    tab.content,
    off,
    on,
  );
}

function face({ text: key, icon }: Tab, w: number, h: number, on: boolean): Content[] {
  // Without an icon, the text grows with the tab: a height of 76 gives size 32.
  const size = icon ? 28 : Math.round(h * 0.42);
  // The icon is larger on the selected face: at a height of 128, about 100 instead of 84.
  const side = h * (on ? 0.78 : 0.66);
  return [
    !!icon && picture('icon', icon, { w: side, h: side, y: key ? h * (on ? 0.16 : 0.13) : 0 }),
    !!key &&
      text('label', key, {
        y: icon ? 24 - h / 2 : 0,
        w: w - 14,
        h: size * 1.35,
        size,
        color: look.white,
        outline: on ? 'tabOn' : 'tabOff',
      }),
  ];
}
