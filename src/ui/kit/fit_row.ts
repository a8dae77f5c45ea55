import { type Content, use } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Layout, type Props, row } from '../../engine/components';

/** Scales its node down when it is wider than `room`. */
export class FitWidth extends Component {
  room = 0;

  override settle(): boolean {
    const { node } = this;
    const scale = Math.min(1, this.room / (node.width || 1));
    if (Math.abs(scale - node.scale) < 0.001) return false;
    node.scale = scale;
    return true;
  }
}

/** A centred row of pictures and texts. It is scaled down when it is wider than `room`. */
export function fitRow(
  name: string,
  { room, ...place }: Props<Layout> & { room: number },
  ...content: Content[]
): Layout {
  return row(name, { spacingX: 8, resize: 'container', ...place }, use(FitWidth, { room }), ...content);
}
