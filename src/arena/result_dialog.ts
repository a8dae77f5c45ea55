/*
 * Builds the dialog that closes an arena fight, in a version for victory and one for defeat. The
 * labels are made first, without text, then placed in the layout and also handed to the view,
 * which needs them to show the numbers. A score block and a rank block share the same board. The
 * opening animation finds its targets by node name, so the names in the layout and the paths in
 * the tracks have to change together.
 */
import { buttonTracks, resultTitle, titleTracks } from '../battle/result/result_parts';
import { teamParade } from '../battle/result/team_parade';
import { confetti, confettiTracks } from '../economy/confetti';
import { popUp } from '../economy/reward_motion';
import { node, use } from '../engine/build';
import type { ConcreteComponentClass } from '../engine/component';
import { type Clip, clips, type Label, row, sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { nameForGuide } from '../ui/g_global_node';
import { button, fitRow, look, patch, plainText, popFrame, text } from '../ui/kit';
import type { PVPBattleResultUI } from './pvp_battle_result_ui';
import { pvpLineup } from './pvp_lineup';

/** The result of a fight in the arena, with the player's team. */
export function resultDialog(
  name: string,
  isVictory: boolean,
  view: ConcreteComponentClass<PVPBattleResultUI>,
): Node {
  const number = (label: string, size: number, color: number = look.white): Label =>
    plainText(label, '', { size, color });
  const lastScore = number('label_last_score', 46);
  const delta = number('label_delta', 64, isVictory ? look.gold : 0xff8a7a);
  const score = number('label_score', 56);
  // Only a victory shows the way from the old rank to the new one. After a defeat this label and
  // its arrow are left out, the view gets undefined for `lastRankLabel`, and the row holds just
  // the current rank.
  const lastRank = isVictory ? number('label_last_rank', 46) : undefined;
  const rank = number('label_rank', 64, look.gold);
  const opponent = number('label_opponent', 34);
  const caption = (key: string) => text('caption', key, { y: 56, w: 300, h: 46, size: 34, color: look.gold });
  const arrow = () => sprite('arrow', 'ui/arrow', { w: 38, h: 46 });
  const scoreRoot = node(
    'score',
    { y: 24 },
    caption('ui.labelMyIntegralName'),
    fitRow('scores', { y: -18, room: 540, spacingX: 26 }, lastScore, delta, arrow(), score),
  );
  // Has the same position as `scoreRoot`, so the two would overlap if both were visible. The view
  // gets both roots for this reason.
  const rankRoot = node(
    'rank',
    { y: 24 },
    caption('ui.labelMyRankName'),
    fitRow('ranks', { y: -18, room: 540, spacingX: 26 }, lastRank, isVictory && arrow(), rank),
  );
  const close = button('button_determine', {
    y: -330,
    w: 320,
    h: 116,
    color: isVictory ? 'green' : 'blue',
    text: isVictory ? 'ui.labelButtonDungeonSettlementOk' : 'ui.labelDetermine',
    sound: isVictory ? '' : undefined,
  });
  // Plays in steps: the team pops up at 0.45 seconds, the board at 0.6 and the score change at
  // 0.9. Paths start at the `result` node, which carries `anim`.
  const opening = (clip: string, hasConfetti: boolean): Clip => ({
    name: clip,
    tracks: [
      ...titleTracks(isVictory),
      popUp('team', 0.45, 0.35),
      popUp('board', 0.6, 0.35),
      popUp('board/score/scores/label_delta', 0.9, 0.35),
      ...buttonTracks('button_determine').map((track) => ({
        ...track,
        keys: track.keys.map((key) => [key[0] + 0.9, ...key.slice(1)] as typeof key),
      })),
      ...(hasConfetti ? confettiTracks('confetti', 0.5) : []),
    ],
  });
  // Two clips with the same motion, which differ only in the final digit of their names.
  const anim = clips(opening(`${name}1`, isVictory), opening(`${name}2`, isVictory));
  const made = popFrame(
    name,
    { look: 'bare', close: false, h: 1100 },
    use(view, {
      closeButton: close,
      anim,
      scoreRoot,
      lastScoreLabel: lastScore,
      deltaScoreLabel: delta,
      scoreLabel: score,
      rankRoot,
      lastRankLabel: lastRank,
      rankLabel: rank,
      opponentLabel: opponent,
    }),
    node(
      'result',
      { y: 30 },
      anim,
      isVictory && confetti('confetti'),
      resultTitle(isVictory ? 'ui.labelSettlementWinName' : 'ui.labelSettlementFailName', isVictory, 350),
      teamParade('team', { y: 120, cheers: isVictory, lineup: pvpLineup }),
      patch(
        'board',
        'ui/board',
        { y: -98, w: 620, h: 220 },
        scoreRoot,
        rankRoot,
        row(
          'opponent',
          { y: -74, w: 560, h: 40, justify: 'center', spacingX: 12 },
          sprite('icon', 'icon/battle', { w: 42, h: 42 }),
          opponent,
        ),
      ),
      close,
    ),
  );
  return nameForGuide(made, close);
}
