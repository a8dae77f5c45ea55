import { type CurrencyId, sCurrencyConfig } from '../data/currency_config';
import { type Content, fill, type NodeProps, use } from '../engine/build';
import { type Button, row } from '../engine/components';
import type { Node } from '../engine/node';
import { currencyBar, look, plainText } from '../ui/kit';
import { ActionPointRecoverTimeUI } from './action_point_recover_time_ui';
import { AddActionPointButtonRootUI } from './add_action_point_button_root_ui';
import { GameCurrencyUI } from './game_currency_ui';

/** Node name of each counter, and the field of `GameCurrencyUI` for its label. */
const counters: Record<Exclude<CurrencyId, 'vipExp'>, [name: string, field: keyof GameCurrencyUI]> = {
  actionPoint: ['currency_action', 'currencyActionLable'],
  cardUpgradePoint: ['currency_card', 'currencyCardUpgradeLable'],
  buildingUpgradePoint: ['currency_building', 'currencyBuildingUpgradeLable'],
  pullCardPoint: ['currency_diamond', 'currencyPullCardLable'],
  questToken: ['currency_quest_token', 'currencyQuestTokenLable'],
  talentPoint: ['currency_talent', 'currencyQTalentPointLable'],
};

/**
 * Creates a row of counters that show the player's currencies. With `refill`, the counter of action points also shows
 * the time until the next one, and a tap on it offers more. Example:
 * `currencyCounters('currency', ['buildingUpgradePoint', 'actionPoint'], { y: 560, refill: true })`
 */
export function currencyCounters(
  name: string,
  currencies: (keyof typeof counters)[],
  { refill = false, ...place }: NodeProps & { refill?: boolean } = {},
  ...content: Content[]
): Node {
  const ui = use(GameCurrencyUI);
  const bars = currencies.map((id) => {
    const [node, field] = counters[id];
    const refills = refill && id === 'actionPoint';
    const sound = refills ? undefined : '';
    const icon = sCurrencyConfig.config[id].smallIcon;
    const bar = currencyBar(node, { icon, plus: refills, w: 250, sound });
    Object.assign(ui, { [field]: bar.label });
    return refills ? withRefill(bar) : bar;
  });
  return row(name, { h: 52, spacingX: 32, resize: 'container', ...place }, ui, bars, ...content).node;
}

function withRefill(bar: Button): Button {
  const time = plainText('label_recover_time', '', { x: 6, y: -38, size: 22, color: look.white });
  fill(bar.node, [
    time,
    use(ActionPointRecoverTimeUI, { recoverTimeLabel: time }),
    use(AddActionPointButtonRootUI, { addActionPointButton: bar }),
  ]);
  return bar;
}
