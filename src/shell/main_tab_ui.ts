import { VMArena } from '../arena/vm_arena';
import { VMBattle } from '../battle/vm_battle';
import { LocalStage } from '../campaign/local_stage';
import { VMCard } from '../cards/vm_card';
import { sAgeConfig } from '../data/age_config';
import { sAudioConfig } from '../data/audio_config';
import type { Prefab } from '../engine/assets';
import { instantiate } from '../engine/assets';
import { Change } from '../engine/change';
import { Component } from '../engine/component';
import type { ToggleGroup } from '../engine/components/toggle';
import { director, directorEvent } from '../engine/director';
import { host } from '../engine/host';
import type { Node } from '../engine/node';
import { sGGame } from '../framework/g_game';
import { sGViewModel } from '../framework/g_view_model';
import { VMBuilding } from '../home/vm_building';
import { ADManager } from '../platform/ad_manager';
import { VMQuest } from '../quests/vm_quest';
import { VMCheckIn } from '../shop/vm_check_in';
import { VMVIP } from '../shop/vm_vip';
import { afterCover } from '../ui/after_cover';
import { fetchPictures, picturesSeenIn, prepareLayouts, whenFetched } from '../ui/fetch_pictures';
import { sGAudio } from '../ui/g_audio';
import { sGNode } from '../ui/g_node';
import { GUITopUI } from '../ui/gui_top_ui';
import { eMainTabType } from '../ui/main_screen';
import { RedDot } from '../ui/widgets/reddot';

/** Whether a tab shows a badge, by its index. */
const tabPredicates: (() => boolean)[] = [
  () => {
    const quests = sGViewModel.getModule(VMQuest);
    const vip = sGViewModel.getModule(VMVIP);
    const checkIn = sGViewModel.getModule(VMCheckIn);
    return (
      sGViewModel.getModule(VMBuilding).hasAnyBuildingReddot() ||
      (quests.canShowQuestButton() && quests.hasAnyQuestCanCommit()) ||
      (vip.canShowButton() && vip.hasVIPReddot()) ||
      (checkIn.canShowButton() && checkIn.hasAnythingToDo())
    );
  },
  () => sGViewModel.getModule(VMBattle).hasFubenAnythingToDo(),
  () => {
    const cards = sGViewModel.getModule(VMCard);
    return cards.pullHasReddot() || cards.freePullHasReddot();
  },
  () => {
    const cards = sGViewModel.getModule(VMCard);
    return cards.skillCardPackageHasReddot() || cards.soldierCardPackageHasReddot();
  },
  () => sGViewModel.getModule(VMArena).hasAnythingToDo(),
];

/** Maximum time in milliseconds that a page waits until it is drawn, and then again for its pictures. */
const pageWait = 1000;

/** The tab bar of the main view. Each of the five pages is created when it is first shown, and then kept. */
export class MainTabUI extends Component {
  /** The enabled instance. */
  static singleton?: MainTabUI;
  /** The last visible tab. Kept until the game is closed. */
  static lastTabIndex?: number;

  tabToggleContainer!: ToggleGroup;
  tabPrefabArray: (Prefab | null | undefined)[] = [];
  /** Parent of the pages. */
  tabRoot!: Node;
  currentTabIndex?: number;
  currentTabNode?: Node;
  /** The last page that the player has seen and left. */
  private seenPage?: Node;
  private readonly tabNodeDic = new Map<number, Node>();

  override onLoad(): void {
    this.tabToggleContainer.toggles.forEach((toggle, index) => {
      toggle.node.on('click', () => this.openTab(index), this);
      const hasWork = () => index !== this.currentTabIndex && tabPredicates[index]();
      toggle.node.addComponent(RedDot).init(hasWork, 'Background/reddot');
    });
  }

  override onEnable(): void {
    MainTabUI.singleton = this;
    // The view has just become the top view, with its own name.
    this.rename();
    this.scheduleSoon(() => this.openTab(MainTabUI.lastTabIndex ?? eMainTabType.home));
    sGAudio.playEffect(sAudioConfig.config.popUI);
  }

  override onDisable(): void {
    sGNode.targetOff(this);
    if (MainTabUI.singleton === this) MainTabUI.singleton = undefined;
  }

  openTab(index?: number): void {
    if (index === undefined) return;
    this.tabToggleContainer.toggles[index]?.setCheckedSilently(true);
    this.showTab(index);
  }

  moreGame(): void {
    ADManager.ShowMoreGame();
  }

  yinsi(): void {
    ADManager.ShowPrivacy();
  }

  kefu(): void {
    ADManager.KeFu();
  }

  private showTab(index: number): void {
    if (index === this.currentTabIndex) return;
    ADManager.ShouNative();
    this.currentTabIndex = index;
    MainTabUI.lastTabIndex = index;
    const former = this.currentTabNode;
    if (former) former.active = false;
    const known = this.tabNodeDic.get(index);
    const page = known ?? this.makePage(index);
    if (!page) return;
    this.currentTabNode = page;
    if (index === eMainTabType.home) afterCover(this, () => this.prepareOthers());
    // Renames before the page is enabled, because a page with tabs then renames the view again.
    this.rename();
    if (known) page.active = true;
    else {
      this.tabRoot.addChild(page);
      sGNode.updateWidgetImmediately(page);
    }
    this.reveal(page, former);
  }

  /** Shows a page when it is drawn and its pictures are loaded. Until then the previous page stays visible. */
  private reveal(page: Node, former?: Node): void {
    if (!former) return;
    // If the previous page was never on the screen either, the page before it stays.
    if (former.opacity && !(former.changes & Change.colour)) this.seenPage = former;
    if (page === this.seenPage) {
      // The player has come back while the page was still on the screen.
      director.linger(null);
      return;
    }
    page.opacity = 0;
    director.linger(this.seenPage ?? null);
    const show = (): void => {
      page.opacity = 255;
      if (page.isValid && page.active) director.linger(null);
    };
    // Drawing the page takes some frames on a slow phone, so its pictures are requested before.
    fetchPictures(picturesSeenIn(page));
    const end = host.ticks() + pageWait;
    const fetch = (): void => {
      // Waits for components that create their nodes over several frames, because these have more pictures.
      const isBehind = page.getComponentsInChildren(Component).some((component) => component.isBehind);
      if ((isBehind || !director.hasDrawn(page)) && host.ticks() < end) {
        director.once(directorEvent.afterUpdate, fetch);
      } else whenFetched(picturesSeenIn(page), show, pageWait);
    };
    fetch();
  }

  /** Loads the pictures of the pages that the player may open next. */
  private prepareOthers(): void {
    const unseen = this.tabPrefabArray.filter((_page, index) => !this.tabNodeDic.has(index));
    const { age } = sGGame.localModel.getModule(LocalStage).currentBattleStageEntry;
    prepareLayouts(...unseen.flatMap((page) => page?.path ?? []), sAgeConfig.getEntry(age)!.worldPrefab);
  }

  private makePage(index: number): Node | undefined {
    const prefab = this.tabPrefabArray[index];
    if (!prefab) return undefined;
    const page = instantiate(prefab);
    this.tabNodeDic.set(index, page);
    return page;
  }

  /** Gives the view the name of its page, because other code checks it. */
  private rename(): void {
    const view = this.node.getComponent(GUITopUI);
    if (view && this.currentTabNode) view.uiName = this.currentTabNode.name;
  }
}
