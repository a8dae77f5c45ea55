import { type NodeProps, node, use } from '../../engine/build';
import { sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { EncourageIconUI } from '../../platform/encourage_icon_ui';

/** Shows how an offer is paid: a film, a share, or nothing. Ask it for its `EncourageIconUI`. */
export function wayIcon(name = 'way', place: NodeProps = {}): Node {
  const videoNode = sprite('video', 'ui/way_video', { w: 50, h: 43 });
  const shareNode = sprite('share', 'ui/way_share', { w: 50, h: 43, active: false });
  return node(
    name,
    { w: 50, h: 46, ...place },
    use(EncourageIconUI, { videoNode, shareNode }),
    videoNode,
    shareNode,
  );
}
