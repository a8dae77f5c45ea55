/*
 * Shows a label as a single patch with a texture borrowed from `LabelTextures`, which goes back
 * through `release`.
 */
import type { Label } from '../components/label';
import type { LabelTextures } from './label_textures';
import type { Content, NodeView } from './node_view';
import { Patch } from './patch';
import { quad } from './sprite_shape';

export function labelContent(label: Label, view: NodeView, textures: LabelTextures): Content | null {
  const taken = textures.take(label);
  // Without visible text nothing was taken, so nothing needs releasing.
  if (!taken) return null;
  const { texture, box } = taken.picture;
  const patch = new Patch(texture, quad(box), view.groupTransform);
  // The letters already have their colours; only the opacity follows the node.
  const place = (): void => {
    patch.transform = view.groupTransform;
    // White as tint leaves the texture's colours unchanged.
    patch.color = ((view.groupColorAlpha & 0xff000000) | 0xffffff) >>> 0;
  };
  return { patches: [patch], place, release: taken.release };
}
