/*
 * Builds the dialog after a defeat: title, team, three lines of advice, and buttons to leave or to
 * try again. The buttons go to `BattleDefeatUI`, which attaches the click handlers and decides,
 * whenever it is enabled, whether the advice and the leave button are shown. A column stacks the
 * rows below the title, so the space of hidden advice is not reserved. The opening clip moves the
 * title and the speech bubble, which it finds by their node names.
 */
import { popUp } from '../../economy/reward_motion';
import { node, use } from '../../engine/build';
import { type Clip, column, playing, row } from '../../engine/components';
import type { Node } from '../../engine/node';
import { button, look, patch, picture, popFrame, text } from '../../ui/kit';
import { BattleDefeatUI } from './battle_defeat_ui';
import { resultTitle, titleTracks } from './result_parts';
import { type TeamParade, teamParade } from './team_parade';

/**
 * The bubble pops up at 0.5 s, just when the emblem of the title lands. Both must stay children of
 * `comfort`, the node on which the clip plays.
 */
const opening: Clip = {
  name: 'settlement_fail_anim',
  tracks: [...titleTracks(false), popUp('words', 0.5, 0.35)],
};

/** A button to a page with upgrades, with the icon of that page. */
function advice(
  name: string,
  icon: string,
  key: string,
  hint: string,
): { line: Node; go: ReturnType<typeof button> } {
  // Kept apart from the line, because the caller puts the line into the layout and gives the
  // button to `BattleDefeatUI`.
  const go = button(name, { x: 186, w: 190, h: 76, text: 'ui.labelButtonGoTo', color: 'yellow' });
  // The hint reaches from x -184 to 80 and the button from 91 to 281, so a wider hint would run
  // into the button.
  const line = patch(
    `line_${name}`,
    'ui/sheet',
    { w: 600, h: 104 },
    picture('icon', icon, { x: -240, w: 82, h: 82 }),
    text('label', key, { x: -184, y: 17, size: 34, anchor: [0, 0.5] }),
    text('hint', hint, {
      x: -184,
      y: -23,
      w: 264,
      h: 34,
      size: 24,
      color: look.softInk,
      align: 'left',
      anchor: [0, 0.5],
    }),
    go,
  );
  return { line: line.node, go };
}

/**
 * `lineup` takes its type from `TeamParade` and is passed on to `teamParade` unchanged.
 */
interface Defeat extends Partial<Pick<TeamParade, 'lineup'>> {
  /** Text key of the reason to upgrade buildings. */
  buildingHint?: string;
  /** Text key of an additional hint. */
  hint?: string;
}

/** The dialog after a defeat. */
export function defeatDialog(
  name: string,
  { buildingHint = 'ui.labelBattleFailPromoteDesc1', hint, lineup }: Defeat = {},
): Node {
  const building = advice(
    'button_upgrade_building',
    'icon/tab_home',
    'ui.labelBattleFailPromote1',
    buildingHint,
  );
  const pull = advice(
    'button_pull_card',
    'icon/tab_pull',
    'ui.labelBattleFailPromote2',
    'ui.labelBattleFailPromoteDesc2',
  );
  const card = advice(
    'button_upgrade_card',
    'icon/tab_cards',
    'ui.labelBattleFailPromote3',
    'ui.labelBattleFailPromoteDesc3',
  );
  // Three lines of 104 with two gaps of 12 make the height of 336. Another line would need a
  // larger one.
  const advices = column('advise', { w: 600, h: 336, spacingY: 12 }, building.line, pull.line, card.line);
  // The frame has no close button, so this one closes the dialog. `BattleDefeatUI` hides it while
  // the advice is still locked and the player has soldiers equipped, and then only the retry
  // button is left in the centred row.
  const close = button('button_determine', { w: 230, h: 112, color: 'blue', text: 'ui.labelDetermine' });
  const retry = button('button_retry', { w: 330, h: 112, text: 'ui.labelRetry' });
  return popFrame(
    name,
    { look: 'bare', close: false, h: 1100 },
    use(BattleDefeatUI, {
      closeButton: close,
      retryButton: retry,
      upgradeBuildingButton: building.go,
      pullCardButton: pull.go,
      upgradeCardButton: card.go,
      adviseRoot: advices.node,
    }),
    node(
      'comfort',
      { y: 20 },
      playing(opening),
      resultTitle('ui.labelSettlementFailName', false, 384),
      column(
        'rows',
        { y: 166, w: 640, h: 0, anchor: [0.5, 1], spacingY: 26, resize: 'container' },
        node('team_room', { w: 640, h: 170 }, teamParade('team', { y: -40, cheers: false, lineup })),
        advices,
        row('buttons', { w: 640, h: 112, justify: 'center', spacingX: 24 }, close, retry),
        !!hint && text('hint', hint, { size: 28, color: look.white }),
      ),
      patch(
        'words',
        'kit/bubble',
        { y: 242, w: 290, h: 112 },
        text('label', 'ui.labelSettlementFailTips', { y: 12, w: 250, h: 60, size: 46, color: look.bad }),
      ),
    ),
  );
}
