/*
 * Opens the world map once for each configured stage, on screens of different shapes, and looks at
 * where the buttons of map and page end up. One game serves all rounds, so each round first sets
 * the stage numbers it needs. Failing ids are collected and compared at the end, so one run
 * reports them all.
 */
import { expect, test } from 'vitest';
import { openNewGame } from '../../../tests/support/bench';
import { sStageConfig } from '../../data/stage_config';
import { Button } from '../../engine/components';
import { overlap } from '../../engine/math';
import type { Node } from '../../engine/node';
import { sGGame } from '../../framework/g_game';
import { LocalStage } from '../local_stage';

const screens = [
  [360, 640],
  [375, 812],
  [1440, 900],
];

const isSeen = (node: Node | null): boolean =>
  !node || (node.active && node.opacity > 0 && isSeen(node.parent));
const isOnMap = (node: Node | null): boolean =>
  !!node && (node.name === 'level_root' || isOnMap(node.parent));

test('wherever the map opens, the next stage is seen, and neither stage nor chest lies under a button', async () => {
  const game = await openNewGame();
  const stages = sGGame.localModel.getModule(LocalStage);
  await game.tap('main/toggle2');
  await game.waitFor('world_map/level_root');
  const page = game.get('world_map');
  const faults: string[] = [];
  for (const { id, age, agePosID } of Object.values(sStageConfig.config)) {
    // The screens take turns by id: stage 4 gets 375 by 812, because 4 % 3 is 1.
    const [width, height] = screens[id % screens.length];
    game.host.resize(width, height);
    stages.currentPassStageID = Math.max(1, id - 1);
    stages.currentBattleStageID = id;
    stages.isEnterNewAgeWorldMap = false;
    // Switching the page off and on opens it anew for the stage set above.
    page.active = false;
    page.active = true;
    game.frames(3);
    await game.waitFor(`world_map_age${age}/pos`);
    // A stage that has faded to opacity 0 drops out here, so it can't count as an overlap below.
    const seen = page.getComponentsInChildren(Button).filter(({ node }) => isSeen(node));
    const boxes = (ofMap: boolean) =>
      seen.filter(({ node }) => isOnMap(node) === ofMap).map(({ node }) => node.getBoundingBoxToWorld());
    const others = boxes(false);
    if (!seen.some(({ node }) => node.name === `level_${agePosID}`)) faults.push(`${id} is hidden itself`);
    if (boxes(true).some((stage) => others.some((other) => overlap(stage, other)))) faults.push(`${id}`);
  }
  expect(faults).toEqual([]);
}, 60_000);
