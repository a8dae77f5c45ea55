/*
 * Builds the dialog for a lost battle in the hero's tower: a defeat title, a bubble with a few
 * words, a hint and a button to leave. The opening clip sits on 'comfort' and finds its parts by
 * name, so 'words' and 'talents' must be spelled alike in the popUp calls and in the patches.
 */
import { resultTitle, titleTracks } from '../../../battle/result/result_parts';
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { playing, sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, patch, popFrame, text } from '../../../ui/kit';
import { XbjqBattleDefeatUI } from '../../xbjq/xbjq_battle_defeat_ui';

export default function battlePtSettlementFail(): Node {
  // The frame is made with `close: false`, so this button is handed to the view as its
  // closeButton. It is placed outside 'comfort', apart from the parts that the opening clip
  // animates.
  const close = button('button_determine', { y: -190, w: 300, h: 112, text: 'ui.labelDetermine' });
  return popFrame(
    'battle_pt_settlement_fail',
    { look: 'bare', close: false, h: 1100 },
    use(XbjqBattleDefeatUI, { closeButton: close }),
    node(
      'comfort',
      { y: 60 },
      playing({
        name: 'opening',
        tracks: [...titleTracks(false), popUp('words', 0.5, 0.35), popUp('talents', 0.7, 0.3)],
      }),
      resultTitle('ui.labelSettlementFailName', false, 250),
      patch(
        'words',
        'kit/bubble',
        { y: 92, w: 290, h: 112 },
        text('label', 'ui.labelSettlementFailTips', { y: 12, w: 250, h: 60, size: 46, color: look.bad }),
      ),
      patch(
        'talents',
        'ui/chip',
        { y: -50, w: 620, h: 96 },
        sprite('icon', 'images/main/ui228', { x: -262, w: 66, h: 66 }),
        text('label', 'ui.labelBattlePtFailTips', { x: 28, w: 500, h: 66, size: 28, color: look.white }),
      ),
    ),
    close,
  );
}
