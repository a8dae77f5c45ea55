import { game } from '../../src/bundles/game';
import { LocalStage } from '../../src/campaign/local_stage';
import { LocalCardPackage } from '../../src/cards/local_card_package';
import { openCard } from '../../src/cards/open_card';
import { sCurrencyConfig } from '../../src/data/currency_config';
import { LocalCurrency } from '../../src/economy/local_currency';
import { assets } from '../../src/engine/assets';
import { node, use } from '../../src/engine/build';
import { sGGame } from '../../src/framework/g_game';
import { sGRes } from '../../src/ui/g_res';
import { sGUI } from '../../src/ui/g_ui';
import { i18n } from '../../src/ui/i18n';
import { fullScreen } from '../../src/ui/kit';
import '../../src/shell/launch_init';
import '../../src/shell/game_init';
import { MainTabUI } from '../../src/shell/main_tab_ui';
import type { Page } from '../page';
import { Clock } from './home';

/**
 * The screens of the cards with a collection of some size: "cards?tab=3" shows a page of the main view, "&show=NAME" a
 * dialog and "&card=31" the details of a card. "&age=4" says how far the player is, "&points=99" what is to be spent.
 */
const cards: Page = async (query) => {
  await new Promise((loaded) => i18n.dynamicLoad('zh', loaded));
  i18n.init('zh');
  assets.register({ game });
  sGRes.setDefaultBundle('game', true);
  sGGame.init();
  sGGame.localModel.enterGame();

  const { localModel } = sGGame;
  const owned = localModel.getModule(LocalCardPackage);
  const age = Number(query.get('age') ?? 4);
  localModel.tables!.buildingPlayer.age = age;
  localModel.getModule(LocalStage).currentPassStageID = Number(query.get('stage') ?? 30);
  for (const card of owned.getCardArray()) {
    const { id, unlockAge } = card.entry;
    if (unlockAge > age || id % 5 === 3) continue;
    owned.addCard(id);
    owned.addCardFragment(id, (id * 37) % 130);
    card.record.level = 1 + (id % 7);
  }
  const currency = localModel.getModule(LocalCurrency);
  const points = Number(query.get('points') ?? 1234);
  currency.set(sCurrencyConfig.config.cardUpgradePoint, points);
  currency.set(sCurrencyConfig.config.pullCardPoint, points);

  setTimeout(() => {
    sGUI.reset();
    sGUI.openStackUI('prefabs/ui/main', (main) =>
      main?.getComponent(MainTabUI)?.openTab(Number(query.get('tab') ?? 3)),
    );
    const card = owned.getCard(Number(query.get('card')));
    if (card) setTimeout(() => openCard(card), 500);
    const show = query.get('show');
    if (show) setTimeout(() => sGUI.openDialogUI(`prefabs/ui/${show}`), 500);
  }, 100);
  return node('Canvas', { w: 720, h: 1280 }, fullScreen(), use(Clock));
};

export default cards;
