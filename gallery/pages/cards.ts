import { LocalCardPackage } from '../../src/cards/local_card_package';
import { openCard } from '../../src/cards/open_card';
import { sCurrencyConfig } from '../../src/data/currency_config';
import { LocalCurrency } from '../../src/economy/local_currency';
import { node, use } from '../../src/engine/build';
import { sGGame } from '../../src/framework/g_game';
import { MainTabUI } from '../../src/shell/main_tab_ui';
import { sGUI } from '../../src/ui/g_ui';
import { fullScreen } from '../../src/ui/kit';
import { Clock, growTo, startModels } from '../models';
import type { Page } from '../page';

/**
 * The screens of the cards, with some cards in the collection: "cards?tab=3" shows a page of the main view, "&show=NAME"
 * a dialog and "&card=31" the details of a card. "&stage=90" is the last won stage, and "&points=99" the amount of the
 * cards' currencies.
 */
const cards: Page = async (query) => {
  await startModels();
  growTo(Number(query.get('stage') ?? 90));

  const { localModel } = sGGame;
  const owned = localModel.getModule(LocalCardPackage);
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
