/*
 * Assembles the main view from a container for the pages, a tab bar at the lower edge, a settings
 * button and extra buttons for some environments. `MainTabUI` receives the tab bar, the empty
 * container and the prefabs of the pages. This code creates no page itself. The Android buttons
 * call methods of that same view, while each developer button gets a component of its own.
 */
import { assets, Prefab } from '../../../engine/assets';
import { node, use } from '../../../engine/build';
import { Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { hostRuntimes } from '../../../platform/hosts/host_runtimes';
import { nameForGuide } from '../../../ui/g_global_node';
import { sGUI } from '../../../ui/g_ui';
import { button, fullScreen, iconButton, look, patch, plainText, tabBar } from '../../../ui/kit';

import { MainTabUI } from '../../main_tab_ui';
import { TestButtonUI2 } from '../../test_button_ui2';
import { TestButtonUI3 } from '../../test_button_ui3';
import { TestButtonUI4 } from '../../test_button_ui4';

/**
 * Both lists describe the same tabs by position: the third icon belongs to the third page. Change
 * them together.
 */
const tabIcons = ['icon/tab_home', 'icon/tab_world', 'icon/tab_pull', 'icon/tab_cards', 'icon/tab_arena'];
const pages = ['map_home_bottom', 'world_map', 'building_card_ui', 'card_bottom', 'arena_home'];

/** The main view: five pages above a tab bar. */
export default function main(): Node {
  // Names and text keys count from 1, so index 0 gives `toggle1` and
  // `ui.labelFunctionButtonName1`.
  const tabs = tabBar('tabs', {
    w: 704,
    h: 132,
    y: 2,
    tabs: tabIcons.map((icon, i) => ({
      name: `toggle${i + 1}`,
      text: `ui.labelFunctionButtonName${i + 1}`,
      icon,
    })),
  });
  // Stays empty here. It comes before `bottom` among the children of the root.
  const tabRoot = node('tab_root', { w: 720, h: 1280 }, fullScreen());
  const game = assets.getBundle('game');
  // The prefabs are taken without waiting, so the `game` bundle should be loaded before this view
  // is built. If the bundle is missing, nothing fails here, but the array holds five `undefined`
  // entries.
  const view = use(MainTabUI, {
    tabToggleContainer: tabs,
    tabRoot,
    tabPrefabArray: pages.map((page) => game?.loadNow(`prefabs/ui/${page}`, Prefab)),
  });
  const root = node(
    'main',
    { w: 720, h: 1280 },
    fullScreen(),
    view,
    tabRoot,
    node(
      'bottom',
      { w: 720, h: 140 },
      use(Widget, { bottom: 0, left: 0, right: 0, clear: true }),
      // Higher than the tab bar, to fill the free space at the lower edge of some phones.
      patch('back', 'ui/tab_bar', { w: 720, h: 240 }, use(Widget, { top: 0, left: 0, right: 0 })),
      tabs,
    ),
    node(
      'top_right',
      { w: 90, h: 90 },
      use(Widget, { top: 12, right: 12 }),
      iconButton('button_set_up', 'icon/settings', {
        w: 76,
        h: 76,
        onClick: () => sGUI.openDialogUI('prefabs/ui/set_up2'),
      }),
    ),
    // Buttons for the pages of the Android host.
    !!hostRuntimes.androidActivity && platformButtons(view),
    developerButtons(),
  );
  // Passes the toggles along with the root, since the tab bar creates them and they have no
  // variable of their own here.
  return nameForGuide(root, ...tabs.toggles);
}

/**
 * Three buttons in a column, 70 apart and 60 high. Each handler goes through an arrow function, so
 * that the method runs with `view` as `this`.
 */
function platformButtons(view: MainTabUI): Node {
  const small = { w: 150, h: 60, color: 'blue' } as const;
  return node(
    'platform',
    { w: 160, h: 220 },
    use(Widget, { left: 10, verticalCenter: 0 }),
    button('more_game', { ...small, y: 70, plain: '更多精彩', onClick: () => view.moreGame() }),
    button('privacy', { ...small, plain: '隐私协议', onClick: () => view.yinsi() }),
    button('service', { ...small, y: -70, plain: '联系客服', onClick: () => view.kefu() }),
  );
}

/** These buttons are hidden outside development mode. */
function developerButtons(): Node {
  // Shared by the three buttons. They are 110 wide and placed at x 0, 120 and 240, which leaves
  // gaps of 10.
  const small = { w: 110, h: 56, color: 'grey' } as const;
  const time = plainText('time', '', { x: 100, y: 46, size: 22, color: look.white });
  const resources = button('test2', { ...small, plain: '资源' });
  const stage = button('test3', { ...small, x: 120, plain: '关卡' });
  const guide = button('test4', { ...small, x: 240, plain: '引导' });
  // Added after the button exists, because each component sits on the node of the button that it
  // takes as a property. Only this one also gets the time label.
  resources.node.addComponent(use(TestButtonUI2, { clickButton: resources, timeLabel: time }));
  stage.node.addComponent(use(TestButtonUI3, { clickButton: stage }));
  guide.node.addComponent(use(TestButtonUI4, { clickButton: guide }));
  return node(
    'developer',
    { w: 110, h: 56 },
    use(Widget, { left: 10, bottom: 150 }),
    resources,
    stage,
    guide,
    time,
  );
}
