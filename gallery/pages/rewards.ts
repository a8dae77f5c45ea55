/*
 * Opens one of the reward dialogs over a plain green ground, and can stop its animation at an
 * exact time. A table joins each name to a layout and to the rewards it shows. The dialog opens
 * twice if a time or a replay is asked for: the first loads the pictures, and the second is the
 * one to look at. To stop it, the page moves the director forward by hand and then pauses it.
 */
import { sCurrencyConfig } from '../../src/data/currency_config';
import { BenefitUI } from '../../src/economy/benefit_ui';
import { currencyCounters } from '../../src/economy/currency_counters';
import { CurrencyRewardUI } from '../../src/economy/currency_reward_ui';
import { LocalBenefits } from '../../src/economy/local_benefits';
import gift from '../../src/economy/prefabs/ui/benefit';
import tips from '../../src/economy/prefabs/ui/get_currency_tips';
import cards10 from '../../src/economy/prefabs/ui/get10_goods_pop';
import offer from '../../src/economy/prefabs/ui/mrw/tl_add_tips_bottom';
import pulled from '../../src/economy/prefabs/ui/reward_card_get_animation_bottom';
import card from '../../src/economy/prefabs/ui/reward_get_animation_bottom';
import fragments from '../../src/economy/prefabs/ui/reward_get_fragment_anim_pop';
import currency from '../../src/economy/prefabs/ui/reward_get_goods_pop';
import { RewardCard10UI } from '../../src/economy/reward_card10_ui';
import { RewardCurrencyUI } from '../../src/economy/reward_currency_ui';
import { RewardList } from '../../src/economy/reward_list';
import { RewardUI } from '../../src/economy/reward_ui';
import { node } from '../../src/engine/build';
import { sprite } from '../../src/engine/components';
import { director } from '../../src/engine/director';
import type { Node } from '../../src/engine/node';
import { sGGame } from '../../src/framework/g_game';
import { startModels } from '../models';
import type { Page } from '../page';

/**
 * The text has the form that RewardList reads, as in "card/39/1". An empty text makes the page put
 * together ten rewards of its own.
 */
const shown: Record<string, [layout: () => Node, rewards: string]> = {
  card: [card, 'card/39/1'],
  exchange: [card, 'card2Fragment/40/60'],
  pulled: [pulled, 'card/41/1'],
  fragments: [fragments, 'cardFragment/38/30'],
  equip: [fragments, 'equipFragment/4/12'],
  currency: [currency, 'pullCardPoint/100'],
  sweep: [currency, 'activeSweep/1'],
  ten: [cards10, ''],
  gift: [gift, ''],
  stamina: [offer, ''],
  tips: [tips, ''],
  counters: [
    () => currencyCounters('counters', ['buildingUpgradePoint', 'actionPoint'], { y: 500, refill: true }),
    '',
  ],
};

/** The dialogs of rewards: "rewards?show=card". "&at=0.4" stops the animation after 0.4 seconds, "&replay" repeats it once. */
const rewards: Page = async (query) => {
  await startModels();
  // The reward can be collected at any time, even if the feature is still locked.
  sGGame.localModel.getModule(LocalBenefits).checkCollectReward = () => 0;

  const scene = node(
    'scene',
    { w: 720, h: 1280 },
    sprite('ground', 'ui/white', { w: 1600, h: 1600, color: 0x8fd06a }),
  );
  const open = (): Node => {
    const [layout, text] = shown[query.get('show') ?? 'card'];
    const dialog = layout();
    const list = RewardList.createFromString(text);
    // Runs only for an empty text. The positions 1, 5 and 9 get 45 pieces each with the ids 34, 38
    // and 42, and the other seven get a single piece.
    for (let i = 0; !text && i < 10; i++) {
      if (i % 4 === 1) list.addUnqniue(7, 33 + i, 45);
      else list.addUnqniue(6, 33 + i, 1);
    }
    const more = query.has('offer') ? 'moreQuestTokenReward' : undefined;
    // Each layout has its own view component, so the calls for components that are not on the
    // dialog do nothing. One function can thus fill the different dialogs.
    dialog.getComponent(RewardUI)?.init(list.getReward(0)!);
    dialog.getComponent(CurrencyRewardUI)?.init(list.getReward(0)!, more);
    dialog.getComponent(RewardCard10UI)?.init(list);
    dialog.getComponent(BenefitUI)?.init(1);
    dialog
      .getComponent(RewardCurrencyUI)
      ?.init({ x: 200, y: 300 }, sCurrencyConfig.config.pullCardPoint, 50, 150);
    scene.addChild(dialog);
    return dialog;
  };
  // NaN stands for a missing time, because 0 is a valid one: "at=0" stops the second dialog before
  // its first step.
  const at = Number(query.get('at') ?? Number.NaN);
  // The timer lets the page return its scene before the first dialog is added.
  setTimeout(() => {
    // The first dialog only loads the pictures.
    const first = open();
    if (Number.isNaN(at) && !query.has('replay')) return;
    // The first dialog has 1.2 seconds for loading and is then destroyed, so that two dialogs
    // never lie on top of each other.
    setTimeout(() => {
      first.destroy();
      open();
      if (Number.isNaN(at)) return;
      // Moves on in steps of a sixtieth of a second, so 0.4 seconds take about 24 steps and do not
      // depend on the speed of the machine. It runs without a break, and the pause then keeps the
      // picture.
      for (let time = 0; time < at; time += 1 / 60) director.step(1 / 60);
      director.pause();
      // Draws again, because some pictures may load later.
      setInterval(() => director.render?.(), 200);
    }, 1200);
  });
  return scene;
};

export default rewards;
