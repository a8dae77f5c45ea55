/*
 * Switches between pages that are made on first use and afterwards only hidden and shown. Tabs
 * come from the two arrays on loading or from calls of `addTabPage`, and their position in the
 * list is the index used everywhere. Clicks, outside calls and enabling the dialog all lead to the
 * same switching method. A timed update refreshes the red dots of tabs that can report news.
 */
import { sAudioConfig } from '../../data/audio_config';
import { instantiate, type Prefab } from '../../engine/assets';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components/button';
import type { Node } from '../../engine/node';
import { sGAudio } from '../../ui/g_audio';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';

/** Seconds between two updates of the red dots. */
const badgeInterval = 0.1;

interface TabPage {
  button: Button;
  prefab?: Prefab | null;
  init?: (page: Node) => void;
  hasNews?: () => boolean;
  /** Created when the tab is shown for the first time. */
  node?: Node;
}

/**
 * A dialog with a page for each tab. The button of a tab needs the child nodes "select", "select_normal" and
 * "select_normal/red_dot".
 */
export class TabControlUI extends Component {
  closeButton: Button | null = null;
  /** Parent node of the pages. */
  tabRoot!: Node;
  tabButtons: Button[] = [];
  tabPrefabArray: Prefab[] = [];

  private tabs: TabPage[] = [];
  private currentTabIndex = -1;
  private tabIndexOnEnable = 0;
  private waited = 0;

  addTabPage(
    button: Button,
    prefab?: Prefab | null,
    init?: (page: Node) => void,
    hasNews?: () => boolean,
  ): void {
    // `push` returns the new length, so the index is one less. The click handler keeps it, which
    // means that tabs must not be reordered or removed.
    const index = this.tabs.push({ button, prefab, init, hasNews }) - 1;
    button.node.on(
      'click',
      () => {
        sGAudio.playEffect(sAudioConfig.config.switchTab);
        this.showTab(index);
      },
      this,
    );
  }

  /** If the dialog isn't visible, the tab is shown when the dialog opens. */
  setTabIndex(index: number): void {
    if (this.enabledInHierarchy) this.showTab(index);
    else this.tabIndexOnEnable = index;
  }

  override onLoad(): void {
    this.tabButtons.forEach((button, i) => {
      // Empty entries are skipped, so a tab's index can be lower than its position in the array.
      if (button && this.tabPrefabArray[i]) this.addTabPage(button, this.tabPrefabArray[i]);
    });
    this.closeButton?.node.on('click', this.close, this);
  }

  override onEnable(): void {
    // An index beyond the last tab falls back to the first one.
    this.showTab(this.tabIndexOnEnable < this.tabs.length ? this.tabIndexOnEnable : 0);
  }

  override update(dt: number): void {
    this.waited += dt;
    if (this.waited <= badgeInterval) return;
    this.waited = 0;
    for (const tab of this.tabs) if (tab.hasNews) this.showBadge(tab);
  }

  private showTab(index: number): void {
    const tab = this.tabs[index];
    if (!tab || index === this.currentTabIndex) return;
    // Must be read before the current index is overwritten.
    const former = this.tabs[this.currentTabIndex]?.node;
    this.currentTabIndex = index;
    for (const each of this.tabs) {
      sGNode.setActive(each.button.node, each === tab, 'select');
      sGNode.setActive(each.button.node, each !== tab, 'select_normal');
      // Comes after `select_normal` has been switched, because the red dot is only updated while
      // that node is active.
      this.showBadge(each);
    }
    tab.node ??= this.makePage(tab);
    if (!tab.node) return;
    if (former) former.active = false;
    tab.node.active = true;
    sGUI.renameTopName(tab.node.name);
  }

  private makePage({ prefab, init }: TabPage): Node | undefined {
    if (!prefab) return undefined;
    const page = instantiate(prefab);
    // `init` fills the page before it gets a parent, and the widget update follows once it has
    // one.
    init?.(page);
    this.tabRoot.addChild(page);
    sGNode.updateWidgetImmediately(page);
    return page;
  }

  private showBadge({ button, hasNews }: TabPage): void {
    if (!button.node.getChildByName('select_normal')?.active) return;
    sGNode.setActive(button.node, hasNews?.() ?? false, 'select_normal/red_dot');
  }

  private close(): void {
    sGAudio.playEffect(sAudioConfig.config.buttonClick);
    sGNode.destoryNode(this.node);
  }
}
