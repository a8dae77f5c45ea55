/*
 * Builds the recorder's two buttons and two labels, and hands them with the blink animation to
 * `GameRecorderUI`.
 */
import { node, use } from '../../../engine/build';
import { type Animation, type Clip, clips, track } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { button, look, plainText } from '../../../ui/kit';
import { GameRecorderUI } from '../../game_recorder_ui';

/**
 * One half of a blink, which changes the opacity of the child named `stop`. The first clip dims it
 * from 255 to 120 and the second brings it back, so the two played in turn take one second.
 */
const blink = (name: string, from: number, to: number): Clip => ({
  name,
  duration: 0.5,
  tracks: [track('stop', 'opacity', [0, from], [0.5, to])],
});

/** The buttons that start and stop a recording of the screen. */
export default function gameRecorder(): Node {
  const start = button('start', { w: 120, h: 76, color: 'red', icon: 'icon/rewarded_video_ad' });
  const stop = button('stop', { w: 120, h: 76, color: 'grey', plain: '■' });
  // Has the same place as `status`, so the two overlap if both have a text.
  const remain = plainText('remain_time', '', { y: -58, size: 26, color: look.white });
  const status = plainText('status', '', { y: -58, size: 24, color: look.white });
  const animation: Animation = clips(
    blink('game_recorder_anim1', 255, 120),
    blink('game_recorder_anim2', 120, 255),
  );
  return node(
    'game_recorder',
    { w: 130, h: 140 },
    animation,
    use(GameRecorderUI, {
      buttonStart: start,
      buttonStop: stop,
      labelRemainTime: remain,
      labelStatus: status,
      animRecording: animation,
    }),
    start,
    stop,
    remain,
    status,
  );
}
