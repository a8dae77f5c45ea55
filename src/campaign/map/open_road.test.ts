/*
 * Opens the world map in a running game and sends test touches to it, to find stages hidden by
 * panels and buttons that lie over the bare map. Both screen sizes share one game, so `openMapAt`
 * sets the progress anew for each stage. Faults are collected and compared once at the end.
 */
import { beforeAll, expect, test } from 'vitest';
import { type Bench, openNewGame } from '../../../tests/support/bench';
import { type StageRow, sStageConfig } from '../../data/stage_config';
import { Button } from '../../engine/components';
import type { Node } from '../../engine/node';
import { nodeAt, type WheelEvent } from '../../engine/touch';
import { sGGame } from '../../framework/g_game';
import { LocalStage } from '../local_stage';

let game: Bench;
beforeAll(async () => {
  game = await openNewGame();
  await game.tap('main/toggle2');
  await game.waitFor('world_map/level_root');
}, 60_000);

/**
 * Climbs through the parents up to `maps`. A touch that hits nothing gives null, which counts as
 * not on the map.
 */
const isOnMap = (node: Node | null): boolean => !!node && (node.name === 'maps' || isOnMap(node.parent));

/** Returns whether a touch hits the map at a node's upper edge and at its lower edge. `x` can be beside the node. */
function findsMap(node: Node, x = node.toWorld().x): boolean[] {
  // `y` is the lower edge: a node with y = 300 and height 80 is touched at 380, then at 300.
  const { y, height } = node.getBoundingBoxToWorld();
  return [y + height, y].map((end) => isOnMap(nodeAt({ x, y: end }, game.get('world_map'))));
}

async function openMapAt({ id, age }: StageRow): Promise<void> {
  const stages = sGGame.localModel.getModule(LocalStage);
  stages.currentPassStageID = Math.max(1, id - 1);
  stages.currentBattleStageID = id;
  // Must follow the line above, because that setter turns the flag on for the first stage of an
  // age.
  stages.isEnterNewAgeWorldMap = false;
  const page = game.get('world_map');
  page.active = false;
  page.active = true;
  game.frames(3);
  await game.waitFor(`world_map_age${age}/pos`);
}

test.for([
  { width: 360, height: 640, covered: { top: 0, bottom: 0 } },
  { width: 375, height: 812, covered: { top: 47, bottom: 34 } },
])(
  'at $width x $height, no stage is covered, also at both ends of the road, and all other buttons are on panels',
  { timeout: 60_000 },
  async ({ width, height, covered }) => {
    game.host.covered = covered;
    game.host.resize(width, height);
    const faults: string[] = [];
    const check = (holds: boolean, fault: string) => holds || faults.push(fault);
    const isWhole = (name: string) => findsMap(game.get(name)).every(Boolean);
    // The first stage of each age, and every seventh stage after it.
    for (const stage of Object.values(sStageConfig.config).filter((row) => row.agePosID! % 7 === 1)) {
      await openMapAt(stage);
      const buttons = game.get('world_map').getComponentsInChildren(Button);
      // A button outside the map is tested at x = 1, beside it near the screen's edge, so its
      // panel must reach that far at both heights.
      for (const { node } of buttons.filter((each) => each.node.activeInHierarchy)) {
        if (isOnMap(node)) check(node.opacity === 255, `${stage.name}: ${node.name} is missing`);
        else check(!findsMap(node, 1).includes(true), `${stage.name}: ${node.name} has no background`);
      }
      check(isWhole(`level_${stage.agePosID}`), `${stage.name} is covered`);
      if (game.find('pointer')) check(isWhole('pointer'), `${stage.name}: the marker is covered`);
      if (stage.agePosID !== 1) continue;
      game.get(`world_map_age${stage.age}`).emit('mouse-wheel', { dy: -9000 } as WheelEvent);
      // `level_root` has one child for each stage, so the count is also the number of the last
      // one.
      const last = game.get('level_root').children.length;
      check(isWhole(`level_${last}`), `the end of age ${stage.age} is covered`);
    }
    expect(faults).toEqual([]);
  },
);
