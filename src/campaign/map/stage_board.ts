import { Component } from '../../engine/component';
import type { Layout } from '../../engine/components';
import { FitWidth } from '../../ui/kit/fit_row';

/** From this width on, the lines are side by side. */
const rowWidth = 560;
const margin = 12;

/** Shows the next stage. Fills the space that the buttons leave in their row. */
export class StageBoard extends Component {
  lines!: Layout;

  override settle(): boolean {
    const { node, lines } = this;
    const row = node.parent!;
    const buttons = row.children.filter((child) => child.active && child !== node);
    const width = buttons.reduce((rest, button) => rest - button.width, row.width);
    if (width === node.width) return false;
    node.width = width;
    lines.type = width < rowWidth ? 'column' : 'row';
    for (const line of node.getComponentsInChildren(FitWidth)) line.room = width - 2 * margin;
    lines.updateLayout();
    return true;
  }
}
