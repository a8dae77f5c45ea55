import { type CurrencyId, sCurrencyConfig } from '../data/currency_config';
import { type Content, type NodeProps, use } from '../engine/build';
import { Button, Label, row } from '../engine/components';
import type { Node } from '../engine/node';
import { currencyBar, look, plainText } from '../ui/kit';
import { ActionPointRecoverTimeUI } from './action_point_recover_time_ui';
import { AddActionPointButtonRootUI } from './add_action_point_button_root_ui';
import { GameCurrencyUI } from './game_currency_ui';

const fields: Partial<Record<CurrencyId, keyof GameCurrencyUI>> = {
  actionPoint: 'currencyActionLable',
  cardUpgradePoint: 'currencyCardUpgradeLable',
  buildingUpgradePoint: 'currencyBuildingUpgradeLable',
  pullCardPoint: 'currencyPullCardLable',
  questToken: 'currencyQuestTokenLable',
  talentPoint: 'currencyQTalentPointLable',
};

/**
 * The player's amounts of some currencies, side by side, always up to date:
 * `currencyCounters('currency', ['buildingUpgradePoint', 'actionPoint'], { y: 560, refill: true })`. With `refill`
 * the action points count down to the next one, and a touch offers more.
 */
export function currencyCounters(
  name: string,
  currencies: CurrencyId[],
  { refill = false, ...place }: NodeProps & { refill?: boolean } = {},
  ...content: Content[]
): Node {
  const ui = use(GameCurrencyUI);
  const bars = currencies.map((id) => {
    const refills = refill && id === 'actionPoint';
    const bar = currencyBar(id, {
      icon: sCurrencyConfig.config[id].smallIcon,
      plus: refills,
      w: refills ? 230 : 190,
    });
    Object.assign(ui, { [fields[id]!]: bar.getChildByName('label')!.getComponent(Label)! });
    return refills ? withRefill(bar) : bar;
  });
  return row(name, { h: 52, spacingX: 20, resize: 'container', ...place }, ui, bars, ...content);
}

function withRefill(bar: Node): Node {
  const time = plainText('recover_time', '', { y: -42, w: 120, h: 30, size: 22, color: look.white });
  bar.addChild(time);
  bar.addComponent(use(ActionPointRecoverTimeUI, { recoverTimeLabel: time.getComponent(Label)! }));
  bar.addComponent(use(AddActionPointButtonRootUI, { addActionPointButton: bar.getComponent(Button)! }));
  return bar;
}
