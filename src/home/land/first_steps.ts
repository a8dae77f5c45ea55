import { node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import { Button, type Clip, playing, sprite } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { sGUI } from '../../ui/g_ui';
import { eBuildingType } from '../building_type';
import { LocalBuildingPackage } from '../local_building_package';

/** What a newcomer does first, by its registered name; the later step goes before the earlier. */
const steps = ['building_bt2.button_unlock', 'building_bt1.button_upgrade', 'building_bt1.goods_tips'];

const tapping: Clip = {
  name: 'tapping',
  duration: 0.9,
  loop: true,
  tracks: [
    {
      path: 'hand',
      field: 'scale',
      keys: [
        [0, 1, 'sineInOut'],
        [0.35, 0.82, 'sineInOut'],
        [0.9, 1],
      ],
    },
  ],
};

/** Points at the next thing to touch until the second building stands, and at the door to the next age. */
class FirstSteps extends Component {
  hand!: Node;

  override lateUpdate(dt: number): void {
    const target = nextSteps()
      .map(touchableNode)
      .find((found) => found);
    this.hand.active = !!target;
    if (!target) return;
    const { x, y } = this.node.parent!.toLocal(
      target.toWorld({ x: target.width * 0.2, y: 14 - target.height / 2 }),
    );
    const way = Math.min(1, dt * 9);
    this.node.setPosition(this.node.x + (x - this.node.x) * way, this.node.y + (y - this.node.y) * way);
  }
}

function nextSteps(): string[] {
  const buildings = sGGame.localModel.getModule(LocalBuildingPackage);
  if (buildings.checkUpgradeAge() === 0) return ['map_home_bottom.age_botton'];
  return buildings.getBuildingByType(eBuildingType.granary)?.isUnlock() ? [] : steps;
}

function touchableNode(name: string): Node | undefined {
  const found = sGUI.getNode(name);
  return found?.getComponent(Button)?.interactable ? found : undefined;
}

/** A hand for those who open the game for the first time. */
export function firstSteps(): Node {
  const hand = sprite('hand', 'kit/finger', { anchor: [0.36, 0.92], active: false });
  return node('first_steps', {}, playing(tapping), use(FirstSteps, { hand: hand.node }), hand);
}
