import type { NodeProps } from '../../engine/build';
import { sprite, withComponent } from '../../engine/components';
import { EncourageIconUI } from '../../platform/encourage_icon_ui';

/** The icon that shows how an offer is paid: by a video or by sharing. */
export function wayIcon(name = 'way', place: NodeProps = {}): EncourageIconUI {
  const videoNode = sprite('video', 'ui/way_video', { w: 50, h: 43 });
  const shareNode = sprite('share', 'ui/way_share', { w: 50, h: 43, active: false });
  const fields = { videoNode: videoNode.node, shareNode: shareNode.node };
  return withComponent(EncourageIconUI, name, { w: 50, h: 46, ...place, ...fields }, [videoNode, shareNode]);
}
