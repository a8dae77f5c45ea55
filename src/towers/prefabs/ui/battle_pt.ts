import { BuildingBase } from '../../../battle/base/building_base';
import { battleGround } from '../../../battle/battle_ground';
import { enumBattleType } from '../../../battle/battle_type';
import { debugButtons } from '../../../battle/debug/battle_debug_buttons';
import { nameBattleForGuide } from '../../../battle/hud/name_for_guide';
import { node, use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { fullScreen } from '../../../ui/kit';
import { floorHeight, floorY, heroStage, laneHeight } from '../../xbjq/hero_stage';

/** X of the spawn points. */
const [heroX, enemyX] = [-200, 150];
/** Distance of the bases from the middle. They are behind the doors. */
const baseX = 460;

/** Every battle needs two bases. Here they have no picture, and no soldier reaches them. */
class InvisibleBase extends BuildingBase {
  override setSkin(): void {}
}

function invisibleBase(name: string, x: number): BuildingBase {
  const base = use(InvisibleBase);
  node(name, { x, y: laneHeight }, base);
  return base;
}

/** The battle in the hero's tower. It is drawn over the tower's main screen, which shows the floor. */
export default function battlePt(): Node {
  const { field, viewport, managers } = battleGround({
    battleModeType: enumBattleType.xbjq,
    isSmall: true,
    bases: { player: invisibleBase('base_player', -baseX), enemy: invisibleBase('base_enemy', baseX) },
    spawns: { player: { x: heroX, y: laneHeight }, enemy: { x: enemyX, y: laneHeight } },
  });
  const area = { y: laneHeight, w: 700, h: floorHeight };
  const floor = node(
    'floor',
    { y: floorY(1) },
    field,
    viewport,
    node('map_scroll', area),
    node('main_ui'),
    node('guide', area),
  );
  return nameBattleForGuide(
    node('battle_pt', { w: 720, h: 1280 }, fullScreen(), managers, heroStage('stage', floor), debugButtons()),
  );
}
