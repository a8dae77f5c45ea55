import { game } from '../../src/bundles/game';
import { login } from '../../src/bundles/login';
import { resources } from '../../src/bundles/resources';
import { LocalCardPackage } from '../../src/cards/local_card_package';
import { RewardList } from '../../src/economy/reward_list';
import { node, use } from '../../src/engine/build';
import type { Component } from '../../src/engine/component';
import type { Node } from '../../src/engine/node';
import { sGGame } from '../../src/framework/g_game';
import { LocalBuildingPackage } from '../../src/home/local_building_package';
import { sGUI } from '../../src/ui/g_ui';
import { fullScreen } from '../../src/ui/kit';
import { Clock, climbHeroTower, climbTower, growTo, meetBeast, startModels } from '../models';
import type { Page } from '../page';

/**
 * A single layout, for a player who has won stage 60 or `stage`:
 *
 *   prefab?path=prefabs/ui/vip_bottom&stage=12
 *   prefab?path=prefabs/ui/come_back_gold_receive&init=90000,3600
 *   prefab?path=prefabs/ui/card_hero_info_pop&card=41
 *
 * "init" holds the arguments for `init()` of its view: numbers, texts, "card:31", "building:2", "reward:card/39/1" or
 * "rewards:pullCardPoint/100". "floors=8" wins 8 floors in both towers, and "battles=3&damage=650000" fights the beast of
 * the new year.
 */
const prefab: Page = async (query) =>
  node('Canvas', { w: 720, h: 1280 }, fullScreen(), use(Clock), (await layoutMaker(query))());

/** Prepares the player, and returns a function that makes the layout. */
export async function layoutMaker(query: URLSearchParams): Promise<() => Node> {
  const path = query.get('path') ?? '';
  const make = [game, login, resources].map(({ prefabs }) => prefabs?.[path]).find((found) => found);
  if (!make) throw new Error(`There is no layout "${path}"`);
  await startModels();
  growTo(Number(query.get('stage') ?? 60));
  climbTower(Number(query.get('floors')));
  climbHeroTower(Number(query.get('floors')));
  if (query.has('battles')) meetBeast(Number(query.get('battles')), Number(query.get('damage') ?? 0));
  setTimeout(() => sGUI.reset());

  const values = query.get('init')?.split(',').map(parseValue);
  // Dialogs for a card need it in their field `card`.
  const card = query.has('card') && parseValue(`card:${query.get('card')}`);
  return () => {
    const made = make(path);
    type View = Component & { init?(...values: unknown[]): void };
    if (values) for (const view of made.components as View[]) view.init?.(...values);
    if (card) for (const view of made.components) if ('card' in view) Object.assign(view, { card });
    return made;
  };
}

function parseValue(word: string): unknown {
  const [kind, what] = word.split(':');
  const { localModel } = sGGame;
  if (kind === 'card') return localModel.getModule(LocalCardPackage).getCard(Number(what));
  if (kind === 'building') return localModel.getModule(LocalBuildingPackage).getBuildingByType(Number(what));
  if (kind === 'reward') return RewardList.createFromString(what).getReward(0);
  if (kind === 'rewards') return RewardList.createFromString(what);
  return word === '' || Number.isNaN(Number(word)) ? word : Number(word);
}

export default prefab;
