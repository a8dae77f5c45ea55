import { sAvatarConfig } from '../../data/avatar_config';
import { node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import { type Clip, figure, playing, sprite, track } from '../../engine/components';
import type { Figure } from '../../engine/figure/figure';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { tween } from '../../engine/tween';
import { sGNode } from '../../ui/g_node';
import { sGUI } from '../../ui/g_ui';

/** Seconds for the walk from one stage to the next. */
const walkTime = 1.1;

/** Marks the next stage on the map, with a ring of light and a soldier of the map's age. */
export class MapMarker extends Component {
  hero!: Figure;
  /** Contains the hero, his shadow and the pointer. */
  walker!: Node;
  pointer!: Node;

  private place!: Vec2;
  private from?: Vec2;

  /** `place` is the hero's position. He walks there from the stage at `from`. Both are relative to the next stage. */
  init(age: number, place: Vec2, hasPointer: boolean, from?: Vec2): void {
    const look = sAvatarConfig.getEntry(age * 1000 + 1)!;
    const isRight = !from || from.x < 0;
    this.hero.node.scaleX *= isRight === look.spineFaceRight ? 1 : -1;
    sGNode.setSpine(this.hero, look.spine, 'idle', this);
    this.place = place;
    this.pointer.active = hasPointer;
    this.from = from;
    this.walker.setPosition(place.x + (from?.x ?? 0), place.y + (from?.y ?? 0));
  }

  /** Waits for the end of the loading screen after a battle, so that the player sees the hero walk. */
  override update(): void {
    if (!this.from || sGUI.isLoading()) return;
    this.from = undefined;
    tween(this.walker)
      .delay(0.4)
      .call(() => this.hero.setAnimation(0, 'move', true))
      .moveTo(walkTime, this.place.x, this.place.y)
      .call(() => this.hero.setAnimation(0, 'idle', true))
      .start();
  }

  override onDisable(): void {
    sGNode.targetOff(this);
  }
}

const ripple: Clip = {
  name: 'ripple',
  loop: true,
  tracks: [track('', 'scale', [0, 0.9, 'quadOut'], [1.4, 1.55]), track('', 'opacity', [0, 255], [1.4, 0])],
};

const pointing: Clip = {
  name: 'pointing',
  loop: true,
  tracks: [track('', 'y', [0, 128, 'quadOut'], [0.45, 146, 'quadIn'], [0.9, 128])],
};

export function mapMarker(): Node {
  const hero = figure('hero', { scale: 1 });
  const pointer = sprite('pointer', 'images/world_map/pointer', { y: 128, w: 48, h: 44 }, playing(pointing));
  const walker = node('walker', {}, sprite('shadow', 'kit/shadow', { w: 74, h: 28 }), hero, pointer);
  return node(
    'pos',
    {},
    use(MapMarker, { hero, walker, pointer: pointer.node }),
    sprite('ring', 'images/world_map/ring', { w: 120, h: 108 }, playing(ripple)),
    walker,
  );
}
