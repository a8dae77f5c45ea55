/*
 * Builds a strip with three places for bonus icons, at x 62, 170 and 278, and hands them in this
 * order to `BattleStartBuffStatusUI`. Each place has its own `buff_appear` clip, so one can pop up
 * without the others.
 */
import { popUp } from '../../../economy/reward_motion';
import { node, use } from '../../../engine/build';
import { type Clip, clips, sprite, Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, patch, plainText } from '../../../ui/kit';
import { BattleStartBuffStatusUI } from '../../hud/battle_start_buff_status_ui';

const appear: Clip = { name: 'buff_appear', tracks: [popUp('', 0, 0.4)] };

/** Small icons on the left, below the progress line. */
export default function battleBuffStatus(): Node {
  // A place and the quality frames inside it both start inactive, so showing a bonus takes two
  // steps: activating the place and activating one of its frames.
  const places = [1, 2, 3].map((i) =>
    node(
      `buff_bottom${i}`,
      { x: 62 + (i - 1) * 108, active: false },
      clips(appear),
      node(
        'quality_root',
        { scale: 0.6 },
        [1, 2, 3].map((n) => patch(`quality${n}`, `ui/quality${n + 1}`, { w: 120, h: 120, active: false })),
      ),
      sprite('icon', '', { w: 56, h: 56 }),
      plainText('label_name', '', { y: -48, w: 104, h: 30, size: 24, color: look.white }),
    ),
  );
  return node(
    'battle_buff_status',
    { w: 300, h: 100, anchor: [0, 0.5] },
    use(Widget, { left: 0, top: 190 }),
    use(BattleStartBuffStatusUI, { buffRootArray: places }),
    places,
  );
}
