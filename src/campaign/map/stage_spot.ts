/*
 * Builds the numbered disc of one stage as a node that can be tapped, and switches it between
 * three looks. A new spot has the look of a coming stage and keeps it until show changes picture
 * and outline together.
 */
import { use } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Label, type Sprite, sprite } from '../../engine/components';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { plainText, touchable } from '../../ui/kit';

export type SpotState = 'passed' | 'present' | 'coming';

/** Outline colours of the number. */
const outlines: Record<SpotState, number> = { passed: 0x9a4d04, present: 0x8f1f1b, coming: 0x5b5363 };

export class StageSpot extends Component {
  disc!: Sprite;
  number!: Label;

  show(state: SpotState): void {
    this.disc.frame = `images/world_map/spot_${state}`;
    this.number.outlineColor = outlines[state];
  }
}

export function stageSpot(number: number, place: Vec2): Node {
  const disc = sprite('disc', 'images/world_map/spot_coming', { w: 96, h: 88 });
  const label = plainText('number', `${number}`, {
    y: 3,
    size: 34,
    color: 0xffffff,
    outline: outlines.coming,
  });
  const spot = use(StageSpot, { disc, number: label });
  // WorldMapUI finds the stages by these names, counting up from level_1, and stops at the first
  // number that is missing.
  return touchable(`level_${number}`, { ...place, w: 96, h: 88 }, spot, disc, label).node;
}
