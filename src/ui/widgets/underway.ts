import { node } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Button, playing } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../g_node';
import { loadAnim } from '../kit/clips';
import { spinner } from '../kit/spinner';

/** Seconds until the spinner appears. */
const unnoticed = 1;

/** Shows a spinner on a button while its action is running. */
class Underway extends Component {
  private wheel?: Node;

  begin(): void {
    this.end();
    this.scheduleOnce(this.show, unnoticed);
  }

  end(): void {
    this.unschedule(this.show);
    this.wheel?.destroy();
    this.wheel = undefined;
  }

  private show = (): void => {
    const { width, height } = this.node;
    this.wheel = node(
      'underway',
      { z: 60 },
      playing(loadAnim),
      spinner({ scale: Math.min(width, height) / 140 }),
    );
    this.node.addChild(this.wheel);
  };
}

/** Shows a spinner on the button after a second. Call the returned function when the action has ended. */
export function showUnderway(button?: Button): () => void {
  if (!button) return () => {};
  const mark = sGNode.addUniqueComponent(button.node, Underway);
  mark.begin();
  return () => {
    if (mark.isValid) mark.end();
  };
}
