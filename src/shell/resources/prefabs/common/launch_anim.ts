import { node, use } from '../../../../engine/build';
import { type Clip, playing, sprite, track, Widget } from '../../../../engine/components';
import type { Node } from '../../../../engine/node';
import { ChannelNode } from '../../../../platform/channel_node';
import { enumChannelType } from '../../../../platform/common_channel_config';
import { fullScreen } from '../../../../ui/kit';
import { Cover } from '../../../../ui/widgets/cover';

/** The clouds move across the screen. */
const drift: Clip = {
  name: 'drift',
  loop: true,
  duration: 60,
  tracks: [
    track('cloud1', 'x', [0, -560], [60, 560]),
    track('cloud2', 'x', [0, 140], [25, 620], [25, -620, 'step'], [60, 140]),
  ],
};

const breathe: Clip = {
  name: 'breathe',
  loop: true,
  duration: 4,
  tracks: [track('', 'scale', [0, 1, 'sineInOut'], [2, 1.035, 'sineInOut'], [4, 1])],
};

/** The background of the loading screen and the login: a valley. */
export default function launchAnim(): Node {
  const picture = node(
    'default',
    { w: 720, h: 1280 },
    fullScreen(),
    playing(drift),
    // Aligned at the bottom, so that the people in the picture are above the loading bar on every screen.
    sprite('backdrop', 'launch/backdrop', { w: 720, h: 1560 }, use(Cover), use(Widget, { bottom: 0 })),
    sprite('cloud1', 'launch/cloud1', { y: 470, opacity: 225 }),
    sprite('cloud2', 'launch/cloud2', { y: 300, opacity: 190 }),
    sprite('logo', 'launch/logo', { y: 400 }, playing(breathe)),
  );
  const channels = use(ChannelNode, { channelTypeArray: [enumChannelType.default], nodeArray: [picture] });
  return node('launch_anim', { w: 720, h: 1280 }, fullScreen(), channels, picture);
}
