import type { Rect, Vec2 } from '../../src/engine/math';
import type { Node } from '../../src/engine/node';
import type { GuideUI } from '../../src/guide/guide_ui';
import type { Bench } from './bench';

const centerOf = (node: Node): Vec2 => {
  const { x, y, width, height } = node.contentRect;
  return node.localToScreen({ x: x + width / 2, y: y + height / 2 });
};

/** Follows the tutorial, and plays on his own between its lessons. */
export class GuidedPlayer {
  private constructor(
    readonly game: Bench,
    private readonly modules: Awaited<ReturnType<typeof load>>,
  ) {}

  static async play(game: Bench): Promise<GuidedPlayer> {
    return new GuidedPlayer(game, await load());
  }

  /** The current step, such as "3_17". "" between the lessons. */
  get lesson(): string {
    return this.overlay?.entry?.text.replace('guide.text', '') ?? '';
  }

  /** The area of the speech panel in world coordinates. */
  get speech(): Rect | undefined {
    return this.game.find('guide_speak/box')?.getBoundingBoxToWorld();
  }

  get target(): Rect | undefined {
    return this.overlay?.clickNode?.getBoundingBoxToWorld();
  }

  get state() {
    const { sGGame, LocalBuildingPackage, LocalStage, LocalCurrency, sCurrencyConfig } = this.modules;
    const { localModel } = sGGame;
    const { buildingUpgradePoint, pullCardPoint } = sCurrencyConfig.config;
    const buildings = localModel.getModule(LocalBuildingPackage);
    return {
      points: localModel.getModule(LocalCurrency).get(buildingUpgradePoint),
      diamonds: localModel.getModule(LocalCurrency).get(pullCardPoint),
      levels: [1001, 1002, 1003].map((id) => buildings.getBuilding(id)!.getLevel()),
      stage: localModel.getModule(LocalStage).getCurrentBattleStageID(),
    };
  }

  /** Taps the highlighted node or the speech panel. */
  async follow(): Promise<void> {
    const { overlay } = this;
    const { checkNextWithoutLockScreen, clickClipNodeNext } = this.modules.sGuideMode;
    if (!overlay?.entry) return;
    this.checkSpeech();
    const isShown = [checkNextWithoutLockScreen, clickClipNodeNext].includes(overlay.entry.guideMode);
    if (!isShown) await this.touch({ x: 300, y: 500 });
    else if (this.canPress(overlay.clickNode)) await this.touch(centerOf(overlay.clickNode!));
  }

  /** Throws an error if the speech panel isn't completely on the screen. */
  private checkSpeech(): void {
    const { speech } = this;
    const { height } = this.modules.screen.visibleSize;
    // The panel is a little larger while it opens.
    const margin = 10;
    if (!speech || (speech.y > -margin && speech.y + speech.height < height + margin)) return;
    throw new Error(`In step ${this.lesson} the speech panel is off the screen: ${JSON.stringify(speech)}`);
  }

  /** Closes dialogs, builds, and fights the next battle. */
  async wander(): Promise<void> {
    const { levels } = this.state;
    const hasBuilt = levels[2] >= 5;
    const top = this.modules.sGUI.getTopName();
    if ((await this.press('button_determine')) || (await this.press('button_no_thanks'))) return;
    if (top === 'battle') for (const slot of [4, 3, 2, 1]) await this.press(`battle_soldier_icon${slot}`);
    else if (top === 'world_map') await this.press(levels[2] && !hasBuilt ? 'toggle1' : 'button_battle');
    else if (top !== 'map_home_bottom') (await this.press('close')) || (await this.press('toggle2'));
    else if (
      !(await this.press('building_bt3/button_upgrade')) &&
      !(await this.press('building_bt3/goods_tips'))
    )
      if (hasBuilt || !levels[2]) await this.press('toggle2');
  }

  /** Taps the middle of a button. A node that covers it gets the tap. Returns false if the button is hidden or disabled. */
  async press(name: string): Promise<boolean> {
    const node = this.game.find(name);
    if (!this.canPress(node)) return false;
    await this.touch(centerOf(node!));
    return true;
  }

  async touch({ x, y }: Vec2): Promise<void> {
    const { touches } = this.modules;
    touches.begin(0, x, y);
    await this.game.run(this.game.frameTime);
    touches.end(0, x, y);
    await this.game.run(this.game.frameTime);
  }

  private get overlay(): GuideUI | null | undefined {
    return this.game.find('guide_ui')?.getComponent(this.modules.GuideUI);
  }

  private canPress(node: Node | null): boolean {
    return !!node?.getComponent(this.modules.Button)?.interactable;
  }
}

/** Imports the modules of the current game, because every start creates new ones. */
async function load() {
  return {
    ...(await import('../../src/campaign/local_stage')),
    ...(await import('../../src/data/currency_config')),
    ...(await import('../../src/data/guide_stepx_config')),
    ...(await import('../../src/economy/local_currency')),
    ...(await import('../../src/engine/components')),
    ...(await import('../../src/engine/screen')),
    ...(await import('../../src/engine/touch')),
    ...(await import('../../src/framework/g_game')),
    ...(await import('../../src/guide/guide_ui')),
    ...(await import('../../src/home/local_building_package')),
    ...(await import('../../src/ui/g_ui')),
  };
}
