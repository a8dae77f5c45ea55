/*
 * Shows a dialog that follows a battle, on top of a battlefield. The page starts the models and
 * writes cards, stages and an army into them, and then lets the stage modules handle a victory or
 * a sweep. After that it loads the layout, so that the dialog is made from the finished result.
 */
import { LocalSoldierPackage } from '../../src/army/local_soldier';
import { CardOwner } from '../../src/army/owners';
import { BattleResultUI } from '../../src/battle/battle_result_ui';
import { LocalBattle } from '../../src/battle/local_battle';
import { LocalBattleStage } from '../../src/campaign/local_battle_stage';
import { LocalStage } from '../../src/campaign/local_stage';
import { sCurrencyConfig } from '../../src/data/currency_config';
import { LocalCurrency } from '../../src/economy/local_currency';
import { node } from '../../src/engine/build';
import { sprite } from '../../src/engine/components';
import type { Node } from '../../src/engine/node';
import { sGGame } from '../../src/framework/g_game';
import { fullScreen } from '../../src/ui/kit';
import { startModels } from '../models';
import type { Page } from '../page';

/**
 * The glob gives functions that import a layout when they are called, so the one dialog that is
 * shown is the one that gets loaded.
 */
const layouts = import.meta.glob<() => Node>('../../src/{battle,campaign}/prefabs/ui/*.ts', {
  import: 'default',
});

/**
 * The dialogs after a battle: "results?show=settlement_win&stage=12". "&sweep=5" is the number of battles for
 * `settlement_win_sd`, "&cards=31,34,38" are the player's cards, and "&land=age3" is the battlefield in the background.
 */
const results: Page = async (query) => {
  await startModels();
  const { localModel } = sGGame;
  const stages = localModel.getModule(LocalStage);
  const stage = Number(query.get('stage') ?? 12);
  const cards = localModel.getModule(CardOwner);
  for (const id of query.get('cards')?.split(',') ?? ['31', '34', '36', '38']) cards.addCard(Number(id));
  localModel.getModule(LocalCurrency).set(sCurrencyConfig.config.actionPoint, 60);
  // Stage 12 counts as the current battle and 11 as won. For stage 1 the won stage stays at 1 and
  // does not fall to 0.
  stages.currentPassStageID = Math.max(1, stage - 1);
  stages.currentBattleStageID = stage;
  // The army is read after the cards were added, so that it can take them into account.
  localModel.getModule(LocalBattle).army.soldiers = localModel
    .getModule(LocalSoldierPackage)
    .getActiveSoldierArray();
  const name = query.get('show') ?? 'settlement_win';
  if (name === 'settlement_win') localModel.getModule(LocalBattleStage).onVictory();
  stages.activeSweep();
  stages.effectSweep();
  if (name === 'settlement_win_sd') stages.sweep(Number(query.get('sweep') ?? 1));
  // The slash makes the whole file name count: "win" does not find "settlement_win.ts". A name
  // without a file makes the page fail at the next step.
  const path = Object.keys(layouts).find((each) => each.endsWith(`/${name}.ts`))!;
  const made = (await layouts[path]())();
  // Layouts without this component skip the call. The choice is just printed, since no battle
  // waits for it.
  made.getComponent(BattleResultUI)?.init((choice) => console.log('The player chose', choice));
  const land = `images/battle_map/${query.get('land') ?? 'age2'}`;
  return node(
    'scene',
    { w: 720, h: 1280 },
    fullScreen(),
    [-1440, 0].map((x) => [
      sprite('far', `${land}/far`, { x: x + 720, y: 460 }),
      sprite('ground', `${land}/ground`, { x: x + 720, y: -212 }),
    ]),
    made,
  );
};

export default results;
