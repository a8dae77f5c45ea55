import { node } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Button, playing } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGNode } from '../g_node';
import { loadAnim } from '../kit/clips';
import { spinner } from '../kit/spinner';

/** Seconds for which nobody asks himself whether a touch was heard. */
const unnoticed = 1;

/** A wheel turns on the button as long as what it was touched for is under way. */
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

/** What the button was touched for begins. Call what this answers when it has ended. */
export function showUnderway(button?: Button): () => void {
  if (!button) return () => {};
  const mark = sGNode.addUniqueComponent(button.node, Underway);
  mark.begin();
  return () => {
    if (mark.isValid) mark.end();
  };
}
